using Zel.Network;

namespace Zel.Social;

/// <summary>Sends the requests of the in-box, and books their answers in the club's records before anybody hears of them.</summary>
/// <param name="failed">Hears of a change that did not come about, once the player has been told.</param>
internal sealed class InBoxMessenger(RequestGuard guard, Action<Message> failed)
{
    private const int Everything = 99999;

    private static readonly Refusals refusals = new()
    {
        Prefix = "C_",
        [StatusCode.CANNOT_LEVELUP_FOOTBALLER_IN_CENTER] = "C_BOX_LEVELUP_FOOTBALLER_AT_CENTER",
    };

    /// <param name="isPresentOk">He could not be given away before, and can now.</param>
    public delegate void Raised(int newLevel, bool isPresentOk);

    public void sendGetUserBoxItems(Action<Dictionary<int, InBoxItemData>> done, Action missing) => guard.Fetch(
        answered => new MessageGetUserBoxItems(answered, Everything, 0, InBoxFilter.ALL),
        reply =>
        {
            GameStateManager.AdoptUser(reply.MyData);
            done(reply.InBoxItemList!);
        },
        failed: _ => missing());

    /// <param name="noPlace">Hears that the club has the footballer already, or no room for him.</param>
    public void sendReceiveUserBoxItem(
        InBoxItemData itemData, bool sendToCenter, Action received, Raised raised, Action<MessageReceiveUserBoxItem> noPlace) => guard.Send(
        answered => new MessageReceiveUserBoxItem(answered, itemData.id, sendToCenter),
        reply =>
        {
            if (itemData.Item() is { } item) ClubBooks.Stack(item, itemData.cnt);
            else Sign(reply);
            GameStateManager.AdoptUser(reply.MyData);
            received();
        },
        refusals,
        failed: failed.Invoke,
        handle: reply =>
        {
            if (reply.IsRaisedLevel) return Raise(reply.OwnedFootballer, reply.TeamData, reply.MyData, raised);
            if (!reply.IsRequestPlayerSale && !reply.IsRequestSendToCenter) return false;
            noPlace(reply);
            return true;
        });

    /// <summary>Its success has a code of its own, and so arrives as a refusal would.</summary>
    public void sendReceivePlayerLevelUp(InBoxItemData itemData, Raised raised) => guard.Send(
        answered => new MessageReceiveUserBoxItemWithLevelup(answered, itemData.id), _ => { }, refusals, failed: failed.Invoke,
        handle: reply => reply.IsRaisedLevel && Raise(reply.OwnedFootballer, reply.TeamData, reply.MyData, raised));

    public void sendReceivePlayerExLevelUp(InBoxItemData itemData, int useItemId, Raised raised) => guard.Send(
        answered => new MessageReceiveUserBoxItemWithExceedLimit(answered, itemData.id),
        reply =>
        {
            GameStateManager.DecItemStack(useItemId, 1);
            Raise(reply.OwnedFootballer, reply.TeamData, reply.MyData, raised);
        },
        refusals,
        failed: failed.Invoke);

    /// <summary>The server decides what it hands over.</summary>
    public void sendReceiveMultiUserBoxItem(Action<MessageReceiveMultiUserBoxItem> done) => guard.Send(
        answered => new MessageReceiveMultiUserBoxItem(answered, []),
        reply =>
        {
            foreach (var (id, count) in reply.ReceivedItems ?? []) ClubBooks.Stack(ItemDataManager.Get(id), count);
            GameStateManager.AdoptUser(reply.MyData);
            done(reply);
        },
        refusals,
        failed: failed.Invoke);

    /// <param name="saleReturnType">0 for money, 1 to 3 for one of a footballer's items.</param>
    /// <param name="ended">Takes the reply, or null when nothing was sold.</param>
    public void sendSellUserBoxItem(InBoxItemData itemData, int saleReturnType, Action<MessageSellUserBoxItem?> ended) => guard.Send(
        answered => new MessageSellUserBoxItem(answered, itemData.id, saleReturnType),
        reply =>
        {
            if (ItemDataManager.Find(reply.InBoxItemID) is { } item) ClubBooks.Stack(item, reply.InBoxItemCount);
            GameStateManager.AdoptUser(reply.MyData);
            ended(reply);
        },
        refusals,
        failed: reply =>
        {
            ended(null);
            failed(reply);
        });

    /// <summary>The records here know nobody of the footballer centre.</summary>
    private static void Sign(MessageReceiveUserBoxItem reply)
    {
        if (reply.OwnedFootballer is not { footballer_type: not OwnedFootballerType.Center } newcomer) return;
        if (reply.Pitchwright is { } person) GameStateManager.PitchwrightData.UpdateData(new() { [person.id] = person });
        newcomer.SetupMyTeam();
        GameStateManager.OwnedFootballerData.Value![newcomer.id] = newcomer;
        Keep(reply.TeamData);
    }

    /// <summary>False for an answer that does not tell how he is now.</summary>
    private static bool Raise(OwnedFootballerData? risen, TeamData? team, UserData? user, Raised raised)
    {
        if (risen == null) return false;
        var own = GameStateManager.SearchOwnedFootballerData(OwnedFootballerType.Pc, risen.footballer_id);
        var isPresentOk = risen.can_gift == 1 && own is { can_gift: not 1 };
        own?.ParamCopyFrom(risen);
        Keep(team);
        GameStateManager.AdoptUser(user);
        raised(risen.level, isPresentOk);
        return true;
    }

    private static void Keep(TeamData? team)
    {
        if (team == null) return;
        team.AfterSetup();
        GameStateManager.TeamData.UpdateData(team);
    }
}
