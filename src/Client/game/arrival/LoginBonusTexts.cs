namespace Zel;

/// <summary>Says what a club gets for coming back, one text for each thing.</summary>
internal static class LoginBonusTexts
{
    /// <summary>From this id on a reward is a footballer.</summary>
    private const int FirstFootballer = 10_000_000;

    public static List<string> Of(LoginBonus bonus)
    {
        var texts = bonus.item_id.Zip(bonus.item_amount, Of).OfType<string>().ToList();
        if (bonus.friendPoint > 0) texts.Insert(0, FriendPoints(bonus.friendPoint));
        return texts;
    }

    /// <summary>Null for a reward that no table knows.</summary>
    private static string? Of(int id, int amount)
    {
        if (id >= FirstFootballer)
            return PcFootballerDataManager.GetPcFootBaller(id % FirstFootballer) is { } footballer ? Thing(footballer.name) : null;
        if (ItemDataManager.Find(id) is not { } item) return null;
        return item.category_id == ItemCategoryId.FRIEND_POINT ? FriendPoints(amount) : Thing(item.name);

        string Thing(string name) => TextDataManager.Format("C_LOGINBONUS_GET_ITEM", name, amount);
    }

    private static string FriendPoints(int points) => TextDataManager.Format("C_LOGINBONUS_GET_FRIEND_POINT", points);
}
