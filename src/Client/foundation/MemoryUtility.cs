namespace Zel;

/// <summary>What the game asks of the machine it runs on.</summary>
public static class MemoryUtility
{
    /// <summary>In bytes. Releasing costs a long frame, and then more of them, as the same memory is fetched again.</summary>
    private const long GrowthWorthReleasing = 24 << 20;

    private static bool isReleasedAhead;
    private static long heldAfterRelease;

    /// <summary>False keeps the screen awake while the player only watches. Set by whoever owns the window.</summary>
    public static Action<bool> SetDeviceSleep { get; set; } = _ => { };

    /// <summary>Gives the system back what the program has freed. Set by whoever owns the window.</summary>
    public static Action GiveBack { get; set; } = () => { };

    /// <summary>Lets go of all that nothing uses any more. It takes a moment: to be called while a picture covers the screen.</summary>
    public static void Release()
    {
        Collect();
        GiveBack();
        heldAfterRelease = Environment.WorkingSet;
    }

    /// <summary>
    /// Collects now, while the screen is black, so that the next level is spared it: that one moves from its first picture on. The
    /// driver's memory is kept: the next level needs as much again, and would stutter wherever it first touched it.
    /// </summary>
    public static void ReleaseAhead()
    {
        Collect();
        isReleasedAhead = true;
    }

    /// <summary>A new level has loaded what it shows: what it needed for that can go, if enough has piled up.</summary>
    public static void Settle()
    {
        if (!isReleasedAhead && Environment.WorkingSet - heldAfterRelease > GrowthWorthReleasing) Release();
        isReleasedAhead = false;
    }

    /// <summary>Free memory in bytes, as far as an int counts.</summary>
    public static int GetFreeMemory()
    {
        var memory = GC.GetGCMemoryInfo();
        return (int)Math.Clamp(memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes, 0, int.MaxValue);
    }

    private static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
