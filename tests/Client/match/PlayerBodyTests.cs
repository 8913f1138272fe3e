/*
 * Checks how a FieldPlayer drives the body he is attached to: scale, physics parts, layers,
 * running animation, shirt number and bonus icons. The constructor builds a world, creates an
 * avatar in it and adds the player to that avatar's object, so player.Get finds the avatar's
 * components. xUnit makes a new instance per test, so world and player start fresh, but
 * ClientState.Current is static: the constructor puts a Club there and Dispose replaces it.
 */
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;

namespace Zel.Tests;

public sealed class PlayerBodyTests : IDisposable
{
    private readonly World world;
    private readonly FieldPlayer player = new() { positionID = 5 };

    public PlayerBodyTests()
    {
        GameContent.Load();
        world = new World(new() { Resources = GameContent.Resources, Catalogue = new Catalogue(typeof(AvatarController).Assembly) });
        GameLayers.SetUp(world.Layers);
        AvatarController.Create(new AvatarInfomation()).Object.Add(player);
        ClientState.Current = new Club();
    }

    public void Dispose() => ClientState.Current = new ClientState();

    [Fact]
    public void He_walks_from_the_team_screen_into_a_cut_scene()
    {
        player.ReadyForManagement();
        player.StartScaling();
        world.Step(.3f);
        Assert.InRange(player.Object.LocalScale.X, 60, 90);
        Assert.Null(player.Get<Body>());

        player.ReadyForCutScene();
        world.Step(.3f);
        Assert.Equal((1, 180f), (player.Object.LocalScale.X, player.Object.Position.Y));
        Assert.False(player.Get<AvatarController>()!.IsVisible() || player.Get<BoxCollider>()!.Enabled);
        Assert.NotNull(player.Get<Body>());

        // The icon joins after the avatar's own child and so has index 1. Its name keeps it, and
        // the mark below it, on layer 0 while its sibling moves to the shooter's layer.
        player.Object.Children.Add(new SceneObject("Icon_Bonus 1") { Children = { new SceneObject("Mark") } });
        player.Object.ChangeLayerTo("(Cut Scene) Shooter");
        Assert.Equal([GameLayers.Shooter, 0], player.Object.Children.Select(child => child.Layer));
        Assert.Equal(0, player.Object.Children[1].Children[0].Layer);
    }

    [Fact]
    public void He_runs_as_fast_as_he_can()
    {
        player.Energy = 60;
        player.StartRunningAnimation();
        // Energy 60 gives speed 0.6. The state is fetched once and read again after the reset, so
        // the reset has to act on this same state.
        var run = player.Get<AvatarController>()!.GetAnimationState(AnimationId.F_Halfspeed)!;
        Assert.Equal((true, .6f), (run.IsPlaying, run.Speed));
        player.ResetAnimationState();
        Assert.Equal(1, run.Speed);
    }

    [Fact]
    public void His_number_has_the_colour_of_his_club_and_follows_his_place()
    {
        // The material is fetched once, before a team is set, so assigning hisTeam must recolour
        // this very material.
        var number = player.GetAnimations().First().Object.GetInChildren<MeshRenderer>()!.Materials
            .First(material => material.Name.Contains("number", StringComparison.Ordinal));
        player.hisTeam = new Team { userOrNPC = OpponentType.UserTeam, teamSource = new() { user = new() { num_color = "#00FF00" } } };
        Assert.Equal(Colour.Hex("#00FF00"), number.Colour);
        player.hisTeam = new Team { userOrNPC = OpponentType.NpcTeam };
        Assert.Equal(Colour.Black, number.Colour);
        var side = Squads.OfEquals();
        // Slot 5 matches the positionID he was made with. This side names no user as its source,
        // so the red expected below is that of the Club in ClientState.Current.
        side.fieldPlayers[5] = player;
        player.hisTeam = side;
        side.GiveTactialPoints();
        Assert.Equal((Colour.Hex("#FF0000"), "number_07_02"), (number.Colour, number.Texture!.Name));
    }

    [Theory]
    [InlineData("", 0, true)]
    [InlineData("", 5, false)]
    [InlineData("#141A10", 0, false)]
    [InlineData("#141A10", AvatarDefine.AWAY_UNIFORM_FIELD_SHIRT, true)]
    public void An_opponents_number_is_light_on_black_but_not_on_a_white_band_or_if_chosen_dark(string chosen, int shirt, bool isLight)
    {
        // Assigning hisTeam colours the number, so the uniform has to be on before it.
        player.Get<AvatarController>()!.Infomation.SetInfomation(
            new UniformAvatarInfomation { shirt_id = shirt, shirt_color_id = (int)ColorType.Black });
        player.hisTeam = new Team { userOrNPC = OpponentType.UserTeam, teamSource = new() { user = new() { num_color = chosen } } };
        Assert.Equal(isLight ? Theme.Text : Colour.Read(chosen) ?? Colour.Black, PlayerKit.GetNumbers(player).First().Colour);
    }

    [Fact]
    public void His_own_number_is_black_without_a_choice_except_in_the_new_clubs_kits_where_nobody_could_read_that()
    {
        ClientState.Current = new Club { User = { num_color = "" } };
        // Puts on the field kit of each set in the table and assigns a new team so that the colour
        // is worked out again. Sets whose number comes out black are filtered away, so the
        // assertion names the complete list of exceptions.
        var others = UniformSetDataManager.AllData.Select(set =>
        {
            player.Get<AvatarController>()!.Infomation.SetInfomation(set.field_uniform);
            player.hisTeam = new Team();
            return (set.id, PlayerKit.GetNumbers(player).First().Colour);
        }).Where(number => number.Colour != Colour.Black);
        Assert.Equal([(5, Theme.Text), (9, Theme.Danger), (11, Theme.Text)], others);
    }

    [Fact]
    public void Only_the_icon_of_a_bonus_that_he_has_is_shown()
    {
        var condition = CupConditionDataManager.AllData.First(row => row is { condition_id: 42, footballer_type: OwnedFootballerType.Pc });
        player.id = condition.footballer_id;
        Assert.True(player.MeetsCupGroup(1));
        // The icons have indexes 0 to 4, so group 5 matches none of them and must leave them
        // hidden, including icon 1 that was shown before.
        for (var group = 0; group < 5; group++) player.myCupBonusObjects[group] = world.Add(new SceneObject());
        player.ShowCupBonusIcon(1);
        Assert.True(player.myCupBonusObjects[1]!.ActiveSelf);
        player.ShowCupBonusIcon(5);
        Assert.All(player.myCupBonusObjects, icon => Assert.False(icon!.ActiveSelf));
    }

    private sealed class Club : ClientState
    {
        /// <summary>
        /// Created once per Club, so a test that changes num_color through an initialiser alters
        /// only its own club.
        /// </summary>
        public override UserData User { get; } = new() { num_color = "#FF0000", field_uniform = new() { number_id = 2 } };
    }
}
