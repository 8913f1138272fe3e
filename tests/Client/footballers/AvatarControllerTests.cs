/*
 * Checks how an avatar controller turns a description into a dressed, animated model and how that
 * model is hidden. Most tests make a controller with Create and then read the materials,
 * visibility or animation state of its pack. One adds a bare controller to an object and calls
 * Generate itself, and one tests the choice among part variants without a controller. The world
 * gets its resources from the loaded game content and moves on only when a test steps it.
 */
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;

namespace Zel.Tests;

public class AvatarControllerTests
{
    private readonly World world;

    /// <summary>
    /// The test framework makes a new instance for each test, so each has a world of its own.
    /// Content is loaded first because the world is built on its resources.
    /// </summary>
    public AvatarControllerTests()
    {
        GameContent.Load();
        world = new World(new() { Resources = GameContent.Resources, Catalogue = new Catalogue(typeof(AvatarController).Assembly) });
    }

    [Fact]
    public void A_footballer_is_dressed_in_one_piece()
    {
        var info = new AvatarInfomation { uniformNumber = 7, hairTexture = 2, hairColor = 1 };
        (info.bodyPartTextureDesign[(int)BodyPart.Shirt], info.bodyPartTextureColor[(int)BodyPart.Shirt]) = (3, 12);
        info.bodyPartTextureDesign[(int)BodyPart.Number] = 2;
        var materials = Materials(AvatarController.Create(info));
        // Order counts as well as names. Design 3 and colour 12 end in 03_12, number 7 with design
        // 2 in 07_02, and hair uses three digits. The template has no texture, and Trim removes
        // the blank that this leaves.
        Assert.Equal(
            ["template", "skin skin_00", "shoes shoes_00_00", "socks socks_00_00", "pants pants_00_00",
                "shirt field_shirt_03_12", "number_01 number_07_02", "face face", "hair hair_002_001"],
            materials.Select(material => $"{material.Name} {material.Texture?.Name}".Trim()));
        // Index 6 is the number, which has its own colour beside its texture.
        Assert.Equal(Colour.Black, materials[6].Colour);
    }

    [Fact]
    public void A_goalkeeper_wears_gloves()
    {
        var info = new AvatarInfomation { playerType = PlayerType.GoalKeeper, face_all_id = 12 };
        info.bodyPartTextureColor[(int)BodyPart.Gloves] = 8;
        var materials = Materials(AvatarController.Create(info));
        // Single fails both when the gloves are missing and when they come twice.
        Assert.Equal("keeper_glove_00_08", Assert.Single(materials, material => material.Name == "gloves").Texture!.Name);
        Assert.Equal("face_all_0012", Assert.Single(materials, material => material.Name == "face").Texture!.Name);
    }

    [Fact]
    public void A_footballer_hides_with_all_around_him()
    {
        var controller = AvatarController.Create(new AvatarInfomation());
        // Hides through the object, not through the controller, which must still report it.
        Utility.SetVisibleRecursively(controller.Object, false);
        Assert.False(controller.IsVisible());
    }

