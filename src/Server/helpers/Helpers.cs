using Zel.Network;

namespace Zel.Server;

/// <summary>Whom clubs lend to their friends, and whom they borrow.</summary>
internal static class Helpers
{
    /// <summary>A club that names nobody lends its strongest man.</summary>
    public static IEnumerable<OwnedFootballerData> LentBy(Work work, IEnumerable<int> clubs, HelperKind kind) =>
        from club in clubs
        let best = Footballers.Meet(work, club).Values.GroupBy(man => (kind.MarkOf(man), man.GetTotal())).MaxBy(men => men.Key)?.ToList()
        where best is not null
        // The men of a computer-run club are equally strong: if it were always the first, they would all lend defenders.
        select best[club % best.Count];

    /// <summary>Who comes along to a match, the first choice first.</summary>
    /// <param name="mostStars">What the game keeps to when it chooses; 0 for any.</param>
    public static IEnumerable<OwnedFootballerData> For(Work work, int userId, HelperKind kind, int most, int mostStars = 0)
    {
        var (mode, lenders) = GetSetting(work, userId, kind);
        if (mode == IHelperSetting.Manual) return LentBy(work, lenders.Where(id => id != 0), kind).Take(most);
        return LentBy(work, Relations.Friends(work, userId).Order(), kind)
            .Where(man => mostStars == 0 || man.GetRarity() <= mostStars).OrderByDescending(man => man.GetTotal()).Take(most);
    }

    /// <summary>Who is no friend any more leaves an empty place: he has no row by which the player could remove him.</summary>
    public static (int Mode, int[] Lenders) GetSetting(Work work, int userId, HelperKind kind)
    {
        var mode = work.Sql.Find<int>($"select manual_mode from helper_settings where user_id = {userId} and kind = {kind.Id}");
        var stored = work.Sql.All<int>(
            $"select value from helper_settings, json_each(lenders) where user_id = {userId} and kind = {kind.Id} order by key");
        var (friends, lenders) = (Relations.Friends(work, userId), new int[IHelperSetting.Places]);
        foreach (var (place, id) in stored.Index()) lenders[place] = friends.Contains(id) ? id : 0;
        return (mode, lenders);
    }

    public static void SaveSetting(Work work, int userId, HelperKind kind, IHelperSetting setting) => work.Sql.Run(
        $"insert or replace into helper_settings values ({userId}, {kind.Id}, {setting.Mode}, {JsonWriter.Write(setting.Lenders)})");

    /// <param name="footballerId">0 names nobody.</param>
    public static void Lend(Work work, int userId, HelperKind kind, long footballerId)
    {
        foreach (var man in Footballers.All(work, userId))
        {
            var mark = man.id == footballerId ? 1 : 0;
            if (kind.MarkOf(man) == mark) continue;
            kind.MarkOf(man) = mark;
            Footballers.Save(work, man);
        }
    }
}
