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

    /// <summary>Lets a new club of any town play all its matches until it is out.</summary>
    /// <returns>how far it came, and how many clubs of its own area it found in its first group</returns>
    public (int RoundsPassed, int Neighbours) PlayCup(CupRound[] rounds, int level, int league)
    {
        sql.Run($"begin");
        var work = new Work(sql, clock.Now);
        var club = Found(work, level, league);
        // Who goes up about every week is as strong as the clubs of the league above his own.
        var eleven = sql.Find<int>($"select id from clubs where is_computer = 1 and league_id = {league + 1} order by random()");
        if (rounds[0].NeedsDeck) SignUp(work, club, eleven, rounds[0]);
        var passed = CupRun.Play(work, club, rounds, other => Match.Play(LineUpOf(work, eleven), LineUpOf(work, other), dice).Difference);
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

    private static void SignUp(Work work, Server.Club club, int eleven, CupRound round)
    {
        var deck = Teams.Find(work, eleven)!;
        deck.user_id = club.id;
        Teams.Save(work, deck, TeamKind.Cup, round.Cup);
    }

    private Server.Club Found(Work work, int level, int league)
    {
        var club = Founding.Begin(work);
        Founding.Settle(club, HometownDataManager.AllData[dice.Next((int)HometownDataManager.Count)].id);
        (club.level, club.league_id) = (level, league);
        club.id = (int)sql.Insert(Clubs.Table, club);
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
