namespace Zel.Competitions;

/// <summary>What one press brings after the place has been shown.</summary>
/// <param name="Prize">Null for a page of words alone.</param>
/// <param name="Post">What the social network is told, and the constant that switches it on.</param>
public sealed record CupResultPage(string Text, CupAwardBase? Prize = null, (string Text, string Switch)? Post = null)
{
    /// <summary>Stands over words that have no prize to show.</summary>
    public string Icon { get; private init; } = "speakerphone";

    /// <summary>Praise, every prize, and the next round. A place without praise has no pages at all.</summary>
    public static IEnumerable<CupResultPage> Of(CupSeries series, UnseenResult result, UserData club)
    {
        var (round, rank) = result;
        if (series.GetPraiseText(round, rank) is not { Length: > 0 } praise) yield break;
        var town = HometownDataManager.Get(club.hometown_id);
        var through = TextDataManager.Format("C_FACEBOOK_MESSAGE_QUALIFIED_NEXT", round.Phase + 1);
        yield return new(
            praise.Replace("$cup_name", round.Name).Replace("$rank_number", $"{rank}").Replace("$hometown_name", town.name)
                .Replace("$area_name", town.areaData.name).Replace("$block_name", town.blockData.name),
            Post: round.LetsThrough(rank) ? (through, "ENABLE_QUALIFIED_NEXT_FACEBOOK_SWITCH") : null);
        foreach (var prize in series.GetAwards(round, rank).TakeWhile(prize => NameOf(prize).Length > 0))
            yield return OfPrize(prize, result);
        // Of a cup that is over, or that the club is no longer in, no next round is promised.
        if (!round.LetsThrough(rank) || series.Situation.Ongoing.cup_number != round.Cup) yield break;
        yield return new(round.Phase switch
        {
            1 => TextDataManager.Format("C_CUP_MESSAGE_NEXT_PHASE_AREA", town.areaData.name),
            2 => TextDataManager.Format("C_CUP_MESSAGE_NEXT_PHASE_BLOCK", town.blockData.name),
            _ => TextDataManager.Change("C_CUP_MESSAGE_NEXT_PHASE_FINAL"),
        })
        { Icon = "trophy" };
    }

    /// <summary>With its number; empty for a row that names nothing.</summary>
    public static string NameOf(CupAwardBase prize)
    {
        if (prize.footballer_id != 0) return PcFootballerDataManager.Get(prize.footballer_id).name;
        return prize.item_id == 0 ? "" : ItemWords.NameOf(ItemDataManager.Get(prize.item_id), prize.cnt);
    }

    private static CupResultPage OfPrize(CupAwardBase prize, UnseenResult result)
    {
        var place = result.Rank switch
        {
            1 => TextDataManager.Change("C_CUP_LABEL_VICTORY"),
            2 => TextDataManager.Change("C_CUP_LABEL_RUNNER_UP"),
            _ => CupStanding.Tell(result.Rank),
        };
        var order = GameConstantDataManager.GetConstantData("CUP_RESULT_AWARD_NAME_ORDER")?.stringValue ?? "{0}{1}{2} {3}";
        var line = string.Format(order, result.Round.Name, place, TextDataManager.Change("C_CUP_LABEL_PRIZE"), NameOf(prize));
        var won = TextDataManager.Format("C_FACEBOOK_MESSAGE_NUM_PLAYERS_WON", NameOf(prize));
        return new(
            TextDataManager.Format("C_CUP_MESSAGE_GET_PRIZE", line), prize,
            prize.footballer_id == 0 ? null : (won, "ENABLE_NUM_PLAYERS_WON_FACEBOOK_SWITCH"));
    }
}
