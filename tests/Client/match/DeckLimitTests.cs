/*
 * Checks which rule DeckRules.FindBroken reports when a side does not fit the limits of a
 * competition. Apart from the test of list parsing, a test fills a DeckLimit by hand or from table
 * rows, changes the team, turns it into a deck with ToDeck and compares the warning, where null
 * means that the side may play. The owned footballers come from the static ClientState.Current,
 * which the constructor sets and Dispose replaces, so a test may put another Club there in
 * between.
 */
using Zel.Match;
using Zel.Network;

namespace Zel.Tests;

public sealed class DeckLimitTests : IDisposable
{
    private readonly Team team;

    /// <summary>
    /// Loads the tables that the tests look up. The initialiser of Rules runs before this body, so
    /// a row must not read a table while it is being built; code inside its lambdas runs later,
    /// within the test.
    /// </summary>
    static DeckLimitTests() => GameContent.Load();

    public DeckLimitTests()
    {
        team = Squads.OfEquals();
        // Without arguments the club owns nobody, so a prize row is decided by the side alone:
        // award_footballer2 = 77 is broken by the substitute who gets the id 77.
        ClientState.Current = new Club();
    }

    /// <summary>
    /// ClientState.Current is static and outlives the test, so a Club left there would be seen by
    /// whichever test runs next.
    /// </summary>
    public void Dispose() => ClientState.Current = new ClientState();

    /// <summary>What a competition asks, how the side is changed, and whether that breaks the rule.</summary>
    public static TheoryData<DeckLimit, Action<Team>, string?> Rules { get; } = new()
    {
        { new(), team => { }, null },
        { new() { deck_cost = 12 }, team => team.goalKeeper.rarityCount = 2, null },
        { new() { deck_cost = 12, max_rarities = 1 }, team => team.goalKeeper.rarityCount = 3, "C_TEAM_MESSAGE_COST_OVER" },
        { new() { max_rarities = 2 }, team => team.goalKeeper.rarityCount = 3, "C_TEAM_MESSAGE_RARITY_OVER" },
        { new() { cup_formation_limit = [2, 1] }, team => { }, null },
        { new() { cup_formation_limit = [2, 3] }, team => { }, "C_FORMATION_NOT_CORRECT" },
        { new() { limit_friendsPlayer = 2 }, team => Lend(team, 2), null },
        { new() { limit_friendsPlayer = 2 }, team => Lend(team, 3), "C_TEAM_MESSAGE_FRIEND_OVER" },
        { new() { min_barcode = 1 }, team => team.fieldPlayers[3].footballer_type = OwnedFootballerType.Barcode, null },
        { new() { min_barcode = 1 }, team => { }, "C_TEAM_MESSAGE_BARCODE_LIMIT" },
        { new() { max_duplicated_footballer = 1 }, team => { }, null },
        { new() { max_duplicated_footballer = 1 }, team => Repeat(team, 5), "C_TEAM_MESSAGE_DUPLICATED_LIMIT" },
        { new() { max_duplicated_footballer = 1 }, team => Repeat(team, PcFootballerData.NO_PARENT_FOOTBALLER), null },
        { new() { max_legend = 1 }, team => team.fieldPlayers[3].legend = 1, null },
        { new(), team => team.fieldPlayers[3].legend = 1, "C_TEAM_MESSAGE_LEGEND_OVER" },
        { new() { nationality = 3, nationality_foreigner = 2 }, team => Naturalise(team, 9), null },
        { new() { nationality = 3, nationality_foreigner = 2 }, team => Naturalise(team, 8), "C_TEAM_MESSAGE_NATIONALITY_HELPER_LIMIT" },
        { new() { nationality = 3 }, team => Naturalise(team, 10), "C_TEAM_MESSAGE_NATIONALITY_LIMIT" },
        { new() { award_footballer2 = 77 }, team => team.subPlayers[0]!.id = 77, "C_CUP_SIGN_UP_STOCK_AWARD_FOOT_BALLER" },
        { new() { cupConditionBonuses = [[1, 2], [3]] }, team => team.cupConditionBonus = [null, new() { id = 3 }], null },
        {
            new() { cupConditionBonuses = [[1, 2]], conditionBonusKey = "tier" },
            team => team.cupConditionBonus = [new() { id = 2 }], "tier"
        },
        { new() { cupCondition = new("""{"41":{"max":"2"}}""") }, team => { }, null },
        { new() { cupCondition = new("""{"41":{"min":"1"}}"""), conditionKey = "condition" }, team => { }, "condition" },
        { new() { cupCondition = new("""{"41":{"min":"1"}}"""), conditionKey = "condition" }, team => Qualify(team, 1), null },
        { new() { cupCondition = new("""{"41":{"max":"1"}}"""), conditionKey = "condition" }, team => Qualify(team, 2), "condition" },
    };

