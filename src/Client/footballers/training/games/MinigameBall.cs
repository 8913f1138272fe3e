using System.Numerics;

namespace Zel.Footballers;

/// <summary>A ball as the rules know it.</summary>
public sealed class MinigameBall
{
    public Vector3 Place { get; set; }

    /// <summary>In units a second.</summary>
    public Vector3 Speed { get; set; }

    public Vector3 Axis { get; init; }

    /// <summary>Its turn about the axis, in degrees.</summary>
    public float Angle { get; set; }

    /// <summary>It comes from the edge of the field, so for some frames it can't be out.</summary>
    public int ProtectedFrames { get; set; }
}
