/*
 * Lets the player pick one phrase from each of several drop-downs in a window built by
 * TP_ChangeCommentLayout, which asks for a Phrases list per type.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Legend;

/// <summary>Puts a title together from three phrases. It saves nothing.</summary>
public sealed class LegendTitleSelect : TP_ChangeCommentView
{
    public static LegendTitleSelect Create() => TP_ChangeCommentLayout.Create(
        new LegendTitleSelect(), "C_STAT_TITLE_TITLES", "C_LEGEND_MESSAGE_PHRASES",
        type => new Phrases(type) { RowTemplate = DropDownLayout.CreateRow });

    private sealed class Phrases(int type) : ListGenerator
    {
        /// <summary>
        /// Filtered once and kept in table order, so an item's index finds the same row in count,
        /// text and id.
        /// </summary>
        private readonly NicknameData[] rows = [.. NicknameDataManager.AllData.Where(row => row.nickname_type == type)];

        protected override int GetListCount() => rows.Length;

        protected override int GetSelectIndex() => 0;

        protected override void SetListItem(ListItem item) =>
            (item.Data, ((LabelListItem)item).Text) = (rows[item.Index].id, rows[item.Index].text.Trim());
    }
}