    /// <summary>
    /// The rows carry delegates, which cannot be serialised, so they are enumerated when the test
    /// runs. Their order of checks matters: with deck_cost 12 and max_rarities 1, a keeper of 3
    /// yields the cost message, not the one about rarity. An unset limit asks nothing, except that
    /// an unset max_legend lets no legend play. Of the bonus groups [[1, 2], [3]] holding 3 is
    /// enough, but of [[1, 2]] holding 2 alone is not.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rules), DisableDiscoveryEnumeration = true)]
    public void A_side_is_told_the_first_rule_that_it_breaks(DeckLimit limit, Action<Team> change, string? warning)
    {
        change(team);
        Assert.Equal(warning, DeckRules.FindBroken(limit, team.ToDeck(), match_mode: false)?.Key);
    }

    [Fact]
    public void Clubs_that_own_a_prize_or_too_many_legends_may_not_play()
    {
        // One footballer who is both a legend and of rarity 7 serves the prize rule and the legend
        // count alike.
        var legend = PcFootballerDataManager.AllData.First(person => person is { legend: 1, rarity_id: 7 });
        Assert.Null(Find(new() { award_footballer1 = legend.id, rare7_legend_num = 1 }));
        ClientState.Current = new Club(legend.id);
        Assert.Equal(legend.name, Find(new() { award_footballer1 = legend.id })!.Arguments[0]);
        // Owning one such legend already breaks a limit of 1, and the arguments name the rarity
        // and that limit. A limit of 2 still passes below, so the number is the first that is
        // refused.
        Assert.Equal([7, 1], Find(new() { rare7_legend_num = 1, rare6_legend_num = 1 })!.Arguments);
        Assert.Null(Find(new() { rare7_legend_num = 2, rare5_legend_num = 1 }));

        DeckWarning? Find(DeckLimit limit) => DeckRules.FindBroken(limit, team.ToDeck(), match_mode: true);
    }

    [Fact]
    public void Each_competition_brings_its_limits()
    {
        var cup = DeckLimit.OfCup(CupScheduleDataManager.AllData.First(cup => cup.deck_cost > 0));
        // The keeper alone uses up the whole cost, so what the other ten add takes the side over
        // it.
        team.goalKeeper.rarityCount = cup.deck_cost;
        Assert.Equal("C_TEAM_MESSAGE_COST_OVER", DeckRules.FindBroken(cup, team.ToDeck(), false)?.Key);

        var nightCup = NightCupScheduleDataManager.AllData.First(cup => cup.disp_night_cup_number == 2);
        team.SelectedFormationID = 2;
        Assert.Equal("C_NIGHT_CUP_FORMATION_NOT_CORRECT_2", DeckRules.FindBroken(DeckLimit.OfNightCup(nightCup), team.ToDeck(), true)?.Key);
        Assert.NotNull(DeckLimit.OfNightCup(new() { disp_night_cup_number = 3 }).cupCondition);

        Assert.Equal(4, DeckLimit.OfMatch().max_legend);
        team.goalKeeper.legend = 1;
        // An empty regulation allows no legend, unlike the 4 of OfMatch. The keeper's high cost
        // and formation 2 are still in place here, so the expected key also shows that neither is
        // limited by this regulation.
        var tournament = DeckLimit.OfRealtimeMatch(new TournamentRegulation());
        Assert.Equal("C_TEAM_MESSAGE_LEGEND_OVER", DeckRules.FindBroken(tournament, team.ToDeck(), true)?.Key);
    }

