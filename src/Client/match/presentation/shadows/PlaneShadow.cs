using Zel.Engine;

namespace Zel.Match;

/// <summary>A flat shadow that keeps below a footballer or the ball.</summary>
public sealed class PlaneShadow : Component
{
    public const int GROUND_RENDER_QUEUE = 1990;
    public const string TEMPLATE_PATH = "PlaneShadow/PlaneShadow", BALL_SHADOW_NAME = "BallShadow";
    public const float BALL_SCALE_FACTOR = .5f, DROP_COORD_Y = .015f;

    private static SceneObject? sBallTransform;

    /// <summary>Lets the ground of a name be drawn before all shadows.</summary>
    public static void setReceiver(string objectName)
    {
        foreach (var ground in World.Current.FindAll<MeshRenderer>().Where(renderer => renderer.Name == objectName))
            ground.Materials[0].Queue = GROUND_RENDER_QUEUE;
    }

    public static void setCaster(SceneObject player)
    {
        var shadow = World.Current.Create(TEMPLATE_PATH, player);
        shadow.SetLayerRecursively(player.Layer);
    }

    /// <summary>For a ball in a level without a <see cref="BallShadowCreator"/>.</summary>
    public static void setBallCaster(string objectName)
    {
        if (World.Current.Find(objectName) is not { } ball) return;
        var shadow = World.Current.Create(TEMPLATE_PATH);
        shadow.Name = BALL_SHADOW_NAME;
        shadow.LocalScale *= BALL_SCALE_FACTOR;
        sBallTransform = ball;
    }

    /// <summary>Removes all shadows.</summary>
    public static void terminate()
    {
        foreach (var shadow in World.Current.FindAll<PlaneShadow>(includeInactive: true).ToArray()) shadow.Object.Destroy();
        sBallTransform = null;
    }

    protected override void OnLateFrame()
    {
        var target = Name == BALL_SHADOW_NAME ? sBallTransform : Object.Parent;
        if (target is { IsDestroyed: false }) Object.Position = target.Position with { Y = DROP_COORD_Y };
    }
}
