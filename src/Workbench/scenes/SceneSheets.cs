using SkiaSharp;
using Zel.Match;

namespace Zel.Workbench;

/// <summary>A scene at a glance: eight pictures in two lines for each ending and variant: start, touches, finish, end.</summary>
public static class SceneSheets
{
    private const int Pictures = 8, PicturesOfOneTake = 12;

    /// <summary>Writes the sheet of a scene into a folder, or a fuller one of a single take.</summary>
    /// <returns>its file</returns>
    public static string Make(Venue venue, string scene, Take? only, string folder)
    {
        var takes = only is null ? Take.Of(scene) : [only];
        var pictures = takes.SelectMany(take => Shoot(venue, scene, take, only is null ? Pictures : PicturesOfOneTake)).ToArray();
        var file = Path.Combine(Directory.CreateDirectory(folder).FullName, only is null ? $"{scene}.png" : $"{scene} {only}.png");
        ContactSheets.Draw(pictures, ContactSheets.Width * venue.Size.Height / venue.Size.Width, file);
        return file;
    }

    /// <summary>The frames that tell most.</summary>
    public static SortedSet<int> Choose(Film film, int count)
    {
        SortedSet<int> frames = [Math.Min(Film.Frames(.4f), film.Count - 1), film.Count - 1];
        // Just after a touch one sees where the ball goes. The last touches decide, so they come first.
        var touches = film.Touches.Where(touch => !touch.IsDribble).Select(touch => Math.Min(touch.Frame + 3, film.Count - 1)).Reverse();
        var scored = film.Stills.FindIndex(still => GoalFrame.Encloses(still.Ball));
        foreach (var frame in scored < 0 ? touches : touches.Prepend(scored))
            if (frames.Count < count - 1 && frames.All(other => Math.Abs(other - frame) > Film.Frames(.12f)))
                frames.Add(frame);
        // What is left goes into the longest stretches without a picture.
        for (var i = frames.Count; i < count && frames.Count > 1; i++)
        {
            var (from, until) = frames.Zip(frames.Skip(1)).MaxBy(gap => gap.Second - gap.First);
            frames.Add((from + until) / 2);
        }
        return frames;
    }

    private static List<(string, Func<SKImage>)> Shoot(Venue venue, string scene, Take take, int count)
    {
        // Played twice: only afterwards is it known which frames matter.
        var frames = Choose(FilmCrew.Shoot(venue, scene, take), count);
        List<(string, Func<SKImage>)> pictures = [];
        FilmCrew.Shoot(venue, scene, take, (world, frame) =>
        {
            if (frames.Contains(frame) && venue.Look(world) is { } picture)
                pictures.Add(($"{(pictures.Count == 0 ? $"{scene}: {take}  " : "")}{frame * Film.Step:0.00} s", () => picture));
        });
        return pictures;
    }
}
