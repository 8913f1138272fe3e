using Zel.Match;
using Zel.Server;

namespace Zel.Balance;

/// <summary>A country of computer-run clubs in a file that is thrown away. No cup leaves a trace in it.</summary>
internal sealed class CupWorld : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly Random dice = new(1);
    private readonly Dictionary<int, OpponentData> elevens = [];
    private readonly WorldClock clock = new(TimeProvider.System, TimeZoneInfo.Utc);
    private readonly Sql sql;

    public CupWorld()
    {
        var file = Path.Combine(folder, "world.db");
        using (var database = new Database(file))
        {
            database.Seed(dice.Next());
            new Population(database, clock).Grow(default).Wait();
        }
        sql = new Sql(file, isReading: false) { Dice = dice };
    }

    /// <summary>Lets a club with a player play all its matches until it is out.</summary>
    /// <returns>how far it came, and how many clubs of its own area it found in its first group</returns>
    public (int RoundsPassed, int Neighbours) PlayCup(CupRound[] rounds, int level, int league)
    {
        sql.Run($"begin");
        var work = new Work(sql, clock.Now);
        var club = HandOver(work, level, league);
        if (rounds[0].NeedsDeck) Teams.Save(work, Teams.Find(work, club.id)!, TeamKind.Cup, rounds[0].Cup);
        var passed = CupRun.Play(work, club, rounds, other => Match.Play(LineUpOf(work, club.id), LineUpOf(work, other), dice).Difference);
        var neighbours = GroupTable.Of(work, Seats.Find(work, club.id, rounds[0])!.group_id)
            .Count(seat => seat.is_computer && AreaOf(seat.hometown_id) == AreaOf(club.hometown_id));
        sql.Run($"rollback");
        return (passed, neighbours);

        static int AreaOf(int town) => HometownDataManager.Get(town).area_id;
    }

    public void Dispose()
    {
        sql.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Gives a computer-run club of a league to a player.</summary>
    private Server.Club HandOver(Work work, int level, int league)
    {
        var club = Clubs.Get(work, sql.Find<int>($"select id from clubs where is_computer = 1 and league_id = {league} order by random()"));
        (club.is_computer, club.level) = (0, level);
        sql.Run($"update clubs set is_computer = 0, level = {level} where id = {club.id}");
        Accounts.Save(work, new() { user_id = club.id, device = [1], founded_at = work.Time });
        return club;
    }

    private Team LineUpOf(Work work, int club)
    {
        if (!elevens.TryGetValue(club, out var eleven))
            elevens[club] = eleven = new(Clubs.Get(work, club), Teams.Find(work, club)!, Server.Footballers.Meet(work, club), []);
        var coach = new CoachSystem(TheGame.MatchType.RepresentationGame);
        return LineUp.LoadOpposingTeam(new Team { teamSource = eleven, userOrNPC = OpponentType.UserTeam, CoachSystem = coach }, 1);
    }
}
