/*
 * Builds three stages for looking at footballers: two teams, a grid of movements and a grid of
 * kits. Each lists a camera and an empty object with a Filler, which on start sets up the data
 * tables and then calls the method that adds the men. Those methods take a look from Look, let Add
 * turn it into a man, and then place and turn him. Men get the stage's layer, as the camera draws
 * no other.
 */
using System.Numerics;
using Zel.DataBase;
using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>Footballers to be looked at: two teams close up, and everything that one can do.</summary>
public static class FootballerStages
{
    private const int Layer = 20;
    /// <summary>
    /// The fixed seed gives the same men on each run. The other two are values of i in TwoTeams, 3
    /// and 5, both field players of the second team.
    /// </summary>
    private const int Seed = 11, LimitBreaker = 3, Captain = 5;
    /// <summary>
    /// World units from the top to the bottom of a view without perspective; AllClips also needs it
    /// to convert places for its labels.
    /// </summary>
    private const float ViewHeight = 14.4f;

    [Level("Footballers", IsStage = true)]
    private static IEnumerable<SceneObject> Teams() =>
    [
        Camera(new(0, 1.05f, -9), 22),
        new("Teams") { Layer = Layer, Components = { new Filler(TwoTeams) } },
    ];

    [Level("Movements", IsStage = true)]
    private static IEnumerable<SceneObject> Movements() =>
    [
        InterfaceCamera.Create(),
        Camera(new(0, 0, -30), 0),
        new("Movements") { Layer = Layer, Components = { new Filler(AllClips) } },
    ];

    [Level("Kits", IsStage = true)]
    private static IEnumerable<SceneObject> Kits() =>
    [
        Camera(new(0, 0, -30), 0),
        new("Kits") { Layer = Layer, Components = { new Filler(AllKits) } },
    ];

    /// <summary>Eleven men of each of two clubs in staggered rows, as different as the art allows.</summary>
    private static void TwoTeams(SceneObject stage)
    {
        var random = new Random(Seed);
        for (var i = 0; i < 22; i++)
        {
            // Teams alternate: i = 0 and 1 are the two keepers (place 0), i = 21 is place 10 of
            // team 1 with number 11.
            var (team, place) = (i % 2, i / 2);
            var type = place == 0 ? PlayerType.GoalKeeper : PlayerType.FieldPlayer;
            var look = Look(random, type, team == 0 ? (1, 0, 4) : (10, 1, 1), place + 1);
            // First throws if the data holds no such footballer.
            if (i == LimitBreaker)
                look.footballer_id = PcFootballerDataManager.AllData.First(footballer => footballer.is_limit_broken != 0).id;
            var man = Add(stage, look);
            // Seven men to a row, each row .2 further right and 1.3 deeper. So i = 8 stands at x =
            // -2.7 + .85 + .2 = -1.65, z = 1.3, and i = 21 alone in the fourth row.
            man.Object.LocalPosition = new(-2.7f + i % 7 * .85f + i / 7 * .2f, 0, i / 7 * 1.3f);
            // At 180 degrees a man faces the camera, which stands at negative z; the random part
            // turns him a little aside.
            man.Object.LocalAngles = new(0, 180 + random.Next(-25, 25), 0);
            man.PlayAnimation(place % 4 == 0 ? AnimationId.C_Select : place % 4 == 1 ? AnimationId.F_StandB : AnimationId.F_Stand);
            man.GetAnimationState(AnimationId.F_Stand)!.NormalisedTime = random.NextSingle();
            if (i == Captain) Wear(man, "Character/CaptainBand");
        }
    }

    private static void AllClips(SceneObject stage)
    {
        const int columns = 10;
        var random = new Random(Seed);
        // The slice takes as many values as the number of Kind, in ascending order. Clips that
        // share a label appear once, and i counts after that, so the grid has no gaps.
        foreach (var (i, id) in Enum.GetValues<AnimationId>()[..(int)AnimationId.Kind].DistinctBy(id => id.GetLabel()).Index())
        {
            var type = id.ToString()[0] == 'G' ? PlayerType.GoalKeeper : PlayerType.FieldPlayer;
            var man = Add(stage, Look(random, type, (4, 7, 5), 1 + i % 11));
            // Centres ten columns on x = 0: i = 0 is at (-11.475, 4.9), i = 9 at (11.475, 4.9) and
            // i = 10 begins the next row at y = 2.55.
            Vector2 place = new((i % columns - (columns - 1) / 2f) * 2.55f, 4.9f - i / columns * 2.35f);
            man.Object.LocalPosition = new(place.X, place.Y, 0);
            man.Object.LocalAngles = new(0, 230, 0);
            man.PlayAnimation(id);
            man.GetAnimationState(id)!.WrapMode = WrapMode.Loop;
            // The label lies on the canvas, not in the stage: Canvas.Height / ViewHeight turns
            // world units into canvas units, which holds only while the camera shows ViewHeight
            // units.
            stage.World!.Add(new SceneObject(id.GetLabel())
            {
                LocalPosition = new Vector3(place * Canvas.Height / ViewHeight, 0) with { Z = -1 },
                Components = { new TextDrawing { Text = id.GetLabel(), Style = TextStyles.Label with { Size = 10 }, Pivot = new(.5f, 1) } }
            });
        }
    }

