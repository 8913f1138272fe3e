using static Zel.FriendData;

namespace Zel.Server;

/// <summary>Computer-run clubs ask, accept and greet by the same rules as players, so that nobody stays without friends.</summary>
internal static class Neighbours
{
    private const int MostWaiting = 3;

    /// <summary>They accept clubs within so many levels. Friends lend footballers, and a newcomer would get the country's best.</summary>
    private const int LevelReach = 10;

    private const int Minute = 60, Hour = 60 * Minute;

    /// <summary>The greetings that claim nothing which might be untrue.</summary>
    private static readonly int[] Comments = [1, 2, 8, 9, 16, 22, 23];

    /// <summary>A club has just been founded.</summary>
    public static void Welcome(Work work, Club club) => Propose(work, club, MostWaiting);

    /// <summary>A player has come on a new day.</summary>
    public static void BeginDay(Work work, int userId)
    {
        if (!Clubs.IsOpen(work, userId)) return;
        var (club, friends) = (Clubs.Get(work, userId), Relations.Friends(work, userId).Where(id => IsComputer(work, id)).ToArray());
        work.Dice.Shuffle(friends);
        // Those that have answered a greeting since the day began count among the half.
        var greeting = friends.OrderByDescending(id => Greetings.Today(work, id).Contains(userId)).Take((friends.Length + 1) / 2);
        foreach (var friend in greeting.ToArray()) Greet(work, friend, userId);
        if (club.friend_invited_count < MostWaiting && 2 * club.TakenFriendSlots < club.FriendSlots) Propose(work, club, 1);
        Dealers.BeginDay(work, club, friends);
    }

    /// <summary>Now and then one of them enters the code of a club that has grown.</summary>
    public static void HearOfGrowth(Work work, Club club, int levelBefore)
    {
        if (club.level == levelBefore || !Clubs.IsOpen(work, club.id)) return;
        var guests = CountGuests(club.level) - work.Sql.Find<int>(
            $"select count(*) from invitations join clubs on clubs.id = user_id where inviter_id = {club.id} and is_computer = 1");
        if (guests <= 0) return;
        var clubs = work.Sql.All<int>(
            $"""
            select id from clubs where is_computer = 1 and was_invited = 0 and id <> {Invitations.InviterOf(work, club.id)}
            order by level, random() limit {guests}
            """);
        foreach (var guest in clubs) Invitations.Enter(work, guest, club.id);
    }

    /// <summary>One at every fifth level, later more: there are prizes for up to 50, which have come at level 100.</summary>
    public static int CountGuests(int level) => Math.Max(level / 5, level * level / 200);

    public static void HearProposal(Work work, int askedId, int proposerId)
    {
        if (IsComputer(work, askedId)) Agenda.After(work, work.Dice.Next(20, 90 + 1), new Acceptance(askedId, proposerId));
    }

    public static void HearGreeting(Work work, int greetedId, int senderId)
    {
        if (IsComputer(work, greetedId)) Agenda.After(work, work.Dice.Next(Minute, (5 * Minute) + 1), new Answer(greetedId, senderId));
    }

    /// <summary>
    /// Each has a rhythm of its own, from 30 hours to three days, so about half of them were there within a day. Nothing has to be
    /// stored for it, however long the server was off.
    /// </summary>
    public static string LastPlayed(Work work, Club club)
    {
        var rhythm = (30 + (club.id * 17 % 43)) * Hour;
        var visit = work.ToText(work.Time - ((work.Time + (club.id * 7919L * Minute)) % rhythm));
        return string.CompareOrdinal(visit, club.played_at) > 0 ? visit : club.played_at!;
    }

    private static bool IsComputer(Work work, int id) => work.Sql.Find<bool>($"select is_computer from clubs where id = {id}");

    private static void Propose(Work work, Club club, int count)
    {
        var near = work.Sql.All<int>($"select id from clubs where is_computer = 1 order by abs(level - {club.level}), random()");
        foreach (var id in FriendLists.Strangers(work, club.id, near).Take(count).TakeWhile(_ => Relations.HasRoom(work, club.id)))
        {
            Relations.Propose(work, id, club.id);
            ShowUp(work, id);
        }
    }

    private static void Greet(Work work, int clubId, int greetedId)
    {
        if (Greetings.Send(work, clubId, greetedId, Comments[work.Dice.Next(Comments.Length)])) ShowUp(work, clubId);
    }

    private static void ShowUp(Work work, int id) => work.Sql.Run($"update clubs set played_at = {work.Now} where id = {id}");

    [Deed("accept proposal")]
    internal sealed record Acceptance(int Club, int From) : IDeed
    {
        public void Do(Work work)
        {
            if (Relations.Between(work, Club, From) != STATE.STATUS_INVITED) return;
            if (Relations.HasRoom(work, Club) && IsNear(work)) Relations.Accept(work, Club, From);
            else Relations.End(work, Club, From);
            ShowUp(work, Club);
        }

        private bool IsNear(Work work) => Math.Abs(Clubs.Get(work, Club).level - Clubs.Get(work, From).level) <= LevelReach;
    }

    [Deed("greet back")]
    internal sealed record Answer(int Club, int To) : IDeed
    {
        public void Do(Work work)
        {
            if (Clubs.IsOpen(work, To)) Greet(work, Club, To);
        }
    }
}
