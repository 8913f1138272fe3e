using System.Numerics;

namespace Zel.Engine;

/// <summary>A half line; its way has length 1.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;
}
