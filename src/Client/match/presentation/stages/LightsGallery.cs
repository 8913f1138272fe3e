/*
 * Builds a row of seven players in a stadium at night, with random looks and a move for each.
 * Lights yields the camera, the stadium if its model is there, and then a man per move. Man draws
 * his look from the random numbers it is given, and his Dancer generates the figure and starts the
 * move when the level starts. The gallery of skill effects borrows Man and Colours.
 */
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>Footballers in the light of a night match.</summary>
internal static class LightsGallery
{
    /// <summary>
    /// The index is the man's place in the row. Man centres the row on place 3, so another number
    /// of moves shifts it off the middle.
    /// </summary>
    private static readonly AnimationId[] moves =
    [
        AnimationId.F_Stand, AnimationId.C_Select, AnimationId.F_Halfspeed, AnimationId.F_Fullspeed, AnimationId.F_DribbleA,
        AnimationId.C_TrophyHurrayA, AnimationId.F_StandB,
    ];

    public static readonly ClubColours Colours = new(Theme.Accent, Colour.Black, Colour.Hex("C8203C"), Colour.White);

    [Level("Lights", IsStage = true)]
    private static IEnumerable<SceneObject> Lights()
    {
        ShippedTables.Load();
        yield return new SceneObject("Camera")
        {
            LocalPosition = new(0, 1.7f, -7.2f),
            LocalAngles = new(5, 0, 0),
            Components = { new Camera { CullingMask = GameLayers.Match, FieldOfView = 34, Near = .25f, Far = 900 } },
        };
        if (World.Current.Resources.Model("Stadium/stadium7") is { } model)
            yield return StadiumModel.Create(model, World.Current.Resources, DayTime.Night, Colours, isBig: true);
        // A fixed seed gives the same men at each start. They draw from it in turn, so one more
        // draw in Man changes those who follow.
        var random = new Random(5);
        for (var i = 0; i < moves.Length; i++) yield return Man(random, i, moves[i]);
    }

    public static SceneObject Man(Random random, int place, AnimationId move)
    {
        var look = new AvatarInfomation();
        // Comes first, as the lines below overwrite parts of it. Places 0 to 3 get one set of kit
        // colours, the others a second.
        look.SetRandom(random, place == 0 ? PlayerType.GoalKeeper : PlayerType.FieldPlayer);
        Choose(BodyPart.Shirt, random.Next(20), place < 4 ? 3 : 0);
        Choose(BodyPart.Pants, 0, place < 4 ? 5 : 4);
        Choose(BodyPart.Socks, 0, place < 4 ? 3 : 0);
        Choose(BodyPart.Skin, random.Next(9), 0);
        // Pairs of a face layer and its number of kinds: (2, 10) draws 0 to 9 for layer 2.
        foreach (var (layer, kinds) in new[] { (1, 7), (2, 10), (3, 11), (4, 10), (5, 7) })
            look.facePartTexture[layer] = random.Next(kinds);
        (look.headMesh, look.hairMesh, look.hairTexture) = (random.Next(4), random.Next(12), random.Next(12));
        // Has to follow the Choose calls, which write the array it reads.
        look.facePartTexture[0] = look.bodyPartTextureDesign[0];
        look.uniformNumber = place + 1;
        // Odd places stand .9 further from the camera, and the men turn with their distance from
        // the middle: place 0 is at x -3.15 with 144 degrees, place 3 at 0 with 180.
        return new SceneObject(look.playerType.ToString())
        {
            Layer = GameLayers.FieldPlayer,
            LocalPosition = new((place - 3) * 1.05f, 0, place % 2 * .9f),
            LocalAngles = new(0, 180 + (place - 3) * 12, 0),
            Components = { new AvatarController { Infomation = look }, new Dancer { Move = move } },
        };

        void Choose(BodyPart slot, int design, int colour) =>
            (look.bodyPartTextureDesign[(int)slot], look.bodyPartTextureColor[(int)slot]) = (design, colour);
    }

    private sealed class Dancer : Component
    {
        public AnimationId Move { get; init; }

        protected override void OnStart()
        {
            // Needs an AvatarController on the same object. The figure is generated before it is
            // told to move.
            var man = Get<AvatarController>()!;
            man.Generate();
            man.PlayAnimation(Move);
            PlaneShadow.setCaster(Object);
        }
    }
}
