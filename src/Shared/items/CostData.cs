namespace Zel;

/// <summary>One of the things that a recipe uses up.</summary>
[JsonSerializable]
public class CostData
{
    public ItemCombineDataManager.CONSUME_TYPE target_type;

    /// <summary>An item, a footballer of the catalogue, or the level of a skill ball.</summary>
    public int target_id;

    /// <summary>Counts for items only: a footballer or a ball is always one.</summary>
    public int cnt;

    /// <summary>Whether an item is a skill ball that pays this cost.</summary>
    public bool IsPaidBy(ItemData ball) => target_type == ItemCombineDataManager.CONSUME_TYPE.SKILL_BALL
        && ball.category_id == ItemCategoryId.SKILL_BALL && ball.id % 10 == target_id;
}
