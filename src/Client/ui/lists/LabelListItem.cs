/*
 * Shows a text on a list row by handing it to a label that the layout placed, or to one made when
 * there is first something to show. Setting Text, creating the row and resizing it all lead to
 * Show, which does nothing until OnCreate has set the face.
 */
using Zel.Engine;

namespace Zel;

/// <summary>A row with the face of the game's lists and, if it is given one, a text.</summary>
public class LabelListItem : ListItem
{
    private Label? view;
    private Face face = null!;

    public LabelListItem() => Size = new(0, Theme.RowHeight);

    public TextStyle Style { get; init; } = TextStyles.RowName;

    /// <summary>The room between the edges and the text.</summary>
    public float Padding { get; init; } = Theme.RowPadding;

    public string Text
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = "";

    protected override void OnCreate()
    {
        // A width of 0 stands for the full width of the list's window; any other width is kept.
        if (Size.X == 0 && List is not null) Size = Size with { X = List.ViewSize.X };
        face = Object.Get<Face>() ?? Object.Add(new RowFace());
        view = Object.Children.Select(c => c.Get<Label>()).FirstOrDefault(l => l is not null);
        base.OnCreate();
        Show();
    }

    protected override void OnResize()
    {
        if (face is null) return;
        face.Size = Size;
        Show();
    }

    private void Show()
    {
        // An empty text makes no label, but it does clear one that is already there.
        if (face is null || (view is null && Text.Length == 0)) return;
        if (view is null)
        {
            view = new Label { Style = Style, VerticalAlign = VerticalAlign.Middle };
            (view.textWidth, view.textHeight) = (Size.X - 2 * Padding, Size.Y);
            Object.Children.Add(new SceneObject("Label") { Layer = Object.Layer, Components = { view } });
        }
        view.Text = Text;
    }
}
