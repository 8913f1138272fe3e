using System.Globalization;

namespace Zel.Network;

/// <summary>Asks which combinations are open to the club.</summary>
public class MessageGetItemCombineList(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetItemCombineList, callback, callbackErrorDialog)
{
    public List<ICombineData> mylst_itemCombine { get; } = [];

    protected override bool CallbackNetworkContent(bool success, JsonObject? data, StatusCode statusCode)
    {
        if (!success) NetworkManager.Host.ShowWarning(statusCode.GetText());
        return base.CallbackNetworkContent(success, data, statusCode);
    }

    protected override void Read(Payload reply) => mylst_itemCombine.AddRange(reply.Map(Key.combine_list)
        .Select(recipe => new ICombineData(int.Parse(recipe.Key, CultureInfo.InvariantCulture), Payload.ToInt(recipe.Value))));
}

/// <summary>Combines items into something new.</summary>
public class MessagePlayItemCombine(Message.Callback? callback, int recipe, string ingredients, int quantity)
    : RestMessage(Command.PlayItemCombine, callback)
{
    public StatusCode myStatusCode => StatusCode;
    public UserData? UserData { get; private set; }

    /// <summary>What was made: entries of type, id and count, as "1:20:3;2:7:1".</summary>
    public string myResultString { get; private set; } = "";

    /// <summary>How often the recipe can still be used, -1 when there is no limit.</summary>
    public int myRemainCount { get; private set; } = -1;

    protected override JsonObject Body => new()
    {
        [Key.item_combine_id] = recipe,
        [Key.consume_item_dataString] = ingredients,
        [Key.quantity] = quantity,
    };

    protected override void Read(Payload reply)
    {
        UserData = reply.RecordOrNull<UserData>(Key.user);
        myResultString = reply.Get<string>(Key.result_items);
        myRemainCount = reply.Has(Key.remainCount) ? reply.Int(Key.remainCount) : -1;
    }
}

/// <param name="myId">The recipe.</param>
/// <param name="myRemain">How often it can still be used.</param>
public record ICombineData(int myId, int myRemain);
