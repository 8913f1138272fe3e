/*
 * Puts together a match scene that plays by itself. Create first makes the men, the ball, the
 * overlay and the camera as parts, so that StagePlay and the trigger boxes can hold the very same
 * instances, and then yields the objects that carry them. When a man or the ball enters his box,
 * its action calls back into StagePlay, which starts the next way. Those ways are looked up by
 * name, so paths and play must build their names with the same methods.
 */
using System.Globalization;
using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>A match evening to look at: 22 footballers, a ball, a full stadium, and the interface of a match on top.</summary>
internal static class StadiumStage
{
    private const float BallRadius = .11f;

    private static readonly ClubColours colours = new(Colour.Hex("1B4FD8"), Colour.White, Colour.Hex("C8102E"), Colour.White);

    /// <summary>
    /// The first colour goes to shirt and socks, the second to pants and, for keepers, gloves.
    /// </summary>
    private static readonly (int Shirt, ColorType First, ColorType Second)
        homeKit = (0, ColorType.White, ColorType.Blue), awayKit = (0, ColorType.Red, ColorType.White),
        homeKeeper = (1, ColorType.Yellow, ColorType.Black), awayKeeper = (1, ColorType.Green, ColorType.Black);

    [Level("Stadium", IsStage = true)]
    private static IEnumerable<SceneObject> Create()
    {
        ShippedTables.Load();
        var resources = World.Current.Resources;
        // Without the model the match is still set up, only with no stadium around it.
        if (resources.Model("Stadium/stadium9") is { } stadium)
            yield return StadiumModel.Create(stadium, resources, DayTime.Night, colours, isBig: true);

        var roll = new Rolling { Radius = BallRadius };
        var ball = Ball(roll);
        // These are components without an object so far; Footballer puts each on its own below.
        var men = StageScript.Runs.ToDictionary(run => run.Key, run => Man(run.Key, run.Value.Legs, ball));
        var boxes = new SceneObject("Triggers");
        var overlay = new StageOverlay { Minute = 67 };
        var camera = new FollowCamera();
        var play = new StagePlay { Ball = ball, Men = men, Boxes = boxes, Overlay = overlay, Camera = camera };
        // The box at the end of leg i starts leg i + 1, so the last leg gets none: a man with
        // three legs has two boxes. Index i is counted anew for each man.
        boxes.Children.Add(men.SelectMany(man => man.Value.Legs.SkipLast(1).Select((leg, i) => Box(
            StageMan.PathOf(man.Key, i), LayerOf(man.Value), new(leg.End.X, 1, leg.End.Y), new(.3f, 2, .3f),
            man.Value, () => play.Run(man.Value, i + 1)))));
        // Box i lies where touch i is played. The first is also where the ball is put at the start
        // of each attack.
        boxes.Children.Add(StageScript.BallPlaces.Select((place, i) =>
            Box($"Touch {i + 1}", GameLayers.Ball, place, new(.4f), roll, () => play.Touch(i))));
        // Centre 1.22 and height 2.44 reach from the ground to the bar, and 7.32 across gives 3.66
        // to either side of the middle.
        boxes.Children.Add(Box("Goal", GameLayers.Ball, new(52.75f, 1.22f, 0), new(.1f, 2.44f, 7.32f), roll, play.Score));

        yield return new("Paths")
        {
            Children =
            {
                men.SelectMany(man => man.Value.Legs.Select((leg, i) =>
                    Path(StageMan.PathOf(man.Key, i), leg.Nodes.Select(n => new Vector3(n.X, 0, n.Y))))),
                StageScript.Touches.Select((_, i) => Path(StageScript.BallPath(i), StageScript.BallWay(i))),
            },
        };
        yield return boxes;
        yield return ball;
        foreach (var (name, man) in men) yield return Footballer(name, man);
        yield return new("Interface") { Components = { overlay } };
        yield return new("Camera") { Components = { new Camera { CullingMask = GameLayers.Match, Near = .25f, Far = 900 }, camera } };
        yield return InterfaceCamera.Create();
        yield return new("Play") { Components = { play } };
    }

