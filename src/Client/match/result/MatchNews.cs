using System.Globalization;

namespace Zel.Match;

/// <summary>
/// What became of a match that its player did not see to the end, because the game was closed. It is told once, when he is back.
/// </summary>
internal static class MatchNews
{
    /// <summary>Holds the club and the sentence about a result that was booked and not shown yet.</summary>
    private const string Unseen = "UNSEEN_RESULT";

    private static string Owner => GameStateManager.UserId.ToString(CultureInfo.InvariantCulture) + ":";

    /// <summary>The result is on its way to the server, or has arrived there. From now on closing the game does not undo it.</summary>
    public static void Keep()
    {
        var (own, other) = (GameResult.Score.PlayerTeam.Goals.Count, GameResult.Score.OpposingTeam.Goals.Count);
        var news = TextDataManager.Format("C_MATCH_UNSEEN_RESULT", GameResult.opponentName, own, other);
        if (GameResult.oldUserData is { } before && GameResult.newUserData is { } after)
            news += TextDataManager.Format(
                "C_MATCH_UNSEEN_PRIZE", after.supporter_cnt - before.supporter_cnt, after.game_point - before.game_point);
        Write(Owner + news);
    }

    /// <summary>The player has seen the result, or knows that there is none.</summary>
    public static void Forget() => Write("");

    /// <summary>Null when there is nothing to tell.</summary>
    public static string? Take()
    {
        var unseen = Preferences.Current.GetString(Unseen);
        Forget();
        var broken = GameStateManager.BrokenMatches.Find(match => match.is_news != 0 && MatchKind.IsMatch(match.kind));
        GameStateManager.BrokenMatches.ForEach(match => match.is_news = 0);
        if (broken is null) return unseen.StartsWith(Owner, StringComparison.Ordinal) ? unseen[Owner.Length..] : null;
        var kind = TextDataManager.Change($"C_MATCH_KIND_{broken.kind}");
        return TextDataManager.Format(broken.credit > 0 ? "C_MATCH_BROKEN_OFF_FREE" : "C_MATCH_BROKEN_OFF", kind);
    }

    private static void Write(string news)
    {
        if (Preferences.Current.GetString(Unseen) == news) return;
        Preferences.Current.SetString(Unseen, news);
        Preferences.Current.Save();
    }
}
