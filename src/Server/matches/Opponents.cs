using Zel.Network;

namespace Zel.Server;

/// <summary>Whom clubs can play against.</summary>
internal static class Opponents
{
    private const int Offered = 1, MostOffered = 20;

    /// <summary>
    /// How much weaker than his eleven a player's opponents in the league are to be when he wins as often as he loses. Whoever wins all
    /// meets his equals. So most clubs win about two matches in three, as far as their league has such opponents.
    /// </summary>
    private const int Lead = 82;

    /// <summary>So many of his last league matches tell how well he does.</summary>
    private const int Form = 20;

    /// <summary>Seconds for which an offer stands: nobody shall leaf through the league for its weakest club.</summary>
    private const int Standing = 3600;

    /// <summary>So many of the clubs that were offered last can be played against.</summary>
    private const int Remembered = 100;

    /// <summary>Clubs of the same league with all that a match needs of them.</summary>
    [Answers(Command.GetLeagueMatchOpponents)]
    public static void Propose(Call call)
    {
        var (club, count) = (Clubs.Get(call, call.UserId), Math.Clamp(call.Query(Key.cnt, Offered), 1, MostOffered));
        var standing = call.Sql.All<int>(
            $"""
            select opponent_id from offers join clubs on clubs.id = opponent_id
            where user_id = {club.id} and league_id = {club.league_id} and {call.Time} - offered_at between 0 and {Standing}
            order by offers.id limit {count}
            """);
        var clubs = standing.Count < count ? standing.Union(Draw(call, club, count - standing.Count)) : standing;
        call.Answer(Key.opponents, clubs.Select(id => Show(call, id)));
    }

    /// <summary>Offers the best matches in that half of the league which the player hasn't met for longest.</summary>
    public static List<int> Draw(Work work, Club player, int count)
    {
        var league = work.Sql.All<Club>(
            $"""
            select clubs.id, is_computer, power from clubs left join offers on user_id = {player.id} and opponent_id = clubs.id
            where league_id = {player.league_id} and clubs.id <> {player.id} and tutorial = {TutorialState.COMPLETION}
            order by offers.id, random() limit {2 * MostOffered}
            """);
        var power = Strength.OfPlayer(work, player.id) - ((1 - FindForm(work, player.id)) * Lead);
        var drawn = league.Take((league.Count + 1) / 2).OrderBy(club => Math.Abs(Strength.Of(work, club) - power)).Take(count)
            .Select(club => club.id).ToList();
        Remember(work, player.id, drawn);
        return drawn;
    }

    [Answers(Command.GetFriendMatchOpponents, Reads = true)]
    public static void GetFriend(Call call) => call.Answer(Key.opponent, Show(call, call.Query(Key.user_id)));

    /// <summary>Another club, whoever runs it.</summary>
    public static Opponent Find(Call call, int userId)
    {
        if (userId == call.UserId) throw new Refusal(StatusCode.INCONSISTENT);
        var club = Clubs.Get(call, userId);
        return new(club.club_name, club.emblem_id, id => Footballers.Find(call, userId, id)?.GetNameInSafeWay() ?? "");
    }

    /// <summary>
    /// A club of the league's table, or one that it has offered. The next opponent may have moved any number of leagues meanwhile, those
    /// before him but one: nobody shall keep the weakest for higher leagues.
    /// </summary>
    public static Opponent FindInLeague(Call call, OpponentType type, int id, int league)
    {
        var isOffered = type switch
        {
            OpponentType.UserTeam => call.Sql.Find<bool>(
                $"""
                select offered_at > 0 or abs(league_id - {league}) <= 1 from offers join clubs on clubs.id = opponent_id
                where user_id = {call.UserId} and opponent_id = {id}
                """),
            OpponentType.NpcTeam => LeagueNpcMatchDataManager.MakeList(league).Any(match => match.npc_club_id == id),
            _ => false,
        };
        if (!isOffered) throw new Refusal(StatusCode.INCONSISTENT);
        return type == OpponentType.UserTeam ? Find(call, id) : FromTable(NpcClubDataManager.Get(id));
    }

    /// <summary>A match was played: the next one is against somebody else. This one's can still be saved again.</summary>
    public static void DrawAnew(Work work, int userId) => work.Sql.Run($"update offers set offered_at = 0 where user_id = {userId}");

    /// <summary>From -1, all lost, to 1, all won.</summary>
    private static double FindForm(Work work, int userId) => work.Sql.Find<double?>(
        $"""
        select avg(sign(user_score - opponent_score))
        from (select user_score, opponent_score from league_matches where user_id = {userId} order by id desc limit {Form})
        """) ?? 0;

    private static void Remember(Work work, int userId, List<int> clubs)
    {
        foreach (var id in clubs)
            work.Sql.Run($"insert or replace into offers (user_id, opponent_id, offered_at) values ({userId}, {id}, {work.Time})");
        work.Sql.Run(
            $"""
            delete from offers
            where id in (select id from offers where user_id = {userId} order by id desc limit -1 offset {Remembered})
            """);
    }

    private static Opponent FromTable(NpcClubData club) =>
        new(club.name, club.emblem_id, id => club.GetFieldPlayers().Append(club.npc_footballer_id_keeper).Contains((int)id)
            ? NpcFootballerDataManager.Get((int)id).name
            : "");

    /// <summary>A club with its deck of a kind, or with its usual line-up when it has none.</summary>
    public static OpponentData Show(Call call, int userId, TeamKind kind = TeamKind.Usual, int number = 0)
    {
        var team = Teams.Find(call, userId, kind, number) ?? Teams.Find(call, userId) ?? throw new Refusal(StatusCode.USER_NOT_FOUND);
        var footballers = Footballers.All(call, userId).FindAll(footballer => team.Contains(footballer.id));
        return new()
        {
            user = Clubs.Show(call, userId).Clone(),
            user_team = team,
            user_footballers = [.. footballers],
            pitchwrights = [.. Footballers.Pitchwrights(call, footballers)],
        };
    }
}
