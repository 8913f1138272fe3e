/*
 * Checks the profile window of a footballer and the distribution of his bonus points. A TeamBench
 * supplies the world and a signed-in squad, whose records the tests change directly before they
 * open a window. TextOf then gathers the visible texts, so most checks ask which words are there
 * and which are not. Several tests also look at what a closed window leaves behind: callbacks, the
 * escape handler, the preview and the state of the figure on the pitch.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Tests;

public sealed class ProfileTests : IDisposable
{
    /// <summary>
    /// Ids in the squad of the bench: the goalkeeper, a man of the line-up, and one outside it, who
    /// therefore has no position bonus.
    /// </summary>
    private const long Keeper = 1, Starter = 6, Reserve = 18;

    private readonly TeamBench bench = new();

    private World World => bench.World;

    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    public void Dispose() => bench.Dispose();

    [Theory]
    [InlineData("starter", "Assign 3 points|Position bonus|EXP|Can't be given away", "Jump|On loan from")]
    [InlineData("keeper", "Jump|GK", "Kick|Assign")]
    [InlineData("reserve", "Assign 3 points", "Position bonus")]
    [InlineData("at his top", "Top level", "EXP")]
    [InlineData("for a trade", "Can't be traded", "Can't be given away")]
    [InlineData("of another club", "Power", "Assign|EXP|Can't be|??")]
    [InlineData("helper", "On loan from|Heron Park", "Assign|EXP")]
    [InlineData("gift", "Power|EXP", "Assign|Can't be")]
    public void Tells_what_fits_the_man_and_leaves_nothing_behind(string kind, string shown, string hidden)
    {
        // The top of the escape handler is kept to prove later that the window took its own entry
        // away.
        var (man, closed, way) = (Squad[Reserve], 0, EscapeHandler.Instance.Peek());
        if (kind == "at his top") man.level = man.levelMax;
        // Another owner id is all that makes him a stranger; the record is otherwise the same.
        if (kind is "of another club" or "helper") man.user_id++;
        var lender = new UserData { club_name = "Heron Park" };
        var window = kind switch
        {
            "starter" => PlayerInformationWindow.Open(Squad[Starter], Closed),
            "keeper" => PlayerInformationWindow.Open(Squad[Keeper], Closed),
            "helper" => PlayerInformationWindow.Open(new LegendHelper { user = lender, user_footballer = man }, Closed),
            "gift" => PlayerInformationWindow.Open(man.pcData!, Closed),
            _ => PlayerInformationWindow.Open(man, Closed, isTrading: kind == "for a trade"),
        };
        bench.Stage.Wait(.3f);
        Assert.All(shown.Split('|'), text => Assert.Contains(text, TextOf(window)));
        Assert.All(hidden.Split('|'), text => Assert.DoesNotContain(text, TextOf(window)));

        bench.Stage.Press(Key.Escape);
        // Escape has closed the window already. Closing it again must not call back a second time,
        // hence the expected count of 1.
        window.CloseTheWindow();
        bench.Stage.Wait(.3f);
        Assert.Equal((1, way), (closed, EscapeHandler.Instance.Peek()));
        // Inactive objects are searched too, since a preview that was merely hidden would still be
        // left over.
        Assert.Null(World.Find<FootballerPreview>(includeInactive: true));

        void Closed() => closed++;
    }

    [Fact]
    public void A_man_made_from_a_barcode_shows_his_sign_and_can_be_given_points()
    {
        var (man, person) = (Squad[Reserve], Squad[Reserve].pcData!);
        var made = new PitchwrightData
        {
            id = 9001, name = "Odo Stripe", position_id = person.position_id, rarity_id = person.rarity_id,
            nationality_id = person.nationality_id, appearance = person.person, kick = 61,
        };
        made.AfterSetup();
        // The made person must be stored before the man is set up again, because the man refers to
        // him only by type and id.
        GameStateManager.PitchwrightData.UpdateData(new() { [made.id] = made });
        (man.footballer_type, man.footballer_id) = (OwnedFootballerType.Barcode, made.id);
        man.AfterSetup();

        var window = PlayerInformationWindow.Open(man);
        bench.Stage.Wait(.3f);
        // The ability shown is the sum of the person's own 61 and the man's kick.
        Assert.All([made.name, $"{made.kick + man.kick}", "Can't be given away"], text => Assert.Contains(text, TextOf(window)));
        Assert.Contains(window.Object.GetAllInChildren<Icon>(), icon => icon.Symbol == "barcode");
        window.OnClickStatusSetupButton();
        bench.Stage.Wait(.3f);
        Assert.Contains(made.name, TextOf(World.Find<PlayerStatusSetup>()!));
    }

    [Fact]
    public void The_meters_of_a_man_who_is_not_ours_reach_to_his_own_cap()
    {
        // Needs a person whose cap lies above the default; with any other the test could not tell
        // the two apart.
        var star = PcFootballerDataManager.AllData.First(person => person.max_param > PcFootballerData.DEFAULT_MAX_PARAM);
        Assert.Equal(star.max_param, ProfileSubject.Of(star).Top);
    }

    [Fact]
    public void A_man_of_the_centre_is_told_why_he_gets_no_points_and_his_profile_comes_back()
    {
        Squad[Reserve].footballer_type = OwnedFootballerType.Center;
        var window = PlayerInformationWindow.Open(Squad[Reserve]);
        bench.Stage.Wait(.3f);
        var before = TextOf(window);
        window.OnClickStatusSetupButton();
        // Both must be false: the sheet is hidden behind the dialog, and the window for the points
        // has not opened.
        Assert.False(window.Sheet.ActiveSelf || World.Find<PlayerStatusSetup>() != null);
        World.Find<SystemDialog>()!.OnButtonClickOk();
        bench.Stage.Wait(.3f);
        Assert.Equal(before, TextOf(window));
    }

    [Fact]
    public void A_scouted_man_keeps_his_secrets_and_his_own_bonus_and_the_screen_is_free_however_his_profile_ends()
    {
        StageSquad.PrepareMatch(TheGame.MatchType.OfficialLeague);
        bench.Open();
        bench.Screen.ScoutingOpposingTeam();
        bench.Rest();
        var keeper = bench.Screen.opposingTeam!.goalKeeper;
        // A bonus other than zero, so that it would show if the window gave it away, and would be
        // missed if it were not restored.
        keeper.gkCoachSysBonus = 7;
        // The profile uses the keeper's own figure from the pitch, so its layer and scale are
        // compared afterwards as well.
        var before = (keeper.gkCoachSysBonus, keeper.Object.Layer, keeper.Object.LocalScale);

        TeamProfiles.Open(bench.Screen, keeper);
        bench.Stage.Wait(.5f);
        var window = World.Find<PlayerInformationWindow>()!;
        // Splitting gives one part more than there are marks, so this counts one mark for each
        // ability.
        Assert.Equal(GoalKeeper.AbilityCount, TextOf(window).Split("??").Length - 1);
        Assert.All(window.Object.GetAllInChildren<MeterFace>(), meter => Assert.Equal(0, meter.Value + meter.Bonus));
        Assert.DoesNotContain("+", TextOf(window));

        // Destroys the window without closing it, the harder way to end; the figure and the static
        // windowOn must recover all the same.
        window.Object.Destroy();
        bench.Stage.Wait();
        Assert.Equal(before, (keeper.gkCoachSysBonus, keeper.Object.Layer, keeper.Object.LocalScale));
        Assert.False(PlayerDragAndDrop.windowOn);
    }

    [Fact]
    public void The_profile_of_a_man_who_has_left_meanwhile_ends_with_the_points()
    {
        var window = PlayerInformationWindow.Open(Squad[Reserve]);
        window.OnClickStatusSetupButton();
        // He leaves while the points window covers his profile. On the way back the profile no
        // longer finds him and closes instead of showing old data.
        Squad.Remove(Reserve);
        World.Find<PlayerStatusSetup>()!.OnButtonClickPlayerStatusSetupCancel();
        Assert.False(window.IsOpen);
    }

    [Fact]
    public void Points_end_at_the_cap_and_at_the_last_and_only_added_ones_come_back()
    {
        var man = Squad[Keeper];
        (man.bonus_point, man.jump) = (3, PointDistribution.TopOf(man) - 1 - man.commonData!.jump);
        man.AfterSetup();
        var points = new PointDistribution(man);
        var (jump, saving, stamina) = (points.Abilities[0], points.Abilities[2], points.Abilities[3]);
        // The first point fills the jump and the second is refused at the cap. Saving can't fall
        // below what he came with, then takes the last two points, and stamina finds none left.
        foreach (var (ability, change) in new[] { (jump, 1), (jump, 1), (saving, -1), (saving, 1), (saving, 1), (stamina, 1) })
            points.Change(ability, change);
        Assert.Equal((1, 2, 0, 0), (points.ToRequest().jump, points.ToRequest().saving, points.ToRequest().stamina, points.m_nPoint));

        points.Change(saving, -1);
        points.Change(stamina, 1);
        // The point taken back from saving goes to stamina. The man himself still has 3, as only
        // the request carries the changes.
        Assert.Equal((1, 1, 3), (points.ToRequest().saving, points.ToRequest().stamina, man.bonus_point));
    }

    /// <summary>The tables name an ability three times: where it is read, where it is shown and where it is asked for.</summary>
    [Theory]
    [InlineData(Keeper)]
    [InlineData(Starter)]
    public void A_point_raises_the_ability_that_it_was_put_on(long id)
    {
        var man = Squad[id];
        foreach (var ability in Ability.Of(man.IsGk()))
        {
            var (points, before) = (new PointDistribution(man), ability.ValueOf(man));
            var wish = points.ToRequest();
            ability.Ask(wish, 1);
            // Finds the field that the ability wrote to. Single fails if it wrote to none or to
            // two, and the id is left out because it can be 1 as well.
            var name = wish.GetType().GetFields().Single(field => field.Name != "user_footballer_id" && field.GetValue(wish) is 1).Name;
            // Plays the server's part by setting the field of the same name on the man. The
            // expected rise of 1 holds only while no point has been put there before.
            typeof(OwnedFootballerData).GetField(name)!.SetValue(man, 1);
            man.AfterSetup();
            Assert.Equal((before + 1, before + 1), (ability.ValueOf(man), ability.ValueOf(PlayerFilling.Create(man)).Value));
        }
    }

    private static string TextOf(Component window) =>
        string.Join('|', window.Object.GetAllInChildren<TextDrawing>().Where(text => text.IsWorking).Select(text => text.Text));
}
