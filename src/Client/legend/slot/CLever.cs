using System.Numerics;
using Zel.Engine;

namespace Zel.Legend;

/// <summary>The lever's knob. It can be pulled once, by a drag, a click or the keyboard.</summary>
public sealed class CLever : TouchButton
{
    public const float m_defaultPosY = 198, m_fLeverSpeed = .5f;

    private const float Bottom = 50, BarShort = .58f;

    private float time;

    public required SceneObject m_BarObj { get; init; }

    /// <summary>The arrow and its word, which blink while the lever waits.</summary>
    public required Opacity m_arrowDown { get; init; }

    /// <summary>From rest at 0 to the bottom at 1.</summary>
    public void Show(float share)
    {
        Object.MoveY(float.Lerp(m_defaultPosY, Bottom, share));
        Object.Scale(1 + share / 4);
        m_BarObj.LocalScale = new(1, float.Lerp(1, BarShort, share), 1);
    }

    public override void OnDrag(Vector3 point)
    {
        base.OnDrag(point);
        if (!Contains(point)) Click();
    }

    protected override void OnFrame()
    {
        time += World.Delta;
        (m_arrowDown.Object.ActiveSelf, m_arrowDown.Value) = (controlIsEnabled, .65f + .35f * MathF.Cos(MathF.Tau * time));
    }
}
