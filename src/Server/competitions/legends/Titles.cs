namespace Zel.Server;

/// <summary>Makes the titles that clubs wear under their names: a quality, a noun, and sometimes a tail.</summary>
internal static class Titles
{
    private const int Quality = 1, Noun = 2, Tail = 3, Longest = 30, Redraws = 10, FirstTitledLeague = 5;

    /// <summary>The phrases of a title that the club does not have yet, if luck allows.</summary>
    /// <param name="stage">Its tasks may suggest the noun.</param>
    public static int[] Draw(Work work, int userId, LegendMissionsData? stage, Random dice)
    {
        var owned = work.Sql.All<string>($"select nickname from nicknames where user_id = {userId}");
        var title = Compose(stage, dice);
        for (var again = 0; again < Redraws && owned.Contains(NicknameDataManager.GetNickname(title)); again++)
            title = Compose(stage, dice);
        return title;
    }

    /// <returns>its id; it is not worn yet</returns>
    public static int Give(Work work, int userId, int[] phrases) => work.Sql.Find<int>(
        $"""
        insert into nicknames (user_id, nickname, created_at) values ({userId}, {NicknameDataManager.GetNickname(phrases)}, {work.Now})
        returning id
        """);

    /// <summary>Every third computer-run club of the higher leagues wears one. It follows from the club, so no world's dice move.</summary>
    [SetsRight]
    public static void HandToComputerClubs(Work work)
    {
        var bare = work.Sql.All<int>(
            $"select id from clubs where is_computer = 1 and league_id >= {FirstTitledLeague} and id % 3 = 0 and user_nickname_id is null");
        foreach (var id in bare)
            work.Sql.Run($"update clubs set user_nickname_id = {Give(work, id, Compose(null, new(id)))} where id = {id}");
    }

    private static int[] Compose(LegendMissionsData? stage, Random dice)
    {
        var suggested = stage is not null && dice.Next(2) == 0 ? Suggest(stage, dice) : [];
        int[] title = [Any(Phrases(Quality)), Any(suggested.Length > 0 ? suggested : Phrases(Noun))];
        if (dice.Next(3) != 0) return title;
        int[] longer = [.. title, Any(Phrases(Tail))];
        return NicknameDataManager.GetNickname(longer).Length <= Longest ? longer : title;

        int Any(int[] phrases) => phrases[dice.Next(phrases.Length)];
    }

    private static int[] Suggest(LegendMissionsData stage, Random dice)
    {
        int[] ratios = [stage.nickname_id1_ratio, stage.nickname_id2_ratio, stage.nickname_id3_ratio, stage.nickname_id4_ratio];
        var listed = LegendMissionTypesDataManager.GetData(stage.GetTasks()[ratios.DrawPlace(dice)])?.nickname_id.Split(';', ',') ?? [];
        return Array.FindAll(Phrases(Noun), id => listed.Contains($"{id}"));
    }

    private static int[] Phrases(int type) =>
        [.. NicknameDataManager.AllData.Where(row => row.nickname_type == type).Select(row => row.id)];
}
