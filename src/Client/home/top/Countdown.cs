using Zel.Engine;

namespace Zel.Home;

/// <summary>Tells every second how much time is left.</summary>
public sealed class Countdown : Component
{
    private DateTime end;
    private Action<string>? write;
    private int shown;

    public void Start(DateTime end, Action<string> write)
    {
        (this.end, this.write, shown) = (end, write, -1);
        OnFrame();
    }

    public void Stop() => write = null;

    protected override void OnFrame()
    {
        if (write == null) return;
        var left = Math.Max((int)(end - ClientState.Current.Now).TotalSeconds, 0);
        if (left == shown) return;
        shown = left;
        write(TextDataManager.Format("C_STATUSBAR_LABEL_HEAL_COST_VALUE", left / 3600, left / 60 % 60, left % 60));
    }
}
