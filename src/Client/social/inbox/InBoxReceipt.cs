using Zel.Footballers;
using Zel.Network;
using static Zel.SystemDialog;

namespace Zel.Social;

/// <summary>The collecting of one entry, from the first check to the last word.</summary>
internal sealed class InBoxReceipt(InBoxScene scene, InBoxItemData itemData)
{
    /// <summary>The club's own copy of the entry's footballer.</summary>
    private OwnedFootballerData? Duplicate => GameStateManager.SearchOwnedFootballerData(
        itemData.target_type == ItemType.BC_FOOTBALLER ? OwnedFootballerType.Barcode : OwnedFootballerType.Pc, itemData.target_id);

    public void Start()
    {
        if (itemData.Item() is { } item)
        {
            if (Held(item) + itemData.cnt > item.HoldingLimit) TextDialogs.Warn("C_INBOX_MESSAGE_ITEM_LIMIT", item.name);
            else Receive();
        }
        else if (Duplicate is { is_extra_level: 1 } own && !MayRise(own)) TextDialogs.Warn("C_INBOX_MESSAGE_LEVELUP_LIMIT");
        else if (itemData.reason_id != InBoxReason.PRESENT) receiveStartInBox();
        else PresentDialogs.AskFee(itemData.name, itemData.ReceiveCost(), receiveStartInBox, "C_INBOX_MESSAGE_CONFIRM_CLUB_MONEY");
    }

    /// <summary>Takes the own copy beyond his top level with a stone. There are no such stones yet, so no dialog leads here.</summary>
    public void ExLevelUp() => TextDialogs.Ask(
        () => scene.mInBoxMessenger.sendReceivePlayerExLevelUp(
            itemData, InBoxRules.StoneFor(itemData.Person()!.rarity_id, stone => GameStateManager.HaveItemStack(stone)),
            (_, _) => scene.showReceivedDialog(itemData, "", exLevelFlag: true)),
        "C_INBOX_MESSAGE_EXLEVELUP_CONFIRM", itemData.name);

    private static long Held(ItemData item) => item.category_id switch
    {
        ItemCategoryId.FRIEND_POINT => GameStateManager.UserData.Value!.greeting_point,
        ItemCategoryId.ZEL_POINT => GameStateManager.UserData.Value!.Money,
        ItemCategoryId.CLUB_MONEY => GameStateManager.UserData.Value!.game_point,
        _ => GameStateManager.HaveItemStack(item.id),
    };

    /// <summary>A copy that can't be given away is good for nothing but a level, so that is always offered.</summary>
    private bool MayRise(OwnedFootballerData own) => own.level < own.levelMax || itemData.reason_id.IsRestricted();

    private void receiveStartInBox()
    {
        if (Duplicate is not { } own) Receive();
        else if (MayRise(own))
        {
            TextDialogs.Ask(
                () => scene.mInBoxMessenger.sendReceivePlayerLevelUp(itemData, TellLevel),
                "C_INBOX_MESSAGE_LEVELUP_CONFIRM", itemData.name);
        }
        // The server then says that a copy is good for nothing but a sale.
        else if (itemData.Person() is not { can_gift: not 0 }) Receive();
        else if (own.can_gift != 1) TextDialogs.Ask(() => Receive(), "C_INBOX_MESSAGE_CAN_GIFT_UPDATE", itemData.name);
        else
        {
            DialogManager.Instance.CallAppliDialog(
                TextDataManager.Change("C_INBOX_MESSAGE_NO_LEVELUP_STONE"), AppearanceType.Warning, ButtonType.OkRed, null);
        }
    }

    private void Receive(bool sendToCenter = false) => scene.mInBoxMessenger.sendReceiveUserBoxItem(
        itemData, sendToCenter, () => Tell("C_INBOX_MESSAGE_RESULT_RECEIVED", InBoxWords.NameOf(itemData)), TellLevel, OfferAnotherWay);

    private void OfferAnotherWay(MessageReceiveUserBoxItem reply)
    {
        // Who isn't in the squad is in the footballer centre.
        if (reply.IsSamePlayerExist)
        {
            var question = Duplicate is null ? "C_INBOX_MESSAGE_SALE_CONFIRM_CENTER" : "C_INBOX_MESSAGE_SALE_CONFIRM_EX";
            new InBoxSale(scene, itemData).OpenDialog(TextDataManager.Format(question, itemData.name));
        }
        else if (reply.IsRequestSendToCenter)
            CenterMove.AskIn("C_INBOX_MESSAGE_SEND_TO_CENTER_CONFIRM", itemData.name, () => Receive(sendToCenter: true));
        else TextDialogs.Ask(() => GameStateManager.GotoScene(GameScene.PlayerList), "C_INBOX_MESSAGE_JUMP_PLAYERLIST_CONFIRM");
    }

    private void TellLevel(int newLevel, bool isPresentOk) =>
        Tell(isPresentOk ? "C_GACHA_MESSAGE_LEVEL_UP_MY_GOLD_GACHA" : "C_GACHA_MESSAGE_LEVEL_UP", newLevel);

    private void Tell(string key, object value) => scene.showReceivedDialog(itemData, TextDataManager.Format(key, value));
}
