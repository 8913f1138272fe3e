using System.Numerics;

namespace Zel.Match;

/// <summary>From when on the camera looks from where at whom; at the ball if at no man.</summary>
internal sealed record StageShot(float From, string? Man, Vector3 Offset, float Angle, bool IsCut = false);
