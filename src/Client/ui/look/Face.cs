using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The drawing of something that can be pressed. It answers the pointer at once and glides between its looks.</summary>
public abstract class Face : Drawing, IFace
{
    // Few steps, so that all faces of one size share a handful of pictures.
    private const int Steps = 4;

    private FaceState state;
    private float hover, press;

    public FaceState State
    {
        get => state;
        set
        {
            if (state == value) return;
            state = value;
            // Nobody sees the way there before the first frame.
            if (!IsStartedInWorld) (hover, press) = (Target(FaceState.Hovered), Target(FaceState.Pressed));
            Repaint();
        }
    }

    /// <summary>The colour of the words and icons on it.</summary>
    public virtual Colour LabelColour => IsDisabled ? Theme.Faint : Theme.Text;

    /// <summary>How far the words and icons on it go down with it, in units.</summary>
    public virtual float Sink => 0;

    public override object? Key => (GetType(), state, Hover, Press);

    /// <summary>From 0 to 1 as the pointer comes over it.</summary>
    protected float Hover => MathF.Round(hover * Steps) / Steps;

    /// <summary>From 0 to 1 as it goes down.</summary>
    protected float Press => MathF.Round(press * Steps) / Steps;

    protected bool IsDisabled => Is(FaceState.Disabled);

    protected bool IsSelected => Is(FaceState.Selected);

    protected bool Is(FaceState flag) => (state & flag) != 0;

    /// <summary>A line around what the keyboard would press.</summary>
    /// <param name="gap">How far outside the edge it runs.</param>
    protected void PaintFocus(SKCanvas canvas, float radius, bool isSlanted, float gap = 4)
    {
        if (!Is(FaceState.Focused)) return;
        using var paint = Slant.Paint(Theme.Text);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 2;
        var line = SKRect.Inflate(new(0, 0, Size.X, Size.Y), gap, gap);
        if (isSlanted) canvas.DrawSlanted(line, radius + gap, paint);
        else canvas.DrawRoundRect(line, radius + gap, radius + gap, paint);
    }

    protected override void OnFrame()
    {
        var before = (Hover, Press);
        hover = Approach(hover, Target(FaceState.Hovered), Theme.HoverTime);
        press = Approach(press, Target(FaceState.Pressed), Theme.PressTime);
        if (before != (Hover, Press)) Repaint();
    }

    private bool IsStartedInWorld => Object?.World is { Frame: > 0 } && IsWorking;

    private float Target(FaceState flag) => Is(flag) && !IsDisabled ? 1 : 0;

    private float Approach(float value, float target, float time) =>
        value < target ? MathF.Min(value + World.Delta / time, target) : MathF.Max(value - World.Delta / time, target);
}
