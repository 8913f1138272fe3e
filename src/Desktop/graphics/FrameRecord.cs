using System.Runtime.InteropServices;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// All numbers that a frame is drawn from, piece by piece. Where they are those of the frame on show it would look the same, and need not
/// be drawn again.
/// </summary>
internal sealed class FrameRecord
{
    /// <param name="End">where its numbers end</param>
    /// <param name="Area">where it may be seen</param>
    private readonly record struct Piece(int End, PixelArea Area);

    private sealed class Frame
    {
        public readonly List<Piece> Pieces = [];
        public byte[] Numbers = [];

        public ReadOnlySpan<byte> NumbersOf(int piece)
        {
            var start = piece == 0 ? 0 : Pieces[piece - 1].End;
            return Numbers.AsSpan(start, Pieces[piece].End - start);
        }
    }

    /// <summary>Each takes a round through all that is drawn.</summary>
    private const int MostAreas = 8;

    private Frame shown = new(), next = new();
    private PixelArea whole;
    private int length;

    /// <summary>
    /// Grows with all that is written to the graphics card and stays there: pictures and meshes change under their names.
    /// </summary>
    public static int Uploads { get; set; }

    /// <summary>Where the frame would look different from the one on show: rectangles that don't meet.</summary>
    public List<PixelArea> Changed { get; } = [];

    /// <summary>All of it: then nobody asks where its pieces are.</summary>
    public bool IsAllNew => Changed is [var only] && only == whole;

    public void Begin(Screen screen)
    {
        whole = PixelArea.Of(screen);
        next.Pieces.Clear();
        Changed.Clear();
        length = 0;
        Add((Uploads, screen.Width, screen.Height));
        EndPiece(whole);
    }

    public void Add<T>(T value) where T : unmanaged => Add(new ReadOnlySpan<T>(in value));

    public void Add<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(values);
        if (next.Numbers.Length < length + bytes.Length) Array.Resize(ref next.Numbers, (length + bytes.Length) * 2);
        bytes.CopyTo(next.Numbers.AsSpan(length));
        length += bytes.Length;
    }

    /// <summary>Ends a piece: all numbers since the last one.</summary>
    /// <param name="area">where it may be seen</param>
    /// <returns>the same</returns>
    public PixelArea EndPiece(PixelArea area)
    {
        var place = next.Pieces.Count;
        next.Pieces.Add(new(length, area));
        if (place >= shown.Pieces.Count) Change(whole);
        else if (!next.NumbersOf(place).SequenceEqual(shown.NumbersOf(place)))
        {
            Change(area);
            Change(shown.Pieces[place].Area);
        }
        return area;
    }

    public void End()
    {
        if (next.Pieces.Count != shown.Pieces.Count) Change(whole);
    }

    /// <summary>The frame has come to the window.</summary>
    public void Keep() => (shown, next) = (next, shown);

    private void Change(PixelArea area)
    {
        area = area.Within(whole);
        if (area.IsEmpty) return;
        for (var i = 0; i < Changed.Count; i++)
        {
            if (Changed[i].Within(area).IsEmpty) continue;
            area = area.With(Changed[i]);
            Changed.RemoveAt(i);
            // What has grown may meet those that it missed before.
            i = -1;
        }
        Changed.Add(area);
        if (Changed.Count <= MostAreas) return;
        foreach (var other in Changed) area = area.With(other);
        Changed.Clear();
        Changed.Add(area);
    }
}
