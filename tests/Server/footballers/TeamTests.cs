/*
 * Checks which line-ups the server stores, for the usual team and for the decks of cups. A test
 * fetches the valid team of a new club with Get, changes it, sends it with Save and reads it again
 * or looks at the code. Sign adds footballers of a wanted kind directly to the database and
 * returns their row ids, which can be put into the places of a team. The test of the cup rules
 * also changes a row of the cup table in memory, and has to restore it before others use it.
 */
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class TeamTests(ServerStage stage)
{
    [Fact]
    public async Task A_line_up_is_kept_as_it_was_sent()
    {
        using var player = await stage.NewClub();
        var team = await Get(player);
        (team.fieldPlayers[0], team.fieldPlayers[9]) = (team.fieldPlayers[9], team.fieldPlayers[0]);
        // The captain must be one of the eleven, so he is taken from the field.
        team.captain_user_footballer_id = team.fieldPlayers[3];
        Assert.Equal(StatusCode.Success, await Save(player, team));
        // Compares the written JSON, which covers the places, their order and the other fields
        // that are sent.
        Assert.Equal(JsonWriter.Write(JsonHelper.ToJson(team)), JsonWriter.Write(JsonHelper.ToJson(await Get(player))));
    }

    [Fact]
    public async Task The_first_signing_is_the_change_of_the_first_lesson_and_makes_the_side_stronger()
    {
        // Repeated for several clubs, because one lucky draw would prove little.
        for (var club = 0; club < 5; club++)
        {
            using var player = await stage.NewClub();
            var bench = (await Get(player)).subPlayers;
            var signing = await player.Ask(Command.PlayGacha, new()
            {
                [Key.gacha_group_id] = GachaGroupData.TUTO_GACHA_GROUP_ID, [Key.is_my_ticket] = 0, [Key.cost] = 100, [Key.reference] = "",
            });
            var (team, men) = (await Get(player), (await player.GetFootballers()).ToDictionary(man => man.id));
            // The men come from the server without the data of their persons, which commonData and
            // GetTotal need below.
            men.Values.ToList().ForEach(man => man.SetupCommon(PcFootballerDataManager.Get(man.footballer_id)));
            var substitute = men[team.subPlayers[LessonSwap.PlaceOnBench]];
            Assert.Equal(signing.Data.Record<OwnedFootballerData>(Key.user_footballer).id, substitute.id);
            // The new man takes an empty place and pushes nobody off the bench. The zeros of empty
            // places are left out, since the signing fills one of them.
            Assert.Superset(bench.Where(id => id != 0).ToHashSet(), team.subPlayers.ToHashSet());
            var kind = substitute.commonData!.position_id;
            // PlaceOf gives no place on the field for a keeper, and then the man to compare with
            // stands in goal.
            var starter = men[LessonSwap.PlaceOf(kind) is { } place ? team.fieldPlayers[place] : team.goalKeeper];
            Assert.Equal(kind, starter.commonData!.position_id);
            Assert.True(substitute.GetTotal() >= starter.GetTotal());
        }
    }

    /// <summary>
    /// A row has a label and one change that breaks a valid team. The second team belongs to
    /// another club and supplies ids of men whom the player does not own.
    /// </summary>
    public static TheoryData<string, Action<TeamData, TeamData>> Forged => new()
    {
        { "another club's footballer", (team, other) => team.fieldPlayers[5] = other.fieldPlayers[5] },
        { "one man twice", (team, _) => team.fieldPlayers[5] = team.fieldPlayers[6] },
        { "no keeper in goal", (team, _) => (team.goalKeeper, team.subPlayers[0]) = (team.subPlayers[0], team.goalKeeper) },
        { "ten men", (team, _) => team.fieldPlayers[9] = 0 },
        { "a formation that the club has not learned", (team, _) => team.formation_id = 14 },
        { "a captain who does not play", (team, other) => team.captain_user_footballer_id = other.goalKeeper },
        { "a star player on the bench", (team, _) => team.star_player_user_footballer_id = team.subPlayers[0] },
    };

    [Theory]
    [MemberData(nameof(Forged))]
    public async Task An_impossible_line_up_changes_nothing(string what, Action<TeamData, TeamData> forge)
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var team = await Get(player);
        forge(team, await Get(other));
        // The label is the message of the assertion, so a failure tells which forgery got through.
        Assert.True(StatusCode.INCONSISTENT == await Save(player, team), what);
    }

    [Fact]
    public async Task A_cup_that_takes_no_decks_gets_none()
    {
        using var player = await stage.NewClub();
        var team = await Get(player);
        // The team itself is valid and unchanged, so only the cup can be the reason for the
        // refusal.
        Assert.Equal(StatusCode.CANNOT_JOIN_REGISTRATION_CUP_MATCH, await Save(player, team, "&cup_number=1"));
    }

    [Fact]
    public async Task Keepers_stay_off_the_field_legends_are_few_and_men_on_offer_stay_where_they_are()
    {
        using var player = await stage.NewClub();
        await AssertTakes(false, await Sign(player, 1, person => person.position_id == FootballerPositionType.GK));
        var legends = await Sign(player, 5, person => person.legend == 1 && IsFieldPlayer(person));
        // Five legends are one too many, and four of the same men are accepted next. This sets the
        // limit of the usual team between them.
        await AssertTakes(false, legends);
        await AssertTakes(true, legends[..4]);

        var newcomer = await Sign(player, 1, IsFieldPlayer);
        // One of the two men is outside the team and the other already plays in it.
        await stage.Change(work => work.Sql.Run($"update footballers set trade = 1 where id in ({newcomer[0]}, {legends[0]})"));
        await AssertTakes(false, newcomer);
        // An offer keeps a man from entering a line-up, but one who was there before may stay, or
        // the club could not save its team at all.
        await AssertTakes(true, legends[..4]);

        async Task AssertTakes(bool isTaken, long[] men)
        {
            // Fetched twice to get two separate objects, as one is changed and the other is what a
            // refusal must leave in place.
            var (before, team) = (await Get(player), await Get(player));
            // Overwrites the first places only. Captain and star player are cleared afterwards,
            // because they may be among the men who were just replaced.
            men.CopyTo(team.fieldPlayers, 0);
            (team.captain_user_footballer_id, team.star_player_user_footballer_id) = (null, null);
            Assert.Equal(isTaken ? StatusCode.Success : StatusCode.INCONSISTENT, await Save(player, team));
            Assert.Equal((isTaken ? team : before).fieldPlayers, (await Get(player)).fieldPlayers);
        }
    }

    [Fact]
    public async Task A_deck_keeps_to_the_rules_of_its_cup()
    {
        using var player = await stage.NewClub();
        var cup = CupScheduleDataManager.AllData.Where(cup => cup is { registration: 1, max_rarities: > 0 }).MaxBy(cup => cup.start_at)!;
        var query = $"&cup_number={cup.cup_number}";
        var team = await Get(player);
        // A keeper of rarity 1 cannot break the limit, so the result depends on the field players.
        team.goalKeeper = (await Sign(player, 1, person => person is { rarity_id: 1, position_id: FootballerPositionType.GK }))[0];
        // All ten are exactly at the limit, which must still be allowed; one man a single step
        // above it is refused below.
        team.fieldPlayers = await Sign(player, 10, person => person.rarity_id == cup.max_rarities && IsFieldPlayer(person));
        (team.captain_user_footballer_id, team.star_player_user_footballer_id) = (null, null);
        Assert.Equal(StatusCode.Success, await Save(player, team, query));

        var registered = team.fieldPlayers[0];
        team.fieldPlayers[0] = (await Sign(player, 1, person => person.rarity_id == cup.max_rarities + 1 && IsFieldPlayer(person)))[0];
        Assert.Equal(StatusCode.INCONSISTENT, await Save(player, team, query));
        // The refused deck must not replace the one registered before.
        Assert.Equal(registered, (await Get(player, query)).fieldPlayers[0]);
    }

    /// <summary>The column of a cup's row, and for a side the last value that lets it in and the first that keeps it out.</summary>
    public static TheoryData<string, Func<Deck, (int Allows, int Forbids)>> CupRules => new()
    {
        { nameof(CupScheduleData.deck_cost), deck => (deck.GetMaxRearityCost(), deck.GetMaxRearityCost() - 1) },
        { nameof(CupScheduleData.max_rarities), deck => (deck.GetMaxRearity(), deck.GetMaxRearity() - 1) },
        { nameof(CupScheduleData.min_barcode), _ => (0, 1) },
        { nameof(CupScheduleData.max_duplicated_footballer), _ => (2, 1) },
        { nameof(CupScheduleData.max_legend), _ => (2, 1) },
        { nameof(CupScheduleData.nationality), deck => (0, deck.Starters[0].Nationality + 1) },
        { nameof(CupScheduleData.award_footballer1), deck => (0, deck.Starters[1].Id) },
        { nameof(CupScheduleData.award_footballer2), deck => (0, deck.Substitutes[0].Id) },
    };

    /// <summary>
    /// The limits are worked out from the deck that is really sent. If its highest rarity is 3,
    /// then max_rarities = 3 must let it in and 2 must keep it out. The rows hold functions, so
    /// they are enumerated when the test runs and not during discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(CupRules), DisableDiscoveryEnumeration = true)]
    public async Task Each_rule_of_a_cup_keeps_a_forged_deck_out(string column, Func<Deck, (int Allows, int Forbids)> limits)
    {
        using var player = await stage.NewClub();
        var team = await Get(player);
        // Two calls for one man each find the same first person, which gives two rows of one
        // footballer. A single call for two would give different names. The deck thus has two
        // legends who are also duplicates, as the rules for max_legend and
        // max_duplicated_footballer expect.
        for (var twin = 0; twin < 2; twin++)
        {
            team.fieldPlayers[twin] = (await Sign(player, 1, person =>
                person is { legend: 1, parent_footballer_id: not PcFootballerData.NO_PARENT_FOOTBALLER } && IsFieldPlayer(person)))[0];
        }
        (team.captain_user_footballer_id, team.star_player_user_footballer_id) = (null, null);
        var (allows, forbids) = (0, 0);
        // Builds the deck from the men as the server knows them, so it has to come after the
        // signings.
        await stage.Change(work => (allows, forbids) = limits(Deck.Of(team, Server.Footballers.Meet(work, player.UserId))));

        var last = CupScheduleDataManager.AllData.Where(cup => cup.registration == 1).MaxBy(cup => cup.start_at)!.cup_number;
        var (phase, query) = (CupScheduleDataManager.GetData(last, 1)!, $"&cup_number={last}");
        // Keeps the present value of all columns that the rules name, not only of the one under
        // test.
        var written = CupRules.Select(rule => (string)rule[0]).ToDictionary(name => name, name => Column(name).GetValue(phase));
        try
        {
            // Switches the other rules off, so that a refusal can come only from the column under
            // test. Zero does that for all but max_legend, which must be 2 to admit the two
            // legends.
            foreach (var name in written.Keys) Column(name).SetValue(phase, name == nameof(phase.max_legend) ? 2 : 0);
            Column(column).SetValue(phase, forbids);
            Assert.Equal(StatusCode.INCONSISTENT, await Save(player, team, query));
            // Asked before the allowed save, as a deck stored by that one would hide a refused
            // deck that was stored after all.
            await stage.Change(work => Assert.Empty(Server.Teams.CupsOf(work, player.UserId)));
            Column(column).SetValue(phase, allows);
            Assert.Equal(StatusCode.Success, await Save(player, team, query));
        }
        finally
        {
            // The row is shared by the whole process, so it is restored even if an assertion
            // fails.
            foreach (var (name, value) in written) Column(name).SetValue(phase, value);
        }

        static System.Reflection.FieldInfo Column(string name) => typeof(CupScheduleData).GetField(name)!;
    }

    private static bool IsFieldPlayer(PcFootballerData person) => person.position_id != FootballerPositionType.GK;

    /// <summary>Lets so many different footballers join a club.</summary>
    private async Task<long[]> Sign(Player player, int count, Func<PcFootballerData, bool> isWanted)
    {
        // Takes one person for each name, and fewer than count if not enough fit. It does not look
        // at the squad, so repeated calls can sign the same person again.
        var men = PcFootballerDataManager.AllData.Where(isWanted).DistinctBy(person => person.name).Take(count)
            .Select(person => Server.Footballers.Make(person, player.UserId)).ToList();
        await stage.Change(work => men.ForEach(man => Server.Footballers.Add(work, man)));
        return [.. men.Select(man => man.id)];
    }

    private static async Task<TeamData> Get(Player player, string query = "") =>
        (await player.Ask(Command.GetUserTeam, query: query)).Data.Record<TeamData>(Key.user_team);

    private static async Task<StatusCode> Save(Player player, TeamData team, string query = "")
    {
        // Brings the team into the form that is sent, so callers can change places freely before
        // they save.
        team.WorkToParam();
        return (await player.Ask(Command.SaveUserTeam, JsonHelper.ToJson(team), query)).Code;
    }
}
