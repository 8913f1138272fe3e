/*
 * Builds the picker window for one item and lays its parts out in a given area: the window's Held
 * at top left, a message and a cancel button at top right, the list in the middle and the pager
 * bar at the bottom. The bar works on the window's own filter and sort, and a change there calls
 * back into the window to draw its list again.
 */
using Zel.Engine;

namespace Zel.Acquisition;

internal static class SelectPlayerWindowLayout
{
    private const float HeadHeight = 60, HeadLine = 26, BarHeight = 60, CancelWidth = 132;

    /// <summary>Fills an area with the picker for an item.</summary>
    /// <inheritdoc cref="SelectPlayerWindow(ItemData, SelectPlayerWindow?)"/>
    public static SelectPlayerWindow Create(Area area, ItemData item, SelectPlayerWindow? last)
    {
        var window = area.Root.Add(new SelectPlayerWindow(item, last) { playerList = new(), Held = new() { NameWidth = 320 } });
        var bar =
            window.PagerBar = new() { Pager = window.footballerFilterAndSort, Changed = () => window.UpdatePlayerList(keepPlace: false) };
        var cancel =
            new LabelButton { textId = "C_COMMON_BUTTON_CANCEL", Size = new(CancelWidth, Theme.ButtonHeightInRow), Clicked = window.Close };
        var message = TextLine.Right(
            TextDataManager.Change("C_SELECTPLAYER_MESSAGE_SELECT"), TextStyles.BodyLarge with { Colour = Theme.Muted }, 280);
        // The list keeps 60 clear at the top and at the bottom, so it never lies under the heading
        // row, or under the bar, whose centre is 30 from the lower edge.
        area.Put(Edge.TopLeft, 0, HeadLine, window.Held)
            .Put(Edge.TopRight, CancelWidth + Theme.PanelPadding, HeadLine, message)
            .Put(Edge.TopRight, CancelWidth / 2 + Slant.Overhang(cancel.Size.Y), HeadLine, cancel, new EscapeKey())
            .Fill(window.playerList, top: HeadHeight, bottom: BarHeight)
            .Fit(size => bar.Width = size.X).Put(Edge.Bottom, 0, BarHeight / 2, bar);
        return window;
    }
}
