/*
 * Tests a line-up against a competition's limits and gives the warning for the first one it
 * breaks. FindBroken chains the common checks, then those for signing up or for a match, then
 * those of cups. Each check takes the limit and the deck and returns null when satisfied, so a new
 * rule needs only that shape and a place in the chain.
 */
namespace Zel;

/// <summary>The rules for line-ups, in the order in which a side is told about them.</summary>
public static class DeckRules
{
    private const int Starters = 11;

    /// <summary>
    /// The order decides what a side hears when it breaks several rules: one both too dear and
    /// short of barcodes is told only of the cost.
    /// </summary>
    private static readonly Func<DeckLimit, Deck, DeckWarning?>[] rules =
    [
        CheckCost, CheckRarity, CheckFormation, CheckFriends, CheckBarcodes, CheckDuplicates, CheckLegends, CheckNationality,
    ];

    /// <summary>
    /// These come after the checks on prizes and legends. The query is lazy, so they don't run once
    /// an earlier rule has given a warning.
    /// </summary>
    private static readonly Func<DeckLimit, Deck, DeckWarning?>[] cupRules = [CheckConditionBonus, CheckConditions];

    /// <summary>The first rule that the side breaks, or null.</summary>
    /// <param name="match_mode">A match is to begin; otherwise the side is to be signed up.</param>
    public static DeckWarning? FindBroken(DeckLimit limit, Deck deck, bool match_mode) =>
        rules.Concat(match_mode ? [CheckOwnedAwards, CheckOwnedLegends] : [CheckFieldedAwards]).Concat(cupRules)
            .Select(rule => rule(limit, deck)).FirstOrDefault(warning => warning != null);

    /// <summary>
    /// A legend mission's list of tasks takes precedence over the cost text, whose figures serve
    /// only when MissionWarning gives null.
    /// </summary>
    private static DeckWarning? CheckCost(DeckLimit limit, Deck deck) =>
        limit.deck_cost == 0 || deck.GetMaxRearityCost() <= limit.deck_cost ? null :
        MissionWarning(limit) ?? new("C_TEAM_MESSAGE_COST_OVER", limit.deck_cost, deck.GetMaxRearityCost());

    private static DeckWarning? CheckRarity(DeckLimit limit, Deck deck) =>
        limit.max_rarities == 0 || deck.GetMaxRearity() <= limit.max_rarities
            ? null
            : new("C_TEAM_MESSAGE_RARITY_OVER", limit.max_rarities, Names(deck.Starters.Where(man => man.Rarity > limit.max_rarities)));

    /// <summary>
    /// The competition's own text is used only if the text table has its key; otherwise the common
    /// one stands in.
    /// </summary>
    private static DeckWarning? CheckFormation(DeckLimit limit, Deck deck) =>
        limit.cup_formation_limit.Length == 0 || limit.cup_formation_limit.Contains(deck.FormationId) ? null :
        MissionWarning(limit) ?? new(TextDataManager.ContainsId(limit.formationKey) ? limit.formationKey : "C_FORMATION_NOT_CORRECT");

    /// <summary>
    /// Unlike in the cost rule, 0 is a real limit here: a single borrowed man, even on the bench,
    /// is then too many.
    /// </summary>
    private static DeckWarning? CheckFriends(DeckLimit limit, Deck deck) =>
        deck.GetFriendPlayerNum() <= limit.limit_friendsPlayer ? null : new(
            "C_TEAM_MESSAGE_FRIEND_OVER", limit.limit_friendsPlayer,
            Names(deck.Starters.Concat(deck.Substitutes).Where(man => man.IsBorrowed)));

    private static DeckWarning? CheckBarcodes(DeckLimit limit, Deck deck) =>
        deck.GetPitchwrightNum() >= limit.min_barcode ? null : new("C_TEAM_MESSAGE_BARCODE_LIMIT", limit.min_barcode);

    private static DeckWarning? CheckDuplicates(DeckLimit limit, Deck deck) =>
        limit.max_duplicated_footballer == 0 || deck.GetNowDuplicatedNum() <= limit.max_duplicated_footballer
            ? null : new("C_TEAM_MESSAGE_DUPLICATED_LIMIT", limit.max_duplicated_footballer);

    private static DeckWarning? CheckLegends(DeckLimit limit, Deck deck) =>
        deck.GetLegendNum() <= limit.max_legend ? null : new(
            "C_TEAM_MESSAGE_LEGEND_OVER", limit.max_legend, Names(deck.Starters.Where(man => man.IsLegend)));

