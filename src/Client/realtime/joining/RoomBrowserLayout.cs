/*
 * Lays out the list of public rooms and its rows. Create makes the page with its tabs and a list
 * that is still to be filled, and RtmPanelRoomBrowser calls CreateRow for each room the server
 * names.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class RoomBrowserLayout
{
    /// <summary>
    /// The X values are distances from the right edge, so a larger one lies further left.
    /// </summary>
    private const float NameWidth = 400, SeatsX = 420, StakeX = 320, TimeX = 214, ColumnWidth = 96, ValueY = 9, CaptionY = -16;

    /// <summary>
    /// The order is part of the request: the panel sends the index of the chosen tab plus 1, so a
    /// moved entry would ask for other rooms.
    /// </summary>
    private static readonly string[] tabs = ["C_LIVE_BROWSER_ALL", "C_LIVE_BROWSER_FREE", "C_LIVE_BROWSER_STAKED"];

    public static SceneObject Create()
    {
        RtmPanelRoomBrowser panel = null!;
        var page = RealtimeMatchSceneLayout.Page(
            "C_LIVE_BROWSER", () => panel.OnClickBack(),
            tabs: new() { Texts = Array.ConvertAll(tabs, TextDataManager.Change), Chosen = _ => panel.OnClickTab() });
        var list = new ListPane { Empty = new("broadcast", "C_LIVE_BROWSER_EMPTY", "C_LIVE_CREATE", () => panel.OnClickCreate()) };
        page.Body.Fill(list, top: Theme.RowGap);
        return page.Create(panel = new() { Page = page, List = list });
    }

    /// <summary>
    /// Hands the countdown back beside the row, because it is not started here: the caller first
    /// sets what happens at its end and then calls Startup.
    /// </summary>
    public static (SceneObject Row, RtmLeftTime LeftTime) CreateRow(BrowsableRoom room, Action join)
    {
        var leftTime = new RtmLeftTime(Value("")) { IsInList = true };
        // A regulation type that the table lacks leaves the line of rules blank instead of
        // stopping the whole list.
        var rules = RealtimeMatchRegulationDataManager.Find(room.regulation_type)?.name ?? "";
        var row = ListRow.Create(
            area =>
            {
                area.Put(Edge.Left, Theme.PanelPadding, 12, TextLine.Left(room.tournament_name, TextStyles.RowName, NameWidth),
                    new Abridged())
                    .Put(Edge.Left, Theme.PanelPadding, -12, TextLine.Left(rules, TextStyles.Label, NameWidth))
                    .Put(Edge.Right, SeatsX, ValueY, Value($"{room.entry}/{room.capacity}"))
                    .Put(Edge.Right, StakeX - 14, ValueY, Value($"×{room.bet_count}"))
                    .Put(Edge.Right, StakeX + 18, ValueY, RealtimeMatchSceneLayout.Coin(24))
                    .Put(Edge.Right, TimeX, ValueY, leftTime.Create())
                    .Put(Edge.Right, 80, 0,
                        new LabelButton { Size = new(112, Theme.ButtonHeightInRow), textId = "C_LIVE_JOIN", Clicked = join });
                (float X, string Key)[] captions =
                    [(SeatsX, "C_LIVE_SEATS"), (StakeX, "C_REALTIME_MATCH_ROOM_BET_ITEM_CAPTION"),
                    (TimeX, "C_REALTIME_MATCH_TIME_LEFT_TIME_CAPTION")];
                // Captions use the same X as their values. The stake is centred as a pair: its
                // coin stands at 338 and its number at 306, around the caption at 320.
                foreach (var (x, key) in captions)
                    area.Put(Edge.Right, x, CaptionY, TextLine.Centre(TextDataManager.Change(key).Trim(), TextStyles.Time, ColumnWidth));
            },
            isTouchable: false);
        return (row, leftTime);

        static Label Value(string text) => TextLine.Centre(text, TextStyles.Value, ColumnWidth);
    }
}
