using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A countdown on a label. It goes on from what the server said, by the device's own seconds.</summary>
public sealed class RtmLeftTime(Label label) : Component
{
    private TimeSpan mFixedLeftTime;
    private double startedAt;
    private int? shown;
    private string mCaption = "";

    /// <summary>Two digits for the minutes and no caption, for a column.</summary>
    public bool IsInList { get; init; }

    /// <summary>Called once, when the time is up. A time that was unknown never is.</summary>
    public Action? TimeOut { get; set; }

    /// <summary>The time until a date and time of the server; none when that can't be read.</summary>
    public static TimeSpan Until(string? end, DateTime now, TimeSpan otherwise = default) =>
        DateTime.TryParse(end, CultureInfo.InvariantCulture, out var moment) ? moment - now : otherwise;

    /// <summary>Label and countdown on one object, which is hidden until it is started.</summary>
    public SceneObject Create() => new("Left time") { ActiveSelf = false, LocalPosition = new(0, 0, -2), Components = { label, this } };

    /// <param name="watch">Has run since the server told the time.</param>
    /// <param name="caption">The key of the words before the time.</param>
    public void Startup(TimeSpan left, string watch = RealtimeMatchScene.SW_ID_REALTIME_MATCH, string caption = "")
    {
        (mFixedLeftTime, mCaption, shown) = (left, caption.Length == 0 ? "" : TextDataManager.Change(caption), null);
        startedAt = World.Current.RealTime - StopWatch.LapTime(watch, isUpdate: true);
        Object.ActiveSelf = true;
        SetLeftTime();
    }

    public void Hide() => Object.ActiveSelf = false;

    protected override void OnFrame()
    {
        SetLeftTime();
        if (shown > 0 || mFixedLeftTime == default) return;
        var timeOut = TimeOut;
        TimeOut = null;
        timeOut?.Invoke();
    }

    private void SetLeftTime()
    {
        var left = Math.Max(0, (int)mFixedLeftTime.TotalSeconds - (int)(World.Current.RealTime - startedAt));
        if (shown == left) return;
        shown = left;
        var (minutes, seconds) = Math.DivRem(left, 60);
        var key = minutes > 0 ? "C_REALTIME_MATCH_TIME_LEFT_MIN_SEC" : "C_REALTIME_MATCH_TIME_LEFT_SECOND";
        label.Text = IsInList ? $"{minutes % 60:D2}:{seconds:D2}" : mCaption + TextDataManager.Format(key, minutes, seconds);
    }
}
