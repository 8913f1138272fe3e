namespace Zel.Match;

/// <summary>What a match brought the footballers of the user's side.</summary>
internal static class Harvest
{
    /// <summary>What a win adds to a rating, and a clean sheet to a keeper's.</summary>
    private const float Bonus = .5f;

    /// <summary>Borrowed footballers below it did not play.</summary>
    private const float LeastRating = 1;

    public static MemberRating[] GetRatings(Team team, MatchScore score)
    {
        return [.. GetMembers(team).Select(player => new MemberRating(player?.Name ?? "", player == null ? 0 : GetRating(player)))];

        float GetRating(Player player)
        {
            var isWin = score.Result == GameResult.Result.WIN;
            var isCleanSheet = player is GoalKeeper && score.OpposingTeam.Goals.Count == 0;
            return player.ratingOnThePlay == 0 ? 0 : player.ratingOnThePlay + (isWin ? Bonus : 0) + (isCleanSheet ? Bonus : 0);
        }
    }

    /// <param name="award">What everybody learns by the result, whether he played or not.</param>
    public static OwnedFootballerExperienceData[] GetExperiences(Team team, int award) =>
    [
        .. GetMembers(team).OfType<Player>().Where(player => !player.IsHelper && !player.IsLegendHelper)
            .Select(player => new OwnedFootballerExperienceData(player.NumberInTheClub, player.EXPinTheGame + award)),
    ];

    /// <summary>The borrowed footballers who played, for the clubs that lent them.</summary>
    public static HelperFootballerResultData[] GetHelperResults(Team team) =>
    [
        .. from player in GetMembers(team).OfType<Player>()
           let helper = (HelperFootballer?)player.helperData ?? player.legend_helperData
           where helper != null && player.ratingOnThePlay >= LeastRating
           select new HelperFootballerResultData(helper.user!.id, helper.footballer_type, helper.footballer_id, player.score),
    ];

    /// <summary>The keeper, the field and the bench, with its empty places.</summary>
    private static IEnumerable<Player?> GetMembers(Team team) => [team.goalKeeper, .. team.fieldPlayers, .. team.subPlayers];
}