    private static SceneObject Path(string name, IEnumerable<Vector3> nodes) =>
        new(name) { Components = { new MotionPath { PathName = name, Nodes = [.. nodes] } } };

    /// <summary>
    /// The awaited component may still be without an object here, as EntryBox asks for it only when
    /// something enters.
    /// </summary>
    private static SceneObject Box(string name, int layer, Vector3 place, Vector3 size, Component awaited, Action entered) => new(name)
    {
        Layer = layer,
        LocalPosition = place,
        Components = { new BoxCollider { IsTrigger = true, Size = size }, new EntryBox(awaited, entered) },
    };

    /// <summary>
    /// It must carry the same Rolling that the boxes wait for, or no touch and no goal would be
    /// noticed.
    /// </summary>
    private static SceneObject Ball(Rolling roll)
    {
        var ball = new SceneObject("Ball")
        {
            Layer = GameLayers.Ball,
            LocalPosition = StageScript.BallPlaces[0],
            Components = { new SphereCollider { Radius = BallRadius }, new Body(), roll },
        };
        if (BallModel.Create() is { } look) ball.Add(look);
        return ball;
    }

    /// <param name="name">his side and his number</param>
    private static StageMan Man(string name, Leg[] legs, SceneObject ball)
    {
        // "Home 9" gives the home side and 9. Any other first word means away, and a second word
        // that is no number throws.
        var words = name.Split(' ');
        return new() { IsHome = words[0] == "Home", Number = int.Parse(words[1], CultureInfo.InvariantCulture), Legs = legs, Ball = ball };
    }

    private static SceneObject Footballer(string name, StageMan man)
    {
        // He faces the other half: 90 degrees looks along +X, as StageMan reckons its angles, and
        // 270 looks back.
        var start = StageScript.StartOf(name);
        return new(name)
        {
            Layer = LayerOf(man),
            LocalPosition = start,
            LocalAngles = new(0, start.X < 0 ? 90 : 270, 0),
            Components =
            {
                new AvatarController { Infomation = Looks(man) },
                new BoxCollider { Centre = new(0, .9f, 0), Size = new(.3f, 1.8f, .3f) },
                new Body(),
                man,
            },
        };
    }

    /// <summary>
    /// A man and his boxes both take their layer from here, so they stay on the same one.
    /// </summary>
    private static int LayerOf(StageMan man) => man.IsKeeper ? GameLayers.GoalKeeper : GameLayers.FieldPlayer;

    /// <summary>Everybody has a face and hair of his own, always the same, and wears his side's kit.</summary>
    private static AvatarInfomation Looks(StageMan man)
    {
        // Number and side make a seed of their own: Home 9 gives 19, Away 9 gives 18. The draws
        // below must keep their order, since one more in between would change what follows it for
        // everybody.
        var random = new Random(man.Number * 2 + (man.IsHome ? 1 : 0));
        var kit = man.IsKeeper ? (man.IsHome ? homeKeeper : awayKeeper) : man.IsHome ? homeKit : awayKit;
        var (skin, hair) = (random.Next(9), random.Next(12));
        return new()
        {
            playerType = man.IsKeeper ? PlayerType.GoalKeeper : PlayerType.FieldPlayer,
            // In the order of the body's parts: skin, shirt, pants, socks, shoes, gloves, number.
            bodyPartTextureDesign = [skin, kit.Shirt, 0, 0, 0, 0, 0],
            bodyPartTextureColor =
                [0, (int)kit.First, (int)kit.Second, (int)kit.First, random.Next(13), man.IsKeeper ? (int)kit.Second : 0, 0],
            facePartTexture = [skin, 0, random.Next(10), random.Next(11), random.Next(10), random.Next(7)],
            headMesh = random.Next(4),
            hairMesh = hair,
            hairTexture = hair,
            hairColor = random.Next(3),
            uniformNumber = man.Number,
        };
    }
}
