namespace Zel;

/// <summary>Nothing tells any more which club is this device's. Only the player can decide to begin anew.</summary>
/// <param name="trouble">What is wrong with the key's files.</param>
public sealed class LostDeviceException(string trouble, IEnumerable<string> files) : StorageException(
    $"The key to your club is {trouble}: {string.Join(" and ", files)}. If you have a copy of it, close the game and put it back. "
    + "Otherwise you begin with a new club, and only a transfer password can bring back the old one.");
