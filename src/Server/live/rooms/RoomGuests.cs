using Zel.Network;

namespace Zel.Server;

/// <summary>Computer-run clubs join rooms and open their own, so that one player alone always finds a tournament.</summary>
internal static class RoomGuests
{
    /// <summary>For the rooms that they open. They join others at any stake.</summary>
    private const int HighestStake = 2;

    /// <summary>So many rooms without a stake are on offer, and as many with one.</summary>
    private const int Offered = 3;

    /// <summary>How much weaker than the player's eleven they are. So he becomes champion of eight clubs about one time in four.</summary>
    private const int Step = 14;

    /// <summary>Seconds until the first of them comes, and from one to the next.</summary>
    private static readonly (int Least, int Most) First = (8, 12), Later = (3, 6);

    /// <summary>Lets the next one be on his way, if the room wants one.</summary>
    public static void Expect(Work work, LiveRoom room)
    {
        if (FindPlayer(work, room) == null) Agenda.Drop(work, new Arrival(room.id));
        else if (Agenda.Find(work, new Arrival(room.id)) == null) Book(work, room, First);
    }

    /// <summary>Opens rooms until a player has a choice.</summary>
    public static void FillOffer(Work work, Club player)
    {
        var offer = LiveRooms.Offer(work, player.id, RoomType.Standard);
        var rules = RealtimeMatchRegulationDataManager.MakeList(LiveRules.QuickRegulation)
            .Where(row => TournamentRegulation.Of(row).Admits(player.level)).ToArray();
        var sizes = Enum.GetValues<TournamentType>();
        work.Dice.Shuffle(rules);
        work.Dice.Shuffle(sizes);
        var stakes = Enumerable.Repeat(0, Missing(offer.Count(room => room.stake == 0)))
            .Concat(Enumerable.Range(0, Missing(offer.Count(room => room.stake > 0))).Select(_ => work.Dice.Next(1, HighestStake + 1)));
        foreach (var (turn, stake) in stakes.Index())
        {
            // Not for all rules is there a club that keeps to them.
            foreach (var row in rules.Skip(turn).Concat(rules))
                if (Host(work, new() { size = sizes[turn % sizes.Length], regulation = row.id, stake = stake }, player))
                    break;
        }

        static int Missing(int there) => Math.Max(0, Offered - there);
    }

    private static bool Host(Work work, LiveRoom room, Club player)
    {
        var clubs = Choose(work, room, player.id).Take(work.Dice.Next(1, room.Seats)).ToList();
        if (clubs is not [var host, ..]) return false;
        (room.host_id, room.name) = (host.id, host.club_name + TextDataManager.Change("C_REALTIME_MATCH_DEFAULT_TOURNAMENT_NAME_SUFFIX"));
        // As though it had stood open for a while.
        LiveRooms.Open(work.At(work.Time - work.Dice.Next(room.Life / 2)), room);
        foreach (var club in clubs) RoomMembers.Admit(work, room, club);
        return true;
    }

    /// <summary>
    /// The player for whose sake the room fills up: a host who only watches comes last. Null when it takes no computer-run club now.
    /// </summary>
    private static RoomMember? FindPlayer(Work work, LiveRoom room) =>
        room is { IsGathering: true, is_private: false } && RoomMembers.Seated(work, room).Count < room.Seats
            ? RoomMembers.All(work, room).Where(member => member is { IsPresent: true, is_computer: false })
                .MinBy(member => member.is_watching)
            : null;

    /// <summary>The clubs that sit nowhere, were never in the room and keep to its rules, the matches for a player first.</summary>
    private static IEnumerable<Club> Choose(Work work, LiveRoom room, int player)
    {
        var rules = room.Rules;
        var power = Strength.OfPlayer(work, player, rules.max_rarities, rules.deck_cost) - Step;
        return work.Sql.All<int>(
            $"""
            select id from clubs
            where is_computer = 1 and level >= {rules.min_level} and ({rules.max_level} = 0 or level <= {rules.max_level}) and id not in (
                select user_id from live_members join live_rooms on live_rooms.id = room_id
                where room_id = {room.id}
                    or (presence = {Presence.Present} and state in ({TournamentState.Preparing}, {TournamentState.InProgress})))
            order by max({Strength.Close}, abs(power - {power})), random()
            """).Where(id => LiveDecks.Fits(work, room, Teams.Find(work, id)!)).Select(id => Clubs.Get(work, id));
    }

    private static void Book(Work work, LiveRoom room, (int Least, int Most) wait) =>
        Agenda.After(work, work.Dice.Next(wait.Least, wait.Most + 1), new Arrival(room.id));

    [Deed("join room")]
    internal sealed record Arrival(int Room) : IDeed
    {
        public void Do(Work work)
        {
            var room = LiveRooms.Get(work, Room);
            if (FindPlayer(work, room) is not { } player) return;
            if (Choose(work, room, player.user_id).FirstOrDefault() is not { } club) return;
            RoomMembers.Admit(work, room, club);
            Book(work, room, Later);
            Lobby.Review(work, room);
        }
    }
}
