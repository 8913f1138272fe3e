using Zel.DataBase;
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// What clubs have of the tables. Without its row their players could not sign in, or a page that shows it would break off, so the rows of
/// what was ever given away stay.
/// </summary>
internal static class Belongings
{
    /// <summary>Whoever takes last season's footballers away need not read them all.</summary>
    private const int MostIds = 10;

    /// <summary>Until it is done, what waits in an in-box or came out of a machine may never have been there.</summary>
    private static readonly string Clearing = Agenda.KindOf(typeof(InBox.Clearing));

    private static readonly (IManagerBase Table, FormattableString Ids)[] Kinds =
    [
        (ItemDataManager.Instance,
            $"""
            select item_id from items union select item_id from trade_items union select item_id from cup_prizes
            union select item_id from drawn_items where not exists (select * from agenda where kind = {Clearing})
            union select target_id from box where target_type = {ItemType.ITEM} and (received_at is not null or not exists
                (select * from agenda where kind = {Clearing}))
            """),
        (PcFootballerDataManager.Instance,
            $"""
            select footballer_id from footballers where footballer_type <> {OwnedFootballerType.Barcode}
            union select footballer_id from cup_prizes union select pc_footballer_id from drawn_footballers
            union select target_id from box where target_type = {ItemType.PC_FOOTBALLER} and (received_at is not null or not exists
                (select * from agenda where kind = {Clearing}))
            """),
        (SkillDataManager.Instance,
            $"""
            select skill_id1 from footballers union select skill_id2 from footballers union select skill_id3 from footballers
            union select skill_id1 from pitchwrights union select skill_id2 from pitchwrights union select skill_id3 from pitchwrights
            """),
        (FormationDataManager.Instance, $"select distinct formation_id from teams"),
        (TacticalTrainingDataManager.Instance, $"select tactical_training_id from trainings union select tactical_training_id from clubs"),
        (EmblemDataManager.Instance, $"select distinct emblem_id from clubs"),
        (HometownDataManager.Instance, $"select distinct hometown_id from clubs"),
        (LeagueDataManager.Instance, $"select distinct league_id from clubs"),
        (ClubLevelDataManager.Instance, $"select distinct level from clubs"),
    ];

    /// <summary>In words, which tables lack some of it.</summary>
    /// <param name="isEdited">whether a table may have lost rows; it takes a while to look through all clubs</param>
    public static List<string> FindFaults(Sql sql, Func<IManagerBase, bool> isEdited) =>
    [
        .. from kind in Kinds
           where isEdited(kind.Table)
           let lost = sql.All<int>(kind.Ids).FindAll(id => id > 0 && !kind.Table.Contains(id))
           where lost.Count > 0
           select $"the table {kind.Table.DatabaseName} is faulty: it lacks {string.Join(", ", lost.Take(MostIds))}, which clubs have",
    ];
}
