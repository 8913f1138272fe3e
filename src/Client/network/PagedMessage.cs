namespace Zel.Network;

/// <summary>Fetches one page of a history.</summary>
/// <param name="page">From 1; 0 leaves it to the server.</param>
public abstract class PagedMessage<T>(Command command, string listKey, Message.Callback? callback, int page)
    : RestMessage(command, callback) where T : class
{
    public int TagetPage { get; } = page;
    public int now_page { get; private set; }
    public int max_page { get; private set; }
    public int count_per_page { get; private set; }

    public List<T>? Entries { get; private set; }

    protected override string Query => TagetPage == 0 ? "" : UrlText.Piece(Key.page, TagetPage);

    protected override void Read(Payload reply)
    {
        now_page = reply.Get<int>(Key.now_page);
        max_page = reply.Get<int>(Key.max_page);
        count_per_page = reply.Get<int>(Key.count_per_page);
        var entries = reply.Records<T>(listKey);
        Check(entries);
        Entries = entries;
    }

    /// <summary>Raises for a page that is not to be shown.</summary>
    protected virtual void Check(List<T> entries)
    {
    }

    protected static Dictionary<int, T> ById(List<T> entries, Func<T, string> id) =>
        entries.ToDictionary(entry => Payload.ToInt(id(entry)));
}
