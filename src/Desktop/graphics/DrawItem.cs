using Zel.Engine;

namespace Zel.Desktop;

/// <summary>How a piece goes onto what lies below it.</summary>
internal enum Solidity
{
    Solid,
    /// <summary>Blended, and nothing hides behind it.</summary>
    Clear,
    /// <summary>A solid thing that fades: its inner parts must not show through.</summary>
    Fading,
    /// <summary>The shadows of everything that stands on the ground.</summary>
    Shadows,
}

/// <summary>A piece in the order of drawing: by queue, solid ones from near to far, the others from far to near.</summary>
/// <param name="First">the first material of a mesh that is drawn</param>
/// <param name="End">the one after the last</param>
internal readonly record struct DrawItem(
    ulong Key, Renderer? Renderer, Solidity Solidity, int First = 0, int End = 0) : IComparable<DrawItem>
{
    private const int DepthBits = 26, OrderBits = 10, IndexBits = 14;
    private const float DepthSteps = 256;

    /// <param name="index">when it was created, among all others</param>
    public static ulong Sort(int queue, Solidity solidity, float distance, int order, int index)
    {
        const uint Farthest = (1 << DepthBits) - 1, Highest = (1 << OrderBits) - 1, Last = (1 << IndexBits) - 1;
        var isSolid = solidity == Solidity.Solid;
        var far = (uint)Math.Clamp(distance * DepthSteps, 0, Farthest);
        var key = (ulong)Math.Clamp(queue, 0, 8191) << 1 | (isSolid ? 0u : 1);
        key = key << DepthBits | (isSolid ? far : Farthest - far);
        key = key << OrderBits | (uint)Math.Clamp(order + (Highest + 1) / 2, 0, Highest);
        return key << IndexBits | Math.Min((uint)index, Last);
    }

    public int CompareTo(DrawItem other) => Key != other.Key ? Key.CompareTo(other.Key) : First.CompareTo(other.First);
}
