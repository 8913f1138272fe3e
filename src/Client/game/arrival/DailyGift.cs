namespace Zel;

/// <summary>One thing that a club gets for coming back: the words for it, and its picture if it has one.</summary>
internal sealed record DailyGift(string Text, PictureName? Picture)
{
    /// <summary>From this id on a reward is a footballer.</summary>
    private const int FirstFootballer = 10_000_000;

    public static List<DailyGift> Of(LoginBonus bonus)
    {
        var gifts = bonus.item_id.Zip(bonus.item_amount, Of).OfType<DailyGift>().ToList();
        if (bonus.friendPoint > 0) gifts.Insert(0, FriendPoints(bonus.friendPoint));
        return gifts;
    }

    /// <summary>Shows it in a dialog of rewards.</summary>
    public void Show(Action next)
    {
        var dialog = DialogManager.Instance.CallAppliDialog(
            Text, SystemDialog.AppearanceType.Present, SystemDialog.ButtonType.Ok, (_, _) => next());
        if (Picture is { } picture && dialog.IsAlive) dialog.SetImage(Pictures.Load(picture));
    }

    /// <summary>Null for a reward that no table knows.</summary>
    private static DailyGift? Of(int id, int amount)
    {
        if (id >= FirstFootballer)
            return PcFootballerDataManager.GetPcFootBaller(id % FirstFootballer) is { } footballer ? Thing(footballer.name, null) : null;
        if (ItemDataManager.Find(id) is not { } item) return null;
        return item.category_id == ItemCategoryId.FRIEND_POINT ? FriendPoints(amount) : Thing(item.name, item.Icon);

        DailyGift Thing(string name, PictureName? picture) => new(TextDataManager.Format("C_LOGINBONUS_GET_ITEM", name, amount), picture);
    }

    private static DailyGift FriendPoints(int points) => new(
        TextDataManager.Format("C_LOGINBONUS_GET_FRIEND_POINT", points),
        ItemDataManager.AllData.FirstOrDefault(item => item.category_id == ItemCategoryId.FRIEND_POINT)?.Icon);
}
