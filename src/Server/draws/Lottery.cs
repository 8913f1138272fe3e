/*
 * Chooses the men of one draw by weight: a single one from the draw's own list or, when
 * gacha_eleven_id finds a pair of lists, ten from the low and one from the high. Lists and odds
 * are fixed at construction, and each choice goes through Pick. Picks are independent, so one man
 * may come twice.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Who comes out of a draw.</summary>
internal sealed class Lottery(GachaGroupData draw, DateTime now, Random dice)
{
    private const int FromLowList = 10;

    private readonly bool hasBetterOdds = CampaginSchedulesDataManager.FindFor("CAMPAIGN_TYPE_GACHA_CHANCE_UP", draw.id, now) != null;

    /// <summary>Only an eleven has a low list.</summary>
    private readonly (GachaData[] High, GachaData[]? Low) lists =
        GachaElevensDataManager.GetGachaElevensData(draw.gacha_eleven_id) is { } two
            ? (GachaDataManager.MakeList(two.gacha_group_id_high), GachaDataManager.MakeList(two.gacha_group_id_low))
            : (GachaDataManager.MakeList(draw.id), null);

    public PcFootballerData[] Draw()
    {
        if (lists.Low is not { } low) return [Pick(lists.High)];
        PcFootballerData[] men = [.. Enumerable.Range(0, FromLowList).Select(_ => Pick(low)), Pick(lists.High)];
        // An eleven must have a keeper. If none came, the last low pick, at index 9, is drawn anew
        // from the low list's keepers; the high pick at index 10 stays.
        if (!men.Any(IsKeeper)) men[FromLowList - 1] = Pick([.. low.Where(row => IsKeeper(PersonOf(row)))]);
        return men;
    }

    private static bool IsKeeper(PcFootballerData person) => person.position_id == FootballerPositionType.GK;

    private static PcFootballerData PersonOf(GachaData row) => PcFootballerDataManager.Get(row.pc_footballer_id);

    private PcFootballerData Pick(GachaData[] list) =>
        PersonOf(list.Draw(row => hasBetterOdds ? row.weight_campaign : row.weight, dice) ?? throw new Refusal(StatusCode.FAILED_GACHA));
}
