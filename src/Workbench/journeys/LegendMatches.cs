using Zel.Legend;
using Zel.Match;
using Zel.Network;

namespace Zel.Workbench.Journeys;

/// <summary>Wins legend matches, whichever tasks the week brings.</summary>
internal static class LegendMatches
{
    public const string Next = "C_LEGEND_BUTTON_NEXT";

    private const int ClearWin = 5, Drink = 5;

    public static LegendInfo Info => GameStateManager.LegendInfo.Value!;

    public static LegendMissionsData Stage => LegendMissionsDataManager.GetStageData(Info.GetNowCircleId(), Info.stage_now)!;

    private static IEnumerable<OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!.Values;

    private static int Formation => Stage.GetTasks().FirstOrDefault(task => task is > 1000 and < 1100, 1001) - 1000;

    /// <summary>From the top view or the card to the team screen, with a deck that the stage admits.</summary>
    public static void GoToLineUp(GameClient game)
    {
        var scene = game.World.Find<LegendMissionScene>()!;
        while (scene.now != LegendMissionScene.NowState.MATCH) PressAndRest(game, Next);
        var deck = GameStateManager._LegendTeamData!;
        deck.formation_id = Formation;
        if (Stage.GetTasks().Any(task => task is > 1100 and < 2000)) FieldFewStars(deck);
        game.Press("C_LEAGUE_BUTTON_PLAY");
        TeamJourney.WaitForTheScreen(game);
        var asked = LegendLevelsDataManager.GetLegendPower(Info.legend_level) + Stage.adjustment_value;
        var power = game.World.Find<Zel.Club.TeamManager>()!.opposingTeam!.Starters.Sum(PowerOf);
        game.Expect(power == asked, $"a legend club of {asked} points, not {power}");
    }

    /// <summary>A staged match up to its result. What it lacks of goals and ways to score is put into the record at half time.</summary>
    /// <param name="atHalfTime">Called before the second half is started.</param>
    public static void Play(GameClient game, Action? atHalfTime = null)
    {
        GoToLineUp(game);
        game.World.Find<TheGame>()!.isYaocho = true;
        LeagueJourney.PlayHalves(game, atHalfTime: () =>
        {
            var goals = GameResult.Score.PlayerTeam.Goals;
            while (goals.Count is > 0 and < ClearWin) goals.Add(goals[0]);
            Meet(Info, Stage);
            atHalfTime?.Invoke();
        });
    }

    /// <summary>A match up to its result that is past winning at half time. Every stage asks for a win.</summary>
    public static void Lose(GameClient game) => LeagueJourney.PlayHalves(game, atHalfTime: () =>
    {
        var (own, against) = (GameResult.Score.PlayerTeam.Goals, GameResult.Score.OpposingTeam.Goals);
        own.Clear();
        Info.finish_pattern_ids.Clear();
        while (against.Count < ClearWin) against.Add(new(game.World.Find<TheGame>()!.opposingTeam.goalKeeper, minute: 45));
    });

    /// <summary>Books a clear win by the game's own requests, without the pitch, and fetches the record.</summary>
    public static void Book(GameClient game)
    {
        var (info, id) = (Info, Ask(game, done => new MessageBeginLegendMatchTransaction(done)).TransactionId!);
        Ask(game, done => new MessageStartLegendMatch(done, new() { transaction_id = id, legend_schedule_id = info.legend_schedule_id }));
        (info.formation_id, info.rarity_sum, info.user_score) = (Formation, 22, ClearWin);
        Meet(info, Stage);
        var saved = Ask(game, done => new MessageSaveLegendMatch(done, new()
        {
            transaction_id = id,
            legend_schedule_id = info.legend_schedule_id,
            legend_mission_result = info.GetMissionResultHash(),
            formation_id = info.formation_id,
            rarity_sum = info.rarity_sum,
            finish_pattern_ids = [.. info.finish_pattern_ids],
            skill_ids = [.. info.skill_ids],
            user_score = info.user_score,
            legend_level = info.legend_level != 0 ? info.legend_level : LegendPower.GetLevel(Squad),
        }));
        GameStateManager.AdoptUser(saved.UserData);
        GameStateManager.LegendInfo.UpdateData(Ask(game, done => new MessageGetLegendInfo(done, null)).InfoData!);
    }

    /// <summary>Books wins until so many more stamps on its last card would finish the circle.</summary>
    public static void BookUpToLastStamp(GameClient game, int left = 1)
    {
        Refill(game);
        while (Info.stage_now < LegendMissionsDataManager.GetStageCnt(Info.GetNowCircleId())
            || Info.legend_mission_result[Info.stage_now].success_cnt < Stage.GetStampsNeeded() - left) Book(game);
    }

    public static T Ask<T>(GameClient game, Func<Message.Callback, T> make) where T : Message
    {
        var isAnswered = false;
        var message = make(_ => isAnswered = true);
        message.Send();
        game.WaitFor("the answer", () => isAnswered);
        game.Expect(message.IsSuccess, $"a yes to {typeof(T).Name}, not {message.StatusCode}");
        return message;
    }

    public static UserData FetchClub(GameClient game) => Ask(game, done => new MessageGetUser(done, null)).UserData!;

    public static void PressAndRest(GameClient game, string button)
    {
        game.Press(button);
        game.Rest();
    }

    /// <summary>A drink holds enough for a circle.</summary>
    private static void Refill(GameClient game)
    {
        // Hours may have filled it since the game last heard of it.
        if (FetchClub(game) is { } club && club.legend_point < club.max_legend_point)
            GameStateManager.AdoptUser(Ask(game, done => new MessageUseItem(done, Drink)).UserData);
    }

    private static int PowerOf(Player player) => player switch
    {
        FieldPlayer man =>
            man.ShotPower + man.Header + man.Speed + man.Toughness + man.Agility + man.Assist + man.Control + man.Defense + man.Stamina,
        GoalKeeper man => man.Jump + man.Toughness + man.Saving + man.Stamina + man.Defense,
        _ => 0,
    };

    private static void Meet(LegendInfo info, LegendMissionsData stage)
    {
        info.finish_pattern_ids = [.. stage.GetTasks().Where(task => task is > 2000 and < 2100).Select(task => task - 2000)];
        info.skill_ids = [.. stage.GetTasks().Where(task => task is > 2100 and < 3000).Select(task => task - 2100)];
    }

    private static void FieldFewStars(TeamData deck)
    {
        var men = Squad.Where(man => man.trade == 0).OrderBy(man => man.GetRarity())
            .ToLookup(man => man.IsGk(), man => man.id);
        (deck.goalKeeper, deck.fieldPlayers, deck.subPlayers) = (men[true].First(), [.. men[false].Take(10)], new long[5]);
        deck.WorkToParam();
    }
}
