/*
 * Runs whole matches and single scenes, and checks their order, their length and the screen they
 * lead to. ShownMatch supplies the world: PlayHalf works out a half, Show starts its scenes, and
 * Watch follows one scene to its end, calling back with the seconds so that a test can press skip
 * on the way. The order matters, as Show presents what PlayHalf has left in the static GameResult.
 * Scenes outside a match call ExitGameEtc first and then start through the viewer or a Take.
 */
using Zel.Engine;
using Zel.Match;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Tests;

public class SceneFlowTests
{
    [Fact]
    public void Watched_or_skipped_a_match_shows_the_same_and_ends_at_the_booked_score()
    {
        var watched = Play(_ => _ => { });
        // Makes sure that this match has a goal scene; without one the comparisons below would say
        // little about the score.
        Assert.Contains(watched, level => level.StartsWith("Goal"));
        // A fixed seed, so that the skips fall on the same moments in every run.
        var random = new Random(3);
        Assert.Equal(watched, Play(match =>
        {
            // At any frame, also the first and those of the scene's own end; again and again, and with the other button too.
            var from = random.Next(3) == 0 ? 0 : random.NextSingle() * 10;
            return seconds =>
            {
                // Once skipping has begun the buttons are pressed in each further frame, even if
                // the chosen moment has not come.
                if (seconds < from && !SceneSkipButton.pushed) return;
                match.Skip.ButtonPushed();
                match.Skip.SkipAll();
            };
        }));
        var byHalves = Play(match => _ => match.Skip.SkipAll());
        // Two entries are the notes taken after each half, so only three scenes were begun.
        Assert.Equal(5, byHalves.Count);
        // However much is skipped, the last scene and the closing screen carry the same score.
        Assert.Equal(watched[^2..], byHalves[^2..]);

        static List<string> Play(Func<ShownMatch, Action<float>> viewer)
        {
            // The same seed for each way of viewing, or the lists could not be compared.
            using var match = new ShownMatch(seed: 2);
            var (levels, score) = (new List<string>(), GameResult.Score);
            foreach (var is2ndHalf in new[] { false, true })
            {
                match.PlayHalf(is2ndHalf);
                match.Show();
                // The next scene is watched in the loop's last clause, after its state has been
                // noted; each scene gets a viewer of its own.
                for (; match.Scene is { } scene; match.Watch(viewer(match)))
                {
                    // The space after the name keeps one level from being counted for another
                    // whose name merely begins the same.
                    var shown = levels.Count(level => level.StartsWith($"{match.World.Level} "));
                    // With no earlier showing the count is 0 and the scene is new, with one it is
                    // shown again, with two it is new once more.
                    if (scene.Script.Kind is SceneKind.Attack or SceneKind.Goal) Assert.Equal(shown % 2 == 1, scene.IsShownAgain);
                    Note();
                }
                Note();
                Assert.Equal((is2ndHalf ? "League" : "Team", true), (match.World.Level, match.Game.is2ndHalf));
            }
            // The entry before the last was taken as the final scene began, and must already hold
            // the full score.
            Assert.EndsWith($"{score.PlayerTeam.Goals.Count}-{score.OpposingTeam.Goals.Count}", levels[^2]);
            AssertNothingLeft(match);
            return levels;

            void Note() => levels.Add($"{match.World.Level} {score.PlayerTeam.InCutScenes}-{score.OpposingTeam.InCutScenes}");
        }
    }

    [Fact]
    public void A_whistle_begins_each_half_when_the_pitch_is_seen()
    {
        using var match = new ShownMatch();
        foreach (var half in new[] { 1, 2 })
        {
            match.PlayHalf(is2ndHalf: half == 2);
            match.Show();
            match.Wait(.2f);
            // The screen is still dark, so only the whistle of an earlier half may have sounded: 0
            // in the first round, 1 in the second.
            Assert.Equal((true, half - 1), (match.Scene!.blackScreen.Alpha > .5f, CountWhistles()));
            while (match.Scene is not null) match.Watch();
            Assert.Equal(half, CountWhistles());
        }

        int CountWhistles() => match.Ear.Started.Count(sound => sound == SceneSounds.KickOff);
    }

    /// <summary>
    /// The road lists the levels after the match. A promotion puts its own scene between the result
    /// and the league, and without a result the way leads straight to the list.
    /// </summary>
    [Theory]
    [InlineData(Kind.OfficialLeague, GameResult.Result.WIN, true, "Result_Win LeaguePromotion League")]
    [InlineData(Kind.TrainingMatch, GameResult.Result.Draw, false, "Result_Draw Training")]
    [InlineData(Kind.LegendMission, GameResult.Result.Loss, false, "Result_Loss LegendMissionScene")]
    [InlineData(Kind.FriendlyMatch, GameResult.Result.NULL, false, "FriendMatchList")]
    public void Ceremonies_lead_back_to_the_competition(Kind kind, GameResult.Result result, bool isPromoted, string road)
    {
        // The outcome is overwritten after PlayHalf and before Show, so that the ceremonies follow
        // the row and not the match played.
        using var match = new ShownMatch(kind: kind);
        match.PlayHalf(is2ndHalf: true);
        (GameResult.result, GameResult.oldUserData, GameResult.newUserData) =
            (result, new() { league_id = 1 }, new() { league_id = isPromoted ? 2 : 1 });
        match.Show();
        match.Watch(_ => match.Skip.SkipAll());
        var levels = new List<string> { match.World.Level };
        while (match.Scene is { } scene)
        {
            var left = 0f;
            match.Watch(seconds =>
            {
                // The outcome can't be skipped before it is shown.
                if (scene.isResultScene && seconds < 2.5f) match.Skip.EndResultScene();
                // Holds the last moment before a skip took effect. Had the early presses worked,
                // it would stop below 2.5 and miss the range.
                if (!SceneSkipButton.pushed) left = seconds;
            });
            Assert.InRange(left, scene.isResultScene ? 6 : 11.8f, scene.isResultScene ? 7 : 12.4f);
            levels.Add(match.World.Level);
        }
        Assert.Equal(road, string.Join(' ', levels));
        AssertNothingLeft(match);
    }