    /// <summary>
    /// With 3 foreigners allowed, at least 11 - 3 = 8 starters must be of the nation. The warning
    /// names all starters from elsewhere, not just the surplus.
    /// </summary>
    private static DeckWarning? CheckNationality(DeckLimit limit, Deck deck) =>
        limit.nationality == 0 || deck.GetNationalityNum(limit.nationality) >= Starters - limit.nationality_foreigner ? null : new(
            limit.nationality_foreigner < 1 ? "C_TEAM_MESSAGE_NATIONALITY_LIMIT" : "C_TEAM_MESSAGE_NATIONALITY_HELPER_LIMIT",
            NationalityDataManager.Get(limit.nationality).name, limit.nationality_foreigner,
            Names(deck.Starters.Where(man => man.Nationality != limit.nationality)));

    /// <summary>Who signs up must not field a prize.</summary>
    private static DeckWarning? CheckFieldedAwards(DeckLimit limit, Deck deck) =>
        (deck.GetAwardPlayerName(limit.award_footballer1) ?? deck.GetAwardPlayerName(limit.award_footballer2)) is not { } name
            ? null : new("C_CUP_SIGN_UP_STOCK_AWARD_FOOT_BALLER", name);

    /// <summary>Who plays must not even own one.</summary>
    private static DeckWarning? CheckOwnedAwards(DeckLimit limit, Deck deck)
    {
        // The order matters: a club that owns both prizes is told of the first.
        int[] awards = [limit.award_footballer1, limit.award_footballer2];
        var award = awards.SelectMany(id => GetOwned(deck).Where(footballer => footballer.id == id)).FirstOrDefault();
        return award == null ? null : new("C_CUP_STOCK_AWARD_FOOT_BALLER", award.name);
    }

    private static DeckWarning? CheckOwnedLegends(DeckLimit limit, Deck deck)
    {
        (int Rarity, int Limit)[] limits = [(7, limit.rare7_legend_num), (6, limit.rare6_legend_num), (5, limit.rare5_legend_num)];
        foreach (var (rarity, number) in limits)
        {
            // A limit of 0 has to be skipped, since any count is at least 0 and every club would
            // be shut out. With 2, one such legend passes and a second bars the club.
            if (number > 0 && GetOwned(deck).Count(footballer => footballer.legend == 1 && footballer.rarity_id == rarity) >= number)
                return new("C_CUP_STOCK_RARE_FOOT_BALLER", rarity, number);
        }
        return null;
    }

    private static DeckWarning? CheckConditionBonus(DeckLimit limit, Deck deck)
    {
        var reached = deck.CupBonuses.OfType<CupConditionBonusData>().Select(tier => tier.id).ToHashSet();
        // One whole group is enough: with groups {1, 2} and {3}, tier 3 alone passes, but tier 1
        // alone doesn't.
        var isReached = limit.cupConditionBonuses.Length == 0 || limit.cupConditionBonuses.Any(reached.IsSupersetOf);
        return isReached ? null : new(limit.conditionBonusKey);
    }

    private static DeckWarning? CheckConditions(DeckLimit limit, Deck deck)
    {
        if (limit.cupCondition == null) return null;
        var counts = deck.GetUserCupCondition();
        // A condition missing from the counts is taken as 0, so it fails when min_number is above
        // 0. Both ends of the range are allowed.
        return limit.cupCondition.cupConditionInfo.All(quota =>
            counts.GetValueOrDefault(quota.Key) is var count && count >= quota.Value.min_number && count <= quota.Value.max_number)
            ? null : new(limit.conditionKey);
    }

    /// <summary>
    /// Null lets the caller's own warning through. Otherwise each task becomes a separate argument
    /// of the text.
    /// </summary>
    private static DeckWarning? MissionWarning(DeckLimit limit) =>
        limit.mission_name.Length == 0 ? null : new("C_LEGEND_MISSION_CONDITION", [.. limit.mission_name]) { IsLegend = true };

    private static string Names(IEnumerable<Deck.Member> men) => string.Join(", ", men.Select(man => man.Name));

    /// <summary>Whom the club owns of the catalogue, in the line-up or not.</summary>
    private static IEnumerable<PcFootballerData> GetOwned(Deck deck) => deck.Owned
        .Where(footballer => footballer.footballer_type == OwnedFootballerType.Pc)
        .Select(footballer => footballer.commonData).OfType<PcFootballerData>();
}
