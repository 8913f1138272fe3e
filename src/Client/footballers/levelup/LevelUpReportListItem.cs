/*
 * Builds the two kinds of row for the level-up reports: a footballer with his old and new level,
 * and an award, which is either a footballer or an item. Both methods read what they need from a
 * ListItemParam and keep no state.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Footballers.LevelUpReportData;

namespace Zel.Footballers;

/// <summary>The rows of the reports' dialogs.</summary>
internal static class LevelUpReportListItem
{
    private const float Height = 48, AwardHeight = 56, LevelWidth = 40, Padding = Theme.RowPadding, Side = 44;
    private const int FriendPoints = 3;

    private static readonly TextStyle newLevel = TextStyles.Value with { Colour = Theme.Rarity(7) };

    /// <summary>
    /// Offsets count inward from the right edge: the new level, left-aligned, starts Padding + 40
    /// from it and so fills the last 40 before the padding.
    /// </summary>
    public static SceneObject Footballer(ListItemParam man) => ListRow.Create(row => row
        .Put(Edge.Left, Padding, 0, TextLine.Left(man.name, TextStyles.RowName, 244))
        .Put(Edge.Right, 140, 0, TextLine.Right(man.playingYear, TextStyles.Label, 76))
        .Put(Edge.Right, 92, 0, TextLine.Right(Text(man.oldLevel), TextStyles.ValueSmall with { Colour = Theme.Muted }, LevelWidth))
        .Put(Edge.Right, 74, 0, new Icon { Symbol = "arrow-right", Size = new(18), Tint = Theme.Muted })
        .Put(Edge.Right, Padding + LevelWidth, 0, TextLine.Left(Text(man.newLevel), newLevel, LevelWidth)),
        height: Height, isTouchable: false);

    public static SceneObject Award(ListItemParam award)
    {
        // An award that is a footballer ends here, so itemId is looked up only when footballerId
        // is 0.
        if (award.footballerId != 0) return PrizeRow.Footballer(PcFootballerDataManager.Get(award.footballerId), note: "");
        var item = ItemDataManager.Get(award.itemId);
        // Category 3 takes the key ending in FRIENDPOINT, others the one ending in ITEM; both
        // texts are given the name and then the count.
        var text = TextDataManager.Format(
            "C_LEVELUP_LABEL_LEAGUE_AWARD_" + ((int)item.category_id == FriendPoints ? "FRIENDPOINT" : "ITEM"), item.name, award.itemCount);
        return ListRow.Create(row => row
            .Put(Edge.Left, Padding + Side / 2, 0, new NamedPicture { Sign = "gift", Picture = item.Icon, Size = Side })
            .Put(Edge.Left, 2 * Padding + Side, 0, TextLine.Left(text, TextStyles.RowName, 390)),
            height: AwardHeight, isTouchable: false);
    }

    private static string Text(int level) => level.ToString(CultureInfo.InvariantCulture);
}
