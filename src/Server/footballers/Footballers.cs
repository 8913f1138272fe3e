namespace Zel.Server;

/// <summary>The footballers of clubs.</summary>
internal static class Footballers
{
    public const string Table = "footballers";

    /// <summary>Those who can play: whoever is in the footballer centre is left out.</summary>
    public static List<OwnedFootballerData> All(Work work, int userId) => work.Sql.All<OwnedFootballerData>(
        $"select * from footballers where user_id = {userId} and footballer_type <> {OwnedFootballerType.Center} order by id");

    public static List<OwnedFootballerData> InCenter(Work work, int userId) => work.Sql.All<OwnedFootballerData>(
        $"select * from footballers where user_id = {userId} and footballer_type = {OwnedFootballerType.Center} order by id");

    /// <summary>Those who can play by their ids, with who they are.</summary>
    public static Dictionary<long, OwnedFootballerData> Meet(Work work, int userId)
    {
        var footballers = All(work, userId);
        var pitchwrights = Pitchwrights(work, footballers).ToDictionary(record => record.id);
        foreach (var footballer in footballers)
        {
            footballer.SetupCommon(footballer.footballer_type == OwnedFootballerType.Barcode
                ? pitchwrights[footballer.footballer_id]
                : PcFootballerDataManager.Get(footballer.footballer_id));
        }
        return footballers.ToDictionary(footballer => footballer.id);
    }

    /// <summary>One of a club's footballers, with who he is; null when he is none.</summary>
    public static OwnedFootballerData? Find(Work work, int userId, long id) => Meet(work, userId).GetValueOrDefault(id);

    /// <summary>Who those are that were made from barcodes.</summary>
    public static List<PitchwrightData> Pitchwrights(Work work, IEnumerable<OwnedFootballerData> footballers) => Pitchwrights(
        work, footballers.Where(one => one.footballer_type == OwnedFootballerType.Barcode).Select(one => one.footballer_id));

    public static List<PitchwrightData> Pitchwrights(Work work, IEnumerable<int> ids) => work.Sql.All<PitchwrightData>(
        $"select * from pitchwrights where id in (select value from json_each({JsonWriter.Write(ids.ToList())}))");

    /// <summary>A footballer of the catalogue as he comes to a club.</summary>
    public static OwnedFootballerData Make(PcFootballerData person, int userId) =>
        Teach(person, new(0, userId, OwnedFootballerType.Pc, person.id) { level = person.initial_level, can_gift = person.can_gift });

    /// <summary>The same for one who was made from a barcode.</summary>
    public static OwnedFootballerData Make(PitchwrightData person, int userId) =>
        Teach(person, new(0, userId, OwnedFootballerType.Barcode, person.id) { level = person.initial_level, can_gift = person.can_gift });

    public static void Add(Work work, OwnedFootballerData footballer)
    {
        footballer.updated_at = work.NowText;
        footballer.id = work.Sql.Insert(Table, footballer);
    }

    public static void Save(Work work, OwnedFootballerData footballer) => work.Sql.Save(Table, footballer);

    /// <summary>For one whom nothing ties, before he leaves the squad: no line-up names him any more, and he is lent to nobody.</summary>
    public static void Dismiss(Work work, OwnedFootballerData footballer)
    {
        (footballer.is_cup_helper, footballer.is_legend_helper) = (0, 0);
        Teams.Strike(work, footballer);
    }

    public static void Remove(Work work, OwnedFootballerData footballer)
    {
        Dismiss(work, footballer);
        work.Sql.Run($"delete from footballers where id = {footballer.id}");
        Teams.FillBench(work, footballer.user_id);
    }

    [SetsRight]
    public static void PullBack(Work work) => work.Sql.Run($"update footballers set updated_at = {work.Now} where updated_at > {work.Now}");

    private static OwnedFootballerData Teach(CommonFootballerData person, OwnedFootballerData footballer)
    {
        (footballer.skill_id1, footballer.skill_id2, footballer.skill_id3) = (person.skill_id1, person.skill_id2, person.skill_id3);
        return footballer;
    }
}
