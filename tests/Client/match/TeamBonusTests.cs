/*
 * Checks how a side's bonuses follow from its captain, star player, super substitutes, partners of
 * one nation, cup conditions and the season. The constructor builds a side of equal players and
 * notes their starting bonuses, while small known values stand in for the game constants. The
 * tests change the side, have it reckon again through GiveTactialPoints, UpdatePitchPlayers or
 * Positioning, and read the gain per ability from Points. The last test needs no such side: it
 * compares a stored line-up with the same line-up loaded as a team.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public sealed class TeamBonusTests : IDisposable
{
    /// <summary>
    /// Distinct powers of two, so that a sum shows which bonuses went into it: 6 can only be
    /// Captain + Star.
    /// </summary>
    private const int Captain = 2, Star = 4, SuperSub = 8, Low = 16, High = 32;

    /// <summary>
    /// The constants are reached through a shared instance, so these values hold until Dispose. The
    /// captain, star and super substitute systems are on; in cups the coach system is off and the
    /// partner system on.
    /// </summary>
    private readonly OtherTable constants = new(GameConstantDataManager.Instance,
        ("CAPTAIN_SYS_BONUS_POINTS", Captain), ("STAR_PLAYER_SYS_BONUS_POINTS", Star), ("SUPER_SUB_SYS_BONUS_POINTS", SuperSub),
        ("ENABLE_CAPTAIN_SYS", 1), ("ENABLE_STAR_PLAYER_SYS", 1), ("ENABLE_SUPER_SUB_SYS", 1),
        ("ENABLE_COACH_SYS_IN_CUP", 0), ("ENABLE_PARTNER_SYS_IN_CUP", 1),
        ("PARTNER_SYS_BONUS_CONDITION_LOW", 5), ("PARTNER_SYS_BONUS_CONDITION_MID", 7), ("PARTNER_SYS_BONUS_CONDITION_HIGH", 9),
        ("PARTNER_SYS_BONUS_POINT_LOW", Low), ("PARTNER_SYS_BONUS_POINT_MID", 0), ("PARTNER_SYS_BONUS_POINT_HIGH", High));

    private readonly Team team;
    private readonly int[] usual;

    static TeamBonusTests() => GameContent.Load();

    public TeamBonusTests()
    {
        team = Squads.OfEquals();
        // Must be read before a test names a captain or star, because Points subtracts these
        // values slot by slot.
        usual = Array.ConvertAll(team.fieldPlayers, player => player.bonusTotal);
    }

    public void Dispose() => constants.Dispose();

    [Fact]
    public void The_captain_and_his_line_play_for_each_other()
    {
        // Player 5 stands in slot 4, so the four midfielders in slots 4 to 7 gain 2 each, while
        // the defenders before them and the forwards after them gain nothing.
        team.captainPlayerID = 5;
        team.GiveTactialPoints();
        Assert.Equal([0, 0, 0, 0, Captain, Captain, Captain, Captain, 0, 0], Points());
        // The first argument is the captain himself, so the category follows the second, a
        // forward. In the next call the first is a substitute without the band, so the category
        // stays FW although slot 4 holds a midfielder.
        team.setCaptainCategory(team.fieldPlayers[4], team.fieldPlayers[9]);
        Assert.Equal(FootballerPositionType.FW, team.captainPositionCategory);
        team.setCaptainCategory(team.subPlayers[0], team.fieldPlayers[4]);
        Assert.Equal(FootballerPositionType.FW, team.captainPositionCategory);
    }

    [Fact]
    public void A_keeper_takes_the_band_and_all_else_alone()
    {
        // Number 11 is the goalkeeper. No field player shares his line, so neither bonus reaches
        // slots 0 to 9.
        team.captainPlayerID = team.starPlayerID = 11;
        team.GiveTactialPoints();
        Assert.All(Points(), points => Assert.Equal(0, points));
        Assert.Equal(Captain + Star, team.goalKeeper.gkCoachSysBonus);
        // The bonus counts once for each of five abilities: 300 + 5 * 6 = 330.
        Assert.Equal((5 * 60) + (5 * (Captain + Star)), team.goalKeeper.Total);
        Assert.Equal(0, team.setGkCoachBonus(team.goalKeeper, 14));
    }

    [Fact]
    public void Super_substitutes_count_from_half_time_on()
    {
        // A substitute is accepted once. The same man again, or a man who already starts, is
        // refused.
        Assert.True(team.addSuperSubList(team.subPlayers[0]!));
        Assert.False(team.addSuperSubList(team.subPlayers[0]!));
        Assert.False(team.addSuperSubList(team.fieldPlayers[0]));
        // The substitute takes over slot 3 and needs its position number too. He gains nothing
        // until isHalf is set and the pitch players are updated again.
        team.fieldPlayers[3] = (FieldPlayer)team.subPlayers[0]!;
        team.fieldPlayers[3].positionID = 3;
        team.UpdatePitchPlayers();
        Assert.Equal(0, Points()[3]);
        team.isHalf = true;
        team.UpdatePitchPlayers();
        Assert.Equal([0, 0, 0, SuperSub, 0, 0, 0, 0, 0, 0], Points());
        // Three more calls answer true, yet the list ends with three numbers, not four. A true
        // answer alone does not prove that the list has grown.
        foreach (var place in (int[])[1, 2, 3]) Assert.True(team.addSuperSubList(team.subPlayers[place]!));
        Assert.Equal([12, 13, 14], team.superSubPlayerIDs);
    }

    [Fact]
    public void Enough_footballers_of_one_nation_are_partners()
    {
        // Five men of one nation just meet the low condition of 5, so those five get 16 each and
        // the other five nothing.
        foreach (var player in team.fieldPlayers.Take(5)) player.nationalityID = 7;
        team.GiveTactialPoints();
        Assert.Equal([Low, Low, Low, Low, Low, 0, 0, 0, 0, 0], Points());

        // Whoever is only tried changes nothing for the others, nor for himself.
        var newcomer = (FieldPlayer)team.subPlayers[0]!;
        newcomer.nationalityID = 7;
        // The last argument makes this a trial. With nationality 7 he is reckoned as a partner,
        // and with 8 he is not, so the first total must be higher.
        newcomer.Positioning(5, false, true);
        var asPartner = newcomer.bonusTotal;
        newcomer.nationalityID = 8;
        newcomer.Positioning(4, false, true);
        Assert.True(asPartner > newcomer.bonusTotal);
        // Placed without a trial he keeps no trace of it: his bonus is back at 0, and his total is
        // the bare 540.
        newcomer.Positioning(newcomer.positionID, false, false);
        Assert.Equal((0, 540), (newcomer.bonusTotal, newcomer.Total));
        Assert.Equal((7, Low), (team.CoachSystem.nationalityBonusID, team.CoachSystem.nationalityBonus));

        // Another side's partners are its own.
        Squads.OfEquals();
        // Building a second side must not disturb the first one's partners, so slot 0 still gets
        // 16 after an update.
        team.UpdatePitchPlayers();
        Assert.Equal(Low, Points()[0]);
    }

    [Fact]
    public void Competitions_may_do_without()
    {
        team.captainPlayerID = team.starPlayerID = 1;
        foreach (var player in team.Starters) player.nationalityID = 7;
        var world = new World(new());
        TheGame.Instantiate(new() { matchType = TheGame.MatchType.RepresentationGame });
        // This coach system comes from a team made while a cup match is the current game. Captain
        // and star then give nothing, but eleven men of one nation pass the high condition of 9,
        // so everybody gets 32 and nothing on top.
        team.CoachSystem = world.Add(new SceneObject { Components = { new Team() } }).Get<Team>()!.CoachSystem;
        team.GiveTactialPoints();
        Assert.All(Points(), points => Assert.Equal(High, points));
        Assert.Equal(High, team.goalKeeper.gkCoachSysBonus);
        // In a selected match even the partners count for nothing.
        team.CoachSystem = new CoachSystem(TheGame.MatchType.SelectedMatch);
        team.GiveTactialPoints();
        Assert.All(Points(), points => Assert.Equal(0, points));
    }

    [Fact]
    public void Cup_conditions_count_by_line_and_on_every_ability()
    {
        // The empty entry must be passed over. With an ability of 60 a defender gains 60 * 0.5 +
        // 60 * 0.1 = 36, and a midfielder 60 * 0.5 * 0.5 = 15, as the second condition sets no
        // ratio for him. Forwards have no ratio at all and stay as they were.
        team.cupConditionBonus = [null, new() { kick = 0.5f, df_ratio = 1, mf_ratio = 0.5f }, new() { kick = 0.1f, df_ratio = 1 }];
        var before = team.fieldPlayers[0].ShotBonus;
        var total = team.total_Bonus;
        team.UpdatePitchPlayers();
        Assert.Equal(before + 30 + 6, team.fieldPlayers[0].ShotBonus);
        Assert.Equal(total + (4 * 36) + (4 * 15), team.total_Bonus);
        Assert.Equal(usual[9], team.fieldPlayers[9].bonusTotal);
    }

    [Fact]
    public void Footballers_of_the_season_gain_unless_they_were_made_from_a_barcode()
    {
        var rates = VekPcFootballerBonusDataManager.AllData.First(row => row.kick > 0);
        // The bonus is read before the id changes, so that it can serve as the base in both
        // comparisons. Positioning has to run after each change, as it works the bonus out anew.
        var (forward, before) = (team.fieldPlayers[9], team.fieldPlayers[9].ShotBonus);
        forward.id = rates.footballer_id;
        forward.Positioning();
        Assert.Equal(before + (int)(rates.kick * forward.ShotPower), forward.ShotBonus);
        forward.footballer_type = OwnedFootballerType.Barcode;
        forward.Positioning();
        Assert.Equal(before, forward.ShotBonus);
    }

    [Fact]
    public void A_stored_line_up_is_worth_the_same_as_the_side_on_the_pitch()
    {
        // The bonuses of the season count on the pitch only.
        var people = PcFootballerDataManager.AllData
            .Where(person => person.position_id != FootballerPositionType.GK && VekPcFootballerBonusDataManager.GetData(person.id) == null)
            .Take(10).Append(PcFootballerDataManager.Get(1));
        // Ids run from 1 to 11 in the order of the people, so the one appended last becomes number
        // 11, the goalkeeper of the line-up, and slot n holds footballer n + 1.
        var owned = people.Select((person, index) => Squads.Own(index + 1, person.id)).ToDictionary(footballer => footballer.id);
        var lineUp = new TeamData { formation_id = 1, goalKeeper = 11, captain_user_footballer_id = 5, star_player_user_footballer_id = 1 };
        for (var slot = 0; slot < 10; slot++) lineUp.fieldPlayers[slot] = slot + 1;
        var side = LineUp.Load(new Team(), new UserData(), lineUp, owned);
        var saved = new SavedTeam(lineUp, owned);
        Assert.Equal(side.goalKeeper.bonusTotal, saved.GetGKBonusTotalPoint());
        Assert.All(side.fieldPlayers, (player, slot) =>
            Assert.Equal(player.bonusTotal, saved.GetBonusTotalPoint(owned[slot + 1], slot)));
    }

    /// <summary>What each field player gets on every ability that gains by his place.</summary>
    private int[] Points() =>
        [.. team.fieldPlayers.Select((player, slot) => (player.bonusTotal - usual[slot]) / player.Bonuses.Count(bonus => bonus > 0))];
}
