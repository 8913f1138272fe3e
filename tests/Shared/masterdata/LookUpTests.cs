/*
 * Tests look-ups in the game's tables that depend on the time, the signed-in user or several rows
 * at once. Replace puts a test's own rows into a shared table and remembers the table, while
 * FakeClient, installed by the constructor, supplies clock, time difference, user and item count.
 * Dispose then puts back a plain ClientState, a ReadResource that finds nothing and the content
 * tables. Tables and client belong to the whole process, so the collection makes these tests take
 * turns.
 */
using Zel.DataBase;

namespace Zel.Tests;

/// <summary>Look-ups that do more than find a row, each over a few rows of its own.</summary>
[Collection(nameof(LoadedTables))]
public sealed class LookUpTests : IDisposable
{
    private readonly FakeClient client = new();
    /// <summary>
    /// A table replaced twice is listed twice and simply restored twice.
    /// </summary>
    private readonly List<IManagerBase> replaced = [];

    public LookUpTests() => ClientState.Current = client;

    public void Dispose()
    {
        ClientState.Current = new ClientState();
        DataDefine.ReadResource = _ => null;
        foreach (var manager in replaced) manager.Setup(LoadedTables.Content.Render(manager.DatabaseName, LoadedTables.Now), 1);
    }

    /// <summary>
    /// Periods are in server time, so the client's difference is taken off its clock first: 10:30
    /// with one hour ahead is 09:30, before the start, and 12:30 is 11:30, still inside. The start
    /// belongs to both kinds of period. At the end, 12:00:00, the schedule is over but the campaign
    /// still runs.
    /// </summary>
    [Theory]
    [InlineData("09:59:59", 0, false, false)]
    [InlineData("10:00:00", 0, true, true)]
    [InlineData("11:59:59", 0, true, true)]
    [InlineData("12:00:00", 0, false, true)]
    [InlineData("10:30:00", 1, false, false)]
    [InlineData("12:30:00", 1, true, true)]
    public void Periods_follow_the_server_s_clock(string time, int hoursAhead, bool scheduled, bool campaign)
    {
        client.Clock = DateTime.Parse("2026-03-18 " + time);
        client.Difference = TimeSpan.FromHours(hoursAhead);
        const string period = "2026-03-18 10:00:00,2026-03-18 12:00:00";
        // The row led by 9 names the columns and the row led by 1 holds data. The comma inside
        // period fills the last two columns.
        Replace(CampaginSchedulesDataManager.Instance, $"9,id,campaign_type,target_id,start_at,end_at\n1,1,4,77,{period}");
        Replace(CampaignDataManager.Instance, $"9,id,start_at,end_at\n1,a,{period}");

        Assert.Equal((scheduled, scheduled, false), (CampaginSchedulesDataManager.IsSale,
            CampaginSchedulesDataManager.IsSaleItemId(77), CampaginSchedulesDataManager.IsSaleItemId(78)));
        Assert.Equal(campaign ? 1 : 0, CampaignDataManager.MakeList().Length);
    }

    /// <summary>
    /// Fourteen hours added to the last second of the year 9999 would go past DateTime.MaxValue and
    /// throw, so such an end needs care when it is shifted.
    /// </summary>
    [Theory]
    [InlineData(-14)]
    [InlineData(0)]
    [InlineData(14)]
    public void An_offer_until_the_year_9999_runs_in_every_time_zone(int hoursAhead)
    {
        client.Difference = TimeSpan.FromHours(hoursAhead);
        var draw = new GachaGroupData { start_at = "2020-01-01 00:00:00", end_at = "9999-12-31 23:59:59" };
        // The span from the end is negative as long as the end lies ahead.
        Assert.True(draw.IsInPeriod() && draw.GetTimeSpanFromEnd(client.Now) < TimeSpan.Zero);
    }

