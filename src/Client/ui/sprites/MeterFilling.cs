using Zel.Engine;

namespace Zel;

/// <summary>Lets the meter on its object run to its value: from empty when it is first seen, and on to each new one.</summary>
public sealed class MeterFilling : Component
{
    private float from, passed;

    public float Value
    {
        get;
        set
        {
            if (field == value) return;
            (from, passed, field) = (Object?.Get<MeterFace>()!.Value ?? 0, 0, value);
        }
    }

    /// <summary>The share that continues it.</summary>
    public float Bonus { get; init; }

    protected override void OnFrame()
    {
        if (passed >= Theme.MeterTime) return;
        passed += World.Delta;
        var (meter, share) = (Get<MeterFace>()!, EaseType.OutCubic.At(MathF.Min(passed / Theme.MeterTime, 1)));
        (meter.Value, meter.Bonus) = (float.Lerp(from, Value, share), Bonus * share);
    }
}