    [Fact]
    public void A_legend_mission_may_ask_for_a_formation()
    {
        // Stage number and circle id must come from the same row, since LegendInfo carries these
        // two and not the row itself.
        var stage = LegendMissionsDataManager.AllData.First(stage => stage.mission_type_id4 == 1001);
        var legend = new LegendInfo { legend_schedule_id = 1, stage_now = stage.mission_number };
        legend.legend_circle_result[1] = new() { legend_circle_id = stage.legend_circle_id };
        var limit = DeckLimit.OfLegendMission(legend);
        Assert.Null(DeckRules.FindBroken(limit, team.ToDeck(), true));
        team.SelectedFormationID = 2;
        Assert.Contains("4-4-2", DeckRules.FindBroken(limit, team.ToDeck(), true)!.Text);
    }

    /// <summary>
    /// A list of formations is read up to the first entry that is no number, so the 4 after x is
    /// lost. A list of groups is dropped whole for one bad entry, even the sound 1+2, and null
    /// reads as empty.
    /// </summary>
    [Fact]
    public void Faulty_lists_of_the_tables_count_as_far_as_they_are_clear()
    {
        Assert.Equal([1, 3], DeckLimit.ReadFormations("1,3,x,4"));
        Assert.Equal([[1, 2], [3]], DeckLimit.ReadGroups("1+2,3"));
        Assert.Empty(DeckLimit.ReadGroups("1+2,3+x"));
        Assert.Empty(DeckLimit.ReadGroups(null));
    }

    /// <summary>
    /// Mixes both kinds of helper to show that they count together: for 3, two cup helpers go on
    /// the bench and one legend helper on the field. A count of 0 would still lend the legend
    /// helper.
    /// </summary>
    private static void Lend(Team team, int count)
    {
        for (var i = 0; i < count - 1; i++) team.subPlayers[i]!.helperData = new CupHelper();
        team.fieldPlayers[0].legend_helperData = new LegendHelper();
    }

    /// <summary>
    /// Two men with parent 5 break a limit of 1, while NO_PARENT_FOOTBALLER is exempt however often
    /// it occurs.
    /// </summary>
    private static void Repeat(Team team, int parent) =>
        team.fieldPlayers[0].ParentFootballerID = team.fieldPlayers[1].ParentFootballerID = parent;

    /// <summary>
    /// Of eleven starters 9 leave two foreigners, which nationality_foreigner = 2 permits, and 8
    /// leave three. Without that allowance a single foreigner, as with 10, is too many.
    /// </summary>
    private static void Naturalise(Team team, int count)
    {
        foreach (var player in team.Starters.Take(count)) player.nationalityID = 3;
    }

    /// <summary>
    /// Gives the same footballer id to several men, and each counts: one meets a min of 1, two
    /// exceed a max of 1.
    /// </summary>
    private static void Qualify(Team team, int count)
    {
        var row = CupConditionDataManager.AllData.First(row => row is { condition_id: 41, footballer_type: OwnedFootballerType.Pc });
        foreach (var player in team.fieldPlayers.Take(count)) player.id = row.footballer_id;
    }

    /// <summary>
    /// Uses one number both as the key of the owned footballer and as the footballer's id. Repeated
    /// ids would make ToDictionary throw.
    /// </summary>
    private sealed class Club(params int[] footballers) : ClientState
    {
        public override IReadOnlyDictionary<long, OwnedFootballerData> OwnedFootballers { get; } =
            footballers.ToDictionary(id => (long)id, id => Squads.Own(id, id));
    }
}
