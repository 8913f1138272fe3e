/*
 * Draws one award tile: the number of clubs it takes in the corner, and the prize in the middle.
 * The caller decides whether the award is reached, which gives a raised ground and a check mark;
 * the tile has no fixed size, and its ground follows the size the caller sets.
 */
using Zel.Footballers;

namespace Zel.Social;

/// <summary>The tile of an award for invitations: an item, or a footballer in the club's kit.</summary>
internal static class FD_InvitePresentPanel
{
    private const float Inset = 12, Line = 18, NameWidth = 150, FigureHeight = 76;

    public static Area Create(InviteAwardData award, bool isReached)
    {
        var (tile, ground) = (new Area("Award"), new Panel { Fill = isReached ? Theme.Raised : Theme.Panel, HasBands = false });
        // One club has a text of its own, for the singular.
        var needed = award.condition_cnt == 1 ? "C_FRIEND_LABEL_ONE_CLUB" : "C_FRIEND_LABEL_CLUBS";
        tile.Put(Edge.Middle, 0, 0, Piece.At(0, 0, ground)).Fit(size => ground.Size = size)
            .Put(Edge.TopLeft, Inset, Line, TextLine.Left(TextDataManager.Format(needed, award.condition_cnt), TextStyles.Label, 100));
        if (isReached) tile.Put(Edge.TopRight, Inset + 10, Line, new Icon { Symbol = "check", Tint = Theme.Success });

        // A footballer is looked up only when item_id is 0. An item_id that isn't found therefore
        // leaves a tile with its condition but no picture, instead of showing a wrong prize.
        if (ItemDataManager.Find(award.item_id) is { } item)
            tile.Put(Edge.Middle, 0, 17, new ItemPicture(item, award.cnt) { IsTile = true, Side = 42, NameWidth = NameWidth });
        else if (award.item_id == 0 && PcFootballerDataManager.Find(award.footballer_id) is { } man)
        {
            tile.Put(Edge.Bottom, 0, 48, new FootballerPreview { Height = FigureHeight }.Show(man))
                .Put(Edge.Left, Inset + 14, 0, new PositionPlate { Position = $"{man.position_id}", Size = new(28) })
                .Put(Edge.Bottom, 0, 32, TextLine.Centre(man.name, TextStyles.ButtonInRow, NameWidth))
                .Put(Edge.Bottom, 0, 14, new Stars { Rarity = man.rarity_id, Side = 14 });
        }
        return tile;
    }
}
