using Zel.Network;
using CONSUME_TYPE = Zel.ItemCombineDataManager.CONSUME_TYPE;

namespace Zel;

/// <summary>A recipe: things that are combined into a new one.</summary>
public class ItemCombineData : ScheduledData
{
    public int id;
    public string name = "";

    /// <summary>Order in the list of recipes.</summary>
    public int priority;

    /// <summary>What is used up, as JSON with ' in place of " and ; in place of a comma.</summary>
    public string consume_items = "";

    /// <summary>Club money that is used up.</summary>
    public int consume_points;
    public ItemCombineDataManager.TARGET_TYPE target_type;
    public int target_id;
    public int target_cnt;

    /// <summary>How often a club may combine, below 1 for no limit.</summary>
    public int limit_cnt;

    /// <summary>How many can be made in one go. Where balls or footballers are chosen it is one.</summary>
    public int MostAtOnce => GetCosts().TrueForAll(cost => cost.target_type == CONSUME_TYPE.ITEM) ? 99 : 1;

    /// <summary>All that one combination uses up, the club money last.</summary>
    public List<CostData> GetCosts()
    {
        var json = JsonReader.Read(consume_items.Replace(';', ',').Replace('\'', '"')) as JsonObject;
        var costs = new Payload(json).Records<CostData>("list");
        if (consume_points > 0)
            costs.Add(new() { target_type = CONSUME_TYPE.ITEM, target_id = CurrencyItem.ClubMoney, cnt = consume_points });
        return costs;
    }

    /// <summary>What can be drawn, for a recipe that makes one of a group.</summary>
    public List<ItemCombineGachaData> GetGroup() => [.. ItemCombineGachaDataManager.AllData.Where(prize => prize.group_id == target_id)];
}
