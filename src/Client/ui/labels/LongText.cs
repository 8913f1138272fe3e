using Zel.Engine;

namespace Zel;

/// <summary>A text of any length below its object: what is too much for its height is scrolled.</summary>
public sealed class LongText : Component
{
    private SceneObject? shown;

    public TextStyle Style { get; init; } = TextStyles.Message;

    public float MaxHeight { get; init; } = 300;

    /// <summary>Whether colours written into the text count.</summary>
    public bool HasColours { get; init; }

    /// <summary>The height that it takes with the present text.</summary>
    public float Height { get; private set; }

    /// <param name="style">For a text that wants another style than the usual one.</param>
    public void Show(string text, float width, TextStyle? style = null)
    {
        style ??= Style;
        shown?.Destroy();
        (shown, Height) = (null, MeasureHeight(text, width, style));
        if (text.Length == 0) return;
        var drawing = new TextDrawing { Text = text, Style = style, Parts = HasColours ? Read(text, style) : null, Size = new(width, 0) };
        shown = new("Text") { Layer = Object.Layer, LocalPosition = new(width / 2, -Height / 2, 0) };
        var isTooLong = drawing.Size.Y > Height;
        shown.Components.Add(isTooLong ? new ScrollList { ViewSize = new(width, Height) } : drawing);
        World.Add(shown, Object);
        if (!isTooLong) return;
        var lines = new ListItem { Size = drawing.Size, IsTouchable = false };
        shown.Get<ScrollList>()!.InsertItem(new("Lines") { Components = { lines, drawing } });
    }

    public float MeasureHeight(string text, float width, TextStyle? style = null) =>
        text.Length == 0 ? 0 : Math.Min(new TextLayout(Read(text, style ?? Style), new(width, 0)).Size.Y, MaxHeight);

    private TextPart[] Read(string text, TextStyle style) => HasColours ? TextMarkup.Read(text, style) : [new(text, style)];
}
