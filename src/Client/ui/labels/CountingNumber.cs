using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Lets the text on its object run up to each new number, then swell once. At rest it does nothing.</summary>
public sealed class CountingNumber : Component
{
    private const float SwellTime = .16f, Swell = .08f;

    private long from;
    private float passed = float.PositiveInfinity;
    private TextDrawing text = null!;

    /// <summary>How a number is written.</summary>
    public required Func<long, string> Write { get; init; }

    /// <summary>Null until the first one is set, which appears without a run unless it <see cref="StartsAtZero"/>.</summary>
    public long? Value
    {
        get;
        set
        {
            if (field == value || value is null) return;
            (from, passed) = (field ?? (StartsAtZero ? 0 : value.Value), 0);
            field = value;
            if (text is not null) Show();
        }
    }

    /// <summary>Runs when its screen opens.</summary>
    public bool StartsAtZero { get; init; }

    protected override void OnCreate()
    {
        text = Get<TextDrawing>()!;
        Show();
    }

    protected override void OnFrame()
    {
        if (passed > Theme.CountUpTime + SwellTime) return;
        passed += World.Delta;
        Show();
    }

    private void Show()
    {
        if (Value is not { } value) return;
        var left = 1 - MathF.Min(passed / Theme.CountUpTime, 1);
        text.Text = Write(value - (long)((value - from) * (double)(left * left * left)));
        var swell = from == value ? 0 : Math.Clamp((passed - Theme.CountUpTime) / SwellTime, 0, 1);
        Object.LocalScale = new Vector3(new Vector2(1 + Swell * MathF.Sin(swell * MathF.PI)), 1);
    }
}
