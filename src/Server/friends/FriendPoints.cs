namespace Zel.Server;

/// <summary>What clubs earn by being friendly.</summary>
internal static class FriendPoints
{
    public static int Item => Work.Constant("FRIEND_POINT_ITEM_ID");

    /// <summary>Unlike other rewards, what passes the limit is lost.</summary>
    public static void Give(Work work, Club club, int points) =>
        Items.Give(work, club, Item, Math.Clamp(Work.Constant("MAX_FRIEND_POINT") - club.greeting_point, 0, points));
}
