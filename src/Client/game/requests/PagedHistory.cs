using Zel.Network;

namespace Zel;

/// <summary>A list whose pages lie on the server. Bar and rows move on only when the page has come.</summary>
public sealed class PagedHistory<T> where T : class
{
    private readonly RequestGuard guard;
    private readonly PagerBar bar;
    private readonly Func<Message.Callback, int, PagedMessage<T>> make;
    private readonly Action<IReadOnlyList<T>> show;

    /// <param name="make">Makes the request for a page.</param>
    /// <param name="show">Takes the entries of a page that has come.</param>
    public PagedHistory(RequestGuard guard, PagerBar bar, Func<Message.Callback, int, PagedMessage<T>> make, Action<IReadOnlyList<T>> show)
    {
        (this.guard, this.bar, this.make, this.show) = (guard, bar, make, show);
    }

    /// <summary>The page on show, from 1; 0 until the first has come.</summary>
    public int Page { get; private set; }

    /// <summary>Hears that a page did not come, once the player has been told.</summary>
    public Action? Failed { get; init; }

    /// <summary>Fetches a page. With it the bar becomes this history's, so that several can take turns with one.</summary>
    public bool Open(int page = 1) => guard.Fetch(done => make(done, page), Take, failed: _ => Failed?.Invoke());

    private void Take(PagedMessage<T> reply)
    {
        Page = Math.Max(reply.now_page, 1);
        bar.Turned = page => Open(page);
        bar.Show(Page, reply.max_page);
        show(reply.Entries ?? []);
    }
}