    [Fact]
    public void What_ships_with_the_game_runs_this_week()
    {
        // LocalSetup fills the table here instead of Replace, so it has to be listed by hand for
        // Dispose to restore it.
        replaced.Add(CampaginSchedulesDataManager.Instance);
        DataDefine.ReadResource = path => path == "DataBase/campaign_schedules.csv"
            ? "\uFEFF9,id,campaign_type,target_id,start_at,end_at\n1,1,4,77,@D+2 06:00:00,@D+3 06:00:00"
            : null;

        Assert.True(CampaginSchedulesDataManager.Instance.LocalSetup());
        Assert.True(CampaginSchedulesDataManager.IsSaleItemId(77));
        // ReadResource gives null for this table's path, and LocalSetup reports that as false.
        Assert.False(CupNewsDataManager.Instance.LocalSetup());
    }

    [Fact]
    public void The_first_running_campaign_decides()
    {
        // Rows 1 and 2 share type 1 and run at the same time. The first one decides, so
        // IsExpDouble is false although the second has target 2. Type 2 has only row 3, whose
        // target 2 makes IsMoneyBonus true.
        const string period = "2026-03-18 10:00:00,2026-03-20 12:30:00";
        Replace(CampaginSchedulesDataManager.Instance,
            $"9,id,campaign_type,target_id,text,start_at,end_at\n1,1,1,0,,{period}\n1,2,1,2,,{period}\n1,3,2,2,All Sunday,{period}");
        var date = new DateTime(2026, 3, 19);

        Assert.False(CampaginSchedulesDataManager.IsExpDouble(date));
        Assert.True(CampaginSchedulesDataManager.IsMoneyBonus(date));
        Assert.Equal(2, CampaginSchedulesDataManager.GetAllSchduleData(date, 1)!.Length);
        // No row of the type gives null, not an empty array, so callers must check for it.
        Assert.Null(CampaginSchedulesDataManager.GetAllSchduleData(date, 3));
        // Without a text of its own the campaign shows its period, cut to minutes. The text of row
        // 3 takes the place of the period, and a type without rows gives an empty string.
        Assert.Equal("2026-03-18 10:00 \u301C 2026-03-20 12:30", CampaginSchedulesDataManager.GetExpCampaignTime(date, 1));
        Assert.Equal("All Sunday", CampaginSchedulesDataManager.GetExpCampaignTime(date, 2));
        Assert.Equal("", CampaginSchedulesDataManager.GetExpCampaignTime(date, 3));
    }

    [Fact]
    public void A_cup_is_named_for_the_club_and_dated_by_its_clock()
    {
        var town = HometownDataManager.AllData[0];
        // Built from the game's own label so that the name holds exactly the piece that
        // GetCupName(true) has to cut out, leading space included.
        var number = string.Format(TextDataManager.Change("C_CUP_LABEL_CUP_NUMBER"), "$disp_cup_number");
        var cup = new CupScheduleData
        {
            disp_cup_number = 7, name = $"Cup{number} of $hometown_name, $area_name, $block_name",
            start_at = "2026-03-18 09:05:00", end_at = "2026-03-18 23:59:00",
        };
        // With nobody signed in there is no town to fill in, so the name comes back with its
        // placeholders.
        Assert.Equal(cup.name, cup.GetCupName(false));

        client.Signed = new UserData { hometown_id = town.id };
        // One hour ahead turns 09:05 into 10:05 and 23:59 into 00:59 of the next day, so the date
        // must be taken after the shift.
        client.Difference = TimeSpan.FromHours(1);
        Assert.Equal($"Cup no. 7 of {town.name}, {town.areaData.name}, {town.blockData.name}", cup.GetCupName(false));
        Assert.Equal($"Cup of {town.name}, {town.areaData.name}, {town.blockData.name}", cup.GetCupName(true));
        // The award name leaves the places empty even for a signed-in user, and the commas and
        // spaces between them remain.
        Assert.Equal("Cup of , ,  prizes", cup.GetAwardName(true));
        Assert.Equal("2026 18/03 10:05", cup.GetString_StartAt());
        // The first argument adds the year and the second the day of the week.
        Assert.Equal("2026 18/03 (Wed)10:05", cup.GetString_StartAt(true, true));
        Assert.Equal("19/03 00:59", cup.GetString_EndAt(false, false));

        var night = new NightCupScheduleData { start_at = cup.start_at, end_at = cup.end_at };
        // Night cups put the time on a line of its own. Without the day of the week the space
        // before the line break stays.
        Assert.Equal("18/03 (Wed)\n10:05", night.GetString_StartAt(false, true));
        Assert.Equal("19/03 \n00:59", night.GetString_EndAt(false, false));
        Assert.Equal("00:59", night.GetString_EndAt3());
    }

