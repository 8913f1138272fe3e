/*
 * Posts about a cup's first round without asking, and about a won friendly after a yes in a
 * dialog. For a friendly the text is drawn from numbered templates, previewed in the question and
 * sent in full. The caller's next step runs on each way out: switched off, declined, or after the
 * dialog on success or failure.
 */
namespace Zel.Match;

/// <summary>What a player who is signed in to his social network may tell there about a match.</summary>
internal static class MatchFeed
{
    private const string Template = "VK_FACEBOOK_MESSAGE_FRIENDLY_MATCH_", CupPosted = "FacebookFeedCupMatchTurn1";
    /// <summary>
    /// A draw gives 0 to 80, and templates are numbered from 1, hence the + 1 wherever the number
    /// is used.
    /// </summary>
    private const int MostTemplates = 81, LongestPreview = 110;

    /// <summary>Tells once that the club plays the cup's first round.</summary>
    public static void FacebookFeedPhase1()
    {
        // The mark is set only after the post was handed over. While the switch is off nothing is
        // marked, so a later call can still tell it.
        var stored = Preferences.Current;
        if (stored.GetInt("FacebookFeedCupMatchPhase", -1) != 1 || stored.GetInt(CupPosted, 0) != 0) return;
        if (!SocialPost.IsOn("ENABLE_QUALIFIED_NEXT_FACEBOOK_SWITCH")) return;
        FacebookHelper.FacebookPostMessage(TextDataManager.Change("C_FACEBOOK_MESSAGE_QUALIFIED_FIRST_ROUND"), "", "", "");
        stored.SetInt(CupPosted, 1);
    }

    /// <summary>Offers to tell about a friendly that was won.</summary>
    public static void sendFBFeedForFriendMatch(Random random, Action then)
    {
        if (!SocialPost.IsOn("ENABLE_FRIENDLY_MATCH_FACEBOOK_SWITCH"))
        {
            then();
            return;
        }
        var message = Write(ClientState.Current.User!, random);
        var question = TextDataManager.Format("C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_CONFIRM", Preview(message));
        DialogManager.Instance.CallDefaultYesNoDialog(question, (_, answer) =>
        {
            if (answer == (int)SystemDialog.Result.Yes) Post(message, then);
            else then();
        });
    }

    /// <summary>
    /// A message of 110 characters stays whole; a longer one keeps its first 109 and gets dots.
    /// </summary>
    internal static string Preview(string message) => message.Length > LongestPreview ? message[..(LongestPreview - 1)] + "..." : message;

    internal static string Write(UserData club, Random random)
    {
        // A man with two goals is listed once, with the count 2. If the draw is 40 and template 41
        // is missing, the next draw is from 0 to 39; it falls each time, so the loop ends at
        // template 1 at the latest, which is not looked up first.
        var (own, other) = (GameResult.Score.PlayerTeam.Goals, GameResult.Score.OpposingTeam.Goals);
        var scorers = string.Join(
            TextDataManager.Change(Template + "SEPERATOR"),
            own.CountBy(goal => goal.Scorer).Select(man => TextDataManager.Format(Template + "SCORE", man.Key, man.Value)));
        // The table need not have them all: the draw falls back to lower numbers.
        var number = random.Next(MostTemplates);
        while (number > 0 && !TextDataManager.ContainsId(Template + (number + 1))) number = random.Next(number);
        return TextDataManager.Format(
            Template + (number + 1), club.club_name, GameResult.opponentName, own.Count, other.Count, scorers, club.invitation_id);
    }

    private static void Post(string message, Action then)
    {
        var dialogs = DialogManager.Instance;
        dialogs.AddNetworkAccess();
        FacebookHelper.FacebookFeedMessage(message, (_, success, error) =>
        {
            // Balances AddNetworkAccess before either dialog opens, whatever the outcome.
            dialogs.SubNetworkAccess();
            if (success) dialogs.CallDefaulSuccesseDialog(TextDataManager.Change("C_FRIEND_MESSAGE_SCCESS_SPREAD"), (_, _) => then());
            else dialogs.CallDefaultFailureDialog(TextDataManager.Change(FailureOf(error)), (_, _) => then());
        });
    }

    /// <summary>341 is the network's word for too many posts.</summary>
    private static string FailureOf(string? error) => error?.Contains("341", StringComparison.Ordinal) == true
        ? "VK_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED_LATER"
        : "C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED";
}
