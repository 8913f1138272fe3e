using Zel.Network;

namespace Zel.Server;

/// <summary>The footballers of clubs.</summary>
internal static class Footballers
{
    public const string Table = "footballers";

    /// <summary>Those who can play: whoever is in the footballer centre is left out.</summary>
    public static List<OwnedFootballerData> All(Work work, int userId) => work.Sql.All<OwnedFootballerData>(
        $"select * from footballers where user_id = {userId} and footballer_type <> {OwnedFootballerType.Center} order by id");

    /// <summary>A footballer of the catalogue as he comes to a club.</summary>
    public static OwnedFootballerData Make(PcFootballerData person, int userId) => new(0, userId, OwnedFootballerType.Pc, person.id)
    {
        level = person.initial_level,
        can_gift = person.can_gift,
        skill_id1 = person.skill_id1,
        skill_id2 = person.skill_id2,
        skill_id3 = person.skill_id3,
    };

    public static void Add(Work work, OwnedFootballerData footballer)
    {
        footballer.updated_at = work.NowText;
        footballer.id = work.Sql.Insert(Table, footballer);
    }
}