    [Fact]
    public void Cups_beside_each_other_part_the_clubs_by_level()
    {
        const string first = "2026-03-01 00:00:00", period = first + ",2026-04-01 00:00:00";
        // Two cups run beside each other, row 1 from level 21 and row 2 for levels 1 to 20. Level
        // 21 is matched by row 1 although its max_level is 0, so 0 sets no upper limit.
        Replace(CupScheduleDataManager.Instance,
            "9,id,cup_number,phase_number,parallel_min,parallel_max,min_level,max_level,japan_cup_flag,start_at,end_at\n" +
            $"1,1,1,1,1,2,21,0,0,{period}\n1,2,2,1,1,2,1,20,2,{period}");
        // Both news rows have the same dates, so only the signed-in user can tell them apart.
        Replace(CupNewsDataManager.Instance, $"9,id,start_at,end_at,time\n1,1,{period},{first}\n1,2,{period},{first}");

        client.Signed = new UserData { level = 20, is_newbie = 1 };
        // Cup 1 is passed in, but a club of level 20 belongs to the one beside it, so the answer
        // is 2.
        Assert.Equal(2, CupScheduleDataManager.GetParallelAward(CupScheduleDataManager.Get(1)));
        Assert.Equal(2, CupNewsDataManager.GetData(client.Now)!.id);
        client.Signed = new UserData { level = 21, is_newbie = 2 };
        Assert.Equal(1, CupScheduleDataManager.GetParallelAward(CupScheduleDataManager.Get(1)));
        Assert.Equal(1, CupNewsDataManager.GetData(client.Now)!.id);
    }

    [Fact]
    public void Each_slot_shows_one_draw()
    {
        // Rows 2, 3 and 4 compete for position 2: row 2 has no dates, row 3 is running and row 4
        // is over.
        Replace(GachaGroupDataManager.Instance, "9,id,category_id,position_id,start_at,end_at\n" +
            "1,1,1,3,,\n1,2,1,2,,\n1,3,1,2,2026-01-01 00:00:00,2026-12-01 00:00:00\n1,4,1,2,2025-01-01 00:00:00,2025-12-01 00:00:00\n" +
            "1,5,201,1,,\n1,6,1,-1,,");

        // The list is ordered by position, 1 to 3. Row 3 wins position 2 over the undated row 2,
        // and row 6 at position -1 is left out.
        Assert.Equal([5, 3, 1], GachaGroupDataManager.MakeList().Select(draw => draw.id));
        client.Signed = new UserData { is_newbie = 2 };
        // Draw 4 is asked for by its id and takes position 2 although its period is over. For this
        // user row 6 leads the list and row 5 is gone.
        Assert.Equal([6, 4, 1], GachaGroupDataManager.MakeList(4).Select(draw => draw.id));
    }

