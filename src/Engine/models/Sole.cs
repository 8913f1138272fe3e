using System.Numerics;

namespace Zel.Engine;

/// <summary>A point that a figure stands on, at rest, and the joint that carries it.</summary>
public readonly record struct Sole(int Joint, Vector3 Point);
