using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Lets its object come in softly from the right whenever it is shown.</summary>
public sealed class Entrance : Component
{
    private float passed, shift;

    /// <summary>Seconds that it lets others go first.</summary>
    public float Delay { get; init; }

    protected override void OnEnable()
    {
        passed = -Delay;
        Place();
    }

    protected override void OnFrame()
    {
        if (passed >= Theme.PanelInTime) return;
        passed += World.Delta;
        Place();
    }

    protected override void OnDisable()
    {
        passed = Theme.PanelInTime;
        Place();
    }

    private void Place()
    {
        var left = MathF.Pow(1 - Math.Clamp(passed / Theme.PanelInTime, 0, 1), 3);
        // Only the difference is moved: a layout may move the piece too.
        Object.LocalPosition += new Vector3(left * Theme.PanelShift - shift, 0, 0);
        shift = left * Theme.PanelShift;
        Object.GetOrAdd<Opacity>().Value = 1 - left;
    }
}
