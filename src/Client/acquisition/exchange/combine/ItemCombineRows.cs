/*
 * Builds the list rows of the combination screen: Recipe for the list at the left, Cost for what
 * the selected recipe takes. Rows hold no state; they are made from the values passed in, so a
 * change shows only when the list is built again. Sign is shared with the large prize tile, which
 * is why it takes its side as a parameter.
 */
using Zel.Engine;
using static Zel.ItemCombineDataManager;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>The rows of recipes, and of what they use up.</summary>
internal static class ItemCombineRows
{
    /// <summary>
    /// With a Side of 40 the sign is centred at 30 and spans 10 to 50, and the words begin at 62,
    /// 12 after it.
    /// </summary>
    private const float RecipeHeight = 60, CostHeight = 50, Side = 40, SignX = 10 + Side / 2, WordsLeft = Side + 22, HoldingWidth = 132;

    public static SceneObject Recipe(ItemCombineData recipe, int remain, Action select)
    {
        var isLimited = recipe.limit_cnt > 0;
        var name = TextLine.Left(recipe.name, TextStyles.Button, 0);
        var left = TextLine.Right(isLimited ? $"{remain}/{recipe.limit_cnt}" : "", TextStyles.StatusValue, Side);
        // The width of the row is known only inside Fit, so the name starts with a width of 0 and
        // gets its real one there. In a row of 300 that is 198 beside a count of what remains, and
        // 230 without one. A recipe whose limit is used up stays in the list but is marked as not
        // available.
        return ListRow.Create(
            row => SelectionMark.PutInto(row).Fit(size => name.textWidth = size.X - WordsLeft - (isLimited ? Side : 8))
                .Put(Edge.Left, SignX, 0, Sign(recipe, Side)).Put(Edge.Left, WordsLeft, 0, name).Put(Edge.Right, 10, 0, left),
            select, isAvailable: !isLimited || remain > 0, RecipeHeight);
    }

    /// <summary>The picture of what a recipe makes. A group has one only if all its prizes are of a kind.</summary>
    public static Component Sign(ItemCombineData recipe, float side) => recipe.target_type switch
    {
        TARGET_TYPE.ITEM => new ItemArt(ItemDataManager.Get(recipe.target_id), side),
        TARGET_TYPE.PC_FOOTBALLER => Position(PcFootballerDataManager.Get(recipe.target_id), side),
        _ when recipe.GetGroup().Select(prize => ItemDataManager.Find(prize.target_id)).DistinctBy(item => item?.category_id).ToList()
            is [{ } alike] => new ItemArt(alike, side),
        _ => new Icon { Symbol = "gift", Size = new(side * .75f), Tint = Theme.Muted },
    };

    /// <param name="reason">The key of why a footballer can't be chosen.</param>
    public static SceneObject Cost(ItemCombineCostItem cost, int quantity, string? reason, Action choose)
    {
        // isChosen means that the player has to pick something for this cost, not that he has done
        // so; whether he has is told by isMet.
        var (isMet, isChosen) = (cost.isFulFilled(quantity), cost.Item is null);
        var name = TextLine.Left(cost.Words, TextStyles.Body, 0);
        var holding = TextStyles.ValueSmall with { Colour = isMet ? Theme.Text : Theme.DangerText };
        var state = TextDataManager.Change(reason ?? "C_ITEM_COMBINE_LABEL_CHOOSE");
        // A fixed item shows need and stock, in red if short. A cost to be picked shows a check
        // once it is met, and until then the reason against it or the invitation to choose.
        Component end = !isChosen ? TextLine.Right(cost.Holding(quantity), holding, HoldingWidth)
            : isMet ? new Icon { Symbol = "check", Tint = Theme.Success, Pivot = new(1, .5f) }
            : TextLine.Right(state, TextStyles.Label, HoldingWidth - Theme.RowPadding);
        // The check needs less room than words, so the name gets 80 of the 132 back: in a row of
        // 300 it may be 186 wide instead of 106. Fixed items get no click, as there is nothing to
        // pick.
        return ListRow.Create(
            row => row.Fit(size => name.textWidth = size.X - WordsLeft - HoldingWidth + (isChosen && isMet ? 80 : 0))
                .Put(Edge.Left, SignX, 0, Picture(cost)).Put(Edge.Left, WordsLeft, 0, name).Put(Edge.Right, Theme.PanelGap, 0, end),
            isChosen ? choose : null, height: CostHeight, isTouchable: isChosen);
    }

    private static SceneObject Picture(ItemCombineCostItem cost)
    {
        // A fixed item and a chosen ball are drawn alike. Ball and Footballer are both null until
        // the player picks, and then the well with the plus below is what remains.
        if ((cost.Item ?? cost.Ball) is { } item) return At(0, 0, -1, new ItemArt(item, Side));
        if (cost.Footballer is { } man) return At(0, 0, -1, Position(man.commonData!, Side));
        var well = At(0, 0, -1, new Plate { IsSlanted = false, Tint = Theme.Well, Size = new(Side) });
        well.Children.Add(At(0, 0, -.1f, new Icon { Symbol = "plus", Tint = Theme.Accent }));
        return well;
    }

    private static PositionPlate Position(CommonFootballerData person, float side) =>
        new() { Position = person.position_id.ToString(), Size = new(side) };
}
