/*
 * Builds the page around a club list scene and switches between its panels. The constructor ties
 * page and scene to each other, sets up the tabs and adds the panels for friends and search;
 * further panels come from AddPanel. Tabs, panels and PANEL_TYPE share one numbering, so panels
 * have to be added in the order of that enum. Create turns the finished frame into objects.
 */
using Zel.Engine;
using static Zel.Social.ClubListScene;
using static Zel.Social.FD_UserSearchView;

namespace Zel.Social;

/// <summary>The page of a <see cref="ClubListScene"/>: counts at the left, and one panel for each tab.</summary>
internal sealed class ClubListPage
{
    private const float SideWidth = 212, SearchHeight = 56, SearchGap = 12, Bob = 5, BobSpeed = 5;

    private static readonly (SEARCH_TYPE Type, string Icon, string Text)[] searches =
    [
        (SEARCH_TYPE.LEVEL, "chart-bar", "C_FRIEND_BUTTON_LEVEL"), (SEARCH_TYPE.TOWN, "home", "C_FRIEND_BUTTON_TOWN"),
        (SEARCH_TYPE.NAME, "edit", "C_FRIEND_BUTTON_NAME"), (SEARCH_TYPE.INVAIT, "ticket", "C_FRIEND_BUTTON_CODE"),
    ];

    private readonly PageFrame frame;
    private readonly ClubListScene scene;
    private readonly List<Area> panels = [];

    /// <param name="tabs">The keys of the tabs that follow those of friends and search.</param>
    public ClubListPage(ClubListScene scene, string title, params string[] tabs)
    {
        (this.scene, scene.Page) = (scene, this);
        // The position of a key is what ClickTab later casts to PANEL_TYPE, so the first two must
        // stay in front.
        string[] keys = ["C_FRIEND_TAB_FRIENDS", "C_FRIEND_TAB_SEARCH", .. tabs];
        frame = new()
        {
            Title = title,
            SideWidth = SideWidth,
            Tabs = new() { Texts = Array.ConvertAll(keys, key => TextDataManager.Change(key)), Chosen = scene.ClickTab },
        };
        Counts.PutInto(frame.Side);
        AddPanel().Fill(friendList);
        PutSearch(AddPanel());
    }

    public FriendCounts Counts { get; } = new();
    public ListPane friendList { get; } = new() { Empty = new(ButtonKind.Primary) };
    public ListPane searchList { get; } = new() { Empty = new("search", "C_FRIEND_MESSAGE_NO_SEARCH2") };
    public Label SearchHeading { get; } = TextLine.Centre(TextDataManager.Change("C_FRIEND_MESSAGE_NO_SEARCH"), TextStyles.Heading, 400);

    /// <summary>Shows a newcomer where to begin.</summary>
    public SceneObject Mark { get; } = new("Mark") { ActiveSelf = false, IsSwitchedAlone = true, LocalPosition = new(0, 0, -10) };

    /// <summary>The next panel in the order of <see cref="PANEL_TYPE"/>.</summary>
    public Area AddPanel()
    {
        // The count before adding gives the panel its number and name; only the first one starts
        // out visible.
        var panel = new Area(new SceneObject($"{(PANEL_TYPE)panels.Count}") { ActiveSelf = panels.Count == 0, IsSwitchedAlone = true });
        panels.Add(panel);
        frame.Body.Put(Edge.Middle, 0, 0, panel.Root).Fit(size => panel.Size = size);
        return panel;
    }

    public void Show(PANEL_TYPE type)
    {
        foreach (var (index, panel) in panels.Index()) panel.Root.ActiveSelf = index == (int)type;
        // There may be more panels than tabs, and the surplus ones light the last tab: with four
        // tabs, PANEL_SPREAD2 (4) selects tab 3.
        frame.Tabs!.Selected = Math.Min((int)type, frame.Tabs.Texts.Count - 1);
    }

    public SceneObject Create() => frame.Create(scene);

    private void PutSearch(Area panel)
    {
        // 56 + 2 * 12 = 80, the strip kept free above the list.
        const float ListTop = SearchHeight + 2 * SearchGap;
        // Filtered before the loop, so that the remaining buttons share the full width.
        var offered = searches.Where(search => search.Type != SEARCH_TYPE.INVAIT || FriendRules.HasCodeSearch).ToArray();
        foreach (var (place, (type, icon, text)) in offered.Index())
        {
            var button = new LabelButton { Icon = icon, textId = text, Clicked = () => scene.ClickSearchButton(type) };
            panel.Put(Edge.Top, 0, 0, button).Fit(size =>
            {
                // The buttons share the width left after the overhang, but a step is at least 112.
                // With 800 left and four buttons the step is 200 and each button 188 wide.
                var step = MathF.Max((size.X - Slant.Overhang(SearchHeight)) / offered.Length, 2 * SearchHeight);
                button.Size = new(step - SearchGap, SearchHeight);
                // Centres the row: four buttons stand at -1.5, -.5, .5 and 1.5 steps, which at a
                // step of 200 is -300, -100, 100 and 300.
                button.Object.LocalPosition = new((place - (offered.Length - 1) / 2f) * step, (size.Y - SearchHeight) / 2 - 4, -1);
            });
            // The mark belongs to the level search, so it moves with that button when the page is
            // resized.
            if (type == SEARCH_TYPE.LEVEL) button.Object.Children.Add(Mark);
        }
        // The heading stands above the sign of the empty list.
        panel.Fill(searchList, top: ListTop).Put(Edge.Middle, 0, 112 - ListTop / 2, SearchHeading);
        Mark.Children.Add(Piece.At(0, 0, new Icon { Symbol = "arrow-down", Size = new(28), Tint = Theme.Accent }, new Bobbing()));
    }

    private sealed class Bobbing : Component
    {
        /// <summary>
        /// Swings between 23 and 33 above the button's middle, once in about 1.26 seconds.
        /// </summary>
        protected override void OnFrame() =>
            Object.LocalPosition = new(0, SearchHeight / 2 + Bob * MathF.Sin(BobSpeed * (float)World.Time), 0);
    }
}
