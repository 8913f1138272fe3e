/*
 * Turns the flat list of a page's pieces into rows for a scrolling list, and each row into
 * objects. Divide cuts the page into rows that hold only their pieces' data; Fill makes the
 * objects once, called by WebView for rows in view or by OnStart. Clicks go back to the owning
 * WebView with the element that was hit.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A strip of a page. Its pieces are made when it comes near the window for the first time.</summary>
internal sealed class PageRow(IReadOnlyList<PagePiece> pieces, float top, float width, float height, WebView owner) : Component
{
    /// <summary>
    /// The step in depth by which each piece lies in front of the one before, so that words stand
    /// on their ground.
    /// </summary>
    private const float Step = .02f;

    private bool isFilled;

    /// <summary>Cuts a page between its pieces, so that none is cut through.</summary>
    public static IEnumerable<SceneObject> Divide(IEnumerable<PagePiece> page, float width, WebView owner)
    {
        var (top, end, row) = (0f, 0f, new List<(int Index, PagePiece Piece)>());
        // Sorted by upper edge to find the cuts; the index is kept to restore the page's order
        // within a row.
        foreach (var (index, piece) in page.Index().OrderBy(numbered => numbered.Item.Y))
        {
            // Cuts only where all pieces so far have ended. Pieces from 0 to 50 and from 20 to 80
            // share a row; one at 90 starts the next, and the gap of 10 stays with the upper row.
            if (row.Count > 0 && piece.Y >= end)
            {
                yield return Create(row, top, piece.Y);
                (top, row) = (piece.Y, []);
            }
            row.Add((index, piece));
            end = MathF.Max(end, piece.Y + piece.Height);
        }
        if (row.Count > 0) yield return Create(row, top, end);

        // In the page's own order, so that Tab reads one column after the other.
        SceneObject Create(List<(int Index, PagePiece Piece)> pieces, float from, float to) => new("Row")
        {
            Components =
            {
                new ListItem { Size = new(width, to - from), IsTouchable = false },
                new PageRow([.. pieces.OrderBy(piece => piece.Index).Select(piece => piece.Piece)], from, width, to - from, owner),
            },
        };
    }

    public void Fill()
    {
        // Both WebView and OnStart may call this, and a second run would double the pieces.
        if (isFilled) return;
        isFilled = true;
        foreach (var (i, piece) in pieces.Index()) World.Add(Make(piece, -i * Step), Object);
    }

    protected override void OnStart() => Fill();

    private SceneObject Make(PagePiece piece, float z)
    {
        var size = new Vector2(piece.Width, piece.Height);
        // A new kind of piece needs its own arm here, or its row throws when it is filled.
        Component content = piece switch
        {
            SurfacePiece surface => new Panel { Size = size, Fill = surface.Fill, Radius = surface.Radius, HasBands = surface.HasBands },
            TextPiece text => new TextDrawing { Parts = text.Parts, Size = new(piece.Width, 0), VerticalAlign = VerticalAlign.Top },
            PicturePiece picture => new PagePicture { Address = picture.Address, Size = size },
            ButtonPiece button => new LabelButton
            {
                Size = size, Kind = button.Kind, Text = button.Text, controlIsEnabled = button.IsEnabled,
                Clicked = () => owner.Click(button.Element),
            },
            LinkPiece link => new TouchButton { Size = size, Clicked = () => owner.Click(link.Element) },
            _ => throw new InvalidOperationException($"A page can't show {piece.GetType().Name}."),
        };
        var place = new SceneObject(piece.GetType().Name) { Layer = Object.Layer, Components = { content } };
        if (piece is LinkPiece) place.Components.Add(new LinkFace { Size = size });
        // Pieces count from the page's upper left corner to their own, objects from the row's
        // middle to theirs, with Y upwards. In a row 600 wide, a piece at X 100 and 200 wide gets
        // 100 + 100 - 300 = -100.
        place.LocalPosition = new(piece.X + piece.Width / 2 - width / 2, height / 2 - (piece.Y - top + piece.Height / 2), z);
        return place;
    }
}