    [Fact]
    public void The_last_tier_reached_is_the_cup_s_bonus()
    {
        // Rows 1 and 2 are tiers of group 8 and need condition 41 once or three times. Row 3,
        // alone in group 9, needs both 41 and 42. A condition id of 0 asks for nothing, and row 4
        // belongs to another cup.
        Replace(CupConditionBonusDataManager.Instance,
            "9,id,cup_number,group_id,condition_id1,condition_cnt1,condition_id2,condition_cnt2\n" +
            "1,1,1,8,41,1,0,0\n1,2,1,8,41,3,0,0\n1,3,1,9,41,1,42,1\n1,4,2,8,41,1,0,0");

        // The answer has one entry for each group, null where no tier is reached. A count of 2
        // passes tier 1 but not tier 2, and 42 is missing for group 9.
        Assert.Equal([1, null], Check(new() { [41] = 2 }));
        Assert.Equal([2, 3], Check(new() { [41] = 3, [42] = 1 }));

        static IEnumerable<int?> Check(Dictionary<int, int> counts) =>
            CupConditionBonusDataManager.Check(1, counts).Select(tier => tier?.id);
    }

    /// <summary>
    /// The block of ten thousands in the id stands for the type: 30500 lies in the block from 30000
    /// and answers to MONTH. All rows have the same footballer, so only the type tells them apart.
    /// A type without a row gives null.
    /// </summary>
    [Theory]
    [InlineData(BONUS_TYPE.MONTH, 30500)]
    [InlineData(BONUS_TYPE.MONTH_S, 20000)]
    [InlineData(BONUS_TYPE.EVENT, 40000)]
    [InlineData(BONUS_TYPE.PICK_UP, 40000)]
    [InlineData(BONUS_TYPE.OFF, 20000)]
    [InlineData(BONUS_TYPE.CUP, null)]
    public void A_bonus_is_told_by_the_block_of_its_number(BONUS_TYPE type, int? expected)
    {
        Replace(VekPcFootballerBonusDataManager.Instance, "9,id,footballer_id,is_pickup\n1,20000,5,0\n1,40000,5,1\n1,30500,5,0");
        Assert.Equal(expected, VekPcFootballerBonusDataManager.GetDataWithType(5, type)?.id);
    }

    [Fact]
    public void A_choosy_coach_takes_his_footballers_only()
    {
        Replace(VekCoachConditionDataManager.Instance, "9,item_id,footballer_id\n1,12,345");
        Assert.True(VekCoachConditionDataManager.IsValid(12, OwnedFootballerType.Pc, 345));
        Assert.False(VekCoachConditionDataManager.IsValid(12, OwnedFootballerType.Pc, 346));
        // The number alone is not enough: 345 of another footballer type is refused.
        Assert.False(VekCoachConditionDataManager.IsValid(12, OwnedFootballerType.Center, 345));
        // Item 13 has no rows, which means no condition, so it takes anyone.
        Assert.True(VekCoachConditionDataManager.IsValid(13, OwnedFootballerType.Barcode, 1));

        // A second Setup must also replace whatever was gathered from the earlier rows, or 346
        // would still be refused.
        Replace(VekCoachConditionDataManager.Instance, "9,item_id,footballer_id\n1,12,346");
        Assert.True(VekCoachConditionDataManager.IsValid(12, OwnedFootballerType.Pc, 346));
    }

