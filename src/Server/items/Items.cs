namespace Zel.Server;

/// <summary>What clubs hold besides their money.</summary>
internal static class Items
{
    public static List<ItemStack> All(Work work, int userId) =>
        work.Sql.All<ItemStack>($"select item_id, cnt from items where user_id = {userId}");

    public static void Give(Work work, int userId, int itemId, int count = 1) => work.Sql.Run(
        $"""
        insert into items (user_id, item_id, cnt) values ({userId}, {itemId}, {count})
        on conflict do update set cnt = cnt + excluded.cnt
        """);

    public static bool Holds(Work work, int userId, int itemId) =>
        work.Sql.Find<int>($"select cnt from items where user_id = {userId} and item_id = {itemId}") > 0;

    /// <summary>Takes one of an item away; false when the club holds none.</summary>
    public static bool Take(Work work, int userId, int itemId) =>
        work.Sql.Run($"delete from items where user_id = {userId} and item_id = {itemId} and cnt = 1") > 0
        || work.Sql.Run($"update items set cnt = cnt - 1 where user_id = {userId} and item_id = {itemId}") > 0;
}
