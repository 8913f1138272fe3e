/*
 * Keeps the tab bar, the visible panel and the remembered tab in step. Presses on a tab and
 * changes of the side on show both end in BringIn, which alone sets the current tab.
 */
using Zel.Engine;

namespace Zel.Club;

/// <summary>The three tabs beside the pitch.</summary>
public sealed class TeamLists(TeamManager screen) : TeamPiece(screen)
{
    private bool wasScouting;

    /// <summary>In the order of the tabs.</summary>
    public enum clipItemName
    {
        STARTING,
        FORMATION,
        RESERVE,
    }

    public TabBar Tabs { get; set; } = null!;
    public required PanelManager panelManager { get; init; }
    public RemainingSlotLabel Owned { get; } = new();

    public clipItemName nowClipItem { get; private set; }

    /// <summary>The opponent's reserves are nobody's business.</summary>
    public void BringIn(clipItemName tab)
    {
        // A refused tab leaves the old one in place, and the next two lines still run, which sets
        // the tab bar back to it.
        if (tab != clipItemName.RESERVE || !teamManager.IsScouting) nowClipItem = tab;
        Tabs.Selected = (int)nowClipItem;
        panelManager.BringIn((int)nowClipItem);
    }

    protected override void Show()
    {
        // Jumps to the starters only when the side on show changes; other refreshes leave the
        // player on his tab.
        if (wasScouting != teamManager.IsScouting) BringIn(clipItemName.STARTING);
        wasScouting = teamManager.IsScouting;
        Owned.Object.ActiveSelf = !wasScouting;
        Tabs.Allow((int)clipItemName.RESERVE, !wasScouting);
    }
}
