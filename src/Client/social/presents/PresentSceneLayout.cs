/*
 * Builds the tree of the present box around a given PresentScene, and makes the rows of its
 * footballer tab. Create makes the tabs first, because both the tab bar and the body are laid out
 * from them, then the frame, and last the content area. It hands Tabs and Content to the scene,
 * which uses both as soon as it opens, so Create has to run before the window is opened. Each tab
 * has its own detail panel, wrapped in a sender that is bound to the same box.
 */
using Zel.Acquisition;
using Zel.Engine;

namespace Zel.Social;

/// <summary>A window as large as the smallest canvas, so that the panels of the item screens have the room that they have there.</summary>
internal static class PresentSceneLayout
{
    private const float Width = 944, Height = 616, Margin = 24, HeadLine = 42, TabsLine = 100, BodyTop = 132, FriendLeft = 232;

    public static SceneObject Create(PresentScene box)
    {
        // The order must follow PlayerTab to EmblemTab, since the scene uses one number for the
        // tab and for its list: lists[2] holds the avatars and goes to the third panel here.
        box.Tabs = new(
            ("C_PRESENT_TAB_PLAYER", new ItemTabPanelPlayer(Sending(new ItemTabPanelChildPlayerDetail()), CreateRow)),
            ("C_ITEM_TAB_ITEM", new ItemTabPanelItem(Sending(new ItemTabPanelChildItemDetail()))),
            ("C_ITEM_TAB_AVATAR", new ItemTabPanelAvatar(Sending(new ItemTabPanelChildAvatarDetail()))),
            ("C_ITEM_TAB_EMBLEM", new ItemTabPanelEmblem(Sending(new ItemTabPanelChildEmblemDetail()))));
        foreach (var tab in box.Tabs.Skip(1)) tab.mNothing.Say("gift", "C_PRESENT_LABEL_NOTHING");

        var tree = new SceneObject("Present box") { ActiveSelf = false, Components = { box, new WindowMotion() } };
        var window = new Area(tree) { Size = new(Width, Height) };
        // Half its width, 60, is added to the margin of 24 when it is put in, which keeps the
        // offset at 84 if the margin stays and changes it with the size.
        var exit = new LabelButton { Size = new(120, Theme.TabHeight), textId = "C_COMMON_BUTTON_CLOSE", Clicked = box.Cancel };
        window.Put(Edge.Middle, 0, 0, Piece.At(0, 0, new Panel { Fill = Theme.Well, Radius = Theme.WindowRadius, Size = window.Size }))
            .Put(Edge.TopLeft, Margin, HeadLine, TextLine.Left(TextDataManager.Change("C_PRESENT_TITLE"), TextStyles.Title, 200))
            .Put(Edge.TopLeft, FriendLeft, HeadLine, new ClubRowHead(box.Friend) { NameWidth = 400 })
            .Put(Edge.TopRight, Margin + exit.Size.X / 2, HeadLine, exit)
            .Put(Edge.Middle, 0, 0, box.Failure);

        // Failure is put into the window and not in here, so it can still be seen while the scene
        // hides this area. The width is 944 - 2 * 24 = 896.
        var content = window.Inside("Content", size => (Margin, 0, size.X - 2 * Margin, size.Y));
        content.Put(Edge.TopLeft, box.Tabs.Bar.Size.X / 2, TabsLine, box.Tabs.Bar);
        box.Tabs.PutInto(content.Inside("Body", size => (0, BodyTop, size.X, size.Y - BodyTop - Theme.RowGap)));
        box.Content = content.Root;
        return tree;

        PresentTabPanelChildCommon Sending(ItemTabPanelChild detail) => new(box, detail);
    }

    private static SceneObject CreateRow(OwnedFootballerData man, Action choose)
    {
        // A man with a reason against him gets a barred row without a button, so choose cannot be
        // reached from it.
        if (PresentMessenger.ReasonOf(man, "C_PRESENT_STATE_NOT_GIFT") is { } reason) return OfferRow.Barred(man, reason);
        var text = GameStateManager.TeamData.Value!.subPlayers.Contains(man.id) ? "C_PRESENT_BUTTON_BENCH" : "C_PRESENT_BUTTON_RERERVE";
        return OfferRow.Create(
            man, new LabelButton { Icon = "gift", Size = new(OfferRow.EndWidth, Theme.ButtonHeightInRow), textId = text, Clicked = choose },
            choose);
    }
}
