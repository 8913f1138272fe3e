using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// The joints of a figure, parents before children: first the root, which stays at the origin, then the hips, which carry the rest.
/// None of them is turned at rest, so a place says all.
/// </summary>
/// <param name="parents">the number of each joint's parent, -1 for the root</param>
/// <param name="rest">each joint's place at rest, seen from the figure's origin</param>
/// <param name="soles">the points that he stands on, one or more below each foot</param>
public sealed class Skeleton(string[] names, int[] parents, Vector3[] rest, Sole[] soles)
{
    public const int Hips = 1;

    private readonly Dictionary<string, int> numbers = names.Select((name, i) => (name, i)).ToDictionary(pair => pair.name, pair => pair.i);

    public int Count => names.Length;
    public ReadOnlySpan<string> Names => names;
    public ReadOnlySpan<int> Parents => parents;
    public ReadOnlySpan<Vector3> Rest => rest;
    public ReadOnlySpan<Sole> Soles => soles;

    /// <summary>The joint's number, or -1 when there is none of that name.</summary>
    public int IndexOf(string name) => numbers.GetValueOrDefault(name, -1);

    /// <summary>
    /// How high the lowest of the soles is in a pose, in which every joint has its place and its turn against the figure.
    /// </summary>
    public float Ground(ReadOnlySpan<Vector3> places, ReadOnlySpan<Quaternion> turns)
    {
        var lowest = float.MaxValue;
        foreach (var (joint, point) in soles)
            lowest = Math.Min(lowest, (places[joint] + Vector3.Transform(point - rest[joint], turns[joint])).Y);
        return lowest;
    }
}
