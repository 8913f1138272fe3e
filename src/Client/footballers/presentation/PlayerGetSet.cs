using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;
using Zel.Match;
using static Zel.Footballers.PlayerGetLayout;

namespace Zel.Footballers;

/// <summary>What stands on the pitch in a presentation, in metres. He runs from the centre spot along x, towards a goal.</summary>
internal sealed class PlayerGetSet
{
    public const string CameraName = "Main Camera";

    /// <summary>A run at the pace of his clip, the last strides, and where they end.</summary>
    private const float Run = 6.4f * PlayerGetScene.RunTime, Strides = 4.2f, Spot = 3 * Run + Strides;

    /// <summary>A box stands this far before the end of a run, so that he never stops between two.</summary>
    private const float Early = .3f;

    /// <summary>The second of the volley in which boot meets ball.</summary>
    private const float Contact = .42f;
    private const float WideLens = 34, LongLens = 17.5f, BallRadius = .11f;
    private static readonly Vector3 meeting = new(Spot + .8f, 1.14f, -.4f), lastView = new(Spot + 7.2f, .96f, -1.42f);

    private readonly Camera closeUp = new()
    {
        Depth = 2, Clears = Clears.DepthOnly, CullingMask = 1 << GameLayers.FieldPlayer, FieldOfView = LongLens, Far = 50, Enabled = false,
    };

    private readonly SceneObject ballAtHisFeet = Ball("Ball at his feet", new(Spot + .34f, BallRadius, -.42f), GameLayers.FieldPlayer);

    public PlayerAvatarController playerObject { get; } = new();
    public Camera playerCamera { get; } = new()
    {
        CullingMask = GameLayers.Match, FieldOfView = WideLens, Background = Theme.Background, Enabled = false,
    };

    public SceneObject ballObject { get; } = Ball("Ball", new(Spot + 4, 2.2f, -15), GameLayers.Ball);

    /// <summary>They run beside him: one sees all of him, the other only his boots.</summary>
    public SceneObject cameraPos1 { get; } = new("CameraPos1") { LocalPosition = new(-5.2f, 1.15f, .7f) };
    public SceneObject cameraPos2 { get; } = new("CameraPos2") { LocalPosition = new(-2.1f, .42f, .1f) };

    public SceneObject myEffectFieldGacha { get; } = new("Field effect")
    {
        ActiveSelf = false,
        Layer = GameLayers.Stadium,
        LocalPosition = new(0, .2f, 3),
        Components =
        {
            new Particles(260)
            {
                Duration = 6, Life = 1.4f, Room = new(2, .2f, 6), Speed = new(0, 1.3f, 0), Scatter = .4f, Size = .11f,
                Colours = [Theme.Rarity(7), Theme.Accent], Material = Glow.Of(Glow.Star),
            },
        },
    };

    public SceneObject[] Build()
    {
        ballObject.Components.Add([new Body(), new SphereCollider { Radius = BallRadius }]);
        return
        [
            new("Player")
            {
                Layer = GameLayers.FieldPlayer,
                LocalAngles = new(0, 90, 0),
                Components = { playerObject, new Body(), new SphereCollider { Radius = .1f } },
                Children = { cameraPos1, cameraPos2, myEffectFieldGacha },
            },
            new(CameraName) { Components = { playerCamera, new ActionPlayer() }, Children = { Piece.At(0, 0, closeUp) } },
            ballObject,
            ballAtHisFeet,
            .. Enumerable.Range(1, 3).Select(run => Path($"PPath{run}", new Vector3(run * Run, 0, 0))),
            .. Enumerable.Range(1, 3).Select(run => Trigger(run, new(run * Run - Early, 0, 0), new(.1f, 1, 1))),
            Path("PPath4", new Vector3(Spot, 0, 0)),
            Trigger(4, new(Spot - (Strides + Early) * Contact / PlayerGetScene.ShotTime + .1f, 0, 0), new(.1f, 1, 1)),
            Path("PPath5", new Vector3(Spot, 0, 0)),
            Path("BPath1", new(Spot + 2.2f, 3, -7), meeting),
            Trigger(5, new(Spot + 5.5f, 1, 0), new(.1f, 8, 8)),
            Path("CPath4", new Vector3(Spot + 5.2f, 1.05f, -.7f)),
            Path("CPath6", new(Spot + 2.5f, 1.5f, .9f), new(Spot + 4.8f, 1.2f, .1f), lastView),
            Path("CPath7", lastView),
        ];
    }

    /// <summary>The ball leaves his boot and flies past the camera.</summary>
    public void Strike()
    {
        Sound.PlaySe("22_shoot");
        ballObject.MoveTo(new(Spot + 7, 1.25f, -.3f), .36f, inWorld: true);
        ballObject.Parent!.Children.Add(new SceneObject("Flash")
        {
            Layer = GameLayers.Ball,
            LocalPosition = meeting,
            Components = { new Burst(16) { Material = Glow.Of(Glow.Needle), Colour = Theme.Text, Radius = 1.1f, Life = .35f } },
        });
    }

    /// <summary>From now on he has a camera of his own, so that lights can lie between him and the stadium.</summary>
    public void Single()
    {
        (playerCamera.CullingMask, playerCamera.FieldOfView, closeUp.Enabled) = (1 << GameLayers.Stadium, LongLens, true);
        (ballObject.ActiveSelf, myEffectFieldGacha.ActiveSelf, ballAtHisFeet.ActiveSelf) = (false, false, true);
        playerObject.Object.LocalAngles = new(0, 108, 0);
        CameraUtility.setupCamera();
    }

    private static SceneObject Ball(string name, Vector3 place, int layer)
    {
        var ball = new SceneObject(name) { ActiveSelf = false, Layer = layer, LocalPosition = place };
        if (BallModel.Create() is { } model) ball.Add(model);
        return ball;
    }

    private static SceneObject Trigger(int number, Vector3 place, Vector3 size) => new($"Trigger{number}")
    {
        LocalPosition = place,
        Components = { new BoxCollider { Size = size, IsTrigger = true }, new ActionTrigger() },
    };
}
