namespace Zel;

/// <summary>Analytics and crash reports. No outside service is connected: all goes to the game's own log.</summary>
public class FirebaseStatic
{
    public static FirebaseStatic Instance { get; } = new();

    /// <summary>What is reported earlier is dropped.</summary>
    public bool ready { get; private set; }

    public Task InitAsync()
    {
        ready = true;
        return Task.CompletedTask;
    }

    public void SetUserId(string id) => Write($"user {id}");

    public void LogEvent(string name, params IEnumerable<KeyValuePair<string, object>> parameters) =>
        Write($"event {name} {string.Join(' ', parameters.Select(pair => $"{pair.Key}={pair.Value}"))}");

    /// <summary>Leaves a trail that a later error report shows.</summary>
    public void CrashlyticsLog(string message) => Write(message);

    public void CrashlyticsLogException(Exception error) => Write($"error {error}");

    private void Write(string line)
    {
        if (ready) Debug.Log(line);
    }
}
