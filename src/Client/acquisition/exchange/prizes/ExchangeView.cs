/*
 * Lays out the exchange page and fills it for whichever tab is on show. The constructor builds the
 * tab bar, the side column and the list, with both side areas hidden; one Show overload then
 * reveals the balance with a panel's offers, the other the pager with past exchanges. Both write
 * to the same list, so each sets all that the other may have changed. Choices go out through the
 * callbacks, and the view itself requests nothing.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>The page of the exchange: the balance or the pages of the history at the left, and the rows.</summary>
internal sealed class ExchangeView
{
    private const float SideWidth = 204, TabWidth = 168, TabsWidth = 684, CoinSide = 96, CardHeight = 272;

    private readonly PageFrame page;
    private readonly Area balance = new("Balance"), history = new("History");
    private readonly NamedPicture imageItemIcon = new() { Size = CoinSide };
    private readonly Label currency = TextLine.Centre("", TextStyles.RowName, SideWidth - Theme.RowPadding);
    private readonly Label labelNumberOfRecords = TextLine.Centre("", TextStyles.Label, SideWidth);
    private readonly CountingNumber held = new() { Write = count => count.ToString("N0", CultureInfo.InvariantCulture) };

    /// <param name="chosen">Takes the number of a tab.</param>
    /// <param name="turned">Takes the page of the history that the player wants.</param>
    public ExchangeView(ExPanel[] panels, Action<int> chosen, Action<int> turned)
    {
        // The history's name is appended last, so a tab's number is also its panel's index, and
        // the number after those means the history.
        var names = panels.Select(panel => $"C_EXCHANGE_TAB{panel.Number}").Append("C_EXCHANGE_TAB_HISTORY");
        // Three panels make 4 tabs, and 684 / 4 = 171 is capped at 168; five panels make 6 tabs of
        // 114 each.
        var tab = MathF.Min(TabWidth, TabsWidth / (panels.Length + 1));
        Tabs = new() { Texts = [.. names.Select(TextDataManager.Change)], TabSize = new(tab, Theme.TabHeight), Chosen = chosen };
        Pages = new() { Turned = turned };

        // Who has come with his winnings from a tournament wants to go back there.
        Action? back = GameStateManager.PrevScene == GameScene.RealtimeMatch ? () => GameStateManager.GotoPrevScene() : null;
        page = new() { Title = "C_MENUBAR_LABEL_EXCHANGE", SideWidth = SideWidth, Tabs = Tabs, Back = back };

        var number = new TextDrawing { Style = TextStyles.Score with { Colour = Theme.Accent } };
        balance.Root.Add(new Panel { Size = balance.Size = new(SideWidth, CardHeight) });
        balance.Put(Edge.Top, 0, 72, imageItemIcon).Put(Edge.Top, 0, 176, number, held).Put(Edge.Top, 0, 240, currency);
        history.Put(Edge.Top, 0, 24, Pages).Put(Edge.Top, 0, 68, labelNumberOfRecords);
        balance.Root.ActiveSelf = history.Root.ActiveSelf = false;
        // The card is placed by its middle, so half of its height, 136, brings its upper edge to
        // the top of the column.
        page.Side.Put(Edge.Top, 0, CardHeight / 2, balance.Root).Put(Edge.Top, 0, 0, history.Root);
        page.Body.Fill(scrollList, bottom: Theme.PanelGap);
    }

    public TabBar Tabs { get; }
    public PagerBar Pages { get; }
    public ListPane scrollList { get; } = new();

    public SceneObject[] Create(Component controller) => [InterfaceCamera.Create(), page.Create(controller)];

    public void Show(ExPanel panel, IEnumerable<ExchangeState> states, Action<ExchangeSchedulesData> select, bool keepPlace)
    {
        (balance.Root.ActiveSelf, history.Root.ActiveSelf) = (true, false);
        (imageItemIcon.Picture, currency.Text, held.Value) = (panel.Currency.Icon, panel.Currency.name, panel.userExchangeItemCount);
        // The words for an empty list are set on every call, or those of the history would remain.
        scrollList.Empty.Say("exchange", "C_ITEM_LABEL_NOTHING");
        scrollList.Show(panel.GetItemExchangeStatus(states),
            row => ExchangeRows.Offer(panel, row.Offer, row.Taken, () => select(row.Offer)), keepPlace);
    }

    public void Show(ResponseGetExchangeHistories reply)
    {
        (balance.Root.ActiveSelf, history.Root.ActiveSelf) = (false, true);
        Pages.Show(reply.current_page, reply.max_page);
        // Pages count from 1. Page 3 with 20 to a page has 40 records before it, so 7 rows are
        // captioned as 41 to 47.
        var (count, before) = (reply.user_exchange_histories.Count, (reply.current_page - 1) * reply.count_per_page);
        // An empty page gets no caption, as its range would run backwards, from 1 to 0.
        labelNumberOfRecords.Text =
            count == 0 ? "" : TextDataManager.Format("C_EXCHANGE_PANEL5_CAPTION_1", count, before + 1, before + count);
        scrollList.Empty.Say("exchange", "C_EXCHANGE_LABEL_NO_HISTORY");
        scrollList.Show(reply.user_exchange_histories, ExchangeRows.Past);
    }
}
