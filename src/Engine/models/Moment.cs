using System.Numerics;

namespace Zel.Engine;

/// <summary>What a clip says of the whole figure at one sample; the joints' turns stand beside it.</summary>
/// <param name="Hips">where the hips are; all other joints follow from their turns</param>
/// <param name="Ground">how high the lower foot is above the ground</param>
/// <param name="Travel">how far the clip has brought him since its beginning</param>
/// <param name="Heading">how far it has turned him about y, in degrees, positive to his right</param>
public readonly record struct Moment(Vector3 Hips, float Ground, Vector3 Travel, float Heading)
{
    public static Moment Lerp(in Moment a, in Moment b, float share) => new(
        Vector3.Lerp(a.Hips, b.Hips, share), float.Lerp(a.Ground, b.Ground, share),
        Vector3.Lerp(a.Travel, b.Travel, share), float.Lerp(a.Heading, b.Heading, share));
}
