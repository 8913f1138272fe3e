using Zel.Engine;

namespace Zel;

/// <summary>Measures real seconds under a name, also across levels and while the game rests, up to one day.</summary>
public sealed class StopWatch : Component
{
    private const float PAST_TIME_LIMIT = 86400;

    private static readonly Dictionary<string, StopWatch> sStopWatchList = [];

    private double mPastTime, mLastTime;

    /// <summary>Starts the watch of that name, or sets it back to zero.</summary>
    public static void Start(string id)
    {
        var watch = Find(id);
        if (watch is null)
        {
            watch = sStopWatchList[id] = new StopWatch();
            World.Current.Add(new SceneObject($"StopWatch({id})") { KeepAcrossLevels = true, Components = { watch } });
        }
        (watch.mPastTime, watch.mLastTime) = (0, watch.World.RealTime);
    }

    /// <summary>The seconds of the watch at the last frame, or at this moment; 0 for a name that never started.</summary>
    public static float LapTime(string id, bool isUpdate)
    {
        var watch = Find(id);
        if (isUpdate) watch?.Update();
        return (float)(watch?.mPastTime ?? 0);
    }

    public static void Stop(string id)
    {
        Find(id)?.Object.Destroy();
        sStopWatchList.Remove(id);
    }

    protected override void OnLateFrame() => Update();

    private static StopWatch? Find(string id) =>
        sStopWatchList.GetValueOrDefault(id) is { IsAlive: true } watch && watch.World == World.Current ? watch : null;

    private void Update()
    {
        var now = World.RealTime;
        mPastTime = Math.Clamp(mPastTime + now - mLastTime, 0, PAST_TIME_LIMIT);
        mLastTime = now;
    }
}
