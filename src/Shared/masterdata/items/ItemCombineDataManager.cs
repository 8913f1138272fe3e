namespace Zel;

public class ItemCombineDataManager() : ManagerBase<ItemCombineDataManager, ItemCombineData>("item_combine")
{
    /// <summary>What a recipe makes.</summary>
    public enum TARGET_TYPE
    {
        FOR_NONE = 0,
        ITEM = 1,
        PC_FOOTBALLER = 2,

        /// <summary>One of a group, drawn by weight.</summary>
        GROUP = 3,
    }

    /// <summary>What a recipe uses up.</summary>
    public enum CONSUME_TYPE
    {
        FOR_NONE = 0,
        ITEM = 1,
        PC_FOOTBALLER = 2,
        SKILL_BALL = 3,
    }

    public static ItemCombineData? GetById(int m_id) => AllData.FirstOrDefault(recipe => recipe.id == m_id);
}
