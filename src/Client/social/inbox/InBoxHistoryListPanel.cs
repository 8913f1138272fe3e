using Zel.Network;

namespace Zel.Social;

/// <summary>What the club has received, or what it has sent. The pages lie on the server.</summary>
internal sealed class InBoxHistoryListPanel
{
    private const int PerPage = 30;

    private Action openFirstPage = null!;

    public ListPane List { get; } = new();
    public PagerBar Pages { get; } = new();
    public Label Range { get; } = InBoxRows.CreateRange();

    /// <param name="make">Makes the request for a page.</param>
    /// <param name="nothing">The key of what stands there while the history is empty.</param>
    public static InBoxHistoryListPanel Of<T>(RequestGuard guard, Func<Message.Callback, int, PagedMessage<T>> make, string nothing)
        where T : BoxHistoryData
    {
        var panel = new InBoxHistoryListPanel();
        var history = new PagedHistory<T>(guard, panel.Pages, make, entries => panel.Show(entries, nothing)) { Failed = panel.OfferRetry };
        panel.openFirstPage = () => history.Open();
        return panel;
    }

    public void setup()
    {
        List.Clear();
        Range.Text = "";
        Pages.Show(1, 1);
        openFirstPage();
    }

    private void Show(IReadOnlyList<BoxHistoryData> entries, string nothing)
    {
        List.Empty.Say("gift", nothing);
        List.Show(entries, InBoxRows.Past);
        Range.Text = InBoxWords.Range((Pages.Page - 1) * PerPage, entries.Count);
    }

    /// <summary>A page that is on show stays when the next one does not come.</summary>
    private void OfferRetry()
    {
        if (List.List.Count > 0) return;
        List.Empty.SayFailure(openFirstPage);
        List.ShowNothing();
    }
}
