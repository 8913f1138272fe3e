/*
 * Shows the past draws page by page, with one switch that turns between footballers and items.
 * Build lays out the controls and wires the switch; setup clears the list and asks for the kind
 * that m_CurrentHistoryType holds. The switch flips that field and runs setup again. Open ties a
 * message to its row maker, so both kinds share the same paging, empty text and failure handling.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>What the club has drawn, page by page: footballers or items.</summary>
internal sealed class GachaHistoryPanel(GachaScene scene)
{
    public enum HISTORY_TYPE { NONE, PLAYER, ITEM }

    private const float FootHeight = 60, SwitchWidth = 200, HeadLine = 30;

    private readonly ListPane historyList = new();
    private readonly LabelButton historySwitch = new() { Size = new(SwitchWidth, Theme.ButtonHeightInRow) };
    private readonly Label rows = TextLine.Left("", TextStyles.Label, 200);

    public HISTORY_TYPE m_CurrentHistoryType { get; private set; } = HISTORY_TYPE.PLAYER;
    public PagerBar Pages { get; } = new();

    public void Build(Area panel)
    {
        historySwitch.Clicked = onClick_HistorySwitch;
        panel.Fill(historyList, bottom: FootHeight).Put(Edge.Bottom, 0, FootHeight / 2, Pages).Put(Edge.BottomLeft, 0, FootHeight / 2, rows)
            .Put(Edge.TopRight, SwitchWidth / 2 + 4, -HeadLine, historySwitch);
    }

    /// <summary>Begins at the first page.</summary>
    public void setup()
    {
        var isOfPlayers = m_CurrentHistoryType == HISTORY_TYPE.PLAYER;
        // The button names the history it leads to, not the one on show.
        historySwitch.textId = isOfPlayers ? "C_ITEM_GACHA_HISTORY_BUTTON_ITEM_HISTORY" : "C_ITEM_GACHA_HISTORY_BUTTON_PLAYER_HISTORY";
        historyList.List.ClearList();
        Pages.Show(1, 0);
        rows.Text = "";
        if (isOfPlayers) Open((done, page) => new MessageGetGatyaHistory(done, page), GachaHistoryRows.Footballer);
        else Open((done, page) => new MessageGetItemGatyaHistory(done, page), GachaHistoryRows.Item);
    }

    private void onClick_HistorySwitch()
    {
        m_CurrentHistoryType = m_CurrentHistoryType == HISTORY_TYPE.PLAYER ? HISTORY_TYPE.ITEM : HISTORY_TYPE.PLAYER;
        setup();
    }

    private void Open<T>(Func<Message.Callback, int, PagedMessage<T>> ask, Func<T, SceneObject> makeRow) where T : class
    {
        const int OnAPage = 30;
        new PagedHistory<T>(scene.Guard, Pages, ask, Show) { Failed = OfferRetry }.Open();

        void Show(IReadOnlyList<T> entries)
        {
            // Entries on the pages before this one: page 3 gives (3 - 1) * 30 = 60. The range is
            // right only while a full page holds 30 entries.
            var before = (Pages.Page - 1) * OnAPage;
            // Said again at each success, because an earlier failure may have left its own words
            // here.
            historyList.Empty.Say("ball-football", "C_GACHA_HISTORY_EMPTY", "C_GACHA_BUTTON_TO_LIST", scene.ClickGachaTab);
            historyList.Show(entries, makeRow);
            rows.Text = Social.InBoxWords.Range(before, entries.Count);
        }

        void OfferRetry()
        {
            // Rows already on show stay when another page fails. With none, the failure words come
            // up, and trying again runs setup, so it begins at page one.
            if (historyList.List.Count > 0) return;
            historyList.Empty.SayFailure(setup);
            historyList.Show([], makeRow);
        }
    }
}
