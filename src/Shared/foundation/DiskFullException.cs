namespace Zel;

/// <summary>There is no room left.</summary>
public sealed class DiskFullException(string folder)
    : StorageException($"The disk is full: there is no room left in {folder}. Make some room, then try again.");
