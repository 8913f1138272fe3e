using System.Globalization;
using Zel.Engine;

namespace Zel;

/// <summary>A framed bar that fills from the left, with its percentage on a label.</summary>
public sealed class ProgressMeter : Component, IHideable
{
    private const float TrackAlpha = .14f;

    private FlatRenderer frame = null!, meter = null!;

    /// <summary>Make the drawings; a slanted track and fill when the layout has no wish.</summary>
    public Func<FlatRenderer> FrameTemplate { get; init; } = () => new Plate { Tint = Theme.Text with { A = TrackAlpha }, Radius = 0 };
    public Func<FlatRenderer> MeterTemplate { get; init; } = () => new Plate { Radius = 0 };

    /// <summary>Makes a label in the middle of the bar, as high as the bar.</summary>
    public Func<Label>? LabelTemplate { get; init; }

    /// <summary>The label with the percentage: one that the layout placed, or the one made from the template.</summary>
    public Label? labelValue { get; set; }

    public int frameWidth { get; set; } = 200;
    public int frameHeight { get; set; } = (int)Theme.MeterHeightOfLevel;
    public int marginX { get; set; }
    public int marginY { get; set; }

    /// <summary>The filled share, from 0 to 1.</summary>
    public float Progress
    {
        get;
        set
        {
            field = value;
            UpdatePart();
        }
    }

    /// <summary>Brings frame, bar and label to the present sizes and progress.</summary>
    public void UpdatePart()
    {
        if (frame is null) return;
        frame.Size = new(frameWidth, frameHeight);
        float width = frameWidth - 2 * marginX, height = frameHeight - 2 * marginY;
        meter.Size = new(Progress * width, height);
        // Its left end stays where an empty bar begins.
        meter.Object.LocalPosition = new((width - Progress * width) * -.5f, 0, -.1f);
        if (labelValue is null) return;
        if (LabelTemplate is not null)
            (labelValue.textSize, labelValue.textHeight, labelValue.textWidth) = (height, height, MathF.Min(frameWidth, 5 * height));
        labelValue.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)MathF.Floor(Progress * 100)}%");
    }

    public void SetVisible(bool value)
    {
        if (frame is not null) frame.Enabled = meter.Enabled = value;
        labelValue?.SetVisible(value);
    }

    protected override void OnCreate()
    {
        Add("Frame", 0, frame = FrameTemplate());
        Add("Meter", -.1f, meter = MeterTemplate());
        if (labelValue is null && LabelTemplate is not null)
        {
            labelValue = LabelTemplate();
            labelValue.drawAlign = Label.Align.Center;
            Add("Label", -.2f, labelValue);
        }
        UpdatePart();
    }

    private void Add(string name, float z, Component part) =>
        Object.Children.Add(new SceneObject(name) { Layer = Object.Layer, LocalPosition = new(0, 0, z), Components = { part } });
}
