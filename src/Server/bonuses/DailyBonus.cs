using Zel.Network;

namespace Zel.Server;

/// <summary>What a club gets for coming back.</summary>
internal static class DailyBonus
{
    /// <summary>The lists of rewards: one a day of the week from Monday, and some for the nth day of play.</summary>
    private const int Monday = 11, FirstCounted = 1000;

    private const string Purpose = "bonus";

    /// <summary>Counts the day of the founding, which has a welcome of its own.</summary>
    public static void Begin(Work work, Account account)
    {
        OnceADay.Claim(work, account.user_id, Purpose);
        (account.login_day, account.login_count) = (work.Day, 1);
    }

    /// <summary>Counts the day and puts its rewards into the in-box; none when the club was here today already.</summary>
    public static List<LoginBonusItemData> Give(Work work, Account account)
    {
        var isNew = OnceADay.Claim(work, account.user_id, Purpose) && account.login_day < work.Day;
        account.login_day = work.Day;
        if (!isNew) return [];
        account.login_count++;
        var weekday = ((int)DateOnly.FromDayNumber(work.Day).DayOfWeek + 6) % 7;
        int[] lists = [Monday + weekday, FirstCounted + account.login_count];
        var bonus = lists.SelectMany(LoginBonusItemDataManager.MakeItemList).ToList();
        foreach (var item in bonus) InBox.Put(work, account.user_id, InBoxReason.LOGIN, item.item_id, item.amount);
        return bonus;
    }
}
