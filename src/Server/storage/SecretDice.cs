using System.Security.Cryptography;

namespace Zel.Server;

/// <summary>Dice whose throws so far tell nothing about the next one.</summary>
internal sealed class SecretDice : Random
{
    public override int Next() => RandomNumberGenerator.GetInt32(int.MaxValue);

    // All other throws are made of this one.
    protected override double Sample() => Next() / (double)int.MaxValue;
}
