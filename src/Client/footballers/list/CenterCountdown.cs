using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Writes on his button how long a man in the centre has to wait, and then that he can come back.</summary>
/// <param name="words">Its own, as they change their colour.</param>
public sealed class CenterCountdown(OwnedFootballerData footballer, Label words) : Component
{
    private const int Minute = 60, Hour = 3600;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(3);

    // A moment, as a row out of view sleeps and gets no frames to count.
    private DateTimeOffset next;

    /// <summary>Each begun hour counts, or whoever came back then would have to wait on. Less than a minute of it does not.</summary>
    public static string Describe(long seconds)
    {
        var (number, unit) = seconds switch
        {
            > Hour => ((seconds / Minute + Minute - 1) / Minute, "EXPORT_CD_LABEL_HOUR"),
            > Minute => (seconds / Minute, "EXPORT_CD_LABEL_MINUTE"),
            _ => (seconds, "EXPORT_CD_LABEL_SECOND"),
        };
        return TextDataManager.Format("EXPORT_CD_LABEL", number, TextDataManager.Change(unit)).TrimEnd();
    }

    protected override void OnStart() => AutoRefreshFootballerCD();

    protected override void OnFrame()
    {
        if (World.UtcNow >= next) AutoRefreshFootballerCD();
    }

    private void AutoRefreshFootballerCD()
    {
        var left = CenterMove.WaitOf(footballer);
        words.Text = left > 0 ? Describe(left) : TextDataManager.Change("IMPORT_BUTTON");
        words.textColor = left % 2 == 1 ? Theme.Accent : Theme.Text;
        next = left > 0 ? World.UtcNow + pause : DateTimeOffset.MaxValue;
    }
}
