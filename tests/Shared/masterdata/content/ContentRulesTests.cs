/*
 * Checks the tables against rules that game code relies on: something is open on the days tried,
 * fixed numbers and text keys exist, and club names are judged rightly. The tests read the static
 * data managers that the LoadedTables collection shares. Two of them load the tables again for
 * another moment and put the usual one back in a finally block, since later tests read the same
 * managers.
 */
using System.Text.Json;
using Zel.Network;

namespace Zel.Tests;

/// <summary>What the game takes for granted about the tables.</summary>
[Collection(nameof(LoadedTables))]
public class ContentRulesTests
{
    /// <summary>
    /// Roles 0 to 19 are tried for each formation.
    /// </summary>
    private const int PositionRoles = 20;

    [Theory]
    [InlineData(0)]
    [InlineData(27)]
    [InlineData(400)]
    [InlineData(1500)]
    public void There_is_always_a_next_cup_and_a_legend_to_meet(int day)
    {
        // The days tried reach more than four years ahead, so the tables must go on yielding rows
        // as time passes.
        var moment = LoadedTables.FirstDay.AddDays(day).AddHours(12);
        try
        {
            Expect.None(LoadedTables.Load(moment));
            Assert.Contains(CupScheduleDataManager.AllData, phase => ServerTime.ToDevice(phase.start_at) > moment);
            Assert.NotNull(LegendScheduleDataManager.GetOpeningData(moment));
            Assert.NotEmpty(GachaGroupDataManager.MakeList());
            Assert.NotNull(UrlWebViewDataManager.GetUrlWebViewData(moment, UrlWebViewDataManager.GetType("URL_WEBVIEW_TYPE_TOP_NEWS")));
        }
        finally
        {
            // Runs after a failed assertion too; without it, the tests that follow would read the
            // tables of another day.
            LoadedTables.Load(LoadedTables.Now);
        }
    }

    /// <summary>A cycle begins at midnight, but the game's day some hours later.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(4)]
    public void Stamp_cards_are_given_in_the_first_night_of_a_cycle_too(int hour)
    {
        // A new cycle begins 28 days after the first day, so these hours fall into its first
        // night.
        var moment = LoadedTables.FirstDay.AddDays(28).AddHours(hour);
        try
        {
            Expect.None(LoadedTables.Load(moment));
            Assert.Contains(ContinuousLoginBonusScheduleDataManager.AllData, schedule => schedule.isOpening(moment));
        }
        finally
        {
            LoadedTables.Load(LoadedTables.Now);
        }
    }

    [Fact]
    public void Every_cup_has_its_first_phase_and_every_news_its_cup()
    {
        // GetData finds a phase by cup number and phase number, so phase 1 must exist for
        // whichever phase is listed.
        Assert.All(CupScheduleDataManager.AllData, phase => Assert.NotNull(CupScheduleDataManager.GetData(phase.cup_number, 1)));
        Assert.All(CupNewsDataManager.AllData, news => Assert.NotNull(CupScheduleDataManager.GetData(news.id, 1)));
        // A club that outgrows its cup is to stay in it.
        Assert.All(
            CupScheduleDataManager.AllData.GroupBy(phase => phase.start_at),
            phases => Assert.Single(phases.DistinctBy(phase => phase.parallel_min)));
        // Worlds know the first cup of the third month by these numbers, whatever was added since.
        Assert.Equal("2026-03-02 06:00:00", CupScheduleDataManager.Get(73).start_at);
        Assert.Equal(25, CupScheduleDataManager.Get(73).cup_number);
    }

    [Fact]
    public void A_club_may_have_any_good_name_and_no_rude_one()
    {
        // Many of these hold a rude word inside a longer one, as Saltwater holds "twat" and Maputo
        // "puto", so a plain search for fragments would refuse them. Refuse answers null for a
        // name that may be used.
        string[] good =
        [
            "Saltwater Rovers", "Badminton Town", "Maputo United", "Crisis FC", "Internazionale", "Heilbronn 04", "FC Slutsk", "Merdeka",
            "The Therapists", "Hazel Team", "F.C.Como", "1.FCKöln", "Shitamachi SC", "Swank Athletic",
        ];
        // Capitals, punctuation or an FC written against the word must not hide it: "FCPuto" is
        // refused although "Maputo United" passes.
        string[] rude =
        [
            "Fck You", "Twat", "Real TWATS", "FC-Puto!", "PutoFC", "FCPuto", "Isis", "heil 88", "Nazis", "slut1", "merde, alors",
            "A Rapist", "ZelAdmin", "Zel Team", "zel.com", "Holy Shit", "Shithouse FC", "Wanky Wanderers",
        ];
        Assert.All(good, name => Assert.Null(ClubNameRules.Refuse(name)));
        Assert.All(rude, name => Assert.NotNull(ClubNameRules.Refuse(name)));
    }

    /// <summary>
    /// Skill 12 at level 3 has id 123. A level of 10 would give 130, which is also skill 13 at
    /// level 0.
    /// </summary>
    [Fact]
    public void Skills_are_numbered_by_skill_and_level() =>
        Assert.All(SkillDataManager.AllData, skill => Assert.Equal((skill.skill_id * 10) + skill.level, skill.id));

