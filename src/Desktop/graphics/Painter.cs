using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// Paints drawings on all processors. A drawing only tells its strokes, on the game's thread; they become pixels side by side,
/// those of a large picture in bands.
/// </summary>
internal sealed unsafe class Painter
{
    /// <summary>In pixels: less than this is not worth waking another thread for.</summary>
    private const int LeastShare = 40_000;

    /// <summary>In pixels. This much is used again and again, as the first touch of fresh memory takes longer than painting it.</summary>
    private const int KeptPaper = 250_000;

    /// <param name="Start">its first pixel on the paper</param>
    private sealed record Job(SKPicture Strokes, PaintedPicture Picture, int Start);

    private readonly record struct Band(Job Job, int Top, int Bottom);

    private readonly List<Job> jobs = [];
    private readonly List<Band> bands = [];
    private readonly uint* kept = Paper(KeptPaper);
    private uint* paper;
    private int used;

    /// <summary>The picture is on its sheet after <see cref="Finish"/> at the latest.</summary>
    public void Add(Drawing drawing, PaintedPicture picture)
    {
        var (width, height) = (picture.Area.Width, picture.Area.Height);
        if (used + width * height > KeptPaper) Finish();
        var job = new Job(Record(drawing, picture), picture, used);
        jobs.Add(job);
        used += width * height;
        var count = Math.Clamp(width * height / LeastShare, 1, Environment.ProcessorCount);
        for (var i = 0; i < count; i++) bands.Add(new(job, height * i / count, height * (i + 1) / count));
    }

    public void Finish()
    {
        if (jobs.Count == 0) return;
        paper = used <= KeptPaper ? kept : Paper(used);
        if (used < LeastShare) bands.ForEach(Paint);
        else Parallel.ForEach(bands, Paint);
        foreach (var (strokes, picture, start) in jobs)
        {
            picture.Sheet.Write(picture.X, picture.Y, picture.Area.Width, picture.Area.Height, paper + start);
            strokes.Dispose();
        }
        if (paper != kept) NativeMemory.Free(paper);
        jobs.Clear();
        bands.Clear();
        used = 0;
    }

    private static uint* Paper(int pixels) => (uint*)NativeMemory.Alloc((nuint)pixels, sizeof(uint));

    private static SKPicture Record(Drawing drawing, PaintedPicture picture)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(picture.Area.Size));
        canvas.Translate(-picture.Area.Left, -picture.Area.Top);
        canvas.Scale(picture.Scale.X, picture.Scale.Y);
        try
        {
            drawing.Paint(canvas);
        }
        catch (Exception error)
        {
            drawing.World.Report(drawing, error);
        }
        return recorder.EndRecording();
    }

    private void Paint(Band band)
    {
        var (strokes, picture, start) = band.Job;
        var info = new SKImageInfo(picture.Area.Width, picture.Area.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info, (nint)(paper + start), info.RowBytes);
        var canvas = surface.Canvas;
        canvas.ClipRect(new(0, band.Top, info.Width, band.Bottom));
        canvas.Clear();
        strokes.Playback(canvas);
    }
}
