using Zel.Engine;

namespace Zel.Match;

/// <summary>A flat shadow that keeps below a footballer.</summary>
public sealed class PlaneShadow : Component
{
    public const int GROUND_RENDER_QUEUE = 1990;
    public const string TEMPLATE_PATH = "PlaneShadow/PlaneShadow";
    public const float DROP_COORD_Y = .015f;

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

    /// <summary>Removes all shadows.</summary>
    public static void terminate()
    {
        foreach (var shadow in World.Current.FindAll<PlaneShadow>(includeInactive: true).ToArray()) shadow.Object.Destroy();
    }

    protected override void OnLateFrame()
    {
        if (Object.Parent is { } target) Object.Position = target.Position with { Y = DROP_COORD_Y };
    }
}
