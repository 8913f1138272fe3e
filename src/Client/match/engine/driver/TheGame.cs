using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Match;

/// <summary>
/// A match from kick-off to the booked result. A competition prepares it, the team screen starts each half, and how the halves go
/// is decided in <see cref="MatchPlay"/>, without any picture.
/// </summary>
public partial class TheGame : Component, ITwoHalves, IEndsWithSession
{
    public const string BGM_INGAME = "02_shiai_tyu";

    private readonly KickOff kickOff;
    private readonly MatchSaving saving;
    private MatchPlay? play;

    public TheGame() => (kickOff, saving) = (new(this), new(this));

    public required MatchType matchType { get; init; }

    /// <summary>The stamina that the match costs.</summary>
    public int gameCost;

    /// <summary>The tactical training that a training match ends, and what it is worth.</summary>
    public int trainingMatch_id, trainingMatch_exp, trainingMatch_gamePoint, trainingMatch_supporters;

    /// <summary>The schedule of the cup or night cup.</summary>
    public int cup_schedule_id;

    /// <summary>Footballers whom other clubs lend.</summary>
    public List<CupHelper> cup_helpers = [];
    public List<LegendHelper> legend_helpers = [];

    /// <summary>What every footballer learns by the result, and by each thing he does well.</summary>
    public int award_win_exp, award_draw_exp, award_lose_exp, award_finish_exp;

    /// <summary>Where the match is played.</summary>
    public int league_id, stadiumID;
    public string leagueName = "";
    public bool isHomeGame;

    /// <summary>Staged for the tutorial: the user can't lose.</summary>
    public bool isYaocho;

    /// <summary>The second half is next, or runs.</summary>
    public bool is2ndHalf { get; set; }

    /// <summary>Which of its cut scenes a half has reached.</summary>
    public int CutSceneIndex;

    /// <summary>The scenes of all attacks and goals that the player has seen, in both halves.</summary>
    public List<string> ShownScenes { get; } = [];

    /// <summary>A half is about to start; until it does or fails, nothing else can be done on the team screen.</summary>
    public bool isStarting;

    /// <summary>The server has booked the result.</summary>
    public bool isMatchSaved { get; internal set; }

    /// <summary>By which the server knows the match.</summary>
    public string? transaction_id { get; internal set; }

    public Team playerTeam { get; internal set; } = null!;
    public Team opposingTeam { get; private set; } = null!;

    internal ITeamScreen? TeamScreen => World.Find<ITeamScreen>();

    /// <summary>The other club: a user's, or one that the computer runs.</summary>
    internal int OpponentId => opposingTeam.teamSource?.user!.id ?? opposingTeam.npcTeamSource?.id ?? opposingTeam.legendSource!.id;

    /// <summary>Puts a match that a competition has prepared into the world, where it stays until it is over.</summary>
    public static void Instantiate(TheGame game) => World.Current.Add(new SceneObject("The Game") { Components = { game } });

    /// <summary>Starts the half that is next, or tries again what failed on the way.</summary>
    public void StartingGame()
    {
        if (isStarting) return;
        isStarting = true;
        (playerTeam, opposingTeam) = (FindTeam(Team.PlayerTeam), FindTeam(OpposingTeamManager.Name));
        TeamScreen?.HoldFootballers();
        if (is2ndHalf) Play2ndHalf();
        else kickOff.Start();
    }

    public string GetMatchTypeString() => MatchKind.Get(matchType)?.Word ?? "";

    /// <summary>Whether the server wants this kind of match started and saved by the combined requests.</summary>
    public bool IsEnableOptimizeMatchAPI() => GetMatchTypeString() is { Length: > 0 } word
        && GameConstantDataManager.GetConstantData($"ENABLE_OPTIMIZE_{word}_API")?.intValue == 1;

    protected override void OnCreate() => Object.KeepAcrossLevels = true;

    /// <summary>The half did not start. The player may try again.</summary>
    internal void GiveUpStart() => isStarting = GameStateManager.IsStartGame = false;

    /// <summary>Without an answer the server may have taken the stamina, or booked the result, all the same.</summary>
    internal void GiveUpStart(Message failed)
    {
        GameStateManager.IsClubInDoubt |= !failed.IsRefused;
        GiveUpStart();
    }

    /// <summary>The server knows that the match is on.</summary>
    internal void Play1stHalf()
    {
        Decide1stHalf();
        Show(GameResult.FirstHalfResults);
    }

    /// <summary>Decided once, however often the start has to be tried.</summary>
    internal void Decide1stHalf()
    {
        if (play != null) return;
        GameResult.ResetThemAll();
        play = new MatchPlay(playerTeam, opposingTeam, World.Random)
        {
            Score = GameResult.Score,
            award_finish_exp = award_finish_exp,
            isYaocho = isYaocho,
            IsTutorial = TutorialManager.IsExec(),
        };
        GameResult.FirstHalfResults = PlayHalf(play);
        GameResult.formationPrize.useFormationId_in1stHalf = playerTeam.SelectedFormationID;
    }

    /// <summary>The result is booked, or need not be: now it is shown.</summary>
    internal void Show2ndHalf()
    {
        GameResult.isGameFinished = true;
        Show(GameResult.SecondHalfResults);
    }

    /// <summary>Played once; a lost connection does not change how it went.</summary>
    private void Play2ndHalf()
    {
        if (GameResult.SecondHalfResults.Length == 0)
        {
            play!.SetTeams(playerTeam, opposingTeam);
            GameResult.FirstHalfResults = GameResult.SecondHalfResults = PlayHalf(play);
            GameResult.formationPrize.useFormationId_in2ndHalf = playerTeam.SelectedFormationID;
            GameResult.opponentName = opposingTeam.teamName;
            GameResult.result = GameResult.Score.Result;
            GameResult.playerTeamRatings = Harvest.GetRatings(playerTeam, GameResult.Score);
        }
        saving.Save();
    }

    private FinishPattern[] PlayHalf(MatchPlay match)
    {
        var chances = match.PlayHalf(is2ndHalf);
        if (matchType == MatchType.LegendMission && GameConstantDataManager.Get("LEGEND_ONOFF").intValue == 1)
        {
            var record = GameStateManager.LegendInfo.Value!;
            foreach (var chance in chances) LegendMissionAtMatch.Note(record, chance);
            GameStateManager.LegendInfo.UpdateData(record);
        }
        return chances;
    }

    private void Show(FinishPattern[] chances)
    {
        GameStateManager.IsStartGame = false;
        Sound.PlayBgm(BGM_INGAME);
        TeamScreen?.ShowHalf(chances[0].FinishPatternID);
    }

    private Team FindTeam(string name) => World.Find(name)?.Get<Team>() ?? throw new InvalidOperationException($"there is no {name}");
}