    /// <summary>
    /// Role 13 must have somebody in it. The other roles may be empty, but the places they name
    /// have to lie within 0 to 9.
    /// </summary>
    [Fact]
    public void Every_formation_fills_the_last_line_and_ranks_its_attacks() => Assert.All(FormationDataManager.AllData, formation =>
    {
        Assert.NotEmpty(TeamTacticsDataManager.roleActorsNumbers(formation.id, 13));
        Assert.All(Enumerable.Range(0, PositionRoles), role =>
            Assert.All(TeamTacticsDataManager.roleActorsNumbers(formation.id, role), place => Assert.InRange(place, 0, 9)));
        Assert.Contains(formation.finish_priority, value => value > 0);
    });

    [Fact]
    public void Every_recipe_tells_what_it_uses_up() => Assert.All(ItemCombineDataManager.AllData, recipe =>
    {
        // The cell holds JSON with ' for " and ; for a comma, as in
        // {'list':[{'target_type':1;'target_id':31}]}. Both are swapped back before parsing, so
        // neither sign can stand for itself inside a value.
        var list = JsonDocument.Parse(recipe.consume_items.Replace('\'', '"').Replace(';', ',')).RootElement.GetProperty("list");
        // Things of a type other than ITEM pass without a lookup.
        Assert.All(list.EnumerateArray(), thing => Assert.True(
            (ItemCombineDataManager.CONSUME_TYPE)thing.GetProperty("target_type").GetInt32() != ItemCombineDataManager.CONSUME_TYPE.ITEM ||
            ItemDataManager.ContainsId(thing.GetProperty("target_id").GetInt32())));
    });

    [Fact]
    public void The_credits_name_everything_from_outside_and_each_has_its_licence()
    {
        // Help id -1 fetches the credits; their rows are joined, so a name may stand in whichever
        // row.
        var credits = string.Join('\n', HelpTextDataManager.GetHelpTextDataList(-1).Select(row => row.text));
        Assert.All(new DirectoryInfo(Path.Combine(Repository.Content, "third-party")).GetDirectories(), folder =>
        {
            // A folder called "some-font" must be credited as "some font", in upper or lower case.
            Assert.Contains(folder.Name.Replace('-', ' '), credits, StringComparison.OrdinalIgnoreCase);
            // Only these go into a published game.
            Assert.Contains(folder.GetFiles(), file => file.Name == "LICENSE" || file.Extension is ".txt" or ".md");
        });
    }

    [Fact]
    public void Every_help_entry_opens_a_page() =>
        Assert.All(HelpMenuDataManager.AllData, menu => Assert.NotEmpty(HelpTextDataManager.GetHelpTextDataList(menu.help_id)));

    [Fact]
    public void Every_uniform_set_dresses_field_players_and_keeper() => Assert.All(UniformSetDataManager.AllData, set =>
    {
        Assert.Equal(PlayerAvatarType.FieldPlayer, set.field_uniform.player_type);
        Assert.Equal(PlayerAvatarType.GoalKeeper, set.keeper_uniform.player_type);
        Assert.True(set.keeper_uniform_items.IsValid());
    });

    [Fact]
    public void Texts_that_tables_call_for_exist()
    {
        // Endings of text keys: a limit break row whose cost_item_type is X calls for
        // C_X_ENOUGH_ITEM and the six others.
        string[] limitBreaks =
        [
            "ENOUGH_ITEM", "ENOUGH_ITEM_RETURN", "NOT_ENOUGH_ITEM", "CONFIRM_RESET_LEVEL", "CONFIRM_RESET_BONUS_POINT",
            "HINT_RESET_LEVEL", "HINT_RESET_BONUS_POINT",
        ];
        Expect.None(
            VekPcFootballerLimitBreakDataManager.AllData.SelectMany(row => limitBreaks.Select(end => $"C_{row.cost_item_type}_{end}"))
                .Concat(ItemGachaDataManager.AllData.Select(row => $"C_ITEM_GACHA_ITEM{row.payment_item_id}_CATEGORY_LINE1"))
                .Concat(ContinuousLoginBonusAwardDataManager.AllData.Select(row => $"C_INBOX_LABEL_REASON_{row.reason_id}"))
                .Where(key => !TextDataManager.ContainsId(key))
                .Select(key => "no text " + key));
    }

    [Theory]
    [InlineData("C_")]
    [InlineData("ERROR_MSG_")]
    public void Whatever_the_server_answers_players_read_a_text(string family)
    {
        // An underscore gives away a key that is shown in place of its text.
        Assert.All(Enum.GetValues<StatusCode>(), status => Assert.DoesNotContain("_", status.GetText(family)));
        Assert.All(
            Enum.GetValues<StatusCode>().Where(status => status.IsNoAnswer()),
            status => Assert.Equal(StatusCode.Non.GetText(family), status.GetText(family)));
        // What they can mend themselves is never an unknown error.
        Assert.NotEqual(StatusCode.UNKNOWN_ERROR.GetText(family), StatusCode.DISK_FULL.GetText(family));
    }

    [Fact]
    public void What_the_game_asks_for_by_number_exists()
    {
        // The game knows these rows by fixed ids, so renumbering them would break it although the
        // links between tables still held.
        Assert.Equal(ItemCategoryId.ZEL_POINT, ItemDataManager.Get(7).category_id);
        Assert.Equal(ItemCategoryId.CLUB_MONEY, ItemDataManager.Get(8).category_id);
        Assert.True(PcFootballerDataManager.ContainsId(1));
        Assert.True(UniformSetDataManager.ContainsId(1));
        Assert.True(RealtimeMatchRegulationDataManager.ContainsId(1));
        Assert.True(FriendMatchDataManager.ContainsId(1));
    }
}
