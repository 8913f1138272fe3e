/*
 * Builds the limits of a line-up for each kind of competition, from schedule rows, tournament
 * regulations, legend stages and game constants. Both kinds of cup copy columns of their row first
 * and then pass through TakeCupRules, which adds the formation and condition rules kept as text in
 * constants named after the kind and number of the cup. That text is read leniently: an absent
 * constant means no such rule, and faulty ids shorten or empty a list instead of throwing. Limits
 * that a factory does not set keep the defaults of DeckLimit.
 */
using System.Globalization;
using Zel.Network;

namespace Zel;

/// <summary>Where the limits of each kind of competition are written.</summary>
public sealed partial class DeckLimit
{
    /// <summary>
    /// The fixed length of mission_name. A stage must not yield more names than this, or the
    /// padding in OfLegendMission would throw on a negative count.
    /// </summary>
    private const int LegendMissions = 4;

    /// <summary>Matches without rules of their own.</summary>
    public static DeckLimit OfMatch() => new() { max_legend = GameConstantDataManager.Get("MAX_LEGEND_FOOTBALLER").intValue };

    public static DeckLimit OfCup(CupScheduleData cup) => new DeckLimit
    {
        deck_cost = cup.deck_cost,
        max_rarities = cup.max_rarities,
        min_barcode = cup.min_barcode,
        max_legend = cup.max_legend,
        max_duplicated_footballer = cup.max_duplicated_footballer,
        nationality = cup.nationality,
        nationality_foreigner = cup.nationality_foreigner,
        award_footballer1 = cup.award_footballer1,
        award_footballer2 = cup.award_footballer2,
        rare7_legend_num = cup.rare7_legend_num,
        rare6_legend_num = cup.rare6_legend_num,
        rare5_legend_num = cup.rare5_legend_num,
        cupConditionBonuses = ReadGroups(Find($"CUP_CONDITION_BONUS_LIMIT_{cup.cup_number}")),
        conditionBonusKey = $"C_TEAM_MESSAGE_CUP_CONDITION_BONUS_FAIL_{cup.cup_number}",
    }.TakeCupRules("CUP", cup.cup_number);

    /// <summary>
    /// Only max_legend comes from the row; the other rules hang on the displayed number, which
    /// completes the names of the constants.
    /// </summary>
    public static DeckLimit OfNightCup(NightCupScheduleData cup) =>
        new DeckLimit { max_legend = cup.max_legend }.TakeCupRules("NIGHT_CUP", cup.disp_night_cup_number);

    /// <summary>The stage that the club has reached may ask for a formation and for a number of stars.</summary>
    public static DeckLimit OfLegendMission(LegendInfo legend)
    {
        // OfMatch makes a new object at each call, so it can be changed here without touching the
        // limits of other matches.
        var limit = OfMatch();
        limit.max_duplicated_footballer = GameConstantDataManager.Get("MAX_DUPLICATED_FOOTBALLER").intValue;
        // Without data for the stage, the general limits hold and mission_name is left unset.
        if (LegendMissionsDataManager.GetStageData(legend.GetNowCircleId(), legend.stage_now) is not { } stage) return limit;
        var names = new List<string>();
        foreach (var mission in stage.GetTasks())
        {
            // The number of a mission carries its demand: 1005 asks for formation 5, and 1130 sets
            // a deck cost of 30. Others, 1100 itself among them, are skipped without a name. Of
            // two missions of one sort the later one sets the limit, though both are named.
            if (mission is > 0 and < 1100) limit.cup_formation_limit = [mission - 1000];
            else if (mission is > 1100 and < 2000) limit.deck_cost = mission - 1100;
            else continue;
            names.Add(LegendTextDataManager.Change("C_LEGEND_PIRIODO") + LegendMissionTypesDataManager.GetData(mission)?.text);
        }
        // Filled up with empty texts, so one named mission is followed by three blanks.
        limit.mission_name = [.. names, .. Enumerable.Repeat("", LegendMissions - names.Count)];
        return limit;
    }

    public static DeckLimit OfRealtimeMatch(TournamentRegulation regulation) => new()
    {
        deck_cost = regulation.deck_cost,
        max_rarities = regulation.max_rarities,
        min_barcode = regulation.min_barcode,
        max_legend = regulation.max_legend,
        rare7_legend_num = regulation.rare7_legend_num,
        rare6_legend_num = regulation.rare6_legend_num,
        rare5_legend_num = regulation.rare5_legend_num,
    };

    /// <summary>Formation ids between commas; what follows a faulty one does not count.</summary>
    public static int[] ReadFormations(string? text) =>
        [.. (text ?? "").Split(',').Select(Parse).TakeWhile(id => id != null).Select(id => id!.Value)];

    /// <summary>Groups between commas, their ids between plus signs; one faulty id spoils all.</summary>
    public static int[][] ReadGroups(string? text)
    {
        // "1+2,3" becomes [[1,2],[3]], while "1+x,3" becomes an empty list. Null or empty text
        // also ends up empty, because its one blank id cannot be parsed.
        var groups = (text ?? "").Split(',').Select(group => Array.ConvertAll(group.Split('+'), Parse)).ToArray();
        return groups.Any(group => group.Contains(null)) ? [] : Array.ConvertAll(groups, group => Array.ConvertAll(group, id => id!.Value));
    }

    private DeckLimit TakeCupRules(string kind, int number)
    {
        // For kind NIGHT_CUP and number 3 this reads NIGHT_CUP_FORMATION_LIMIT_3. The two message
        // keys below are set even when the cup has no such rule.
        cup_formation_limit = ReadFormations(Find($"{kind}_FORMATION_LIMIT_{number}"));
        cupCondition = Find($"{kind}_CONDITION_LIMIT_{number}") is { } quotas ? new CupConditionInfo(quotas) : null;
        formationKey = $"C_{kind}_FORMATION_NOT_CORRECT_{number}";
        conditionKey = $"C_TEAM_MESSAGE_{kind}_CONDITION_FAIL_{number}";
        return this;
    }

    private static string? Find(string constant) => GameConstantDataManager.GetConstantData(constant)?.stringValue;

    /// <summary>
    /// Null marks a faulty id, and the callers decide what it costs: ReadFormations keeps the ids
    /// before it, so "3,x,5" gives only 3, while ReadGroups drops everything. Spaces around a
    /// number are accepted.
    /// </summary>
    private static int? Parse(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : null;
}
