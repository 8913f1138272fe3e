using Zel.Footballers;
using Zel.Home;

namespace Zel.Match;

/// <summary>
/// What became of a match or a solo training that its player did not see to the end, because the game was closed. It is told once, when
/// he is back.
/// </summary>
internal static class MatchNews
{
    /// <summary>Holds the transaction of a match, and the sentence about its result, which was not shown yet.</summary>
    private const string Unseen = "UNSEEN_RESULT";

    /// <summary>The result is on its way to the server. Whether it arrives there, the next sign-in knows.</summary>
    public static void Keep(TheGame game)
    {
        var (own, other) = (GameResult.Score.PlayerTeam.Goals.Count, GameResult.Score.OpposingTeam.Goals.Count);
        var news = TextDataManager.Format("C_MATCH_UNSEEN_RESULT", GameResult.opponentName, own, other);
        if (GameResult.oldUserData is { } before && GameResult.newUserData is { } after)
        {
            news += TextDataManager.Format(
                "C_MATCH_UNSEEN_PRIZE", after.supporter_cnt - before.supporter_cnt, after.game_point - before.game_point);
            if (FindGreatest(game, before, after) is { } greatest) news += $" {greatest}";
        }
        Write($"{game.transaction_id} {news}");
    }

    /// <summary>The player has seen the result.</summary>
    public static void Forget() => Write("");

    /// <summary>Null when there is nothing to tell.</summary>
    public static string? Take()
    {
        var unseen = Preferences.Current.GetString(Unseen).Split(' ', 2);
        Forget();
        // One match at most, and one training: a match may have been given up at half-time before.
        string[] broken = [.. GameStateManager.BrokenMatches.Where(match => match.is_news != 0)
            .DistinctBy(match => MatchKind.IsMatch(match.kind)).Select(Describe)];
        GameStateManager.BrokenMatches.ForEach(match => match.is_news = 0);
        if (GameStateManager.BookedTransactions.Contains(unseen[0])) return unseen[1];
        if (broken.Length > 0) return string.Join('\n', broken);
        var isLate = GameStateManager.BrokenMatches.Exists(match => match.is_late != 0);
        return isLate && unseen is [_, var result] ? $"{result} {TextDataManager.Change(new ResultKind().NotOpen)}" : null;
    }

    private static string Describe(BrokenMatch broken)
    {
        if (!MatchKind.IsMatch(broken.kind))
            return TextDataManager.Change(broken.credit > 0 ? "C_SELFTRAINING_BROKEN_OFF_CREDITED" : "C_SELFTRAINING_BROKEN_OFF");
        var text = TutorialManager.IsExec() ? "C_MATCH_BROKEN_OFF_LESSON"
            : broken.credit > 0 ? "C_MATCH_BROKEN_OFF_CREDITED" : "C_MATCH_BROKEN_OFF";
        return TextDataManager.Format(text, TextDataManager.Change($"C_MATCH_KIND_{broken.kind}"));
    }

    /// <summary>What a report would have told first: a league, a formation or a full stamp card. Null for a match like any other.</summary>
    private static string? FindGreatest(TheGame game, UserData before, UserData after) =>
        GameResult.IsLeagueRankUp ? LevelUpReportData.CreateLeagueUp(before.league_id, after.league_id).message :
        GameResult.newFormationId != 0 ? LevelUpReportData.CreateFormationGet(GameResult.newFormationId).message :
        game.matchType == TheGame.MatchType.LegendMission && GameStateManager.LegendInfo.Value?.FindFilledStage() is { } stage
            ? LegendDialog.DescribePrize(stage)
            : null;

    private static void Write(string news)
    {
        if (Preferences.Current.GetString(Unseen) == news) return;
        Preferences.Current.SetString(Unseen, news);
        Preferences.Current.Save();
    }
}
