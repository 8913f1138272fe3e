using System.Numerics;

namespace Zel.Engine;

/// <summary>Chooses a value between two ends, by pointer or by the arrow keys. The meter face on or below its object shows it.</summary>
public class Slider : TouchButton
{
    public float Min { get; init; }
    public float Max { get; init; } = 1;

    /// <summary>What an arrow key adds or takes.</summary>
    public float Step { get; init; } = 1;

    /// <summary>From each end to where the track begins.</summary>
    public float Padding { get; init; }

    /// <summary>Hears of each change by the player.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Setting it tells nobody.</summary>
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(value, Min, Max);
            Object?.GetInChildren<IMeterFace>()?.Value = (field - Min) / (Max - Min);
        }
    }

    public override void OnPress(Vector3 point)
    {
        base.OnPress(point);
        OnDrag(point);
    }

    public override void OnDrag(Vector3 point) => Slide(float.Lerp(Min, Max, Object.ToLocal(point).X / (Size.X - 2 * Padding) + .5f));

    public override bool OnKey(Key key, bool shift)
    {
        if (key is not (Key.Left or Key.Right)) return false;
        Slide(Value + (key == Key.Left ? -Step : Step));
        return true;
    }

    protected override void OnStart() => Value = Value;

    private void Slide(float to)
    {
        if (!controlIsEnabled || Math.Clamp(to, Min, Max) == Value) return;
        Value = to;
        Changed?.Invoke(Value);
    }
}
