using System.Xml.Linq;

namespace Zel.ContentBuilder;

/// <summary>A vector drawing that becomes a square picture. One that is shown large states its width in pixels.</summary>
internal sealed record CrestSource(string Path, string Name) : DrawnSource(Path, Name)
{
    private const int UsualSize = 256;

    public override byte[] Make()
    {
        using var canvas = new Canvas((int?)XDocument.Load(Path).Root!.Attribute("width") ?? UsualSize);
        canvas.DrawSymbol(Path, 0, 0, 1);
        return canvas.ToFile();
    }
}
