namespace Zel;

/// <summary>Nothing tells any more which club is this device's. Only the player can decide to begin anew.</summary>
public sealed class LostDeviceException(IEnumerable<string> damaged) : StorageException(
    $"The key to your club is damaged: {string.Join(" and ", damaged)}. If you have a copy of it, close the game and put it back. "
    + "Otherwise you begin with a new club, and only a transfer password can bring back the old one.");
