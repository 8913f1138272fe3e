/*
 * Builds the window in which a club picks its title, and the rows of its list. Create makes the
 * window before its frame, because the OK button needs the window's own handler; the rows come
 * later, when setupView hands CreateRow to the list.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Legend;

internal static class LegendTitleLayout
{
    private const float Width = 620, Height = 440, RowHeight = 56;
    private const float ListHeight = Height - WindowLayout.HeadHeight - WindowLayout.FootHeight - Theme.PanelGap;

    public static CLegendTitleHistory Create(bool hasTitles)
    {
        var window = new CLegendTitleHistory { historyList = new() { Size = new(Width - 2 * WindowLayout.Margin, ListHeight) } };
        // The list is centred between head and foot, not in the window. A head of 60 and a foot of
        // 80, say, would move it up by 10.
        WindowLayout.Create(window, Width, Height, "C_STAT_TITLE_TITLES", "",
            WindowLayout.CancelAndOk(window, window.OnClickLegendButtonOK),
            WindowLayout.ListInWell(0, (WindowLayout.FootHeight - WindowLayout.HeadHeight) / 2, window.historyList));
        if (hasTitles) return window;
        var hint = TextLine.Centre(TextDataManager.Change("C_LEGEND_LABEL_NO_TITLES"), TextStyles.Label, Width - 2 * WindowLayout.Margin);
        window.Object.Children.Add(Piece.At(0, -Theme.PanelGap, -4, hint));
        return window;
    }

    /// <summary>
    /// The box is placed by its middle, hence half its side; the name starts one padding after the
    /// box ends.
    /// </summary>
    public static SceneObject CreateRow(CNickNameData title) => ListRow.Create(height: RowHeight, fill: row => row
        .Put(Edge.Left, Theme.RowPadding + CheckBoxFace.Side / 2, 0, new CheckBoxFace())
        .Put(Edge.Left, 2 * Theme.RowPadding + CheckBoxFace.Side, 0, TextLine.Left(title.nickname, TextStyles.RowName, 320))
        .Put(Edge.Right, Theme.RowPadding, 0, TextLine.Right(title.created_at, TextStyles.Time, 132)));
}