    [Theory]
    [InlineData(ItemCategoryId.FOR_TRAINING, 4, false)]
    [InlineData(ItemCategoryId.FOR_TRAINING, 5, true)]
    [InlineData(ItemCategoryId.ZEL_POINT, 99, false)]
    [InlineData(ItemCategoryId.ZEL_POINT, 100, true)]
    [InlineData(ItemCategoryId.CLUB_MONEY, int.MaxValue, false)]
    public void A_club_can_hold_only_so_much(ItemCategoryId category, int count, bool expected)
    {
        // The limit itself is still allowed. With 995 held, 4 more make 999 and fit while 5 do
        // not; with Money at 901, 99 more make 1000 and fit while 100 do not. Club money has no
        // limit here, and even int.MaxValue must not overflow into a wrong answer.
        Replace(GameConstantDataManager.Instance, "9,name,value\n1,MAX_ITEM_STACK,999\n1,MAX_ZEL_POINT,1000");
        client.Signed = new UserData { Money = 901 };
        client.Held = 995;
        Assert.Equal(expected, ItemDataManager.IsOverMax(new ItemData { category_id = category }, count));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 3)]
    [InlineData(3, 3)]
    public void A_draw_follows_the_weights(int drawn, int expected)
    {
        // The weights 1, 0 and 3 add up to 4, so the draw is a number from 0 to 3. Only 0 falls to
        // id 1, and 1 to 3 fall to id 3. Id 2 has no weight and can never come up.
        Replace(RarityDataManager.Instance, "9,id,generate_rate\n1,1,1\n1,2,0\n1,3,3");
        Assert.Equal(expected, RarityDataManager.GetRandom(new LoadedDice(drawn))!.id);
    }

    [Fact]
    public void A_skill_may_be_bound_to_finish_patterns()
    {
        // Here -1 means no limit. The two fields name single patterns and not the ends of a range,
        // so 6 is not bound between 5 and 7.
        var free = new SkillGroupData { finish_pattern_limit_1 = -1, finish_pattern_limit_2 = -1 };
        var bound = new SkillGroupData { finish_pattern_limit_1 = 5, finish_pattern_limit_2 = 7 };
        Assert.False(free.IsLimitFinishPattern(5));
        Assert.Equal([false, true, false], new[] { 5, 6, 7 }.Select(bound.IsLimitFinishPattern));
    }

    [Fact]
    public void A_part_of_a_look_is_found_in_its_bundle()
    {
        // The last two numbers of a bundle's name are the range of parts in it, both ends
        // included: 199 is in the first and 200 in the second. A name without numbers, like
        // locale, must be passed over without an error.
        Replace(AssetBundleDataManager.Instance,
            "9,id,file_name,manage_download_file\n1,1,locale,locale\n1,2,hair1,tex_hair_100_199\n1,3,hair2,tex_hair_200_299");
        Assert.Equal("hair1", AssetBundleDataManager.GetAssetModelName("tex_hair", 199));
        Assert.Equal("hair2", AssetBundleDataManager.GetAssetModelName("tex_hair", 200));
        Assert.Null(AssetBundleDataManager.GetAssetModelName("tex_hair", 300));
    }

    [Fact]
    public void A_reward_that_names_nothing_is_passed_over()
    {
        // Both rows belong to training 5, but the first has item_id 0 and is left out of the
        // result.
        Replace(TacticalTrainingRewardDataManager.Instance, "9,id,tactical_training_id,item_id,item_count\n1,1,5,0,1\n1,2,5,7,1");
        Assert.Equal(2, Assert.Single(TacticalTrainingRewardDataManager.Get(5)).id);
    }

    private void Replace(IManagerBase manager, string text)
    {
        // Listed before the check, so that Dispose restores the table even when Setup fails.
        replaced.Add(manager);
        Assert.True(manager.Setup(text, 1));
    }

    private class LoadedDice(int drawn) : Random
    {
        /// <summary>
        /// Only this overload is fixed, so the look-up has to draw with Next(maxValue) for the
        /// result to be certain.
        /// </summary>
        public override int Next(int maxValue) => drawn;
    }

    /// <summary>
    /// Now is the client's own clock, and server time is Now less TimeDifference. Nobody is signed
    /// in until a test sets Signed, and Held is the answer for every item id.
    /// </summary>
    private class FakeClient : ClientState
    {
        public DateTime Clock { get; set; } = LoadedTables.Now;
        public TimeSpan Difference { get; set; }
        public UserData? Signed { get; set; }
        public int Held { get; set; }

        public override DateTime Now => Clock;
        public override TimeSpan TimeDifference => Difference;
        public override UserData? User => Signed;

        public override int HaveItemStack(int itemId) => Held;
    }
}
