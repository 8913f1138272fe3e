namespace Zel.Server;

/// <summary>Whom the seasoned club keeps in its centre, whom it lends, and what it may call itself.</summary>
internal static class SeasonedCenter
{
    /// <summary>The last two still have to wait.</summary>
    private static readonly int[] MinutesThere = [9000, 4000, 1500, 330, 20];

    [Seasoning]
    private static void Store(Work work, Club club)
    {
        var signed = Footballers.All(work, club.id).Select(man => man.footballer_id).ToHashSet();
        var people = PcFootballerDataManager.AllData.Where(person => !signed.Contains(person.id)).DistinctBy(person => person.rarity_id);
        foreach (var (person, minutes) in people.Zip(MinutesThere))
        {
            var man = Footballers.Make(person, club.id);
            man.footballer_type = OwnedFootballerType.Center;
            Footballers.Add(work.At(work.Time - (minutes * 60)), man);
        }
    }

    [Seasoning]
    private static void Lend(Work work, Club club) =>
        work.Sql.Run($"update footballers set is_cup_helper = 1 where id = {Teams.Find(work, club.id)!.fieldPlayers[^1]}");

    [Seasoning]
    private static void Honour(Work work, Club club) => work.Sql.Run(
        $"insert into nicknames (user_id, nickname, created_at) values ({club.id}, 'Pride of the bay', {work.Now.AddDays(-12)})");
}
