/*
 * Builds a stage of stadium, logo and two cameras, whose Studio calls Show for two pictures. Build
 * loads the shipped tables before it creates anything. Show adds the footballer for number 0 only,
 * as a child of the studio object, while the stadium and logo belong to the stage itself.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;
using Zel.PlayerAvatar;
using static Zel.Piece;

namespace Zel;

/// <summary>
/// Where the title's picture is taken: for a second with the footballer who stands there first, for another one without him. Both lie
/// in the game's content as files.
/// </summary>
internal static class TitlePicture
{
    /// <summary>A place in the list of footballers.</summary>
    private const int Person = 229;

    /// <summary>A row of the kits.</summary>
    private const int Kit = 6;

    private const int Smile = 1, ShirtNumber = 10;

    [Level("Title picture", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        ShippedTables.Load();
        var logo = At(-244, -10, new GameLogo());
        logo.LocalScale = new(1.26f);
        return
        [
            new("Camera")
            {
                LocalPosition = new(0, 1.075f, -9.76f),
                LocalAngles = new(-1.58f, 0, 0),
                Components = { new Camera { CullingMask = GameLayers.Match, FieldOfView = 20, Near = .25f, Far = 900 } },
            },
            Ground(),
            InterfaceCamera.Create(),
            logo,
            new("Studio") { Components = { new Studio(2, Show) } },
        ];
    }

    private static void Show(SceneObject studio, int number)
    {
        // Numbers start at 0, so the first picture gets the man and number 1 adds nobody.
        if (number > 0) return;
        // Person is an index, not an id: 229 takes the 230th entry, so a reordered table puts
        // someone else here and a shorter one throws.
        var person = PcFootballerDataManager.AllDataToArray()[Person].person;
        var look = FootballerLook.Of(person, UniformSetDataManager.Get(Kit).field_uniform, ShirtNumber);
        // Must come before Create2, which is handed the finished look.
        look.facePartTexture[(int)FacePart.Mouth] = Smile;
        var man = AvatarController.Create2(look);
        man.Object.SetParent(studio);
        man.Object.Layer = GameLayers.FieldPlayer;
        man.Object.LocalPosition = new(.48f, 0, 0);
        man.Object.LocalAngles = new(0, 168, 0);
        man.IsCloseUp = true;
        Studio.Pose(man, AnimationId.C_Select, 0);
        PlaneShadow.setCaster(man.Object);
    }

    private static SceneObject Ground()
    {
        var colours = new ClubColours(Colour.Hex("1F5FBF"), Colour.White, Colour.Hex("C8202F"), Colour.White);
        var resources = World.Current.Resources;
        // The model has to exist: unlike ClubhousePictures, which skips a missing one, this passes
        // it on unchecked.
        var stadium = StadiumModel.Create(resources.Model("Stadium/stadium9")!, resources, DayTime.Night, colours, isBig: true);
        (stadium.LocalPosition, stadium.LocalAngles) = (new(-12, 0, 6), new(0, -14, 0));
        return stadium;
    }
}
