/*
 * Builds the popup in which the player chooses what the in-box shows. Build makes the
 * InBoxFilterPopup and its frame at once, but leaves the content to SetUpUI, which the popup's
 * Open runs before it writes the stored choices into the controls. CreateContent fills the popup's
 * tabs, switches, panels, tick boxes and drop-downs, which the popup later reads by tab,
 * ITEM_FILTER or Criterion. The caption arrays must therefore keep the order of those numbers.
 */
using Zel.Engine;
using static Zel.Piece;
using static Zel.Social.InboxFilterData;

namespace Zel.Social;

/// <summary>Everything stands in two columns; places are measured down from the top of the content.</summary>
internal static class InBoxFilterLayout
{
    private const float Height = 392, Column = PopupFrame.ContentWidth / 2, Gap = 12, TabsY = 66, DropDownsY = 110, DropDownStep = 80;
    private const float BoxesY = 200, RowsAboveButtons = 3.5f;

    private static readonly string[] tabs = ["C_FILTER_TAB_ITEM", "C_FILTER_TAB_FOOTBALLER"];
    private static readonly string[] switches = ["C_FILTER_LABEL_SHOW_ITEMS", "C_FILTER_LABEL_SHOW_FOOTBALLERS"];

    /// <summary>By <see cref="ITEM_FILTER"/>.</summary>
    private static readonly string[] groups =
    [
        "C_SHOP_TEXT_ZELPOINT", "C_STATUSBAR_LABEL_GAMEPOINT_TITLE", "C_SHOP_TEXT_LIMIT_BREAK", "C_SHOP_TEXT_SKILLBALL",
        "C_SHOP_TEXT_RECOVERY", "C_SHOP_TEXT_COACH", "C_SHOP_TEXT_RESET", "C_SHOP_TEXT_GACHAITEM", "C_SHOP_TEXT_OTHER",
    ];

    /// <summary>By <see cref="Criterion"/>.</summary>
    private static readonly string[] criteria =
    [
        "C_SHOP_TEXT_SKILLBALL", "C_SHOP_TEXT_COACH", "C_FOOTBALLER_TEXT_POSITION", "C_FOOTBALLER_TEXT_RARITY",
        "C_FOOTBALLER_TEXT_NATIONAL", "C_FOOTBALLER_TEXT_FOOTBALLER_TYPE",
    ];

    [Template("Popup/INBOX_FILTER")]
    private static SceneObject Build()
    {
        var popup = new InBoxFilterPopup();
        var frame = new PopupFrame(popup, popup.OnClickOK, popup.OnClickReset);
        frame.CancelButton.textId = "C_COMMON_BUTTON_RESET";
        popup.SetUpUI = () =>
        {
            frame.Show(TextDataManager.Change("C_INBOX_BUTTON_FILTER"), "");
            frame.Add(CreateContent(popup), Height);
        };
        return frame.Root;
    }

    /// <summary>
    /// Counts on empty lists in the popup, because Switches[tab] and Panels[tab] are read back by
    /// number right after they are added.
    /// </summary>
    private static SceneObject CreateContent(InBoxFilterPopup popup)
    {
        popup.Tabs = new()
        {
            Texts = [.. tabs.Select(TextDataManager.Change)], TabSize = new(Column, Theme.TabHeight), Chosen = popup.OnClickItemTab,
        };
        var content = new SceneObject("Filter");
        foreach (var (tab, caption) in switches.Index())
        {
            popup.Switches.Add(PutBox(content, tab, Theme.HitMinimum / 2, caption));
            popup.Switches[tab].Toggled = _ => popup.UpdateUI();
            // Just one panel starts active, since the popup takes the first active panel for the
            // tab on show.
            popup.Panels.Add(new(tabs[tab]) { ActiveSelf = tab == InBoxFilterPopup.ItemTab, IsSwitchedAlone = true });
        }
        content.Children.Add(At(0, Height / 2 - TabsY, -.5f, popup.Tabs));
        popup.Panels.ForEach(content.Children.Add);

        // Places start again at 0 in each tab: the item tab gets two drop-downs in one row, the
        // footballer tab four in two rows.
        foreach (var ofTab in Enum.GetValues<Criterion>().GroupBy(InBoxFilterPopup.TabOf))
            foreach (var (place, criterion) in ofTab.Index())
                popup.DropDowns[criterion] = PutDropDown(popup.Panels[ofTab.Key], place, criterion);
        // The whole-number division puts two boxes in a row: places 0 and 1 lie at 200, and place
        // 8 stands alone at 200 + 4 * 42 = 368, within the height of 392.
        foreach (var (place, caption) in groups.Index())
            popup.myTog_itemFilter.Add(PutBox(popup.Panels[InBoxFilterPopup.ItemTab], place, BoxesY + place / 2 * 42, caption));
        return content;
    }

    /// <summary>
    /// Even places go left, odd ones right. With a width of Column - 6, the left control spans
    /// -Column to -6 and the right one 6 to Column, which leaves the gap of 12.
    /// </summary>
    private static float MiddleOf(int place) => (place % 2 - .5f) * (Column + Gap / 2);

    private static TickBox PutBox(SceneObject parent, int place, float y, string caption)
    {
        var box = new TickBox { Caption = caption, Size = new(Column - Gap / 2, Theme.HitMinimum) };
        parent.Children.Add(new SceneObject(caption) { LocalPosition = new(MiddleOf(place), Height / 2 - y, 0), Components = { box } });
        return box;
    }

    /// <summary>Upper ones stand nearer, so that their lists open over what is below. The lower lists end above the buttons.</summary>
    private static NumSelector PutDropDown(SceneObject parent, int place, Criterion criterion)
    {
        const float Width = Column - Gap / 2;
        // Heights count up from the middle, so the first row is at 196 - 110 = 86 and the second
        // at 6.
        var (x, y) = (MiddleOf(place), Height / 2 - DropDownsY - place / 2 * DropDownStep);
        var selector = new NumSelector { m_strList = OptionsOf(criterion), m_bUseTextId = true };
        parent.Children.Add(At(x - Width / 2, y, TextLine.Left(TextDataManager.Change(criteria[(int)criterion]), TextStyles.Label, Width)));
        var choice = DropDownLayout.Create(selector, Width, shown: place < 2 ? 5 : RowsAboveButtons);
        parent.Children.Add(Place(x, y - 36, choice, z: place / 2 * 2 - 4));
        return selector;
    }
}
