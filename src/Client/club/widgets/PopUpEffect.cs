using System.Numerics;
using Zel.Engine;

namespace Zel.Club;

/// <summary>Lets its object burst forth and go. It counts in frames: each adds a growth that rises to a top and falls again.</summary>
public sealed class PopUpEffect : Component
{
    private float m_currentScale, m_direction = 1;

    public float m_startScale { get; init; } = .1f;
    public float m_endScale { get; init; } = 1.2f;

    /// <summary>In frames.</summary>
    public float m_popInTime { get; init; } = 1;
    public float m_popOutTime { get; init; } = 1;

    /// <summary>The seconds that are left of its life.</summary>
    public float m_destroyTimer { get; set; } = 1;

    protected override void OnCreate() => Object.LocalScale = new(m_currentScale = m_startScale);

    protected override void OnFrame()
    {
        m_currentScale += m_direction * (m_endScale - m_startScale) / (m_direction < 0 ? m_popOutTime : m_popInTime);
        if (m_currentScale >= m_endScale) m_direction = -m_direction;
        Object.LocalScale += new Vector3(m_currentScale);
        if ((m_destroyTimer -= World.Delta) < 0) Object.Destroy();
    }
}
