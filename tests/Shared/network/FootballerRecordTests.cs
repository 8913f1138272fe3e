/*
 * Checks how an owned footballer finds the record behind him and what he adds to it. Table
 * footballers are looked up in SmallTables, while those from a barcode depend on records that the
 * club, a helper or an opponent brings along. The Setup methods make that link, so they run before
 * names and totals are asked for.
 */
namespace Zel.Tests;

[Collection(nameof(SmallTables))]
public class FootballerRecordTests
{
    /// <summary>
    /// Shared by the tests, which must not change it. Its id 9 is what the barcode footballers
    /// below refer to, and kick is the one ability set, so his total is 20.
    /// </summary>
    private static readonly PitchwrightData Cody = new()
    {
        id = 9,
        rarity_id = 1,
        position_id = FootballerPositionType.MF,
        nationality_id = 1,
        name = "Cody",
        kick = 20,
    };

    [Fact]
    public void An_owned_footballer_adds_what_he_learned_to_what_he_was_born_with()
    {
        var ann = new OwnedFootballerData(1, SmallTables.Me, OwnedFootballerType.Pc, 100)
        {
            level = 40,
            kick = 10,
            strategy = 50,
            skill_id1 = 11
        };
        ann.SetupMyTeam();
        // Ann is born with kick 1 and strategy 9 and has learned 10 and 50, which makes 11 and 59.
        Assert.Equal((11, 59), (ann.dynamicData!.kick, ann.dynamicData.strategy));
        // Her born abilities add up to 55. GetTotal leaves out strategy, born and learned, so it
        // is 55 - 9 + 10 = 56, while GetParamTotal counts just what she learned, 10 + 50.
        Assert.Equal((46 + 10, 60, 40 + 4 + 8 - 1), (ann.GetTotal(), ann.GetParamTotal(), ann.GetTotalBonus()));
        // Level 45 is an extra level, so without is_extra_level the maximum is 40. Skill places
        // that are empty or do not exist give an empty name.
        Assert.Equal((40, "Ann", "Long shot", "", ""),
            (ann.levelMax, ann.GetNameInSafeWay(), ann.GetSkillName(1), ann.GetSkillName(2), ann.GetSkillName(4)));

        var ben = new OwnedFootballerData(2, SmallTables.Me, OwnedFootballerType.Center, 200) { level = 3, is_extra_level = 1 };
        ben.SetupMyTeam();
        // Ben may use the extra level, hence 45. There is no row for level 3, so levelData stays
        // null without spoiling the rest.
        Assert.Equal((150, 45, null, true), (ben.GetTotal(), ben.levelMax, ben.levelData, ben.IsGk()));
    }

    [Fact]
    public void A_footballer_from_a_barcode_is_nobody_until_his_record_is_known()
    {
        // This club has no barcode records yet. Setup must bear that, and running it again once
        // they have arrived completes the footballer.
        ClientState.Current = new SmallTables.Club();
        var own = new OwnedFootballerData(1, SmallTables.Me, OwnedFootballerType.Barcode, 9) { level = 1 };
        own.SetupMyTeam();
        Assert.Equal((0, ""), (own.GetTotal(), own.GetNameInSafeWay()));

        ClientState.Current = new SmallTables.Club { Barcodes = new() { [9] = Cody } };
        own.SetupMyTeam();
        Assert.Equal(("Cody", 20), (own.GetNameInSafeWay(), own.GetTotal()));

        // User 8 is someone else, so the club's own records are not used for him although they
        // contain a 9. His record must be handed over, and SetupOtherTeam raises if it is not
        // among those given.
        var foreign = new OwnedFootballerData(1, 8, OwnedFootballerType.Barcode, 9) { level = 1 };
        foreign.SetupMyTeam();
        Assert.Null(foreign.commonData);
        foreign.SetupHelper(Cody);
        Assert.Same(Cody, foreign.commonData);
        Assert.Throws<InvalidOperationException>(() => foreign.SetupOtherTeam([]));
    }

    [Fact]
    public void An_opponent_brings_the_records_of_his_footballers()
    {
        var opponent = new OpponentData
        {
            user_footballers = [new(5, 8, OwnedFootballerType.Barcode, 9) { level = 1 }],
            pitchwrights = [Cody]
        };
        Assert.True(JsonHelper.FromJson<OpponentData>(JsonHelper.ToJson(opponent), out var read));
        // Reading links footballer 5 to record 9 without a separate call of Setup; the dictionary
        // is keyed by the footballer's own id.
        Assert.Equal("Cody", read!.userFootballers[5].GetNameInSafeWay());
    }

    /// <summary>
    /// Keepers must have 0 in the playing abilities and field players 0 in the keeping ones.
    /// Toughness, defense and stamina are 1 throughout, so they are open to both.
    /// </summary>
    [Theory]
    [InlineData(FootballerPositionType.GK, 0, 5, true)]
    [InlineData(FootballerPositionType.GK, 1, 5, false)]
    [InlineData(FootballerPositionType.FW, 5, 0, true)]
    [InlineData(FootballerPositionType.FW, 5, 1, false)]
    [InlineData(FootballerPositionType.Non, 5, 0, false)]
    public void Only_the_abilities_of_his_position_may_be_set(FootballerPositionType position, int playing, int keeping, bool isValid)
    {
        var footballer = new CommonFootballerData
        {
            rarity_id = 1,
            nationality_id = 1,
            name = "Dee",
            position_id = position,
            toughness = 1,
            defense = 1,
            stamina = 1,
            kick = playing,
            heading = playing,
            speed = playing,
            finish = playing,
            assist = playing,
            control = playing,
            strategy = playing,
            jump = keeping,
            saving = keeping,
        };
        Assert.Equal(isValid, footballer.IsValid());
    }
}
