/*
 * Tests the team screen of a signed-in club through TeamBench, which opens the level, drags men
 * and confirms changes. A test usually prepares a match or damages some data first, since the
 * screen reads these while it opens, then works the screen and compares the team, its record and
 * what is visible. Matches with two halves go through GoToHalfTime, which plays the first half and
 * opens the screen again, so Screen must be read anew after it. Tap, at the end, turns a man's
 * coach roles without the pointer. Disposing of the bench quits the world and fails the test if
 * any error was gathered.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Club;
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Tests;

public sealed class TeamScreenTests : IDisposable
{
    /// <summary>
    /// A large squad, so that the reserves fill many pages. The tests take their reserve from the
    /// page on show, as RowOf can find no other.
    /// </summary>
    private readonly TeamBench bench = new(footballers: 250);

    private TeamManager Screen => bench.Screen;
    private Team Team => bench.Team;

    public void Dispose() => bench.Dispose();

    [Fact]
    public void In_no_formation_does_a_plate_or_a_name_cover_another()
    {
        bench.Open();
        // The name is far longer than a plate, so labels are tried at the greatest width they
        // allow.
        foreach (var man in Team.Members) man.Name = "Wolfeschlegelstein Wolfeschlegelstein";
        foreach (var formation in FormationDataManager.AllData)
        {
            Screen.SelectFormation(formation.id);
            // Men walk to their new places, and boxes taken on the way would overlap by chance.
            bench.Rest();
            // Takes four drawn pieces for each man. One without width shows nothing and cannot
            // cover anything.
            var pieces = Screen.Pitch.Tokens.SelectMany(token =>
                new FlatRenderer[] { token.NameLabel.View!, token.Roles, token.Values, token.Position.Get<PositionPlate>()! }
                    .Where(piece => piece.Size.X > 0).Select(piece => (token.Player, piece, Box: BoxOf(piece)))).ToArray();
            var covered = from one in pieces
                          from other in pieces
                          where one.Player != other.Player && one.Box.IntersectsWith(other.Box)
                          select (formation.name, one.piece.Name, one.Player.positionID, other.piece.Name, other.Player.positionID);
            Assert.Empty(covered);
        }

        static SKRect BoxOf(FlatRenderer piece)
        {
            // The position marks the pivot, so size times pivot leads back to the corner. The box
            // shrinks by a hundredth on each side, or rounding would make neighbours that merely
            // touch count as covered.
            var corner = piece.Object.Position.AsVector2() - piece.Size * piece.Pivot;
            return SKRect.Inflate(SKRect.Create(corner.X, corner.Y, piece.Size.X, piece.Size.Y), -.01f, -.01f);
        }
    }

    [Fact]
    public void New_tokens_stand_around_their_men_at_once()
    {
        bench.Open();
        var reserve = Screen.footballerFilterAndSort.GetCurrentPageProcessFootballerList()[0].Footballer;
        Screen.ChangeObjects(new(reserve, Team.fieldPlayers[5]));
        // No frame passes between the change and the checks: a token that first had to fade in or
        // catch up with its man would fail here.
        Assert.Equal(1, Screen.Pitch.Tokens.Single(token => token.Player == reserve).Plates.Value);
        ExpectAll();
        Screen.Pitch.ShowTeam();
        ExpectAll();

        void ExpectAll() =>
            Assert.All(Screen.Pitch.Tokens, token => Assert.Equal(token.Player.Object.Position, token.Object.Position));
    }

    [Fact]
    public void A_held_man_follows_the_pointer_and_the_ring_says_where_he_may_go()
    {
        bench.Open();
        // The figures are few although the club has 250 men, inactive ones included in the count.
        Assert.Equal(16, bench.World.FindAll<AvatarController>(includeInactive: true).Count());
        var reserve = Screen.footballerFilterAndSort.GetCurrentPageProcessFootballerList()[0].Footballer;
        bench.Pull(TeamBench.At(bench.RowOf(reserve).posLabel.Object.Position), new(300, 600));
        var ring = Screen.dAndD.targetRing;
        // The pointer at (300, 600) holds the man by his chest, 40 above his feet, so he stands at
        // 560. Over nobody the ring is neither valid nor invalid, but null.
        Assert.Equal((new Vector2(300, 560), null), (TeamBench.At(reserve.Object.Position), ring.IsValid));
        (Player, bool)[] targets = [(Team.fieldPlayers[3], true), (Team.subPlayers[0]!, true), (Team.goalKeeper, false)];
        foreach (var (target, isValid) in targets)
        {
            bench.World.Input.Pointer = bench.At(target);
            bench.Stage.Wait();
            Assert.Equal((isValid, isValid), (ring.IsValid, target.isScaling));
        }
        bench.Release();
        Assert.False(bench.Window.IsOpen || reserve.Object.IsActive || Screen.isUpdated);
    }

    [Fact]
    public void A_row_that_is_pulled_towards_the_pitch_brings_its_man()
    {
        bench.Open();
        var (reserve, input) = (Screen.footballerFilterAndSort.GetCurrentPageProcessFootballerList()[0].Footballer, bench.World.Input);
        input.Pointer = TeamBench.At(bench.RowOf(reserve).Object.Position);
        input.Press();
        // Pull would start straight along the list. This path begins with 40 pixels sideways and
        // 20 along it, which must count as taking the man out and not as scrolling.
        foreach (var place in (Vector2[])[input.Pointer, input.Pointer - new Vector2(40, 20), bench.At(Team.fieldPlayers[3])])
        {
            input.Pointer = place;
            bench.Stage.Wait();
        }
        bench.Release();
        Assert.True(bench.Window.IsOpen);
    }

    [Fact]
    public void The_shortest_click_on_a_man_asks_who_he_is_and_moves_nobody()
    {
        bench.Open();
        bench.World.Input.Pointer = bench.At(Team.fieldPlayers[2]);
        bench.World.Input.Press();
        bench.World.Input.Release();
        // Press and release fall into one frame that is shorter than a fixed step, so the click
        // must be noticed without one.
        bench.World.Step(World.FixedStep / 4);
        Assert.True(PlayerDragAndDrop.windowOn);
        Assert.False(PlayerDragAndDrop.isDragging || bench.Window.IsOpen);
    }

    [Fact]
    public void The_keyboard_picks_a_reserve_up_by_his_plate_and_drops_him_on_a_row()
    {
        bench.Open();
        var reserve = Screen.footballerFilterAndSort.GetCurrentPageProcessFootballerList()[2].Footballer;
        Enter(bench.RowOf(reserve).posLabel);
        Assert.Same(reserve, Screen.dAndD.player);
        bench.Stage.Press(Key.Escape);
        // Escape puts the held man down and does no more; the level must not be left by the same
        // key.
        Assert.Equal((null, "Team"), (Screen.dAndD.player, bench.World.Level));
        Enter(bench.RowOf(reserve).posLabel);
        Enter(bench.RowOf(Team.fieldPlayers[7]).Get<ListItem>()!);
        bench.Confirm();
        // The players count from 0 and the fields of the record from 1, so index 7 is found in
        // user_footballer_id8.
        Assert.Equal(reserve.NumberInTheClub, Screen.Record.user_footballer_id8);

        void Enter(IFocusable piece)
        {
            // Focus can be set on a piece that lies under something else, so it is first checked
            // that a player could reach it. Tab goes before Set, which then has the last word on
            // where the focus is.
            Assert.True(bench.World.Touches.CanReach(piece));
            bench.Stage.Press(Key.Tab);
            bench.World.Focus.Set(piece);
            bench.Stage.Press(Key.Enter);
        }
    }

    [Fact]
    public void A_double_press_of_Enter_on_the_changes_OK_picks_nobody_up()
    {
        bench.Open();
        // The first Enter picks a man up and the second drops him on the other, which opens the
        // window.
        foreach (var man in new[] { Team.fieldPlayers[3], Team.fieldPlayers[5] })
        {
            bench.Stage.Press(Key.Tab);
            bench.World.Focus.Show(Screen.Pitch.Tokens.First(token => token.Player == man));
            bench.Stage.Press(Key.Enter);
        }
        bench.Stage.Wait(.5f);
        Assert.True(bench.Window.IsOpen);
        // The first press closes the window. The second, 0.2 seconds later, must not reach the
        // token that has the focus behind it.
        for (var half = 0; half < 2; half++)
        {
            bench.Stage.Press(Key.Enter);
            bench.Stage.Wait(.2f);
        }
        Assert.Equal((false, null), (bench.Window.IsOpen, Screen.dAndD.player));
    }

    /// <summary>
    /// The round is none, captain, star, both, and none again, passing over what another man holds.
    /// While both roles are taken the man stays at none. Once the star has given his up, the man
    /// gets star and then none. The captain, with star free, goes through all four.
    /// </summary>
    [Fact]
    public void A_tap_takes_a_starter_through_the_roles_that_are_free()
    {
        bench.Open();
        var (man, captain, star) = (Team.fieldPlayers[5], Team.GetCaptain()!, Team.fieldPlayers[9]);
        Assert.Equal([CoachRole.None], Tap(man, 1));
        Assert.Equal([CoachRole.None], Tap(star, 1));
        Assert.Equal([CoachRole.Star, CoachRole.None], Tap(man, 2));
        Assert.Equal([CoachRole.Star, CoachRole.Captain | CoachRole.Star, CoachRole.None, CoachRole.Captain], Tap(captain, 4));
    }

    [Theory]
    [InlineData("ENABLE_CAPTAIN_SYS", 9, 1, CoachRole.Star)]
    [InlineData("ENABLE_STAR_PLAYER_SYS", 1, 9, CoachRole.Captain)]
    public void A_role_that_the_tables_switch_off_is_passed_over_also_by_who_had_it_and_a_lesson_has_none(
        string off, int holder, int formerHolder, CoachRole role)
    {
        ConstantData[] switches = [.. new[] { off, "ENABLE_SUPER_SUB_SYS" }.Select(GameConstantDataManager.Get)];
        // The screen reads the switches while it opens, so they are off just for that moment and
        // on again for whatever comes after.
        foreach (var row in switches) row.intValue = 0;
        bench.Open();
        foreach (var row in switches) row.intValue = 1;
        // The man whose role is still switched on gives it up first. The one whose role is gone
        // can then take it, and his next tap leads to none, not to the role he had.
        Assert.Equal(
            [CoachRole.None, role, CoachRole.None], [.. Tap(Team.fieldPlayers[holder], 1), .. Tap(Team.fieldPlayers[formerHolder], 2)]);
        Assert.Equal((true, false), (Screen.CanToggleRole(Team.goalKeeper), Screen.CanToggleRole(Team.subPlayers[0]!)));

        StageSquad.PrepareMatch(Kind.OfficialLeague);
        bench.Open();
        GameStateManager.UserData.Value!.tutorial = TutorialState.TRAINING_MATCH_PUSH_BUTTON_START;
        // The switches were on when the screen opened this time, so it is the lesson alone that
        // forbids the role.
        Assert.False(Screen.CanToggleRole(Team.goalKeeper));
    }

    [Fact]
    public void Super_substitutes_are_three_at_most_stay_on_the_device_and_change_no_record()
    {
        GameStateManager.IsDeckSignUp = true;
        bench.Open();
        // Each of the first three gets the role, whose value is 4. The fourth finds no slot free
        // and stays at 0.
        Assert.Equal([4, 4, 4, 0], Team.subPlayers[..4].Select(man => (int)Tap(man!, 1)[0]));
        Tap(Team.subPlayers[1]!, 1);
        // The three were numbers 12, 13 and 14. When 13 gives the role up, 14 moves into his slot
        // and the last one becomes empty.
        Assert.Equal(["12", "14", ""], Enumerable.Range(0, 3).Select(slot => Preferences.Current.GetString("CUP_SUPERSUBPLAYER_" + slot)));
        Assert.False(Screen.isUpdated);

        Preferences.Current.SetString("CUP_SUPERSUBPLAYER_0", "5");
        Preferences.Current.SetString("CUP_SUPERSUBPLAYER_2", "damaged");
        StageSquad.PrepareMatch(Kind.RepresentationGame);
        bench.Open();
        // Neither 5 nor a text that is no number can be a super substitute here. Opening drops
        // both entries and deletes their keys, while 14 in the middle slot stays.
        Assert.Equal([14], Team.superSubPlayerIDs);
        Assert.False(Preferences.Current.HasKey("CUP_SUPERSUBPLAYER_0") || Preferences.Current.HasKey("CUP_SUPERSUBPLAYER_2"));

        // Borrowed men take the seats of four substitutes for one match.
        Preferences.Current.SetString("CUP_SUPERSUBPLAYER_0", "12");
        // With four helpers 14 has no seat and is not named, but his entry must survive: the
        // second round, without helpers, finds him again.
        foreach (var (helpers, named) in new[] { (4, new long[] { 12 }), (0, [12, 14]) })
        {
            StageSquad.PrepareMatch(Kind.RepresentationGame, helpers);
            bench.Open();
            Assert.Equal(named, Team.superSubPlayerIDs);
        }
    }

    [Fact]
    public void Half_time_has_the_same_men_and_a_super_substitute_who_comes_on_gains_by_it()
    {
        StageSquad.PrepareMatch(Kind.OfficialLeague);
        bench.Open();
        var (substitute, star) = ((FieldPlayer)Team.subPlayers[4]!, Team.fieldPlayers[9]);
        bench.Drag(substitute, star);
        // The total he would have as an ordinary substitute, read from the window before he gets
        // his role. Escape then gives the change up.
        var usual = bench.Window.Coming.Total;
        bench.Stage.Press(Key.Escape);
        Tap(substitute, 1);
        Player[] men = [.. Team.Members, .. Screen.opposingTeam!.Starters];
        bench.GoToHalfTime();

        // The same objects must come back, not new ones with equal values, or what the first half
        // did to the men would be lost.
        Assert.Equal(men, Team.Members.Concat(Screen.opposingTeam!.Starters));
        Assert.Contains(Team.fieldPlayers, man => man.Energy < Player.MaxEnergy);
        Assert.Null(bench.World.Find("Bar/Return Button"));
        // At half time a tap no longer takes the role from a super substitute, whereas the captain
        // can still lay his down and take it up again.
        Assert.Equal([CoachRole.SuperSub], Tap(substitute, 1));
        Assert.Equal([CoachRole.None, CoachRole.Captain], Tap(Team.GetCaptain()!, 2));
        bench.Drag(substitute, star);
        bench.Confirm();
        Assert.True(substitute.Total > usual);
        // The star has gone off, and the role stays with his number instead of passing to the man
        // who replaced him.
        Assert.Equal(star.NumberInTheClub, Team.starPlayerID);
    }

    [Fact]
    public void Men_who_still_walk_at_kick_off_stop_and_nothing_is_left_of_a_match_that_is_given_up()
    {
        StageSquad.PrepareMatch(Kind.OfficialLeague);
        bench.Open(atRest: false);
        Assert.True(PlayerDragAndDrop.isMoving);
        Screen.ReadyForCutScene();
        bench.Stage.Wait(2);
        // All men are gathered on one spot. One who was still walking would have moved away from
        // it during the two seconds.
        Assert.All(bench.World.FindAll<Player>(), man => Assert.Equal(new(0, 180, 0), man.Object.Position));
        Assert.DoesNotContain(bench.World.Renderers, seen => seen is MeshRenderer { IsWorking: true });

        bench.GoToHalfTime();
        // Called twice, because a second call must neither fail nor open up or lock away more than
        // the first did.
        Screen.LimitToStart();
        Screen.LimitToStart();
        bench.Stage.Wait();
        var reached = bench.World.FindAll<IFocusable>().Where(bench.World.Touches.CanReach).Cast<Component>().ToArray();
        Assert.Equal(["Game Start Button", "Return Button"], reached.Select(button => button.Name).Order());
        // He means this button, and not the one before it.
        bench.Stage.Wait(.5f);
        bench.Stage.Click(reached.Single(button => button.Name == "Return Button"));
        bench.Stage.Wait(.2f);
        Assert.NotEqual("Team", bench.World.Level);
        // Inactive objects are searched too, since a hidden team or game would otherwise turn up
        // in the next match.
        Assert.DoesNotContain(bench.World.FindAll<Component>(includeInactive: true),
            rest => rest is Player or Match.Team or TheGame or CaptainBandControl or PitchToken);
    }

    [Fact]
    public void At_half_time_the_next_change_may_make_good_for_an_expensive_substitute()
    {
        StageSquad.PrepareMatch(Kind.RepresentationGame);
        bench.Open();
        bench.GoToHalfTime();
        (Team.subPlayers[4]!.rarityCount, Team.subPlayers[3]!.rarityCount) = (50, -50);
        bench.Drag(Team.subPlayers[4]!, Team.fieldPlayers[9]);
        bench.Confirm();
        Assert.False(TeamLimits.IsLimitCheck(Screen));
        bench.Stage.Press(Key.Enter);
        bench.Stage.Wait(.5f);
        bench.Drag(Team.subPlayers[3]!, Team.fieldPlayers[8]);
        bench.Confirm();
        Assert.True(TeamLimits.IsLimitCheck(Screen));
    }

    [Fact]
    public void A_side_that_breaks_a_rule_is_warned_and_does_not_start()
    {
        var game = StageSquad.PrepareMatch(Kind.RepresentationGame);
        bench.Open();
        Team.goalKeeper.rarityCount = 50;
        bench.Stage.Click(bench.World.Find("Foot/Game Start Button")!.Get<LabelButton>()!);
        // Both numbers are worked out from the cup and the deck as they stand, so the text must
        // name the real limit and the real cost.
        Assert.Equal(TextDataManager.Format("C_TEAM_MESSAGE_COST_OVER", TeamMode.OpenCup!.deck_cost, Team.ToDeck().GetMaxRearityCost()),
            bench.World.Find<SystemDialog>()!.pageMessage);
        Assert.False(game.isStarting || GameStateManager.IsStartGame);
    }

    [Fact]
    public void A_legend_match_knows_its_formation_also_when_the_deck_shall_not_keep_it()
    {
        var legend = LegendScheduleDataManager.AllData.First();
        var mission = new LegendInfo { legend_schedule_id = legend.id };
        GameStateManager.LegendInfo.UpdateData(mission);
        var game = StageSquad.PrepareMatch(Kind.LegendMission);
        bench.World.Find(OpposingTeamManager.Name)!.Destroy();
        var club = new LegendClubData();
        // Puts the captain into every footballer field of the club, so that the opponents can be
        // recognised by a single id at the end.
        foreach (var place in typeof(LegendClubData).GetFields().Where(place => place.Name.Contains("footballer_id")))
            place.SetValue(club, legend.captain_id);
        OpposingTeamManager.InstantiateLegendTeam(club, formation_id: 1);
        // Too dear for this club: the start ends before anything is sent.
        game.gameCost = 99;
        bench.Open();
        Screen.SelectFormation(7);
        bench.Stage.Click(bench.World.Find("Foot/Game Start Button")!.Get<LabelButton>()!);
        bench.Stage.Wait(1);
        // Nothing is written into the mission while the question is open. The answer no keeps the
        // deck as it was, but the mission still gets formation 7 and the rarity sum of the
        // starters.
        Assert.Equal(0, mission.formation_id);
        bench.World.Find<SystemDialog>()!.OnButtonClickNo();
        bench.Stage.Wait(1);
        Assert.Equal((7, Team.Starters.Sum(man => man.rarityCount)), (mission.formation_id, mission.rarity_sum));
        Assert.All(Screen.opposingTeam!.Starters, man => Assert.Equal(legend.captain_id, man.npcID));
    }

    [Fact]
    public void A_missing_record_ends_the_loading_with_the_standard_error()
    {
        // The deck still names number 5, so the gap shows while the team is being loaded.
        GameStateManager.OwnedFootballerData.Value!.Remove(5);
        bench.Open();
        bench.Stage.Wait(1);
        Assert.True(DialogManager.Instance.IsExistSystemDialog);
        bench.World.Find<SystemDialog>()!.OnButtonClickOk();
        bench.Stage.Wait(1);
        Assert.Equal("Login", bench.World.Level);
        // The team that was half built must be gone as well, hidden parts included.
        Assert.Empty(bench.World.FindAll<Team>(includeInactive: true));
    }

    [Fact]
    public void The_bonus_filter_takes_turns_until_one_kind_is_chosen_and_remembers_it()
    {
        bench.Open();
        bench.Stage.Wait(2);
        // Without a choice the kinds take turns, and after two seconds this one is on show. Once a
        // kind is chosen, the same wait after opening again must not move it on.
        Assert.Equal((int)BONUS_TYPE.MONTH_S, bench.World.Find<BonusCycle>()!.Shown);
        bench.World.Find<BonusFilterButton>()!.OnClickSelectionCallBack(1);
        bench.Open();
        bench.Stage.Wait(2);
        Assert.Equal((int)BONUS_TYPE.MONTH, bench.World.Find<BonusCycle>()!.Shown);
        Assert.All(Team.Members, man =>
            Assert.Equal(man.HasBonus(BONUS_TYPE.MONTH) ? 1 : 0, man.myBonusObjects.Count(icon => icon is { IsActive: true })));
    }

    [Fact]
    public void A_new_total_comes_after_a_moment_and_never_shows_through_the_opponents()
    {
        StageSquad.PrepareMatch(Kind.OfficialLeague);
        bench.Open();
        var total = bench.World.Find<TeamTotals>()!.total.Get<Label>()!;
        var before = total.Text;
        Screen.SelectFormation(24);
        bench.Stage.Wait(.5f);
        // Half a second after the change the old total is still there, so the new one is pending
        // when the scouting begins.
        Assert.Equal(before, total.Text);
        Screen.ScoutingOpposingTeam();
        bench.Stage.Wait(2);
        // Two seconds are enough for the pending total to fall due, and it must not write over the
        // question marks.
        Assert.Equal("???", total.Text);
        Screen.QuitScouting();
        // No wait here: leaving the scouting shows the current total at once.
        Assert.Equal(Team.total_Parameter.ToString("#,0", null), total.Text);
        Assert.NotEqual(before, total.Text);
    }

    /// <summary>
    /// Returns the roles after each tap, in order. The spread into an array runs the taps right
    /// away; a lazy sequence would put them off until somebody read it.
    /// </summary>
    private CoachRole[] Tap(Player man, int times) => [.. Enumerable.Range(0, times).Select(_ =>
    {
        Screen.ToggleCoachSystem(man);
        return man.GetRoles();
    })];
}
