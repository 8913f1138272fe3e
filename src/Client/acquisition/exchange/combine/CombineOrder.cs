namespace Zel.Acquisition;

/// <summary>A recipe as the player is about to use it: how often, and with which balls and footballers.</summary>
/// <param name="remain">How often he still may; it counts only for a recipe with a limit.</param>
internal sealed class CombineOrder(ItemCombineData recipe, int remain)
{
    public ItemCombineData Recipe => recipe;

    public int myRemain => remain;

    public int MostCount { get; } = recipe.limit_cnt > 0 ? Math.Min(remain, recipe.MostAtOnce) : recipe.MostAtOnce;

    public int myCombineCount { get; set => field = Math.Clamp(value, 1, Math.Max(MostCount, 1)); } = 1;

    public IReadOnlyList<ItemCombineCostItem> Costs { get; } = recipe.GetCosts().ConvertAll(cost => new ItemCombineCostItem(cost));

    /// <summary>The chosen balls as the request names them.</summary>
    public string Ingredients => string.Join(';', getCurrentSelection().Select(ball => $"{ball.Key.id}:{ball.Value}"));

    /// <summary>All that is given, a line each. With a footballer goes the skill that he has from a ball.</summary>
    public IEnumerable<string> Given => Costs.Where(cost => cost.Ball is null)
        .Select(cost => cost.Footballer is { } man && SkillSlots.FromBall(man) is { } skill
            ? TextDataManager.Format("C_ITEM_COMBINE_WITH_SKILL", Line(cost), skill.name)
            : Line(cost))
        .Concat(getCurrentSelection().Select(Line));

    /// <summary>What is still missing, a line each.</summary>
    public IEnumerable<string> Missing => Costs.Where(cost => !cost.isFulFilled(myCombineCount)).Select(Line)
        .Concat(getCurrentSelection().Where(ball => Spare(ball.Key) < 0).Select(Line));

    /// <summary>How many of a ball the club has beyond those that are chosen.</summary>
    public int Spare(ItemData ball) => GameStateManager.HaveItemStack(ball.id) - Costs.Count(cost => cost.Ball == ball);

    private static string Line(KeyValuePair<ItemData, int> ball) => ItemWords.NameOf(ball.Key, ball.Value);

    private string Line(ItemCombineCostItem cost) =>
        cost.Item is { } item ? ItemWords.NameOf(item, cost.Need(myCombineCount)) : cost.Words;

    private IEnumerable<KeyValuePair<ItemData, int>> getCurrentSelection() =>
        Costs.Select(cost => cost.Ball).OfType<ItemData>().CountBy(ball => ball);
}
