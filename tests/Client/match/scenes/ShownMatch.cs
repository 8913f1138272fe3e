/*
 * Sets up a world with loaded game content, two clubs and a running game, so that tests can
 * simulate halves and watch their scenes. KickOff draws new formations and skills, PlayHalf
 * simulates a half and stores its chances in the static GameResult, Show opens the first of them,
 * and Watch steps the world until that scene is gone. PlayHalf must therefore come before Show,
 * and Show before Watch. Formations, skills and the play itself draw from one seeded random
 * source, so the order of calls changes what comes out.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

/// <summary>A match between two clubs with bodies, whose scenes can be watched. What lies outside the stadium are empty levels.</summary>
public sealed class ShownMatch : IDisposable
{
    /// <summary>
    /// Seconds of the world's time, not of the real clock, that one scene may take before Watch
    /// fails the test.
    /// </summary>
    private const float Patience = 30;

    private readonly Random random;
    private MatchPlay play = null!;

    public ShownMatch(int seed = 1, TheGame.MatchType kind = TheGame.MatchType.OfficialLeague)
    {
        GameContent.Load();
        BundleStore.Server = GameContent.Bundles;
        var catalogue = new Catalogue(typeof(Theme).Assembly);
        foreach (var scene in Enum.GetValues<GameScene>()) catalogue.AddLevel(scene.GetLabel(), () => []);
        catalogue.AddLevel(GameStateManager.LOGIN_SCENE, () => []);
        World = new(new() { Catalogue = catalogue, Resources = GameContent.Resources, Audio = Ear });
        GameLayers.SetUp(World.Layers);
        // An error inside the world fails the test at once, with the level and the path where it
        // arose.
        World.Failed += (path, error) => Assert.Fail($"{World.Level}, {path}: {error}");
        _ = GameStateManager.Instance;
        EscapeHandler.Instance.IsTutorialRunning = () => false;
        // Loading is a routine that yields further routines. No world steps it here, so both loops
        // run it to its end by hand.
        for (var loading = Sound.SetupSound(); loading.MoveNext();)
            while (((System.Collections.IEnumerator)loading.Current).MoveNext()) { }
        GameResult.ResetThemAll();
        (random, Own, Other) = (new(seed), Side(40), Side(43));
        TheGame.Instantiate(Game = new() { matchType = kind, stadiumID = 1 });
        // Comes last because it needs the random source and both teams, which are set just above.
        KickOff();
    }

    public World World { get; }
    public TheGame Game { get; }
    public Team Own { get; }
    public Team Other { get; }
    public Listener Ear { get; } = new();

    /// <summary>Seconds of a frame.</summary>
    public float Frame { get; set; } = 1f / 30;

    public CutScene? Scene => World.Find<CutScene>();

    public SceneSkipButton Skip => World.Find<SceneSkipButton>()!;

    /// <summary>Begins a match with fresh men, in any formations and with any skills.</summary>
    public void KickOff()
    {
        GameResult.ResetThemAll();
        foreach (var team in new[] { Own, Other })
        {
            team.DefineTheRole(team.SelectedFormationID = Any(FormationDataManager.AllData).id);
            foreach (var man in team.Starters)
            {
                man.ResetEnergy();
                // Three independent draws, so a man can get the same skill twice.
                man.ownedSkill = new([.. Enumerable.Range(0, 3).Select(_ => Any(SkillDataManager.AllData).id)]);
            }
            team.GiveTactialPoints();
        }
        // The score is taken after the reset at the top, so the play starts from this match's
        // score and not from the last one's.
        play = new(Own, Other, random) { Score = GameResult.Score };
    }

    public FinishPattern[] PlayHalf(bool is2ndHalf)
    {
        Game.is2ndHalf = is2ndHalf;
        // Both halves get the same array, so Show and the return value can read the first half's
        // results whichever half was played.
        GameResult.FirstHalfResults = GameResult.SecondHalfResults = play.PlayHalf(is2ndHalf);
        // Only the second half settles the result; after the first it stays as the reset left it.
        if (is2ndHalf) GameResult.result = GameResult.Score.Result;
        return GameResult.FirstHalfResults;
    }

    /// <summary>Opens the first scene of the chances that are next.</summary>
    public void Show()
    {
        // The index goes back to the first chance before the scene opens. A half without chances
        // can't be shown, as element 0 is read.
        Game.CutSceneIndex = 0;
        // One MoveNext runs the routine to its first yield only; the step after it lets the world
        // go on from there.
        CutScene.PlayTheScene(GameResult.FirstHalfResults[0].FinishPatternID).MoveNext();
        World.Step(Frame);
    }

    /// <summary>Steps until another level has come.</summary>
    /// <param name="look">Is called before each frame, with the seconds since the first.</param>
    public void Watch(Action<float>? look = null)
    {
        // The scene is held from the start, since the Scene property searches anew on each call
        // and could find the successor.
        var (scene, start) = (Scene!, World.Time);
        while (scene.IsAlive)
        {
            Assert.True(World.Time - start < Patience, $"{World.Level} does not end");
            look?.Invoke((float)(World.Time - start));
            World.Step(Frame);
        }
    }

    public void Wait(float seconds)
    {
        // Whole frames are stepped, so the wait can overrun by less than one frame.
        for (var end = World.Time + seconds; World.Time < end;) World.Step(Frame);
    }

    /// <summary>
    /// The results are static and would outlive this match, so they are cleared along with the
    /// world.
    /// </summary>
    public void Dispose()
    {
        World.Quit();
        GameResult.ResetThemAll();
    }

    private T Any<T>(IReadOnlyList<T> rows) => rows[random.Next(rows.Count)];

    private Team Side(int club)
    {
        var team = Squads.OfNpcClub(club, formation: 1);
        World.Add(new SceneObject(team.teamName) { Components = { team } });
        foreach (var man in team.Starters)
        {
            // Dressing comes before the men are made ready for the scene, and both happen once per
            // team, not at each kick-off.
            man.Dress(new(team.npcTeamSource!.field_uniform, team.npcTeamSource.keeper_uniform));
            man.ReadyForCutScene();
        }
        return team;
    }

    /// <summary>Knows what sounds: all that was started, until it is stopped.</summary>
    public sealed class Listener : IAudio
    {
        /// <summary>All that was started so far, in its order.</summary>
        public List<string> Started { get; } = [];

        public Dictionary<int, string> Sounding { get; } = [];

        public bool IsMuted { get; set; }

        public int Play(string name, bool loop = false, float volume = 1, float pitch = 1)
        {
            Started.Add(name);
            // The number of a sound is its place in Started, counted from 1. Started isn't
            // shortened by Stop, so a number isn't given out twice.
            Sounding[Started.Count] = name;
            return Started.Count;
        }

        public void Stop(int sound) => Sounding.Remove(sound);

        /// <summary>
        /// A sound that doesn't loop counts as playing too until Stop is called, for nothing here
        /// runs out by itself.
        /// </summary>
        public bool IsPlaying(int sound) => Sounding.ContainsKey(sound);

        public void SetVolume(int sound, float volume)
        {
        }
    }
}
