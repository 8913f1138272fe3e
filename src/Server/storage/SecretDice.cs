using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Zel.Server;

/// <summary>Dice whose throws so far tell nothing about the next one.</summary>
internal sealed class SecretDice : Random
{
    /// <summary>Thrown ahead, since shuffling all clubs takes hundreds and each call for them is slow.</summary>
    private readonly int[] throws = new int[256];
    private int left;

    public override int Next()
    {
        if (left == 0)
        {
            RandomNumberGenerator.Fill(MemoryMarshal.AsBytes(throws.AsSpan()));
            left = throws.Length;
        }
        return (throws[--left] & int.MaxValue) % int.MaxValue;
    }

    // All other throws are made of this one.
    protected override double Sample() => Next() / (double)int.MaxValue;
}
