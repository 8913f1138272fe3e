namespace Zel.Engine;

/// <summary>A drawing that shows a share.</summary>
public interface IMeterFace
{
    /// <summary>From 0 to 1.</summary>
    float Value { get; set; }
}

/// <summary>Lets the meter face on its object glide to each new value.</summary>
public class Meter : Component
{
    private const float FillTime = .35f;

    private float from, passed = FillTime;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            (from, passed) = (Face?.Value ?? 0, 0);
        }
    }

    private IMeterFace? Face => Object?.Get<IMeterFace>();

    /// <summary>Shows the value at once.</summary>
    public void Finish()
    {
        passed = FillTime;
        if (Face is { } face) face.Value = Value;
    }

    protected override void OnCreate() => Finish();

    protected override void OnFrame()
    {
        if (passed >= FillTime || Face is not { } face) return;
        passed += World.Delta;
        var left = 1 - MathF.Min(passed / FillTime, 1);
        face.Value = Value + (from - Value) * left * left * left;
    }
}
