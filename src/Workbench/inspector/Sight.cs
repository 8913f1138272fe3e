/*
 * Builds the list of flat pieces in the order they are painted, camera by camera, and compares it
 * with an earlier look to tell what rests. The constructor does this in one go. From the earlier
 * sight it takes over the counts in StillLooks, so a chain of sights carries them on; without one
 * nothing is at rest.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>The flat pieces that a player sees at one moment, from the back to the front.</summary>
internal sealed class Sight
{
    private const float Faintest = .05f;
    private const int LongStill = 8;

    /// <param name="before">the look before this one, to know what stands still</param>
    public Sight(World world, Sight? before = null)
    {
        World = world;
        var flats = world.Renderers.OfType<FlatRenderer>()
            .Where(flat => flat.IsSeen && flat.Tint.A * flat.GroupOpacity > Faintest).ToList();
        // Distances are rounded down to 1/256 of a unit, so nearly equal ones, such as 2.001 and
        // 2.003, count as one plane and Order decides.
        Pieces =
        [
            .. from camera in world.Cameras.Where(camera => camera.IsWorking).OrderBy(camera => camera.Depth)
               let view = camera.View
               from flat in flats.Where(flat => camera.Sees(flat.Object.Layer))
                   .Select(flat => (Flat: flat, Distance: Vector3.Transform(flat.Object.Position, view).Z))
                   .Where(flat => flat.Distance >= camera.Near && flat.Distance <= camera.Far)
                   .OrderByDescending(flat => MathF.Floor(flat.Distance * 256)).ThenBy(flat => flat.Flat.Order)
               let seen = new Seen(flat.Flat, camera)
               where seen.Visible is { Width: > 0, Height: > 0 }
               select seen,
        ];
        Texts = [.. Pieces.Where(seen => seen.Lines.Length > 0)];
        if (before == null) return;
        var known = before.Pieces.ToDictionary(seen => (seen.Piece, seen.Camera));
        foreach (var seen in Pieces)
            if (known.TryGetValue((seen.Piece, seen.Camera), out var old) && (old.Area, old.Alpha) == (seen.Area, seen.Alpha))
                seen.StillLooks = old.StillLooks + 1;
        IsStill = Texts.Count == before.Texts.Count && Texts.TrueForAll(text => text.StillLooks > 0);
        // On a still screen one unchanged look is enough; while some text moves, a piece needs 8
        // in a row.
        foreach (var seen in Pieces) seen.IsAtRest = seen.StillLooks >= (IsStill ? 1 : LongStill);
    }

    public World World { get; }

    public List<Seen> Pieces { get; }

    public List<Seen> Texts { get; }

    /// <summary>No text has moved, come or gone since the look before.</summary>
    public bool IsStill { get; }
}
