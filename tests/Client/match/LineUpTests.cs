/*
 * Checks how a side is put together, dressed and stored. Fill gives single footballers their
 * strengths, LineUp builds the user's or the opposing team from a stored line-up, Kits.Of chooses
 * what is worn against a given side, and SaveUserTeamData turns a team back into a line-up. The
 * tables are static and loaded once; a test that needs other constants holds an OtherTable in a
 * using, whose Dispose sets up the shipped table again.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public class LineUpTests
{
    static LineUpTests() => GameContent.Load();

    [Fact]
    public void Every_formation_can_be_played()
    {
        foreach (var formation in FormationDataManager.AllData)
        {
            // The formation's id also serves as the number of the club, so the clubs vary along
            // with the formations.
            var team = Squads.OfNpcClub(formation.id, formation.id);
            Assert.Equal(11, team.Starters.Distinct().Count());
            // Total is PlayerPower with the bonuses on top, which may add 30 per cent at the most.
            Assert.All(team.fieldPlayers, player => Assert.InRange(player.Total, player.PlayerPower, player.PlayerPower * 1.3));
            // roleIndex holds, for each role, positions in fieldPlayers; one that pointed to an
            // empty place would fail here.
            Assert.All(team.roleIndex, places => Assert.All(places, place => Assert.NotNull(team.fieldPlayers[place])));
            Assert.InRange(team.roleIndex[(int)Team.Roles.LastLine].Length, 2, 4);
        }
    }

    /// <summary>
    /// League 16 has constants of its own, 7 for both kinds of player. League 18 has none here, and
    /// its numbers fit a growth by the distance from the threshold: 2 points a league for field
    /// players, (18 - 16) * 2 = 4, and 4 a league for keepers, 8.
    /// </summary>
    [Theory]
    [InlineData(15, 0, 0)]
    [InlineData(16, 7, 7)]
    [InlineData(18, 4, 8)]
    public void Computer_run_clubs_grow_with_the_higher_leagues(int league, int more, int moreForKeepers)
    {
        using var constants = new OtherTable(MatchConstantDataManager.Instance,
            ("POWER_UP_LEAGUE_NPC_16", 7), ("POWER_UP_LEAGUE_KEEPER_16", 7), ("LEAGUE_LEVEL_THRESHOLD", 16));
        var row = NpcFootballerDataManager.AllData.First(row => row.kick > 0);
        var (player, keeper) = (new FieldPlayer().Fill(row, league), new GoalKeeper().Fill(row, league));
        Assert.Equal((row.kick + more, row.strategy + more), (player.ShotPower, player.Tactics));
        Assert.Equal(row.defense + moreForKeepers, keeper.Defense);
    }

    [Fact]
    public void Another_club_plays_without_the_footballer_whom_it_no_longer_has()
    {
        var people = PcFootballerDataManager.AllData.Where(person => person.position_id != FootballerPositionType.GK).Take(9);
        // Ten footballers get the ids 1 to 10, while the slots below ask for 2 to 11. So the last
        // slot, like the keeper 99, finds nobody and has to end with a power of 0 instead of
        // failing.
        var footballers = people.Prepend(PcFootballerDataManager.Get(1))
            .Select((person, index) => Squads.Own(index + 1, person.id)).ToDictionary(footballer => footballer.id);
        var lineUp = new TeamData { formation_id = 3, goalKeeper = 99, star_player_user_footballer_id = 4 };
        for (var slot = 0; slot < 10; slot++) lineUp.fieldPlayers[slot] = slot + 2;
        // The opposing team is put into the current world, where the last assertion looks it up by
        // name, so a world has to exist first.
        new World(new());
        var club = new OpponentData(new() { club_name = "Rovers" }, lineUp, footballers, []);
        var opponent = OpposingTeamManager.InstantiateOpposingTeam(club).Get<Team>()!;
        LineUp.LoadOpposingTeam(opponent, leagueLevel: 1);
        Assert.Equal(("Rovers", 3, OpponentType.UserTeam), (opponent.teamName, opponent.SelectedFormationID, opponent.userOrNPC));
        Assert.Equal((0, 0), (opponent.fieldPlayers[9].PlayerPower, opponent.goalKeeper.PlayerPower));
        Assert.Equal(footballers[4].dynamicData!.kick, opponent.fieldPlayers[2].ShotPower);
        // Slot 2 holds footballer 4, who is the star player of this line-up, hence a bonus above
        // 0.
        Assert.True(opponent.fieldPlayers[2].bonusTotal > 0);
        Assert.Same(opponent, World.Current.Find(OpposingTeamManager.Name)!.Get<Team>());
    }

    /// <summary>
    /// The correction takes the sign of plus_minus, but the growth by league is added either way. A
    /// weaker club in league 17 shoots with 4 - 9 = -5 against its row, and its keeper, whose
    /// growth is twice as large, jumps with 8 - 1 = +7.
    /// </summary>
    [Theory]
    [InlineData(false, 15, 0)]
    [InlineData(true, 17, 4)]
    public void A_legend_club_is_as_strong_as_its_mission_wants(bool isWeaker, int league, int growth)
    {
        using var constants = new OtherTable(MatchConstantDataManager.Instance, ("LEGEND_LEVEL_THRESHOLD", 15));
        var mission = new LegendInfo { plus_minus = isWeaker, GK_Param = new() { param = [1, 2, 3, 4, 5] } };
        mission.FP_Param.AddRange(
            Enumerable.Range(0, 10).Select(slot => new FP_CorrectionParam { param = [slot, 0, 0, 0, 4, 0, 0, 0, 8] }));
        var (row, sign) = (PcFootballerDataManager.Get(1), isWeaker ? -1 : 1);
        // There are ten rows of corrections, 0 to 9, so slot 12 lies beyond them and is expected
        // to get the last one; that is where the 9 below comes from.
        var (player, keeper) = (new FieldPlayer().Fill(row, mission, slot: 12, league), new GoalKeeper().Fill(row, mission, 0, league));
        int[] field = [player.ShotPower - row.kick, player.Agility - row.finish, player.Tactics - row.strategy, player.Speed - row.speed];
        Assert.Equal([9, 4, 8, 0], field.Select(gain => (gain - growth) * sign));
        int[] goal =
        [
            keeper.Jump - row.jump, keeper.Toughness - row.toughness, keeper.Saving - row.saving, keeper.Stamina - row.stamina,
            keeper.Defense - row.defense,
        ];
        Assert.Equal([1, 2, 3, 4, 5], goal.Select(gain => (gain - 2 * growth) * sign));
    }

    /// <summary>The own men are 1 to 11, then the substitutes and the reserves; helpers count from 101.</summary>
    [Theory]
    [InlineData(TheGame.MatchType.RepresentationGame, 2, 36, 100, new long[] { 101, 102, 12, 13, 14 }, new long[] { 15, 16, 17 }, 22)]
    [InlineData(TheGame.MatchType.RepresentationGame, 7, 36, 30, new long[] { 101, 102, 103, 104, 105 }, new long[] { 106, 107, 12 }, 14)]
    [InlineData(TheGame.MatchType.LegendMission, 7, 36, 30, new long[] { 101, 102, 103, 104, 105 }, new long[] { 106, 107, 12 }, 19)]
    [InlineData(TheGame.MatchType.LegendMission, 4, 14, 30, new long[] { 101, 102, 103, 104, 12 }, new long[] { 13, 14 }, 2)]
    [InlineData(TheGame.MatchType.OfficialLeague, 2, 13, 30, new long[] { 12, 13, 0, 0, 0 }, new long[0], 0)]
    public void Helpers_sit_first_on_the_bench(
        TheGame.MatchType kind, int helpers, int owned, int room, long[] bench, long[] first, int reserves)
    {
        // The room counts the whole side with its helpers: in a representation game 11 starters, 5
        // on the bench and 14 reserves make 30. The same numbers in a legend mission leave 19
        // reserves. With room for 100 the men run out first, and 15 to 36 are 22.
        var ids = Enumerable.Range(1, owned).Select(id => (long)id).ToArray();
        // Places on the bench that nobody fills are stored as 0. The captain, 12, is no starter,
        // so the loaded team must have none.
        var lineUp = new TeamData
        {
            formation_id = 1, goalKeeper = 1, fieldPlayers = ids[1..11], subPlayers = [.. ids[11..].Concat(new long[5]).Take(5)],
            reserves = [.. ids.Skip(16)], captain_user_footballer_id = 12,
        };
        var game = new TheGame
        {
            matchType = kind, cup_schedule_id = CupScheduleDataManager.AllData.First(cup => cup.max_reserves == 30).id,
        };
        // Both lists get the same helpers, so the kind of match alone decides whether they are
        // used; the official league ignores them.
        foreach (var id in Enumerable.Range(101, helpers))
        {
            game.cup_helpers.Add(new() { user_footballer = Squads.Own(id, 1) });
            game.legend_helpers.Add(new() { user_footballer = Squads.Own(id, 1) });
        }
        var team = LineUp.Load(
            new(), new() { max_footballer_cnt = room }, lineUp, ids.ToDictionary(id => id, id => Squads.Own(id, 1)), game);
        Assert.Equal(bench, team.subPlayers.Select(man => man?.NumberInTheClub ?? 0));
        Assert.Equal(first, team.reserves.Take(3).Select(man => man!.NumberInTheClub));
        Assert.Equal((reserves, null), (team.reserves.Length, team.captainPlayerID));
    }

    /// <summary>
    /// The keeper's shirt has the colour of the other side and must stay as it is; the change
    /// concerns the field shirt. The club's own uniform is read after Kits.Of to show that the new
    /// colour was not written back into it.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, 2, 5)]     // green against green: in black
    [InlineData(0, 5, 0, 5, 4)]     // black against black: in white
    [InlineData(0, 2, 0, 3, 3)]     // green against yellow
    [InlineData(1, 0, 1, 2, 5)]     // stripes: red and white against green and white
    [InlineData(2, 1, 2, 6, 5)]     // hoops: blue and white against purple and white
    [InlineData(2, 1, 0, 6, 6)]     // the same against plain purple
    [InlineData(1, 5, 1, 4, 4)]     // stripes: black and white against white and navy blue
    [InlineData(0, 12, 0, 3, 5)]    // gold against yellow
    public void An_opponent_who_looks_alike_changes_for_this_match_only(int shirt, int own, int theirShirt, int theirs, int worn)
    {
        var club = Dressed(new() { shirt_id = theirShirt, shirt_color_id = theirs }, new() { shirt_color_id = own });
        var kits = Kits.Of(club, new(new() { shirt_id = shirt, shirt_color_id = own }, new()));
        var kept = club.teamSource!.user!.field_uniform.shirt_color_id;
        Assert.Equal((worn, own, theirs), (kits.Field.shirt_color_id, kits.Keeper.shirt_color_id, kept));
    }

    [Fact]
    public void No_club_looks_like_the_other_side_and_no_keeper_like_his_men()
    {
        var shirts = ItemDataManager.AllData
            .Where(item => item is { avatar_part_type: ItemAvatarPartType.SHIRT, avatar_player_type: PlayerAvatarType.FieldPlayer })
            .Select(item => new UniformAvatarInfomation { shirt_id = item.avatar_shirt_id, shirt_color_id = item.avatar_shirt_color_id })
            .ToArray();
        // Assert.All passes on an empty list, so without this line a filter that finds no shirt
        // would go unnoticed.
        Assert.NotEmpty(shirts);
        var clubs = NpcClubDataManager.AllData.Concat<UniformedClubData>(LegendScheduleDataManager.AllData)
            .Select(club => Dressed(club.field_uniform, club.keeper_uniform))
            .Concat(UniformSetDataManager.AllData.Select(set => Dressed(set.field_uniform, set.keeper_uniform)));
        Assert.All(clubs, club => Assert.All(shirts, shirt =>
        {
            // The same club meets one shirt after another, so a Kits.Of that altered the club
            // would spoil the rounds that follow.
            var kits = Kits.Of(club, new(shirt, new()));
            Assert.False(KitColours.AreAlike(kits.Field, shirt));
            Assert.NotEqual(kits.Field.shirt_color_id, kits.Keeper.shirt_color_id);
        }));
    }

    /// <summary>
    /// What is stored is originalFormationID, here 5. Empty places are closed up: without 13 the
    /// bench becomes 12, 14, 15, 16 and a 0 to fill the five, while reserves drop the null and get
    /// no filling.
    /// </summary>
    [Fact]
    public void A_side_is_stored_as_it_stands()
    {
        var team = Squads.OfEquals();
        (team.captainPlayerID, team.originalFormationID) = (3, 5);
        (team.subPlayers[1], team.reserves) = (null, [null, new FieldPlayer { NumberInTheClub = 20 }]);
        var stored = new TeamData();
        team.SaveUserTeamData(stored);
        Assert.Equal((5, 3L, null), (stored.formation_id, stored.captain_user_footballer_id, stored.star_player_user_footballer_id));
        Assert.Equal((11L, 1L, 10L), (stored.user_footballer_id_keeper, stored.user_footballer_id1, stored.user_footballer_id10));
        Assert.Equal([12, 14, 15, 16, 0], stored.subPlayers);
        Assert.Equal([20], stored.reserves);
    }

    /// <summary>
    /// The pair is the nation and its number of men. In 1, 2, 3, 2, 1 the nations 1 and 2 both come
    /// twice and 2 wins, so the last one is not the one that ends the list. A third man for nation
    /// 1 settles it without a tie.
    /// </summary>
    [Fact]
    public void Of_nations_with_as_many_footballers_the_last_one_counts()
    {
        Assert.Equal(new MaxNationality(2, 2), MaxNationality.Of(1, 2, 3, 2, 1));
        Assert.Equal(new MaxNationality(1, 3), MaxNationality.Of(1, 2, 2, 1, 1));
    }

    private static Team Dressed(UniformAvatarInfomation field, UniformAvatarInfomation keeper) =>
        new() { teamSource = new(new() { field_uniform = field, keeper_uniform = keeper }, new(), [], []) };
}
