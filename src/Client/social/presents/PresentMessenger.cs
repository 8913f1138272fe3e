using Zel.Footballers;
using Zel.Network;

namespace Zel.Social;

/// <summary>Asks the server what the club could give away, and what ties each of its footballers.</summary>
public sealed class PresentMessenger(RequestGuard guard)
{
    /// <summary>The first that holds is named.</summary>
    private static readonly (FootballerInfoType State, string Text)[] ties =
    [
        (FootballerInfoType.NORMAL_STAMEN, "C_PRESENT_STATE_START_MEMBER"),
        (FootballerInfoType.CUP_PLAYER, "C_PRESENT_STATE_CUP_MEMBER"),
        (FootballerInfoType.LEGEND_PLAYER, "C_PRESENT_STATE_LEGEND_MEMBER"),
        (FootballerInfoType.REALTIME_PLAYER, "C_PRESENT_STATE_REALTIME_MEMBER"),
        (FootballerInfoType.TRADE, "C_PRESENT_STATE_TRADE"),
    ];

    private Dictionary<int, ItemGift>? mItemGifts;

    public delegate void OnMessageCompletedCallback(Dictionary<int, ItemGift> itemGifts);

    /// <summary>Called when the player has closed the dialog of the failure.</summary>
    public delegate void OnMessageFailedCallback(Message reply);

    /// <summary>The club's footballer that an entry names, who takes over its state; null for an item, or a man who is gone.</summary>
    public static OwnedFootballerData? FindFootballer(ItemGift gift)
    {
        if (gift.type == ItemType.ITEM.GetLabel()) return null;
        var kind = gift.type == ItemType.PC_FOOTBALLER.GetLabel() ? OwnedFootballerType.Pc : OwnedFootballerType.Barcode;
        var footballer = GameStateManager.SearchOwnedFootballerData(kind, gift.id);
        footballer?.commonData?.Present_sale_state = gift.state;
        return footballer;
    }

    /// <summary>The key of what ties a footballer, his lock or what the last gift list told; null when nothing does.</summary>
    /// <param name="notGiftable">The key for one who is free, but may not be given away.</param>
    public static string? ReasonOf(OwnedFootballerData footballer, string? notGiftable = null) =>
        (FootballerLock.IsOn(footballer) ? FootballerLock.Reason : null)
        ?? ties.FirstOrDefault(tie => footballer.commonData!.IsState(tie.State)).Text
        ?? (footballer.commonData!.Present_sale_state > 0 ? notGiftable : null);

    /// <summary>All entries, numbered from 0; null until a fetch has succeeded, and from the start of the next one.</summary>
    public Dictionary<int, ItemGift>? getItemGifts() => mItemGifts;

    /// <summary>Fetches page after page until one is short.</summary>
    /// <param name="count">The entries on a page.</param>
    public void sendGetGifts(int count, OnMessageCompletedCallback callback, OnMessageFailedCallback? callbackFaile = null)
    {
        var gifts = new Dictionary<int, ItemGift>();
        mItemGifts = null;
        FetchPage();

        void FetchPage() =>
            guard.Fetch(done => new MessageGetGifts(done, count, gifts.Count), TakePage, failed: reply => callbackFaile?.Invoke(reply));

        void TakePage(MessageGetGifts page)
        {
            foreach (var gift in page.ItemGifts!.Values) gifts.Add(gifts.Count, gift);
            if (count > 0 && page.ItemGifts.Count == count) FetchPage();
            else callback(mItemGifts = gifts);
        }
    }
}
