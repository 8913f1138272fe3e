using Zel.PlayerAvatar;
using static Zel.PlayerAvatar.AnimationId;

namespace Zel.Match.Directing;

/// <summary>A clip that plays once, and how it is joined to what a man does before and after.</summary>
/// <param name="Clip">its right form, where it has two</param>
/// <param name="Leaves">the second from which he may do something else</param>
/// <param name="EntryFoot">for a clip that begins in the run, where the stride must be: 0 as the left foot lands, .5 as the right</param>
/// <param name="Recovery">the seconds in which he goes over to what follows</param>
internal sealed record Movement(AnimationId Clip, float Leaves, float? EntryFoot = null, float Recovery = .2f, bool EndsLying = false)
{
    public static Movement Pass { get; } = new(F_PathRight, .62f);
    public static Movement PassOnTheRun { get; } = new(F_PassrunRight, .62f, EntryFoot: .5f, Recovery: .14f);
    public static Movement Cross { get; } = new(F_CrossshotRight, .9f);
    public static Movement Shot { get; } = new(F_DirectshotRight, .8f);
    public static Movement ShotOnTheRun { get; } = new(F_DribbleshotRight, .74f, EntryFoot: .5f);
    public static Movement DeadBall { get; } = new(F_PlaysetRight, 2.2f);
    public static Movement Volley { get; } = new(F_VolleyshotRight, .95f);
    public static Movement Header { get; } = new(F_Heading, 1);
    public static Movement DivingHeader { get; } = new(F_Divinghead, 1.3f, EndsLying: true);
    public static Movement Trap { get; } = new(F_TrapARight, .52f);
    public static Movement Thigh { get; } = new(F_TrapBRight, .66f);
    public static Movement Slide { get; } = new(F_SlidingRight, 1.95f, EntryFoot: .5f);
    public static Movement Leap { get; } = new(F_JumpA, 1.1f);
    public static Movement Hurdle { get; } = new(F_JumpB, .66f, EntryFoot: 0, Recovery: .16f);
    public static Movement Trip { get; } = new(F_Trip, 2.6f, EntryFoot: 0, EndsLying: true);
    public static Movement LowDive { get; } = new(G_JumpRight, 1.6f, EndsLying: true);
    public static Movement HighDive { get; } = new(G_HighjumpRight, 1.9f, EndsLying: true);
    public static Movement Reach { get; } = new(G_Verticaljump, 1.4f);
    public static Movement Catch { get; } = new(G_CatchFront, 9);
    public static Movement CatchAside { get; } = new(G_CatchRight, 9);
    public static Movement Rush { get; } = new(G_Jumpout, 1.5f, Recovery: .4f);

    public AnimationId Form(bool isLeft) => isLeft ? Repertoire.Mirror(Clip) : Clip;
}
