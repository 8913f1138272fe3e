/*
 * Lays out an event's popup in an area of fixed height: tabs for the days on top, the list of
 * tasks between, buttons below. Both buttons come from Idle and so start disabled.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>What stands in the popup of an event: days, tasks, and the buttons for all rewards.</summary>
internal static class EventMissionLayout
{
    public const float Height = 412;

    private const float Width = PopupFrame.ContentWidth, WidestTab = 120, ButtonWidth = 200;

    public static SceneObject Create(TabBar? days, ListPane tasks, bool hasMission)
    {
        var area = new Area("Tasks") { Size = new(Width, Height) };
        if (days is not null)
        {
            // Tabs share the width but stay within 120 each; the size is set before days.Size is
            // read to place the bar.
            days.TabSize = new(MathF.Min(Width / days.Texts.Count, WidestTab), Theme.TabHeight);
            area.Put(Edge.TopLeft, days.Size.X / 2, Theme.TabHeight / 2, days);
        }
        // Half the button plus the overhang of its slant, so that the slanted end stays inside the
        // area; the same distances serve both corners.
        var (x, y) = (Slant.Overhang(Theme.ButtonHeightInRow) + ButtonWidth / 2, Theme.ButtonHeightInRow / 2);
        // The room for tabs is kept even when there are no days.
        area.Fill(tasks, top: Theme.TabHeight + 8, bottom: Theme.ButtonHeightInRow + Theme.PanelGap)
            .Put(Edge.BottomLeft, x, y, Idle("C_COMMON_MISSION_REWARD", ButtonWidth));
        if (hasMission) area.Put(Edge.BottomRight, x, y, Idle("C_COMMON_GET_ALL", ButtonWidth));
        return area.Root;
    }

    /// <summary>A button for a reward that nobody has earned.</summary>
    public static LabelButton Idle(string text, float width) =>
        new() { textId = text, Size = new(width, Theme.ButtonHeightInRow), controlIsEnabled = false };

    [Template("Popup/EVENT_MISSION")]
    private static SceneObject Popup() => new EventMissionTaskPopup().Root;
}
