using Zel.Network;

namespace Zel;

/// <summary>Keeps the club's record true while replies replace it.</summary>
internal static class ClubRecord
{
    private const int FriendPointItem = 3;

    /// <summary>In stages, one after the other: a lost line is then told once.</summary>
    private static GameStateParamManager[][] Holders =>
    [
        [GameStateManager.UserData], [GameStateManager.OwnedFootballerData, GameStateManager.FomationData], [GameStateManager.ItemStack],
        [GameStateManager.LeagueMatchState, GameStateManager.LeagueMatchHistory], [GameStateManager.TrainingTeamState],
    ];

    /// <summary>
    /// Clears of missions that nobody has shown yet are known to this device alone, and friend points are an item too. When a club isn't
    /// new any more, the server has put something else into the in-box for its welcome tickets.
    /// </summary>
    public static void Adopt(UserData? held, UserData fresh)
    {
        if (held is not null && held.tutorial2 != fresh.tutorial2)
        {
            held.tutorial2.CopyFrom(fresh.tutorial2);
            fresh.tutorial2 = held.tutorial2;
        }
        // Until the founding, the lessons are ahead of what the server was told.
        if (held is not null && !fresh.IsCompletedTutorial() && fresh.tutorial != TutorialState.TUTORIAL_FINISH)
            fresh.tutorial = held.tutorial;
        GameStateManager.IncItemStack(FriendPointItem, fresh.greeting_point - GameStateManager.HaveItemStack(FriendPointItem));
        if (held is not { IsEstablished: false } || !fresh.IsEstablished) return;
        foreach (var ticket in GachaGroupDataManager.TicketsOfNewClubs) GameStateManager.ModifyItemStack(ticket, 0);
    }

    /// <summary>The server keeps friend points in the club's record alone.</summary>
    public static void AdoptStacks(Dictionary<int, ItemStack>? held, Dictionary<int, ItemStack> fresh)
    {
        if (GameStateManager.UserData.Value?.greeting_point is int points and > 0) fresh[FriendPointItem] = new(FriendPointItem, points);
    }

    public static void Refresh(Action<bool> ended, Message.CallbackErrorDialog? errorClosed, int stage = 0)
    {
        var holders = Holders[stage];
        foreach (var holder in holders) holder.GetServer(errorClosed, holder == holders[0] ? GoOn : null, force: true);

        void GoOn(bool isSuccess)
        {
            if (isSuccess && stage + 1 < Holders.Length) Refresh(ended, errorClosed, stage + 1);
            else ended(isSuccess);
        }
    }
}
