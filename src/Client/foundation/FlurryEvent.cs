namespace Zel;

/// <summary>Counts what new players do. No outside service is connected: the events go to the game's own log.</summary>
public static class FlurryEvent
{
    public const string PARAMETER_KEY = "Sub-event";

    /// <summary>The chosen server says whether it wants events.</summary>
    public static bool IsEnabled { get; set; }

    public static void Log(string name, string subEvent)
    {
        if (IsEnabled) Debug.Log($"event {name} {PARAMETER_KEY}={subEvent}");
    }
}
