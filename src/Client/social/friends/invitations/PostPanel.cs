/*
 * Takes the player from the share button to a Facebook post and on to the bonus for it.
 * OnButtonClickFacebook asks for a login if there is none, otherwise ConfirmPost shows the text
 * and posts it after a yes. Both login and post answer in CallBackSocial, and only a successful
 * post goes on to Spread, which asks the server for the bonus. A login alone doesn't post: the
 * player has to press the button again.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Network;
using static Zel.FacebookHelper;

namespace Zel.Social;

/// <summary>Posts the club's code on the player's social network, and asks the server for the bonus.</summary>
public sealed class PostPanel : Component
{
    /// <summary>What the keys of the answers end with when the post went to a messaging app.</summary>
    public const string Messenger = "_LINE";

    private const int Network = 1, LongestShown = 110;
    /// <summary>
    /// Looked for as a piece of the error text, to choose the message that says to try later.
    /// </summary>
    private const string TooManyPosts = "341";

    private readonly RequestGuard guard;

    public PostPanel() => guard = new(this);

    private static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>What the player reads of the server's answer.</summary>
    public static string Describe(LoginBonus bonus, string ending = "") => !bonus.isBonus
        ? TextDataManager.Change("C_FRIEND_MESSAGE_SCCESS_SPREAD" + ending)
        : string.Join(SystemDialog.CODE_NEW_PAGE, bonus.item_id.Zip(bonus.item_amount, (id, amount) => ItemDataManager.Find(id) is { } item
            ? TextDataManager.Format("C_FRIEND_MESSAGE_GET_SPREAD_BONUS" + ending, item.name, ItemWords.CountOf(item, amount))
            : ""));

    /// <summary>The same when he has to wait for the next bonus.</summary>
    public static string Describe(string releaseTime, string ending = "") => TextDataManager.Format(
        "C_FRIEND_MESSAGE_ALREADY_SPREAD" + ending,
        TextDataManager.FormatMoment("C_FRIEND_LABEL_TIME_VALUE" + ending, ServerTime.ToDevice(releaseTime)));

    public void OnButtonClickFacebook()
    {
        if (Dialogs.IsModal) return;
        // Registered before the login can start, as the login call itself takes no callback.
        SetCallBack(CallBackSocial);
        if (IsFacebookLogin()) ConfirmPost();
        else
        {
            Dialogs.CallDefaultFailureDialog(TextDataManager.Change("C_OPTION_WARNNING_NOT_LOGIN"), (_, _) =>
                Ask(TextDataManager.Change("C_FRIEND_MESSAGE_INVITE_CONFIRM_FACEBOOK_LOGIN"), FacebookLogin));
        }
    }

    /// <summary>Shows a signed-in player what would be posted, and posts it if he agrees.</summary>
    public void ConfirmPost()
    {
        var text = WritePost();
        // Only the question is shortened: a text of 111 characters becomes 109 and three dots,
        // while one of 110 stays whole. The post carries the full text.
        if (text.Length > LongestShown) text = text[..(LongestShown - 1)] + "...";
        Ask(TextDataManager.Format("C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_CONFIRM", text), () =>
        {
            // Counted up before the post starts and down again in CallBackSocial. The text is
            // written anew here, so its time is that of the player's consent, not that of the
            // question.
            Dialogs.AddNetworkAccess();
            FacebookFeedMessage(WritePost(), CallBackSocial);
        });
    }

    public void CallBackSocial(TYPE _type, bool _success, string? _error)
    {
        // Comes before the check for a living panel, or leaving the screen during a post would
        // keep the network wait up for good.
        if (_type == TYPE.FB_POST && Dialogs.IsNetworkAccess) Dialogs.SubNetworkAccess();
        if (!IsAlive) return;
        switch (_type, _success)
        {
            case (TYPE.FB_POST, true):
                Spread();
                break;
            case (TYPE.FB_POST, false):
                // A missing error text compares as not true and gets the general message.
                Dialogs.CallDefaultFailureDialog(TextDataManager.Change(_error?.Contains(TooManyPosts, StringComparison.Ordinal) == true
                    ? "VK_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED_LATER"
                    : "C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED"));
                break;
            case (TYPE.FB_LOGIN, true):
                Dialogs.CallDefaulSuccesseDialog(TextDataManager.Change("C_OPTION_MESSAGE_SOCIAL_LOGIN"));
                break;
            case (TYPE.FB_LOGIN, false):
                Dialogs.CallDefaultFailureDialog(TextDataManager.Change("C_OPTION_MESSAGE_SOCIAL_LOGIN_FAILED"));
                break;
        }
    }

    private static void Ask(string question, Action yes) => Dialogs.CallDefaultYesNoDialog(question, (_, answer) =>
    {
        if (answer == (int)SystemDialog.Result.Yes) yes();
    });

    private string WritePost()
    {
        // The chosen server may be null; the text then shows just the dash between locale and
        // name.
        var (club, chosen) = (ClientState.Current.User!, Settings.Instance.Current);
        var server = $"{chosen?.LOCALE}-{chosen?.GAME_SERVER_NAME}";
        return TextDataManager.Format("C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_MESSAGE", club.invitation_id, server, club.club_name)
            + World.LocalNow.ToString(" (HH:mm:ss)", CultureInfo.InvariantCulture);
    }

    private void Spread() => guard.Send(
        done => new MessageSpreadResult(Network, done),
        reply =>
        {
            GameStateManager.AdoptUser(reply.MyData);
            Dialogs.CallDefaulSuccesseDialog(Describe(reply.BonusItems!));
        },
        handle: reply =>
        {
            // Only an answer that names the time of the next bonus is dealt with here, and shown
            // as a success because the post itself went out. False leaves every other one to the
            // guard.
            if (reply is not { IsAlreadySpread: true, ReleaseTime: { } time }) return false;
            Dialogs.CallDefaulSuccesseDialog(Describe(time));
            return true;
        });
}
