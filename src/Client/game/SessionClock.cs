using Zel.Network;

namespace Zel;

/// <summary>Measures a session by the device's clock, and notices when somebody sets that clock back.</summary>
internal sealed class SessionClock
{
    private readonly StopWatchTimer timer = new();
    private TimeSpan lastSecond;

    /// <summary>The time of the present frame since the session began.</summary>
    public TimeSpan Now { get; private set; }

    /// <summary>A new second has begun with this frame.</summary>
    public bool IsNewSecond { get; private set; }

    /// <summary>The device's clock ran backwards. That stays so until the next session.</summary>
    public bool IsWrong { get; private set; }

    public void Start()
    {
        timer.Start();
        (Now, lastSecond, IsWrong) = (default, default, false);
    }

    public void Stop() => timer.Stop();

    public void Update()
    {
        var before = Now;
        Now = timer.GetElapsed();
        if (!IsWrong && before - Now > NetworkDefine.LIMIT_PREV_FRAME_TIME_GAP)
        {
            Debug.Log($"fatal error FrameTime back now={Now} prev={before} gap={before - Now}");
            IsWrong = true;
        }
        IsNewSecond = Now.Seconds != lastSecond.Seconds;
        if (IsNewSecond) lastSecond = Now;
    }
}
