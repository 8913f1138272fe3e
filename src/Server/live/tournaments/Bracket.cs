using Zel.Network;

namespace Zel.Server;

/// <summary>
/// The knock-out of a room. Both clubs of a pair play a match of their own against the other's deck, and the goals are added.
/// </summary>
internal sealed class Bracket(Work work, LiveRoom room)
{
    /// <summary>Seconds that a pair has for its matches.</summary>
    private const int Term = 15 * 60;

    private const int MostRematches = 2;

    /// <summary>
    /// How much less than the host's eleven the clubs of the tables are worth. They play better than that tells, and so win as often as the
    /// computer-run clubs that come to a room.
    /// </summary>
    private const int Step = 33;

    private readonly List<BracketSlot> slots = work.Sql.All<BracketSlot>($"select * from live_slots where room_id = {room.id} order by id");

    public List<RoomMember> Members { get; } = RoomMembers.All(work, room);

    public BracketSlot? this[int number] => slots.Find(slot => slot.number == number);

    /// <summary>The farthest slot that a club has reached; null for one that only watches.</summary>
    public BracketSlot? SlotOf(int userId) => slots.FindLast(slot => slot.Holds(userId));

    public BracketSlot? FindById(int id) => slots.Find(slot => slot.id == id);

    public BracketSlot? PartnerOf(BracketSlot slot) => this[BracketPlan.Partner(slot.number)];

    /// <summary>Null for a club of the tables.</summary>
    public RoomMember? MemberOf(BracketSlot slot) => Members.Find(member => slot.Holds(member.user_id));

    /// <summary>
    /// Shuffles the members into the first round. Free seats go to the clubs of the tables that are the best match for the host: his league
    /// tells little of his strength, and who started early won at will. If he only watches, the first who plays counts in his place.
    /// </summary>
    public void Draw()
    {
        var seated = RoomMembers.Seated(work, room);
        var first = seated.Find(member => member.user_id == room.host_id) ?? seated[0];
        var power = Strength.OfPlayer(work, first.user_id, room.Rules.max_rarities, room.Rules.deck_cost) - Step;
        var standIns = LeagueNpcMatchDataManager.AllData.DistinctBy(row => row.npc_club_id)
            .OrderBy(row => Math.Abs(LiveDecks.PowerOf(NpcClubDataManager.Get(row.npc_club_id)) - power));
        var entrants = seated.Select(member => (Kind: OpponentType.UserTeam, Id: member.user_id))
            .Concat(standIns.Select(row => (Kind: OpponentType.NpcTeam, Id: row.id)))
            .Take(room.Seats).ToArray();
        work.Dice.Shuffle(entrants);
        foreach (var (number, (kind, id)) in entrants.Index()) Place(number, kind, id);
    }

    /// <summary>Takes the score of a club's own match. A pair that was decided meanwhile stays as it is.</summary>
    public void Report(BracketSlot slot, int goals, int conceded)
    {
        (slot.goals, slot.conceded) = (goals, conceded);
        if (!slot.IsDecided) slot.state = MatchState.Ended;
        Save(slot);
        if (slot.IsDecided) return;
        var other = PartnerOf(slot)!;
        if (other.state == MatchState.Ended) AddUp(slot, other);
        else if (IsComputer(other) && !IsComputer(slot)) Simulate(other);
    }

    /// <summary>A club leaves: it loses at once, or as soon as its opponent is known.</summary>
    public void Withdraw(int userId)
    {
        if (SlotOf(userId) is not { IsDecided: false } slot) return;
        slot.state = MatchState.Quit;
        Save(slot);
        if (PartnerOf(slot) is { } other) Decide(other, slot);
        else CancelIfDeserted();
    }

    public void Save(BracketSlot slot) => work.Sql.Save("live_slots", slot);

    [SetsRight]
    public static void PullBack(Work work) =>
        work.Sql.Run($"update live_slots set deadline = {work.Time + Term} where deadline > {work.Time + Term}");

    private bool IsComputer(BracketSlot slot) => MemberOf(slot) is not { is_computer: false };

