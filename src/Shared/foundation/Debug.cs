namespace Zel;

/// <summary>The game's own log, silent until somebody listens.</summary>
public static class Debug
{
    /// <summary>Takes every line that is logged.</summary>
    public static Action<string>? Listener;

    public static void Log(string message) => Listener?.Invoke(message);

    public static void LogWarning(string message) => Listener?.Invoke("warning: " + message);

    public static void LogError(string message) => Listener?.Invoke("error: " + message);
}
