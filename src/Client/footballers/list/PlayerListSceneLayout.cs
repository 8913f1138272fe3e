/*
 * Builds the objects of the footballer list and wires them to a PlayerListScene. Create makes the
 * scene with its controls, hangs these in the page's head, body and side, and returns a camera and
 * the page. The first tab travels only through the tab bar, from which the scene reads it when it
 * starts.
 */
using Zel.Engine;
using static Zel.Footballers.PlayerListScene;

namespace Zel.Footballers;

internal static class PlayerListSceneLayout
{
    private const float SideWidth = 236, ChoicesTop = 20, ChoiceHeight = 44;

    /// <summary>
    /// The order must match the values of UI_TYPE, as the chosen index is cast to it.
    /// </summary>
    private static readonly string[] tabs = ["C_PLAYERLIST_TAB_SELL", "C_PLAYERLIST_TAB_EXPORT", "C_PLAYERLIST_TAB_IMPORT"];

    public static IEnumerable<SceneObject> Create(UI_TYPE firstTab)
    {
        // Declared before it is built because the callbacks in its own initialiser capture the
        // variable; one that ran before the assignment was done would meet null.
        PlayerListScene scene = null!;
        scene = new()
        {
            playerList = new(),
            Tabs = new()
            {
                IsUpright = true, Texts = [.. tabs.Select(TextDataManager.Change)], Selected = (int)firstTab,
                Chosen = tab => scene.ClickTab((UI_TYPE)tab),
            },
            Pages = new() { Turned = page => scene.OnClickPage(page) },
            newCount = TextLine.Left("", TextStyles.Label, 200),
            newFilterButton = Choice("filter", () => scene.OnClickFilter()),
            newSortButton = Choice("arrows-sort", () => scene.OnClickSort()),
            newSearchButton = Choice("search", () => scene.OnClickSearch()),
            Places = new(SideWidth - 2 * Theme.RowPadding),
        };

        var page = new PageFrame { Title = "C_MENUBAR_LABEL_PLAYERLIST", SideWidth = SideWidth, Tabs = scene.Tabs };
        page.Head.Put(Edge.Left, 0, 0, scene.newCount).Put(Edge.Right, PagerBar.Width / 2, 0, scene.Pages);
        page.Body.Fill(scene.playerList);
        page.Side.Put(Edge.BottomLeft, Theme.RowPadding, Theme.RowGap, scene.Places);
        PutChoice(0, "Position", scene.newFilterButton);
        PutChoice(1, "Order", scene.newSortButton);
        PutChoice(2, "Search", scene.newSearchButton, new Abridged());
        return [InterfaceCamera.Create(), page.Create(scene)];

        void PutChoice(int line, string name, params Component[] button) => page.Side.Put(
            Edge.Top, 0, ChoicesTop + (line + .5f) * (ChoiceHeight + Theme.RowGap),
            new SceneObject(name) { Components = { new IconButtonFace(), button } });
    }

    [Level("PlayerList")]
    private static IEnumerable<SceneObject> Build() => Create(UI_TYPE.FOR_SELL);

    private static LabelButton Choice(string icon, Action click) =>
        new() { Icon = icon, IsLeft = true, Style = TextStyles.Body, Size = new(SideWidth, ChoiceHeight), Clicked = click };
}
