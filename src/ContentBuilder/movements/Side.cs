using System.Numerics;

namespace Zel.ContentBuilder;

/// <summary>One side of the body. Texts say "out" for away from the middle, so the same numbers suit both.</summary>
internal sealed record Side(string Name, int Sign)
{
    public static readonly Side Left = new("Left", 1), Right = new("Right", -1);

    public char Letter => Name[0];

    public Vector3 Out(float[] numbers, int from = 0) => new(Sign * numbers[from], numbers[from + 1], numbers[from + 2]);
}
