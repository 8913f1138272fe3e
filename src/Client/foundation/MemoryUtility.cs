namespace Zel;

/// <summary>What the game asks of the machine it runs on.</summary>
public static class MemoryUtility
{
    /// <summary>False keeps the screen awake while the player only watches. Set by whoever owns the window.</summary>
    public static Action<bool> SetDeviceSleep { get; set; } = _ => { };

    /// <summary>Free memory in bytes, as far as an int counts.</summary>
    public static int GetFreeMemory()
    {
        var memory = GC.GetGCMemoryInfo();
        return (int)Math.Clamp(memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes, 0, int.MaxValue);
    }
}
