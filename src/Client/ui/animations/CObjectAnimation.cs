/*
 * Turns calls from the interface into tweens on a sprite's object, for its tint, scale, position,
 * rotation or way along a path. Colour goes channel by channel through SetChannel, which writes
 * into the shared m_tmpColor and shows the whole of it as the tint, so several channels can run
 * side by side. OnStart and resetColor copy the sprite's tint into that field, and colour fades
 * take their start from it. Moves and turns first become a vector in FirstAxis or AllAxes, and no
 * tween starts when no axis is chosen. Overloads with a target object also send it a method name.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// Animates one sprite: colour channels, size, place and angle. Speeds are durations in seconds; who wants to hear of an end
/// names one of his methods.
/// </summary>
public sealed class CObjectAnimation : Component
{
    /// <summary>
    /// Seconds by which the fade to white tells its target before it ends.
    /// </summary>
    private const float CompletionLead = .25f;

    /// <summary>
    /// Each row pairs one single-bit flag with the way to read that channel and to make a colour
    /// with it changed. SetChannel finds its row by equality, so a row must not combine flags.
    /// </summary>
    private static readonly (EUSE_COLOR Flag, Func<Colour, float> Get, Func<Colour, float, Colour> Set)[] channels =
    [
        (EUSE_COLOR.RED, c => c.R, (c, v) => c with { R = v }),
        (EUSE_COLOR.GREEN, c => c.G, (c, v) => c with { G = v }),
        (EUSE_COLOR.BLUE, c => c.B, (c, v) => c with { B = v }),
        (EUSE_COLOR.ALPHA, c => c.A, (c, v) => c with { A = v }),
    ];

    /// <summary>
    /// The colour as the channel writes left it, and the start of the next fade. It is black until
    /// OnStart takes over the sprite's tint.
    /// </summary>
    private Colour m_tmpColor = Colour.Black;

    /// <summary>The sprite that moves.</summary>
    public required FlatRenderer m_animationObj { get; init; }

    /// <summary>
    /// Tweens run on the object that carries the renderer, which need not be the one this component
    /// sits on.
    /// </summary>
    private SceneObject Sprite => m_animationObj.Object;

    public void colorRedChangeValue(float value) => SetChannel(EUSE_COLOR.RED, value);

    public void colorGreenChangeValue(float value) => SetChannel(EUSE_COLOR.GREEN, value);

    public void colorBlueChangeValue(float value) => SetChannel(EUSE_COLOR.BLUE, value);

    public void colorAlphaChangeValue(float value) => SetChannel(EUSE_COLOR.ALPHA, value);

    /// <summary>
    /// Writes the tint directly and leaves m_tmpColor as it was, so the next SetChannel brings back
    /// the colour remembered there with one channel changed.
    /// </summary>
    public void colorChangeValue(float value) => m_animationObj.Tint = new(.5f, .5f, .5f, value);

    public void resetColor(EUSE_COLOR useColor, float value, string temp = "") =>
        resetColor(useColor, new Colour(value, value, value, value));

    /// <summary>Sets the chosen channels at once and keeps the others.</summary>
    public void resetColor(EUSE_COLOR useColor, Colour value)
    {
        // Read afresh, because the tint may have been set elsewhere; the channels that are not
        // chosen keep what the sprite shows now.
        m_tmpColor = m_animationObj.Tint;
        foreach (var (flag, get, _) in channels)
            if (useColor.HasFlag(flag))
                SetChannel(flag, get(value));
    }

    public void callAlphaLoopAnimation(float speed, LoopType loopType) =>
        Sprite.Count(0, 1, speed, colorAlphaChangeValue, EaseType.OutCirc).Looping(loopType);

    /// <summary>Lets a grey sprite appear; the value is not used.</summary>
    public void callAlphaAnimationStart(float value, float speed, float delay = 0) =>
        Sprite.Count(0, 1, speed, colorChangeValue).After(delay);

    public void callAlphaAndColorAnimationStart(EUSE_COLOR useColor, float speed, float delay = 0) =>
        callAlphaAndColorAnimationStart(Colour.White, useColor, speed, delay);

    public void callAlphaAndColorAnimationStart(Colour newColor, EUSE_COLOR useColor, float speed, float delay = 0)
    {
        // One tween for each chosen channel. The start is read at the call, not after the delay:
        // with alpha .2 in m_tmpColor and 1 in newColor, it counts from .2 to 1 whatever the tint
        // becomes meanwhile.
        foreach (var (flag, get, _) in channels)
            if (useColor.HasFlag(flag))
                Sprite.Count(get(m_tmpColor), get(newColor), speed, value => SetChannel(flag, value)).After(delay);
    }

    /// <summary>The caller hears of the end a quarter of a second early.</summary>
    public void callAlphaAndColorAnimationStart(SceneObject targetObj, string onComplete, EUSE_COLOR useColor, float speed, float delay = 0)
    {
        callAlphaAndColorAnimationStart(useColor, speed, delay);
        // With a speed of 1 and a delay of .5 the target hears after 1.25 seconds, while the fade
        // runs until 1.5.
        TellAfter(speed - CompletionLead, delay, targetObj, onComplete);
    }

    public void callAlphaAndColorAnimationStart(
        SceneObject targetObj, string onComplete, Colour newColor, EUSE_COLOR useColor, float speed, float delay = 0)
    {
        callAlphaAndColorAnimationStart(newColor, useColor, speed, delay);
        // A counter of its own sends the message once, however many channels are chosen, and even
        // when there are none.
        TellAfter(speed, delay, targetObj, onComplete);
    }

    public void callScaleAnimationStart(float size, float speed, float delay = 0) => Grow(size, speed, delay, EaseType.InCirc);

    /// <summary>
    /// Here the target hears "scaleCheck" on each step; the overload that takes a method name calls
    /// it at the end instead.
    /// </summary>
    public void callScaleAnimationStart(SceneObject targetObj, float size, float speed, float delay = 0) =>
        callScaleAnimationStartUpdate(targetObj, "scaleCheck", size, speed, delay);

    public void callScaleAnimationStart(
        SceneObject targetObj, string onCompleteFuncName, float size, float speed, float delay = 0, EaseType ease = EaseType.InCirc) =>
        Grow(size, speed, delay, ease).Then(targetObj, onCompleteFuncName);

    /// <summary>Every step tells the sprite's width at the time of this call.</summary>
    public void callScaleAnimationStartUpdate(
        SceneObject targetObj, string onUpdateFuncName, float size, float speed, float delay, EaseType ease = EaseType.InCirc)
    {
        var width = Sprite.LocalScale.X;
        Grow(size, speed, delay, ease).EachStep(() => targetObj.Send(onUpdateFuncName, width));
    }

    public void callTweenPathMoveTo(string pathName, float speed, float delay, LoopType loopType = LoopType.Loop) =>
        Follow(pathName, speed, delay, loopType, EaseType.Linear);

    public void callTweenPathMoveTo(
        SceneObject targetObj, string onComplete, string pathName, float speed, float delay, LoopType loopType = LoopType.Loop,
        EaseType ease = EaseType.Linear) =>
        Follow(pathName, speed, delay, loopType, ease).Then(targetObj, onComplete);

    public void callTweenPathMoveTo(
        SceneObject targetObj, string onComplete, int param, string pathName, float speed, float delay, LoopType loopType = LoopType.Loop,
        EaseType ease = EaseType.Linear) =>
        Follow(pathName, speed, delay, loopType, ease).Then(targetObj, onComplete, param);

    /// <summary>Moves along the first of the chosen axes.</summary>
    public void callPositionMoveTo(
        float pos, EUSE_POSITION usePos, float speed, float delay, LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Move(FirstAxis(usePos, pos), speed, delay, loop, ease);

    /// <summary>
    /// Without a chosen axis there is no tween, so the target hears nothing; a caller that waits
    /// for the message must choose one.
    /// </summary>
    public void callPositionMoveTo(
        SceneObject targetObj, string onCompleteFuncName, float pos, EUSE_POSITION usePos, float speed, float delay,
        LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Move(FirstAxis(usePos, pos), speed, delay, loop, ease)?.Then(targetObj, onCompleteFuncName);

    /// <summary>Moves along all chosen axes.</summary>
    public void callPositionMoveTo(
        Vector3 vecPos, EUSE_POSITION usePos, float speed, float delay, LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Move(AllAxes(usePos, vecPos), speed, delay, loop, ease);

    public void callPositionMoveTo(
        SceneObject targetObj, string onCompleteFuncName, Vector3 vecPos, EUSE_POSITION usePos, float speed, float delay,
        LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Move(AllAxes(usePos, vecPos), speed, delay, loop, ease)?.Then(targetObj, onCompleteFuncName);

    /// <summary>Turns about the first of the chosen axes, to an angle in degrees.</summary>
    public void callRotationAnim(
        float rot, EUSE_POSITION useRot, float speed, float delay, LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Turn(FirstAxis(useRot, rot), speed, delay, loop, ease);

    public void callRotationAnim(
        SceneObject targetObj, string onCompleteFuncName, float rot, EUSE_POSITION useRot, float speed, float delay,
        LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Turn(FirstAxis(useRot, rot), speed, delay, loop, ease)?.Then(targetObj, onCompleteFuncName);

    /// <summary>Turns about all chosen axes.</summary>
    public void callRotationAnim(
        Vector3 vecRot, EUSE_POSITION useRot, float speed, float delay, LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Turn(AllAxes(useRot, vecRot), speed, delay, loop, ease);

    public void callRotationAnim(
        SceneObject targetObj, string onCompleteFuncName, Vector3 vecRot, EUSE_POSITION useRot, float speed, float delay,
        LoopType loop = LoopType.None, EaseType ease = EaseType.Linear) =>
        Turn(AllAxes(useRot, vecRot), speed, delay, loop, ease)?.Then(targetObj, onCompleteFuncName);

    protected override void OnStart() => m_tmpColor = m_animationObj.Tint;

    /// <summary>
    /// Tries X, then Y, then Z: POS_YZ with 3 becomes POS_Y, and the result holds 3 for Y and Keep
    /// for the others. No axis gives null.
    /// </summary>
    private static Vector3? FirstAxis(EUSE_POSITION axes, float value)
    {
        var first = new[] { EUSE_POSITION.POS_X, EUSE_POSITION.POS_Y, EUSE_POSITION.POS_Z }.FirstOrDefault(axis => axes.HasFlag(axis));
        // Reached only by a value that has bits but none of the three axes; a plain NONE passes
        // without a message.
        if (first == EUSE_POSITION.NONE && axes != EUSE_POSITION.NONE) Debug.Log("table Only one count does not enter!!");
        return AllAxes(first, new(value));
    }

    /// <summary>
    /// Axes that are not chosen get SceneObject.Keep in place of their number, so a 0 in the vector
    /// is a real target. Null means that nothing is to move.
    /// </summary>
    private static Vector3? AllAxes(EUSE_POSITION axes, Vector3 value)
    {
        if ((axes & EUSE_POSITION.VEC3) == 0) return null;
        return new(Part(EUSE_POSITION.POS_X, value.X), Part(EUSE_POSITION.POS_Y, value.Y), Part(EUSE_POSITION.POS_Z, value.Z));
        float Part(EUSE_POSITION axis, float part) => axes.HasFlag(axis) ? part : SceneObject.Keep;
    }

    private Tween? Move(Vector3? place, float speed, float delay, LoopType loop, EaseType ease) =>
        place is { } end ? Sprite.MoveTo(end, speed, ease).After(delay).Looping(loop) : null;

    private Tween? Turn(Vector3? angles, float speed, float delay, LoopType loop, EaseType ease) =>
        angles is { } end ? Sprite.RotateTo(end, speed, ease).After(delay).Looping(loop) : null;

    /// <summary>
    /// Width and height get the same size, while the depth is passed as Keep.
    /// </summary>
    private Tween Grow(float size, float speed, float delay, EaseType ease) =>
        Sprite.ScaleTo(new(size, size, SceneObject.Keep), speed, ease).After(delay);

    private Tween Follow(string path, float speed, float delay, LoopType loop, EaseType ease) =>
        Sprite.FollowPath(path, speed, ease).After(delay).Looping(loop);

    /// <summary>
    /// A count that shows nothing serves as a timer, with the message at its end.
    /// </summary>
    private void TellAfter(float seconds, float delay, SceneObject target, string method) =>
        Sprite.Count(0, 1, seconds, static _ => { }).After(delay).Then(target, method);

    /// <summary>
    /// Takes exactly one flag. A combination such as RGB matches no row, and the empty row that
    /// Find then returns has no Set to call.
    /// </summary>
    private void SetChannel(EUSE_COLOR channel, float value)
    {
        m_tmpColor = Array.Find(channels, c => c.Flag == channel).Set(m_tmpColor, value);
        m_animationObj.Tint = m_tmpColor;
    }
}
