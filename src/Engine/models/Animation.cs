using System.Numerics;

namespace Zel.Engine;

/// <summary>Moves a figure in the world. The renderers that shall bend with it share its <see cref="Animator"/>.</summary>
public sealed class Animation(Skeleton skeleton) : Component, IAnimated
{
    public Animator Animator { get; } = new(skeleton);

    /// <summary>The clip that plays from the start, and whenever no other one is named.</summary>
    public string? DefaultClip { get; set; }

    /// <summary>
    /// What moves along when a clip goes somewhere, mostly the footballer that the figure belongs to. Without it clips stay on their spot.
    /// </summary>
    public SceneObject? Carries { get; set; }

    public void Animate(float dt)
    {
        Animator.Step(dt);
        if (Carries is not { IsDestroyed: false } carried) return;
        if (Animator.Moved != Vector3.Zero) carried.Position += Vector3.TransformNormal(Animator.Moved, carried.ToWorld);
        if (Animator.Turned != 0) carried.LocalRotation *= Angles.ToRotation(new(0, Animator.Turned, 0));
    }

    protected override void OnStart()
    {
        if (DefaultClip != null && !Animator.IsPlaying) Animator.Play(DefaultClip);
    }
}
