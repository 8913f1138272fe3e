/*
 * Plays the start of a match against a staged network, and checks what the club pays, what the
 * player is told and which screen calls follow. The constructor fills the shared game state, puts
 * two teams and a recording screen into the stage's world, and instantiates the game last. A test
 * sets the stage's answers, calls StartingGame and lets the stage run, then reads the club, the
 * dialog and the recorded events. Two further tests need no network: they check the ratings and
 * experience handed out after a match, and what legend missions note about a chance.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.Match.FinishPattern;

namespace Zel.Tests;

public sealed class TheGameTests : IDisposable
{
    private const int Cost = 3;
    /// <summary>
    /// A piece of a JSON body, without braces, which is handed to Reply as it stands.
    /// </summary>
    private const string Begun = "\"transaction_id\":\"t\"";

    private readonly NetworkStage stage = new();
    private readonly UserData club = new() { tutorial = TutorialState.COMPLETION, match_point = 9, max_match_point = 12 };
    private readonly Screen screen = new();
    private readonly TheGame game = new() { matchType = TheGame.MatchType.RepresentationGame, gameCost = Cost };

    public TheGameTests()
    {
        // The value is thrown away; the property is read only for what its getter does, before the
        // static state below is set.
        _ = GameStateManager.Instance;
        GameStateManager.UserData.Value = club;
        GameStateManager.TeamData.Value = new();
        // The two sides differ only by the name of their scene object, so the names must be the
        // ones under which the game tells them apart.
        foreach (var name in new[] { "Player Team", OpposingTeamManager.Name })
        {
            var team = Squads.OfEquals();
            team.teamSource = new() { user = new() { id = 2 } };
            stage.World.Add(new SceneObject(name) { Components = { team } });
        }
        stage.World.Add(new SceneObject { Components = { screen } });
        // Comes last, when both teams and the screen are already in the world.
        TheGame.Instantiate(game);
    }

    /// <summary>
    /// GameStateManager is static and outlives the test, so the game is left by force even where a
    /// test stops in the middle of a start.
    /// </summary>
    public void Dispose() => GameStateManager.ExitGame(force: true);

    [Fact]
    public void A_cup_that_has_closed_takes_nothing_and_sends_the_player_back()
    {
        // The match may begin, but whatever is asked after that finds the cup closed.
        stage.Answer = call => call.Url.Contains("begin") ? stage.Reply(Begun) : stage.Reply("", (int)Network.StatusCode.CUP_NOT_OPEN);
        game.StartingGame();
        // The second press must be ignored while the first start is under way: two calls are made
        // in all, and the footballers are held once.
        game.StartingGame();
        stage.Run();
        Assert.Equal(2, stage.Calls.Count);
        var dialog = stage.World.Find<SystemDialog>()!;
        Assert.Equal(TextDataManager.Change("C_CUP_MESSAGE_ERROR_START_FIRST_HALF_NOT_OPEN"), dialog.pageMessage);
        // Only the press on OK sends the player back, hence "return" as the last event.
        dialog.OnButtonClickOk();
        Assert.Equal(["hold", "return"], screen.Events);
        // The 3 points of the cost were not taken, and isStarting is down again, so that another
        // start is possible.
        Assert.Equal((9, false), (club.match_point, game.isStarting));
    }

    [Fact]
    public void A_full_disk_at_kick_off_is_no_lost_connection()
    {
        // Even the first call fails with this status, and the dialog must give its own message for
        // it.
        stage.Answer = _ => stage.Reply("", (int)Network.StatusCode.DISK_FULL);
        game.StartingGame();
        stage.Run();
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_DISK_FULL"), stage.World.Find<SystemDialog>()!.pageMessage);
    }

    [Fact]
    public void A_cup_that_closes_at_half_time_is_still_played_to_its_end()
    {
        var team = JsonWriter.Write(JsonHelper.ToJson(new TeamData())!);
        // The arms are tried in order, and the last one answers whatever is neither a begin nor a
        // save with a full body. Only saving the result meets a closed cup.
        stage.Answer = call => call.Url switch
        {
            var url when url.Contains("begin") => stage.Reply(Begun),
            var url when url.Contains("save") => stage.Reply("", (int)Network.StatusCode.CUP_NOT_OPEN),
            _ => stage.Reply($"\"notifies\":[],\"alive_cnt\":0,\"user_team\":{team},\"user_footballers\":[],\"formation_ids\":[1]"),
        };
        game.StartingGame();
        stage.Run();
        (game.is2ndHalf, game.isStarting) = (true, false);
        // Starts the second half of the same match, so the cost is not due again: 9 - 3 = 6 points
        // are left after both halves.
        game.StartingGame();
        stage.Run(20);
        // Both halves are shown and there is no "return", although the save was refused.
        Assert.Equal(["hold", "show", "hold", "show"], screen.Events);
        Assert.Equal((9 - Cost, true, false), (club.match_point, GameResult.isCupNotOpen, GameResult.IsLeagueRankUp));
        // With no saved result to take over, the club must still be the very object set by the
        // constructor.
        Assert.Same(club, GameStateManager.UserData.Value);
    }

    [Fact]
    public void Everybody_gets_what_he_has_earned()
    {
        var team = Squads.OfEquals();
        var score = new MatchScore();
        score.PlayerTeam.Goals.Add(new Goal(team.fieldPlayers[8], 12));
        foreach (var player in team.Starters) (player.ratingOnThePlay, player.EXPinTheGame) = (5, 2);
        // The second substitute is on loan from user 7. He is rated among the team, but his result
        // goes to his owner.
        var helper = (FieldPlayer)team.subPlayers[1]!;
        (helper.helperData, helper.ratingOnThePlay, helper.score) = (new() { user = new() { id = 7 }, footballer_id = 70 }, 6, 1);

        var ratings = Harvest.GetRatings(team, score).Select(member => member.Rating);
        // The goal makes it 1-0. Whoever has a rating gains 0.5, so 5 becomes 5.5 and the helper's
        // 6 becomes 6.5, while the first in the list gains 1. Substitutes without a rating stay at
        // 0.
        Assert.Equal([6, .. Enumerable.Repeat(5.5f, 10), 0, 6.5f, 0, 0, 0], ratings);
        var lessons = Harvest.GetExperiences(team, award: 10)
            .ToDictionary(lesson => lesson.user_footballer_id, lesson => lesson.experience);
        // Sixteen members less the helper make 15 lessons. Starter 1 gets the award of 10 plus the
        // 2 he earned, and substitute 12, who did not play, just the award.
        Assert.Equal((15, 12, 10), (lessons.Count, lessons[1], lessons[12]));
        Assert.DoesNotContain(helper.NumberInTheClub, lessons.Keys);
        var lent = Assert.Single(Harvest.GetHelperResults(team));
        Assert.Equal((7, 70, 1), (lent.from_user_id, lent.footballer_id, lent.score));
    }

    /// <summary>
    /// A finish is noted only when the user's side scores: the saved shot leaves the list empty,
    /// while the foul counts through its converted penalty. The skills of passer and shooter are
    /// noted either way.
    /// </summary>
    [Theory]
    [InlineData("LtoC_Cross", ShotType.Head, Result.Goaled, "1", "3 7")]
    [InlineData("RtoC_EarlyCross", ShotType.DirectShot, Result.Goaled, "14", "3 7")]
    [InlineData("CtoC_Through", ShotType.Kick, Result.ShotSaved, "", "3 7")]
    [InlineData("LtoL_ShortPass", ShotType.Kick, Result.Fauled, "12", "3 7")]
    public void Legend_missions_hear_how_the_user_scores(string pattern, ShotType shot, Result end, string finishes, string skills)
    {
        var (own, other, record) = (Squads.OfEquals(), Squads.OfEquals(), new LegendInfo());
        var chance = new FinishPattern
        {
            playerTeam = own,
            opposingTeam = other,
            team = own,
            FinishPatternID = Enum.Parse<Formation.FinishPattern>(pattern),
            whichTypeOfShot = shot,
            LevelOfSuccess = end,
            result_PK = end == Result.Fauled ? Result.Goaled : default,
            lastPasserUsedSkill = new(Player.SkillID.KillerPass),
            shooterUsedSkill = new(Player.SkillID.SuperHeader),
            keeperSkill = new(Player.SkillID.SuperSaving),
            Score = new(),
            Random = Random.Shared,
        };
        LegendMissionAtMatch.Note(record, chance);
        Assert.Equal((finishes, skills), (string.Join(' ', record.finish_pattern_ids), string.Join(' ', record.skill_ids)));
        // The same record is used again with the other side attacking. Now the user defends, so
        // his keeper's skill 6 is added, and the goal against him adds no finish.
        chance.team = other;
        LegendMissionAtMatch.Note(record, chance);
        Assert.Equal((finishes, skills + " 6"), (string.Join(' ', record.finish_pattern_ids), string.Join(' ', record.skill_ids)));
    }

    /// <summary>A team screen that only notes what it is told.</summary>
    private sealed class Screen : Component, ITeamScreen
    {
        /// <summary>
        /// Kept in the order of the calls, which the tests compare as a whole.
        /// </summary>
        public List<string> Events { get; } = [];

        public void HoldFootballers() => Events.Add("hold");

        public void LimitToStart() => Events.Add("limit");

        public void Return() => Events.Add("return");

        public void ShowHalf(Formation.FinishPattern first) => Events.Add("show");
    }
}