    /// <summary>Every design of every piece from the front and from behind, each in another colour.</summary>
    private static void AllKits(SceneObject stage)
    {
        const int fieldShirts = 20, keeperShirts = 6, pieces = 6, columns = 13;
        // These are 23 colours for 26 kits, so the last three kits start again with 0, 1 and 2.
        int[] colours = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 30, 31, 32, 33, 34, 35, 36, 37, 38, 39];
        var random = new Random(Seed);
        for (var i = 0; i < fieldShirts + keeperShirts; i++)
        {
            var type = i < fieldShirts ? PlayerType.FieldPlayer : PlayerType.GoalKeeper;
            var look = Look(random, type, default, 1 + i % 11);
            var colour = colours[i % colours.Length];
            // The first entry repeats the skin of the face. Keepers start at i = 20, where the
            // remainder gives shirt 0 again, up to 5 for i = 25.
            look.bodyPartTextureDesign = [look.facePartTexture[0], i % fieldShirts, i % pieces, i % pieces, 0, 0, i % 4];
            look.bodyPartTextureColor = [0, colour, colour, colour, colour, type == PlayerType.GoalKeeper ? colour : 0, 0];
            for (var side = 0; side < 2; side++)
            {
                var man = Add(stage, look);
                // Each row of kits takes two lines, front over back: y is 4.2 and .65 for the
                // first 13 kits, -2.9 and -6.45 for the others.
                man.Object.LocalPosition = new((i % columns - (columns - 1) / 2f) * 1.9f, 4.2f - (i / columns * 2 + side) * 3.55f, 0);
                man.Object.LocalAngles = new(0, side == 0 ? 180 : 0, 0);
                man.Object.LocalScale = new(1.6f);
            }
        }
    }

    /// <summary>
    /// Hangs a piece on a man who has been through Add. It needs his layer to be drawn, and his
    /// animator on each renderer to move with him.
    /// </summary>
    private static void Wear(AvatarController man, string template)
    {
        var worn = man.World.Create(template, man.Object);
        worn.SetLayerRecursively(man.Object.Layer);
        foreach (var renderer in worn.GetAllInChildren<MeshRenderer>()) renderer.Animator = man.GetAnimations().First().Animator;
    }

    /// <summary>
    /// Parent and layer are set before Generate runs. Callers set place, angles and animation on
    /// the man it returns.
    /// </summary>
    private static AvatarController Add(SceneObject stage, AvatarInfomation look)
    {
        var man = AvatarController.Create2(look);
        man.Object.SetParent(stage);
        man.Object.Layer = stage.Layer;
        man.Generate();
        return man;
    }

    /// <summary>
    /// Draws from random in a fixed order, so one more or one fewer draw changes all men after it.
    /// The skin goes into both the face and the body, which must match.
    /// </summary>
    private static AvatarInfomation Look(Random random, PlayerType type, (int Design, int Colour, int Pants) kit, int number)
    {
        var skin = random.Next(9);
        var info = new AvatarInfomation { playerType = type, uniformNumber = number };
        (info.headMesh, info.hairMesh, info.hairColor) = (random.Next(4), random.Next(12), random.Next(3));
        info.hairTexture = info.hairMesh;
        info.facePartTexture = [skin, random.Next(7), random.Next(10), random.Next(11), random.Next(10), random.Next(7)];
        // Keepers wear the club's colour number plus 6 and design 3, so they differ from their
        // team: colour 1 becomes 7.
        var colour = type == PlayerType.GoalKeeper ? kit.Colour + 6 : kit.Colour;
        info.bodyPartTextureDesign = [skin, type == PlayerType.GoalKeeper ? 3 : kit.Design, 1, 2, 0, 0, 0];
        info.bodyPartTextureColor = [0, colour, kit.Pants, colour, random.Next(13), 0, 0];
        return info;
    }

    /// <summary>Looks along z. Without an angle it has no perspective.</summary>
    private static SceneObject Camera(Vector3 place, float angle) => new("Camera")
    {
        LocalPosition = place,
        Components =
        {
            new Camera
            {
                // A mask with one bit per layer, here bit 20 alone. OrthographicSize below is half
                // the height, 7.2.
                CullingMask = 1 << Layer,
                Background = Colour.Hex("#2E7D4F"),
                IsOrthographic = angle == 0,
                OrthographicSize = ViewHeight / 2,
                FieldOfView = angle,
            },
        },
    };

    /// <summary>
    /// Puts off the filling until the object is in a world, whose resources it needs. The tables
    /// come before fill, because TwoTeams searches them.
    /// </summary>
    private sealed class Filler(Action<SceneObject> fill) : Component
    {
        protected override void OnStart()
        {
            DataDefine.ReadResource = World.Resources.Text;
            foreach (var table in DataDefine.AllManager) table.LocalSetup();
            fill(Object);
        }
    }
}
