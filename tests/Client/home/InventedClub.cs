/*
 * Fills the game's static state with a fixed club and brings up the top page without a server.
 * OpenTopPage registers Build as the builder of a level and loads it. Build loads the tables
 * first, because Recruit, Club and Cups pick their rows from them, and then hands the results to
 * GameStateManager. The Door it returns asks for the top scene once it starts. Recruit and LineUp
 * depend on each other through the footballer ids 1 to 11.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Match;

namespace Zel.Tests;

/// <summary>A club with a top page, for tests that have no server.</summary>
internal static class InventedClub
{
    private const int Formation = 1, Seed = 24;

    public static void OpenTopPage(World world)
    {
        world.Catalogue.AddLevel(nameof(InventedClub), Build);
        world.LoadLevel(nameof(InventedClub));
    }

    private static IEnumerable<SceneObject> Build()
    {
        ShippedTables.Load();
        _ = GameStateManager.Instance;
        GameStateManager.BonusData = null;
        GameStateManager.OwnedFootballerData.UpdateData(Recruit());
        GameStateManager.TeamData.UpdateData(LineUp());
        GameStateManager.FomationData.UpdateData([Formation]);
        GameStateManager.UserData.UpdateData(Club());
        GameStateManager.CupInfo.UpdateData(Cups());
        // Takes the first night cup that starts later than the client's present time, with the
        // start converted to device time. First throws if the table holds no such cup.
        var night = NightCupScheduleDataManager.AllData.First(cup => ServerTime.ToDevice(cup.start_at) > ClientState.Current.Now);
        GameStateManager.NightCupInfo.UpdateData(new() { next_night_cup_schedule_id = night.id });
        GameStateManager.SetBackgroundImageUser();
        GameStateManager.SetInvitedNum(2);
        GameStateManager.SetInboxNum(14);
        GameStateManager.SetUseFullScreen(false);
        GameStatusBar.Instance!.UpdateView();
        return [InterfaceCamera.Create(), new("Door") { Components = { new Door() } }];
    }

    private static UserData Club()
    {
        var kits = UniformSetDataManager.Get(2);
        var club = new UserData
        {
            id = 1, club_name = "Merrow Bay", invitation_id = "MB24", tutorial = TutorialState.COMPLETION,
            level = 24, supporter_cnt = 18240, level_supporter_cnt = 388, league_id = 8, hometown_id = 38, emblem_id = 4,
            game_point = 1234567, money_android = 480,
            training_point = 18, max_training_point = 20, seconds_to_recover_training_point = 860,
            match_point = 7, max_match_point = 12, seconds_to_recover_match_point = 5525,
            legend_point = 10, max_legend_point = 10,
            field_uniform_items = kits.field_uniform_items, keeper_uniform_items = kits.keeper_uniform_items,
        };
        club.AfterSetup();
        return club;
    }

    private static Dictionary<long, OwnedFootballerData> Recruit()
    {
        var people = PcFootballerDataManager.AllDataToArray();
        // The fixed seed gives the same eleven on each run as long as the table keeps its rows and
        // their order.
        new Random(Seed).Shuffle(people);
        FootballerPositionType[] places =
        [
            FootballerPositionType.GK,
            .. Enumerable.Repeat(FootballerPositionType.DF, 4),
            .. Enumerable.Repeat(FootballerPositionType.MF, 4),
            .. Enumerable.Repeat(FootballerPositionType.FW, 2),
        ];
        var footballers = places.Index().Select(place =>
        {
            // The index runs on over the whole team, so the keeper is row 0 of his position, the
            // defenders rows 1 to 4 and the forwards rows 9 and 10 of theirs. Nobody is picked
            // twice, but the table needs at least 11 forwards or ElementAt throws.
            var person = people.Where(person => person.position_id == place.Item).ElementAt(place.Index);
            return new OwnedFootballerData(place.Index + 1, 1, OwnedFootballerType.Pc, person.id) { level = 1 };
        }).ToDictionary(footballer => footballer.id);
        foreach (var footballer in footballers.Values) footballer.AfterSetup();
        return footballers;
    }

    /// <summary>
    /// The ids are those that Recruit gives out: 1 is the keeper and 2 to 11 are the field players
    /// in the order of their positions.
    /// </summary>
    private static TeamData LineUp() => new()
    {
        user_id = 1, formation_id = Formation, goalKeeper = 1, fieldPlayers = [.. Enumerable.Range(2, 10).Select(id => (long)id)],
    };

    private static CupInfo Cups()
    {
        // Only a first phase that has not ended yet will do, so the page has a current cup
        // whatever the day of the run.
        var phase = CupScheduleDataManager.AllData
            .First(cup => cup.phase_number == 1 && ServerTime.ToDevice(cup.end_at) > ClientState.Current.Now);
        var result = new CupResultInfo { cup_number = phase.cup_number };
        (result.group_number[0], result.ranking[0]) = (1, 3);
        return new()
        {
            current_cup_schedule_id = phase.id, current_cup_result = result, league_ranking = 382, league_ranking_in_hometown = 14,
        };
    }

    private sealed class Door : Component
    {
        protected override void OnStart() => GameStateManager.GotoScene(GameScene.Top, force: true);
    }
}