    [Fact]
    public void An_unknown_hair_gives_the_first_one_and_an_invalid_description_nobody()
    {
        var controller = AvatarController.Create(new AvatarInfomation { hairMesh = 9999, headMesh = 150 });
        // Falling back to the first hair and head is written into the description, and the
        // controller then does not count as clean.
        Assert.False(controller.IsClean());
        Assert.Equal((0, 0), (controller.infomation.hairMesh, controller.infomation.headMesh));
        // A uniform number of 12 is invalid, so generating again removes the footballer, and
        // playing an animation must then do nothing instead of failing.
        controller.infomation.uniformNumber = 12;
        controller.Generate();
        Assert.True(controller.IsClean());
        controller.PlayAnimation(AnimationId.F_Walk);
        Assert.False(controller.IsPlayingAnimation());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    [InlineData(int.MinValue)]
    public void A_look_from_a_newer_game_is_never_naked(int body)
    {
        var info = new AvatarInfomation { body_id = body, face_all_id = 9999, hairTexture = -4, hairColor = 77 };
        (info.bodyPartTextureDesign[(int)BodyPart.Shirt], info.bodyPartTextureColor[(int)BodyPart.Shirt]) = (999, 2);
        info.facePartTexture[0] = info.bodyPartTextureDesign[(int)BodyPart.Skin] = 4321;
        var materials = Materials(AvatarController.Create(info));
        // The template at index 0 is left out. Every other material needs a texture or a colour
        // other than white.
        Assert.All(materials[1..], material => Assert.False(material.Texture is null && material.Colour == Colour.White, material.Name));
        // Shirt design 999 has no texture, so the shirt takes the first colour of kit 2. The pants
        // were not spoilt and keep their texture.
        Assert.Equal(KitColours.Of(2).First, Array.Find(materials, material => material.Name == "shirt")!.Colour);
        Assert.NotNull(Array.Find(materials, material => material.Name == "pants")!.Texture);
    }

    [Fact]
    public void He_begins_standing_and_plays_what_he_is_told()
    {
        var controller = AvatarController.Create(new AvatarInfomation());
        world.Step(.1f);
        Assert.True(controller.IsPlayingAnimation(AnimationId.F_Stand));
        controller.CrossFadeAnimation(AnimationId.C_Select, .3f);
        Assert.True(controller.IsPlayingAnimation(AnimationId.C_Select));
        // Four steps of a tenth pass the fade of .3, after which the standing animation must have
        // ended.
        for (var i = 0; i < 4; i++) world.Step(.1f);
        Assert.False(controller.IsPlayingAnimation(AnimationId.F_Stand));
        controller.StopAnimation();
        Assert.False(controller.IsPlayingAnimation());
        // Kind is left out; each other id must have a state of its own.
        Assert.All(Enum.GetValues<AnimationId>().Except([AnimationId.Kind]), id => Assert.NotNull(controller.GetAnimationState(id)));
    }

    [Fact]
    public void The_model_takes_over_layer_and_state_and_can_be_hidden()
    {
        // Layer and inactive state are set before the model exists, so the parts can only have
        // them by taking them over from the holder.
        var holder = new SceneObject("holder") { Layer = 9, ActiveSelf = false };
        var controller = new AvatarController();
        holder.Components.Add(controller);
        world.Add(holder);
        controller.Generate();
        Assert.All(holder.Tree(), part => Assert.Equal(9, part.Layer));
        Assert.False(controller.pack!.ActiveSelf);
        controller.SetVisible(false);
        Assert.False(controller.IsVisible());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Who_went_beyond_his_limit_shines_and_hides_with_his_shining(int stage)
    {
        var star = PcFootballerDataManager.AllData.First(footballer => footballer.is_limit_broken != 0);
        (var shipped, star.is_limit_broken) = (star.is_limit_broken, stage);
        var controller = AvatarController.Create(new AvatarInfomation { footballer_id = star.id });
        star.is_limit_broken = shipped;
        Assert.Equal("effect_star", controller.effect!.Name);
        controller.SetVisible(false);
        Assert.False(controller.effect.ActiveSelf);
    }

    [Theory]
    [InlineData("hair002", "hair002")]
    [InlineData("hair009", "hair000")]
    public void Of_a_parts_variants_one_stays(string wanted, string kept)
    {
        SceneObject[] parts = [.. new[] { "hair000", "hair001", "hair002", "head000" }.Select(name => new SceneObject(name))];
        foreach (var part in parts) part.Components.Add(new MeshRenderer());
        world.Add(new("model") { Children = { parts } });
        // Only names with the prefix compete, so the head stays. The wanted hair002 exists and is
        // kept; hair009 does not, so the fallback hair000 is.
        var found = PartVariants.SearchAndSetPart(parts.Select(part => part.Get<MeshRenderer>()!), "hair", wanted, "hair000");
        Assert.Equal(kept, found!.Object.Name);
        // Rejected variants may be destroyed or merely inactive; both count as gone.
        Assert.Equal([kept, "head000"], parts.Where(part => part is { IsDestroyed: false, IsActive: true }).Select(part => part.Name));
    }

    /// <summary>
    /// Needs a generated model: an invalid description has no pack, and this would throw.
    /// </summary>
    private static Material[] Materials(AvatarController controller) => controller.pack!.Get<MeshRenderer>()!.Materials;
}
