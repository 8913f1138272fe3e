/*
 * Plays out scenes between clubs to put load on the server. All pairs a number with each scene; a
 * scene gets the Regular who acts, sends its requests through him and keeps nothing for the next
 * one. Approach, Trade and PlayQuick first ask how things stand and let the reply choose the
 * command. The scenes with rooms wrap players in LiveClub and sign each club up before it creates
 * or enters a room.
 */
using Zel.Network;
using static Zel.FriendData;
using static Zel.Network.Command;

namespace Zel.Tests;

/// <summary>What players do with each other.</summary>
internal static class SocialHabits
{
    private const int Drink = 1;

    /// <summary>What can be done about another club, by how it stands to the own one.</summary>
    private static readonly Dictionary<STATE, Command[]> Advances = new()
    {
        [STATE.STATUS_INITIAL] = [ProposeFriendships],
        [STATE.STATUS_INVITING] = [WithdrawFriendshipProposals],
        [STATE.STATUS_INVITED] = [AcceptFriendshipProposals, AcceptFriendshipProposals, DeclineFriendshipProposals],
        [STATE.STATUS_FRIEND] = [CancelFriendships],
    };

    /// <summary>
    /// The entries hold delegates only, so PickFriend runs anew each time a habit is carried out,
    /// not once when the list is built.
    /// </summary>
    public static readonly Habit[] All =
    [
        new(4, Visit),
        new(6, async regular => await regular.Ask(
            Greeting, new JsonObject { [Key.user_id] = await regular.PickFriend(), [Key.comment_id] = 1 })),
        new(5, Approach),
        new(2, async regular => await regular.Ask(SendGift, new JsonObject
        {
            [Key.to_user_id] = await regular.PickFriend(), [Key.id] = Drink, [Key.type] = ItemType.ITEM.GetLabel(),
        })),
        new(3, Trade),
        new(2, PlayTournament),
        new(1, PlayQuick),
        new(1, Browse),
    ];

    private static async Task Visit(Regular regular)
    {
        // Picked once, so that profile, squad and league figures are asked for the same club.
        var id = regular.PickOther().Id;
        await regular.Ask(GetUser, query: $"&user_id={id}");
        await regular.Ask(GetUserTeam, query: $"&user_id={id}");
        await regular.Ask(GetPitchwrights, query: "&ids=");
        await regular.Ask(GetLeagueMatchStatsOfUsers, query: $"&user_ids={id}");
    }

    private static async Task Approach(Regular regular)
    {
        var club = await regular.Player.GetClub();
        // One of the three lists is picked first and then a club from it, so a short list gets as
        // much attention as a long one if picks are even.
        var known = Regular.ReadIds(regular.Pick([club.invited_list, club.inviting_list, club.friend_list]));
        var id = regular.Roll(2) == 0 ? regular.PickOther().Id : regular.Pick(known);
        // Either way of picking can yield a club in another state than expected, so the server is
        // asked before a command is chosen.
        var state = (STATE)(await regular.Ask(GetUser, query: $"&user_id={id}")).Data.Get<int>(Key.friend_status);
        // For STATUS_INVITED, accepting stands twice among three entries, so an even pick accepts
        // two times in three. A state without an entry in Advances throws KeyNotFoundException.
        await regular.Ask(regular.Pick(Advances[state]), new JsonObject { [Key.user_id] = id });
    }

    /// <summary>The next step of the trade that he is in, or a new one.</summary>
    private static async Task Trade(Regular regular)
    {
        // Relies on there being one open trade at most: none gives null, and two would throw.
        var trade = (await regular.Ask(GetTrade)).Data.Records<TradesData>(Key.trades).SingleOrDefault();
        var goods = new TradeItemSendParameter([new() { item_id = Drink, item_count = 1 }]);
        // The comparison reads (advance == 2) != (he proposed it). At advance 1 his own proposal
        // gives false != true, so he cancels; at advance 2 it gives true != true, so he goes on to
        // the roll, where a 0 still cancels and anything else accepts. For the other club it is
        // the reverse.
        if (trade == null) await regular.Ask(ProposeTrade, goods, $"&to_user_id={await regular.PickFriend()}");
        else if (trade.advance == 2 != (trade.from_user_id == regular.Id) || regular.Roll(4) == 0)
            await regular.Ask(CancelTrade, query: $"&trade_id={trade.id}");
        else await regular.Ask(AcceptTrade, goods, $"&trade_id={trade.id}");
    }

    /// <summary>In a private room, to which he invites two newcomers and sends one of them away.</summary>
    private static async Task PlayTournament(Regular regular)
    {
        using Player first = regular.Bring(), second = regular.Bring();
        // The regular himself is the host. Only the two newcomers are disposed of at the end, as
        // his own player outlives the scene.
        var (host, guest, nuisance) = (new LiveClub(regular.Player), new LiveClub(first), new LiveClub(second));
        foreach (var newcomer in new[] { first, second }) await newcomer.Arrive();
        foreach (var club in new[] { host, guest, nuisance }) await club.SignUp();
        // The key comes from the host's reply, and the others need it to get in.
        var key = (await host.Create()).Data.Int(Key.room_key);
        await nuisance.Player.Ask(ConfirmRealtimeMatchRoomEntrance, new() { [Key.room_key] = key });
        await nuisance.Enter(key);
        // The nuisance has to be inside before it can be sent away, and is gone before the guest
        // enters and the tournament starts.
        await host.Kick(nuisance.Id);
        await guest.Enter(key);
        await guest.GetRoom();
        await guest.Ask(GetRealtimeMatchRegulation);
        await host.StartTournament();
        await host.Play(regular.Roll(5), regular.Roll(5));
        await guest.Play(regular.Roll(5), regular.Roll(5));
        await host.GetTournament();
        await guest.Leave();
        await host.Leave();
    }

    /// <summary>The room that waits for anybody, or a new one.</summary>
    private static async Task PlayQuick(Regular regular)
    {
        var (club, offer) = (new LiveClub(regular.Player), await regular.Ask(GetRealtimeQuickMatchInfo));
        await club.SignUp();
        // Any code but Success counts as no room on offer, and he then opens a public one himself.
        if (offer.Code == StatusCode.Success) await club.Enter(offer.Data.Int(Key.room_key));
        else await club.Create(isPrivate: false, change: wishes => wishes[Key.room_type] = (int)RoomType.QuickMatch);
        await club.GetRoom();
    }

    private static async Task Browse(Regular regular)
    {
        var rooms = (await regular.Ask(BrowseRealtimeMatchRooms, new JsonObject { [Key.target_type] = 1 })).Data
            .As<ResponseBrowseRealtimeMatchRooms>().public_rooms;
        var club = new LiveClub(regular.Player);
        await club.SignUp();
        await club.Enter(regular.Pick(rooms).room_key);
        await club.GetRoom();
        await club.Leave();
    }
}
