using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>What a footballer who has a body does with it, on the team screen and in cut scenes.</summary>
public static class PlayerBody
{
    private const float SelectedScale = 64, NormalScale = 48, PulseScale = 96, PulseSeconds = 0.65f;

    /// <summary>How much of his height he has on the team screen, where his name must clear his head.</summary>
    private const float SmallFigure = .7f;

    /// <summary>The icons above a body stay on their layer.</summary>
    private const string IconName = "Icon_Bonus";

    /// <summary>By <see cref="Player.SpeedStatus"/>.</summary>
    private static readonly AnimationId[] runs =
        [AnimationId.F_Decline, AnimationId.F_Walk, AnimationId.F_Halfspeed, AnimationId.F_Fullspeed];

    /// <summary>Where he waits while a scene has no part for him.</summary>
    public static Vector3 OutOfSight => new(0, 180, 0);

    public static void Selected(this Player player) => player.Object.LocalScale = new(SelectedScale);

    public static void NotSelected(this Player player) => player.Object.LocalScale = new(NormalScale);

    /// <summary>Lets him pulse while he is picked up.</summary>
    public static void StartScaling(this Player player)
    {
        if (player.isScaling) return;
        player.isScaling = true;
        player.Object.ScaleTo(new(PulseScale), PulseSeconds).Looping(LoopType.PingPong);
    }

    public static void StopScaling(this Player player)
    {
        if (!player.isScaling) return;
        player.isScaling = false;
        player.Object.StopTweens();
        player.NotSelected();
    }

    /// <summary>Makes him stand on the team screen, where he can be touched.</summary>
    public static void ReadyForManagement(this Player player)
    {
        player.NotSelected();
        player.Object.LocalAngles = new(0, 180, 0);
        player.Get<AvatarController>()?.avatar?.LocalScale = new(SmallFigure);
        var box = player.Object.GetOrAdd<BoxCollider>();
        (box.Centre, box.Size) = (new(0, 1, 0), new(1, 2, 2));
        player.Get<Body>()?.Remove();
    }

    /// <summary>Makes him wait, out of sight, for his part in a cut scene.</summary>
    public static void ReadyForCutScene(this Player player)
    {
        player.StopScaling();
        player.Object.LocalScale = Vector3.One;
        player.Get<AvatarController>()?.avatar?.LocalScale = Vector3.One;
        player.Object.Position = OutOfSight;
        var box = player.Object.GetOrAdd<BoxCollider>();
        (box.Centre, box.Size) = (Vector3.Zero, Vector3.One);
        player.Object.GetOrAdd<Body>();
        player.ShowOrHide(false);
    }

    public static void ShowOrHide(this Player player, bool show)
    {
        if (player.Get<AvatarController>() is { } avatar) avatar.SetVisible(show);
        else if (player.Object.GetInChildren<MeshRenderer>() is { } mesh) mesh.Enabled = show;
        player.ColliderOnOff(show);
    }

    public static void ColliderOnOff(this Player player, bool on)
    {
        if (player.Get<BoxCollider>() is { } box) box.Enabled = on;
    }

    public static void RemoveRigidBody(this Player player)
    {
        if (player.Get<Body>() is not { } body) return;
        player.Object.StopTweens();
        body.Remove();
    }

    /// <summary>Puts an object and all below it on a layer; bonus icons keep theirs.</summary>
    public static void ChangeLayerTo(this SceneObject target, string layer)
    {
        target.Layer = target.World!.Layers[layer];
        foreach (var child in target.Children)
            if (!child.Name.Contains(IconName, StringComparison.Ordinal))
                child.ChangeLayerTo(layer);
    }

    public static IEnumerable<Animation> GetAnimations(this Player player) => player.Object.GetAllInChildren<Animation>();

    /// <summary>Lets him run as fast as he still can.</summary>
    public static void StartRunningAnimation(this Player player)
    {
        if (player.Get<AvatarController>() is not { } avatar || avatar.IsClean()) return;
        var run = runs[(int)player.GetSpeedStatus()];
        if (avatar.GetAnimationState(run) is { } state) state.Speed = player.GetRunningSpeed();
        avatar.PlayAnimation(run);
    }

    /// <summary>Gives his runs their usual pace again.</summary>
    public static void ResetAnimationState(this Player player)
    {
        if (player.GetAnimations().FirstOrDefault() is not { } animation) return;
        foreach (var run in runs)
            if (animation.Animator[run.GetLabel()] is { } state) state.Speed = 1;
    }
}
