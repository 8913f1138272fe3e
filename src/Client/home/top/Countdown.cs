/*
 * Measures the time left anew from the clock in each frame, so no error adds up, and writes only
 * when the whole second has changed.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>Tells every second how much time is left.</summary>
public sealed class Countdown : Component
{
    private DateTime end;
    private Action<string>? write;
    private Action? ended;
    private int shown;

    /// <param name="ended">Called once, when no time is left.</param>
    public void Start(DateTime end, Action<string> write, Action ended)
    {
        (this.end, this.write, this.ended, shown) = (end, write, ended, -1);
        // Writes the first text without waiting for a frame; if the end has passed already, ended
        // is called from within Start.
        OnFrame();
    }

    public void Stop() => write = null;

    protected override void OnFrame()
    {
        if (write == null) return;
        var time = ServerTime.Between(ClientState.Current.Now, end);
        if (time <= TimeSpan.Zero)
        {
            // Comes before ended, which may call Start again; stopping afterwards would cancel
            // that.
            Stop();
            ended!();
            return;
        }
        var left = (int)time.TotalSeconds;
        if (left == shown) return;
        shown = left;
        write(TextDataManager.Format("C_STATUSBAR_LABEL_HEAL_COST_VALUE", left / 3600, left / 60 % 60, left % 60));
    }
}
