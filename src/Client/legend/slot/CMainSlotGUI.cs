using Zel.Engine;

namespace Zel.Legend;

/// <summary>The light show around the spinning reel. It ends in white.</summary>
public sealed class CMainSlotGUI : Component
{
    public const string GroupPath = "BlueEffectGroupPath";

    /// <summary>From the pull until the reel stands at the latest.</summary>
    public const float StopTime = 3.5f;

    // The blue light passes the size that begins the fade just over half a second after the stop.
    private const float GrowTime = 5.3f, FullScale = 8, FadeScale = 3.5f, m_fadeSpeed = 1, RoundTime = 1.2f, BlinkGain = .2f;

    private float? time;
    private float fade;
    private Action? finished;

    public required FlatRenderer m_cBlueEffectObj { get; init; }
    public required FlatRenderer m_cBlueFrameObj { get; init; }
    public required FlatRenderer m_cRedEffect1Obj { get; init; }
    public required FlatRenderer m_cRedEffect1_WhiteObj { get; init; }

    /// <summary>Around the cabinet, in their order.</summary>
    public required FlatRenderer[] Lamps { get; init; }

    /// <summary>Sparks that chase each other round the reel.</summary>
    public required SceneObject[] m_cBlueEffectGroup { get; init; }

    /// <summary>The light of the ball on the machine.</summary>
    public required FlatRenderer footballAnimation { get; init; }
    public required FlatRenderer m_fade { get; init; }

    public bool IsFading => fade > 0;

    public void callRouletteStartEffect(Action whenWhite)
    {
        (time, finished) = (0, whenWhite);
        foreach (var (i, spark) in m_cBlueEffectGroup.Index())
        {
            spark.ActiveSelf = true;
            spark.FollowPath(GroupPath, RoundTime, fromHere: false).After(i * RoundTime / m_cBlueEffectGroup.Length).Looping(LoopType.Loop);
        }
    }

    /// <summary>The reel stands: nobody shall wait for lights that expected a longer spin.</summary>
    public void CatchUp() => time = time < StopTime ? StopTime : time;

    /// <summary>All lights go out.</summary>
    public void CompleteHandlerMainFinish()
    {
        (time, fade) = (null, 0);
        foreach (var light in Lamps.Concat([m_cBlueEffectObj, m_cBlueFrameObj, m_cRedEffect1_WhiteObj, footballAnimation, m_fade]))
            light.Fade(0);
        HideSparks();
        finished?.Invoke();
    }

    protected override void OnFrame()
    {
        if ((time += World.Delta) is not { } t) return;
        m_cRedEffect1Obj.Fade(t < 1 ? t : 2 - t);
        m_cRedEffect1_WhiteObj.Fade(MathF.Min(t - 1, .6f));
        m_cBlueFrameObj.Fade(t);
        m_cBlueEffectObj.Fade(t / 2);
        for (var i = 0; i < Lamps.Length; i++) Lamps[i].Fade(MathF.Min(2 * t, Pulse(2 * t - i / 4f)));
        footballAnimation.Fade(Pulse(t + BlinkGain * t * t / 2));
        var scale = float.Lerp(1, FullScale, EaseType.InCirc.At(MathF.Min(t / GrowTime, 1)));
        m_cBlueEffectObj.Object.Scale(scale);
        if (scale < FadeScale) return;
        HideSparks();
        m_fade.Fade(fade += World.Delta / m_fadeSpeed);
        if (fade >= 1) CompleteHandlerMainFinish();
    }

    private static float Pulse(float rounds) => .5f - .5f * MathF.Cos(MathF.Tau * rounds);

    private void HideSparks()
    {
        foreach (var spark in m_cBlueEffectGroup) spark.ActiveSelf = false;
    }
}
