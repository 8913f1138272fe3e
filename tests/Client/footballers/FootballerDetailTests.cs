/*
 * Checks the texts of a footballer's detail view, the window of his figure and the position icons.
 * The parameter tests hand a man to GetPlayerParameters and then read labels through Shown, whose
 * renderers get nothing but an index. What they show therefore comes from the latest
 * GetPlayerParameters call, and the order of the two matters. Every object lives in the world of
 * the one stage that xUnit makes anew for each test.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;
using static Zel.Footballers.PlayerParameterRenderer;
using static Zel.Footballers.PlayerParameterRenderer.paramIndex;

namespace Zel.Tests;

public class FootballerDetailTests
{
    private readonly GameStage stage = new();
    private readonly FieldPlayer field = new() { CurrentLevel = 12, MaxLevel = 50, CurrentEXP = 30, NeededEXP = 80, AllocatablePt = 3 };
    private readonly GoalKeeper keeper = new()
    {
        CurrentLevel = 50, MaxLevel = 50, Jump = 61, Saving = 62, Defense = 63, Toughness = 64, Stamina = 65, gkCoachSysBonus = 5,
    };

    public FootballerDetailTests() => (field.ShotPower, field.Tactics, field.SpeedBonus) = (71, 72, 9);

    [Fact]
    public void A_field_player_shows_what_he_can_do_and_how_far_he_is()
    {
        GetPlayerParameters(Man(field, "Field Player"), isOpponent: false);
        // Experience is cut, not rounded: 30 of 80 is 37.5 and reads 37%. A bonus of zero, as on
        // the kick, leaves its label empty instead of showing 0.
        Assert.Equal("71||9|72|12 / 50|37%|3", Shown(Kick, KickBonus, SpeedBonus, Tactics, Level, Exp, AllocatablePt));
        (field.CurrentLevel, field.AllocatablePt) = (51, 0);
        // Level 51 is above the maximum of 50, so the level stands alone and the experience goes
        // blank.
        GetPlayerParameters(field.Object, isOpponent: false);
        Assert.Equal("51||0", Shown(Level, Exp, AllocatablePt));
    }

    [Fact]
    public void A_goalkeeper_has_one_bonus_on_all_he_can_do_and_an_opponent_none()
    {
        GetPlayerParameters(Man(keeper, "Goal Keeper"), isOpponent: false);
        // The single gkCoachSysBonus of 5 comes back under jump and toughness alike. At 50 of 50
        // there is no experience left to show.
        Assert.Equal("61|62|65|5|5|50 / 50|", Shown(Jump, Saving, paramIndex.Stamina, GK_JumpBonus, GK_ToughnessBonus, Level, Exp));
        GetPlayerParameters(keeper.Object, isOpponent: true);
        Assert.Equal("61||", Shown(Jump, GK_JumpBonus, AllocatablePt));
    }

    [Fact]
    public void On_the_team_screen_an_opponents_abilities_are_secret()
    {
        // The opponent is judged by the level that is loaded, so an empty one under this name is
        // enough. The men are added after the wait, when the new level is in place.
        stage.World.Catalogue.AddLevel("Team", () => []);
        stage.World.LoadLevel("Team");
        stage.Wait();
        GetPlayerParameters(Man(field, "Field Player"), isOpponent: true);
        // Only the abilities turn into question marks. The bonus and the points to allocate are
        // blank, and the level stays readable.
        Assert.Equal("??||??|12 / 50|", Shown(Kick, SpeedBonus, Tactics, Level, AllocatablePt));
        GetPlayerParameters(Man(keeper, "Goal Keeper"), isOpponent: true);
        Assert.Equal("??||50 / 50", Shown(Saving, GK_SavingBonus, Level));
    }

    [Theory]
    [InlineData(3, "Jump/Toughness/Saving")]
    [InlineData(7, "Jump/Toughness/Saving/Stamina/Defence//")]
    public void A_caption_can_stand_on_several_labels(int labels, string lines)
    {
        PlayerInformationText.SetTextData();
        var group = Enumerable.Range(0, labels).Select(_ => new Label { Text = "old" }).ToArray();
        var index = PlayerInformationText.labelIndex.GK_PARAMS;
        new PlayerParameterTextLabel { index = index, splitLabel = true, labelGroup = group }.ShowTheLabel();
        Assert.Equal(lines, string.Join('/', group.Select(label => label.Text)));
    }

    [Fact]
    public void The_window_of_the_figure_keeps_its_place_in_the_interface_at_every_shape_of_the_screen()
    {
        var camera = new Camera();
        stage.World.Add(new SceneObject { Components = { camera, new PlayerInformationCamera() } });
        foreach (var (width, height, area, centre) in new[] { (1280, 720, 400f, -230f), (1024, 768, 355.6f, -204.4f) })
        {
            stage.World.Screen.Resize(width, height);
            stage.Wait();
            // The interface is taken as 640 units high, so it is 1137.8 wide at 1280 x 720 and
            // 853.3 at 1024 x 768. On the narrower screen the width and the offset from the middle
            // both shrink to 8/9: 400 to 355.6 and -230 to -204.4.
            var units = 640f * width / height;
            Assert.Equal(area, camera.Viewport.Z * units, .1f);
            Assert.Equal(centre, (camera.Viewport.X + camera.Viewport.Z / 2 - .5f) * units, .1f);
        }
    }

    [Fact]
    public void Every_position_has_its_pictures()
    {
        foreach (var isDragged in new[] { false, true })
        {
            var icons = new[] { 1, 2, 3, 4 }.Select(position => PlayerPositionIcon.GetIconPath(position, isDragged));
            Assert.All(icons, icon => Assert.NotNull(GameContent.Resources.Texture(icon!)));
            // Positions run from 1 to 4; the neighbours on both sides give null, not an exception.
            Assert.All([0, 5], position => Assert.Null(PlayerPositionIcon.GetIconPath(position, isDragged)));
        }
    }

    private SceneObject Man(Player player, string tag) => stage.World.Add(new SceneObject("Ilves") { Tag = tag, Components = { player } });

    private string Shown(params paramIndex[] values) => string.Join('|', values.Select(value =>
    {
        var label = new Label();
        var renderer = new PlayerParameterRenderer { index = value };
        stage.World.Add(new SceneObject { Components = { label, renderer } });
        renderer.ShowTheNumber();
        // White goes with the text "0" and with no other: a 3 needs another colour, and so does an
        // empty text.
        if (value == AllocatablePt) Assert.Equal(label.Text != "0", label.textColor != Colour.White);
        return label.Text;
    }));
}
