/*
 * Gives its object a picture and, on creation, at most one endless tween chosen by myTweenType.
 * OnCreate calls init first, because init stops the tweens of the object and would end one started
 * before it. A later call of init leaves the object still, as nothing in init starts the motion
 * again.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A picture that moves by itself without end.</summary>
public sealed class TweenedParts : Component
{
    public enum TweenAnimType
    {
        None,
        pingpongMove,
        loopRotate,
        lightOnOffLoop,
    }

    private const float Turn = 120;

    private bool startedTweenAnim;

    public Texture? usedTexture { get; set; }

    public TweenAnimType myTweenType { get; init; }

    /// <summary>
    /// An offset, not a place: it goes to MoveBy with Z set to 0, so (30, 0, 5) moves the object 30
    /// along X and keeps its depth.
    /// </summary>
    public Vector3 moveToPoint { get; init; }

    public float myTweenDurate { get; init; } = 1;

    public EaseType myTweenEase { get; init; }

    /// <summary>Shows the texture anew and stops what moves.</summary>
    public void init()
    {
        if (usedTexture is not null) Object.GetOrAdd<Picture>().Texture = usedTexture;
        Object.StopTweens();
    }

    protected override void OnCreate()
    {
        init();
        if (startedTweenAnim) return;
        startedTweenAnim = true;
        _ = myTweenType switch
        {
            TweenAnimType.pingpongMove => Object.MoveBy(moveToPoint with { Z = 0 }, myTweenDurate, myTweenEase).Looping(LoopType.PingPong),
            TweenAnimType.loopRotate => Object.RotateTo(new(0, 0, Turn), myTweenDurate, myTweenEase).Looping(LoopType.Loop),
            TweenAnimType.lightOnOffLoop => Object.AlphaTo(0, myTweenDurate, myTweenEase).Looping(LoopType.PingPong),
            _ => null,
        };
    }
}
