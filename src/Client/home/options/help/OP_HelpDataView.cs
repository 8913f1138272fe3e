using System.Numerics;
using Zel.Engine;
using static Zel.HelpTextData.TYPE;

namespace Zel.Home;

/// <summary>A page of paragraphs, pictures and gaps, one below the other around the middle of its object.</summary>
public sealed class OP_HelpDataView : Component
{
    private const float spaceImageText = 10;

    public List<Label> textList { get; } = [];
    public List<SceneObject> imgList { get; } = [];
    public float height { get; private set; }
    public float Width { get; private init; }

    /// <summary>An empty page that is in no world yet.</summary>
    /// <param name="width">The room that it takes when it is drawn at its scale.</param>
    public static OP_HelpDataView Create(float width, float scale = 1) =>
        new SceneObject("Page") { LocalScale = new(scale, scale, 1) }.Add(new OP_HelpDataView { Width = width / scale });

    /// <summary>What the text needs if its lines may break anywhere.</summary>
    public static int GetTextHeight(Label? label)
    {
        if (label is not { text.Length: > 0 }) return 0;
        var width = TextLayout.Width(label.text, label.Style with { Size = label.textSize });
        return (int)(label.textSize * (label.textWidth > 0 ? MathF.Ceiling(width / label.textWidth) : 1));
    }

    /// <param name="textsize">0 for the usual one.</param>
    public void SetData(HelpTextData[] dataList, Label.Align align, int textsize = 0)
    {
        height = 0;
        foreach (var (i, row) in dataList.Index())
        {
            var before = dataList.ElementAtOrDefault(i - 1)?.type;
            if ((before, row.type) is (IMAGE, TEXT) or (TEXT, IMAGE)) height += spaceImageText;
            if (row.type == SPACE) height += row.space;
            else if (row.type == IMAGE) AddPicture(row);
            else if (row.type == TEXT)
                AddParagraph(row.text, align, textsize, isHeading: dataList.ElementAtOrDefault(i + 1)?.type == TEXT);
        }
        foreach (var piece in Object.Children) piece.LocalPosition += new Vector3(0, height / 2, 0);
    }

    /// <param name="isHeading">The next paragraph follows without a gap.</param>
    private void AddParagraph(string text, Label.Align align, int size, bool isHeading)
    {
        var label = new Label { Style = TextStyles.Message with { Bold = isHeading }, Text = text, drawAlign = align, textWidth = Width };
        if (size > 0) label.textSize = size;

        // Lines break between words and keep their distance, so they mostly need more than their width says.
        var lines = new TextLayout(text, label.Style with { Size = label.GetFinalTextSize() }, new(Width, 0));
        label.textHeight = MathF.Max(GetTextHeight(label), MathF.Ceiling(lines.Size.Y));
        textList.Add(label);
        Append(label, label.textHeight);
    }

    /// <summary>A picture that is wider than the page is fitted to it, and so stays sharp in large windows.</summary>
    private void AddPicture(HelpTextData row)
    {
        if (Pictures.Load(row.Picture) is not { } texture) return;
        var size = new Vector2(texture.Width, texture.Height) * MathF.Min(Width / texture.Width, 1);
        imgList.Add(Append(new Picture { Texture = texture, Size = size }, size.Y));
    }

    private SceneObject Append(Component element, float own)
    {
        var piece = Piece.At(0, -height - own / 2, element);
        Object.Children.Add(piece);
        height += own;
        return piece;
    }
}