    [Fact]
    public void The_end_of_the_session_leaves_no_man_driver_or_sound_behind()
    {
        // Once in the middle of a scene, and once while a skip is already under way.
        foreach (var isLeaving in new[] { false, true })
        {
            using var match = new ShownMatch();
            match.PlayHalf(is2ndHalf: false);
            match.Show();
            Sound.PlayBgm(TheGame.BGM_INGAME);
            match.Wait(4);
            if (isLeaving) match.Skip.ButtonPushed();
            match.Wait(.68f);
            // Sound must be playing at this point, or the silence at the end would prove nothing.
            Assert.NotEmpty(match.Ear.Sounding);
            GameStateManager.ExitGame(force: true);
            GameStateManager.GotoLogin();
            match.Wait(3);
            Assert.Equal(GameStateManager.LOGIN_SCENE, match.World.Level);
            AssertNothingLeft(match);
            // Only "17_gamen" may still be heard on the login screen.
            Assert.Empty(match.Ear.Sounding.Values.Except(["17_gamen"]));
        }
    }

    [Theory]
    [InlineData(Kind.OfficialLeague, false, false)]
    [InlineData(Kind.OfficialLeague, true, true)]
    [InlineData(Kind.RepresentationGame, false, true)]
    public void At_the_limit_of_a_day_league_matches_are_watched(Kind kind, bool is2ndHalf, bool canSkip)
    {
        using var match = new ShownMatch(kind: kind);
        // Exactly at the limit skipping is already barred, but only for the first half of a league
        // match.
        Settings.Instance.LeagueMatchCountForDaily = GameConstantDataManager.Get("NOSKIP_LEAGUE_COUNT_LIMIT").intValue;
        match.PlayHalf(is2ndHalf);
        match.Show();
        // Put back at once because the settings are shared. The first row shows that the decision
        // has been taken by then.
        Settings.Instance.LeagueMatchCountForDaily = 0;
        match.World.Input.PressKey(Key.Escape);
        match.World.Input.ReleaseKey(Key.Escape);
        match.Wait(.2f);
        Assert.Equal(canSkip, SceneSkipButton.pushed);
        match.Watch();
    }

    [Fact]
    public void A_scene_lasts_as_long_at_30_frames_as_at_60()
    {
        // Equal to within a quarter of a second. Both times include the same short wait before the
        // scene.
        Assert.Equal(Duration(60), Duration(30), tolerance: .25);

        static double Duration(int frames)
        {
            using var match = new ShownMatch { Frame = 1f / frames };
            GameStateManager.ExitGameEtc();
            (OP_SceneViewer.SCENE_VIEWER_CHOICESE, OP_SceneViewer.SCENE_VIEWER_NUMS) = (Formation.FinishPattern.LtoC_Cross, 0);
            OP_SceneViewer.Play();
            match.Wait(.2f);
            match.Watch();
            Assert.Equal("Option", match.World.Level);
            return match.World.Time;
        }
    }

    /// <summary>
    /// One repetition asked for means two showings, unless everything is skipped.
    /// </summary>
    [Theory]
    [InlineData(false, "PenaltyKick PenaltyKick Option")]
    [InlineData(true, "PenaltyKick Option")]
    public void The_viewer_repeats_its_scene_and_hands_back(bool skipsAll, string road)
    {
        using var match = new ShownMatch();
        GameStateManager.ExitGameEtc();
        (OP_SceneViewer.SCENE_VIEWER_CHOICESE, OP_SceneViewer.SCENE_VIEWER_NUMS) = (Formation.FinishPattern.PenaltyKick, 1);
        // A penalty can't end in offside, and the scene shows a save instead.
        OP_SceneViewer.SCENE_SUCCESS_PATTERN = FinishPattern.Result.Offside;
        OP_SceneViewer.Play();
        match.Wait(.2f);
        Assert.Equal(FinishPattern.Result.ShotSaved, match.Scene!.levelOfSuccess);
        var levels = new List<string>();
        for (; match.Scene is not null; match.Watch(skipsAll ? _ => match.Skip.SkipAll() : null)) levels.Add(match.World.Level);
        Assert.Equal((road, false), (string.Join(' ', levels.Append(match.World.Level)), OP_SceneViewer.SCENE_VIEWER_START));
    }

    [Fact]
    public void A_scene_that_runs_alone_begins_again()
    {
        using var match = new ShownMatch();
        GameStateManager.ExitGameEtc();
        new Take().Open(match.World, "Foul");
        match.Wait(.2f);
        match.Watch();
        // The scene has started over by itself, with the skip button released.
        Assert.Equal(("Foul", false), (match.Scene!.Script.Scene, SceneSkipButton.pushed));
        match.Wait(.2f);
        // The second run must have one ball shadow, not a leftover beside a new one, and it must
        // be visible.
        Assert.True(Assert.Single(match.World.FindAll<BallShadowManager>()).Get<MeshRenderer>()!.Enabled);
    }

    /// <summary>
    /// Looks at inactive components too, since men who are merely switched off would otherwise go
    /// unnoticed.
    /// </summary>
    private static void AssertNothingLeft(ShownMatch match) => Assert.DoesNotContain(
        match.World.FindAll<Component>(includeInactive: true), rest => rest is Player or Team or TheGame or MatchStadium or PlaneShadow);
}