    private void Place(int number, OpponentType kind, int id)
    {
        var isChampion = number == BracketPlan.Champion(room.Seats);
        var slot = new BracketSlot
        {
            room_id = room.id, number = number, kind = kind, entrant_id = id, deadline = work.Time + Term,
            state = isChampion ? MatchState.Won : MatchState.Waiting,
        };
        slot.id = (int)work.Sql.Insert("live_slots", slot);
        slots.Add(slot);
        if (isChampion)
        {
            LivePrizes.Award(work, room, Members, MemberOf(slot));
            End(TournamentState.Ended);
        }
        else if (PartnerOf(slot) is { } other)
        {
            if (other.state == MatchState.Quit) Decide(slot, other);
            else Open(slot, other, rematches: 0);
        }
    }

    private void Open(BracketSlot one, BracketSlot other, int rematches)
    {
        const int ShortestMatch = 30, LongestMatch = 50;
        foreach (var slot in (BracketSlot[])[one, other])
        {
            (slot.state, slot.goals, slot.conceded) = (MatchState.Waiting, null, null);
            (slot.deadline, slot.rematches) = (work.Time + Term, rematches);
            if (IsComputer(slot))
            {
                slot.KickOff();
                Agenda.After(work, work.Dice.Next(ShortestMatch, LongestMatch + 1), new FinalWhistle(room.id, slot.number));
            }
            Save(slot);
        }
        Agenda.After(work, Term, new Deadline(room.id, BracketPlan.Upper(one.number)));
    }

    private void Simulate(BracketSlot slot)
    {
        Agenda.Drop(work, new FinalWhistle(room.id, slot.number));
        var (own, other) = (LiveDecks.PowerOf(work, slot), LiveDecks.PowerOf(work, PartnerOf(slot)!));
        Report(slot, ComputerGoals.Draw(own, other, work.Dice), ComputerGoals.Draw(other, own, work.Dice));
    }

    private void AddUp(BracketSlot one, BracketSlot other)
    {
        var margin = one.goals + other.conceded - other.goals - one.conceded;
        if (margin > 0) Decide(one, other);
        else if (margin < 0) Decide(other, one);
        else if (one.rematches < MostRematches) Open(one, other, one.rematches + 1);
        else DrawLots(one, other);
    }

    private void CallTime(BracketSlot one, BracketSlot other)
    {
        (one.is_late, other.is_late) = (one.state != MatchState.Ended, other.state != MatchState.Ended);
        if (one.is_late == other.is_late) DrawLots(one, other);
        else if (other.is_late) Decide(one, other);
        else Decide(other, one);
    }

    private void DrawLots(BracketSlot one, BracketSlot other)
    {
        if (work.Dice.Next(2) == 0) Decide(one, other);
        else Decide(other, one);
    }

    private void Decide(BracketSlot winner, BracketSlot loser)
    {
        (winner.state, loser.state) = (MatchState.Won, loser.IsOut ? loser.state : MatchState.Lost);
        Save(winner);
        Save(loser);
        DropDeeds(winner);
        DropDeeds(loser);
        if (!CancelIfDeserted()) Place(BracketPlan.Next(winner.number), winner.kind, winner.entrant_id);
    }

    /// <summary>A tournament in which no player has played, and none ever will, is off.</summary>
    private bool CancelIfDeserted()
    {
        var players = Members.FindAll(member => !member.is_computer && SlotOf(member.user_id) != null);
        var isDeserted = players.Count > 0 && players.TrueForAll(player => !player.has_started && SlotOf(player.user_id)!.IsOut);
        if (isDeserted) End(TournamentState.Cancelled);
        return isDeserted;
    }

    private void End(TournamentState state)
    {
        slots.ForEach(DropDeeds);
        LiveRooms.End(work, room, state);
    }

    private void DropDeeds(BracketSlot slot)
    {
        Agenda.Drop(work, new FinalWhistle(room.id, slot.number));
        Agenda.Drop(work, new Deadline(room.id, slot.number));
    }

    [Deed("end computer's live match")]
    internal sealed record FinalWhistle(int Room, int Slot) : IDeed
    {
        public void Do(Work work)
        {
            var bracket = new Bracket(work, LiveRooms.Get(work, Room));
            bracket.Simulate(bracket[Slot]!);
        }
    }

    [Deed("live pair's deadline")]
    internal sealed record Deadline(int Room, int UpperSlot) : IDeed
    {
        public void Do(Work work)
        {
            var bracket = new Bracket(work, LiveRooms.Get(work, Room));
            bracket.CallTime(bracket[UpperSlot]!, bracket[UpperSlot + 1]!);
        }
    }
}
