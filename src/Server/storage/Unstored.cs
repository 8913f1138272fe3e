/*
 * Lists the fields that may lack a column, for the check that Sql makes before it first stores a
 * type of record in a table. A field that has neither a column nor an entry here stops the write
 * with an error, so that nothing is lost unnoticed.
 */
using System.Reflection;

namespace Zel.Server;

/// <summary>The fields of stored records that need no column: they follow from others, or stand in tables of their own.</summary>
internal static class Unstored
{
    /// <summary>
    /// An entry only excuses a missing column: where the table has one of that name, the field is
    /// stored all the same. It holds for every table in which the record is kept, so a column
    /// forgotten in one of them would not be reported.
    /// </summary>
    private static readonly Dictionary<Type, string[]> Names = new()
    {
        [typeof(UserData)] =
        [
            nameof(UserData.training_point), nameof(UserData.max_training_point), nameof(UserData.seconds_to_recover_training_point),
            nameof(UserData.match_point), nameof(UserData.max_match_point), nameof(UserData.seconds_to_recover_match_point),
            nameof(UserData.legend_point), nameof(UserData.max_legend_point), nameof(UserData.seconds_to_recover_legend_point),
            nameof(UserData.friend_list), nameof(UserData.inviting_list), nameof(UserData.invited_list), nameof(UserData.greeted_list),
            nameof(UserData.friend_count), nameof(UserData.friend_inviting_count), nameof(UserData.friend_invited_count),
            nameof(UserData.invitation_count), nameof(UserData.user_box_cnt), nameof(UserData.is_newbie), nameof(UserData.nickname),
            nameof(UserData.max_footballer_cnt), nameof(UserData.clubLevelData), nameof(UserData.field_uniform),
            nameof(UserData.keeper_uniform), nameof(UserData.money), nameof(UserData.device_token), nameof(UserData.facebook_id),
            nameof(UserData.twitter_id),
        ],
        [typeof(OwnedFootballerData)] =
        [
            nameof(OwnedFootballerData.commonData), nameof(OwnedFootballerData.pcData), nameof(OwnedFootballerData.barcodeData),
            nameof(OwnedFootballerData.dynamicData), nameof(OwnedFootballerData.levelData), nameof(OwnedFootballerData.levelMax),
        ],
        [typeof(CommonFootballerData)] =
        [
            nameof(CommonFootballerData.footballer_id), nameof(CommonFootballerData.parent_footballer_id),
            nameof(CommonFootballerData.person), nameof(CommonFootballerData.nationalityData), nameof(CommonFootballerData.rarityData),
            nameof(CommonFootballerData.Present_sale_state),
        ],
        [typeof(TeamData)] =
        [
            nameof(TeamData.goalKeeper), nameof(TeamData.fieldPlayers), nameof(TeamData.subPlayers), nameof(TeamData.reserves),
            nameof(TeamData.cup_number),
        ],
        [typeof(CupAwardBase)] = [nameof(CupAwardBase.id), nameof(CupAwardBase.show_top)],
        [typeof(CupAwardData)] = [nameof(CupAwardData.cup_schedule_id)],
        [typeof(NightCupAwardData)] = [nameof(NightCupAwardData.night_cup_schedule_id)],
        [typeof(LeagueMatchHistory)] = [nameof(LeagueMatchHistory.date)],
    };

    /// <summary>
    /// Looks under the class that declares the field, which need not be the class of the record. An
    /// inherited field must therefore be listed with its base class; an entry under the derived one
    /// has no effect. Types without an entry have no excused fields.
    /// </summary>
    public static bool Has(FieldInfo field) => Names.TryGetValue(field.DeclaringType!, out var names) && names.Contains(field.Name);
}
