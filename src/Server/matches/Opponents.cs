using Zel.Network;

namespace Zel.Server;

/// <summary>Whom clubs can play against.</summary>
internal static class Opponents
{
    private const int Offered = 5, MostOffered = 20;

    /// <summary>So many of the clubs that were offered last can be played against.</summary>
    private const int Remembered = 100;

    /// <summary>Clubs of the same league with all that a match needs of them.</summary>
    [Answers(Command.GetLeagueMatchOpponents)]
    public static void Propose(Call call)
    {
        var (league, count) = (Clubs.Get(call, call.UserId).league_id, Math.Clamp(call.Query(Key.cnt, Offered), 1, MostOffered));
        var clubs = call.Sql.All<int>(
            $"""
            select id from clubs
            where league_id = {league} and id <> {call.UserId} and tutorial = {TutorialState.COMPLETION}
            order by random() limit {count}
            """);
        Remember(call, clubs);
        call.Answer(Key.opponents, clubs.Select(id => Show(call, id)));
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

    /// <summary>A club of the league's table, or one that it has offered and that may have changed leagues since.</summary>
    public static Opponent FindInLeague(Call call, OpponentType type, int id, int league)
    {
        var isOffered = type switch
        {
            OpponentType.UserTeam => call.Sql.Find<bool>($"select 1 from offers where user_id = {call.UserId} and opponent_id = {id}")
                && Math.Abs(Clubs.Get(call, id).league_id - league) <= 1,
            OpponentType.NpcTeam => LeagueNpcMatchDataManager.MakeList(league).Any(match => match.npc_club_id == id),
            _ => false,
        };
        if (!isOffered) throw new Refusal(StatusCode.INCONSISTENT);
        return type == OpponentType.UserTeam ? Find(call, id) : FromTable(NpcClubDataManager.Get(id));
    }

    private static void Remember(Call call, List<int> clubs)
    {
        foreach (var id in clubs) call.Sql.Run($"insert or replace into offers (user_id, opponent_id) values ({call.UserId}, {id})");
        call.Sql.Run(
            $"""
            delete from offers
            where id in (select id from offers where user_id = {call.UserId} order by id desc limit -1 offset {Remembered})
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
