namespace Zel.Server;

/// <summary>The computer-run clubs that a new world is filled with, so that nobody plays alone.</summary>
internal sealed class Population(Database database, WorldClock clock)
{
    private const int ClubsPerTown = 8;

    /// <summary>Founds the clubs town by town, where there are none yet. Players may come in between.</summary>
    public async Task Grow(CancellationToken ending)
    {
        var settled = database.Read(sql => sql.All<int>($"select distinct hometown_id from clubs where is_computer = 1"));
        var empty = HometownDataManager.AllData.Where(town => !settled.Contains(town.id));
        foreach (var town in empty.TakeWhile(_ => !ending.IsCancellationRequested))
            await database.Write(sql => Settle(new Work(sql, clock.Now), town)).ConfigureAwait(false);
    }

    /// <summary>The clubs of a town, the weakest first: most play low, a few in the leagues that everybody talks of.</summary>
    private static int Settle(Work work, HometownData town)
    {
        var names = MakeNames(town, work.Dice);
        for (var place = 0; place < ClubsPerTown; place++)
        {
            var height = (place + work.Dice.NextDouble()) / ClubsPerTown;
            var league = LeagueDataManager.AllData[(int)(height * height * LeagueDataManager.Count)];
            new ComputerClub(work, work.Dice, league).Found(names[place], town);
        }
        Titles.HandToComputerClubs(work);
        return ClubsPerTown;
    }

    private static string[] MakeNames(HometownData town, Random dice)
    {
        var limit = Work.Constant("LENGTH_CLUB_NAME");
        var all = ClubNameDataManager.AllData
            .Select(word => word.type_id == ClubNameData.TYPE.BACK ? word.name + town.name : town.name + word.name)
            .ToArray();
        var names = all.Where(name => name.Length <= limit).ToArray();
        dice.Shuffle(names);
        // A town may have too few that are short enough.
        return [.. names, .. all.Except(names).OrderBy(name => name.Length)];
    }
}
