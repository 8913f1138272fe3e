using AngleSharp.Dom;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Something on a page in its place. Places are units from the upper left corner of the page, y down.</summary>
internal abstract record PagePiece(float X, float Y, float Width, float Height);

internal sealed record SurfacePiece(float X, float Y, float Width, float Height, Colour Fill, float Radius, bool HasBands)
    : PagePiece(X, Y, Width, Height);

internal sealed record TextPiece(float X, float Y, float Width, float Height, IReadOnlyList<TextPart> Parts)
    : PagePiece(X, Y, Width, Height);

/// <param name="Address">Of the web, or "game:BUNDLE/NAME" for one of the game's own.</param>
internal sealed record PicturePiece(float X, float Y, float Width, float Height, string Address) : PagePiece(X, Y, Width, Height);

/// <summary>An area that leads somewhere.</summary>
internal sealed record LinkPiece(float X, float Y, float Width, float Height, IElement Element) : PagePiece(X, Y, Width, Height);

internal sealed record ButtonPiece(
    float X, float Y, float Width, float Height, string Text, ButtonKind Kind, bool IsEnabled, IElement Element)
    : PagePiece(X, Y, Width, Height);
