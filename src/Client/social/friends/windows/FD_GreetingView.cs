/*
 * Offers the greeting comments in a drop-down and sends the chosen one to a single club. Open
 * builds the list and the form around a new window; ClickButton_OK passes the choice to
 * Greeting.Send, whose result decides whether the window closes and with which number.
 */
using Zel.Engine;
using static Zel.Social.FD_FriendDataManager;

namespace Zel.Social;

/// <summary>Lets the player choose what to say to a club, and sends it.</summary>
public sealed class FD_GreetingView : GameWindow
{
    private readonly Choice greetingChoice = new();
    private readonly int userID;

    private FD_GreetingView(int userId) => userID = userId;

    /// <param name="closed">Takes 0 when nothing was sent, 1 for a greeting, and -1 when the club was greeted today already.</param>
    public static void Open(int userId, Callback? closed = null)
    {
        var window = new FD_GreetingView(userId);
        var comments = new FD_GreetingListGenerator { RowTemplate = DropDownLayout.CreateRow };
        FormLayout.Create(window, "C_FRIEND_TITLE_GREETING", "C_FRIEND_BUTTON_SEND", window.ClickButton_OK,
            DropDownLayout.Create(window.greetingChoice, comments, FormLayout.Inside, shown: 5.5f));
        window.OpendWindow(closed);
    }

    public void ClickButton_OK() => Push(() =>
    {
        // Data holds the comment's id, so without an int there nothing is chosen and the press is
        // dropped.
        if (DialogManager.Instance.IsModal || greetingChoice.list!.SelectedItem?.Data is not int comment) return;
        isPushButton = true;
        Greeting.Send(userID, comment, result =>
        {
            isPushButton = false;
            // An error leaves the window open, with the choice intact for another try.
            if (result != RESULT.ERROR) CloseWindow(result == RESULT.SUCCESS ? 1 : -1);
        });
    });

    private sealed class FD_GreetingListGenerator : ListGenerator
    {
        protected override int GetListCount() => GreetingCommentDataManager.AllData.Count;

        protected override void SetListItem(ListItem item)
        {
            // The id is stored rather than the index, because Greeting.Send is given this value.
            var row = GreetingCommentDataManager.AllData[item.Index];
            (item.Data, ((LabelListItem)item).Text) = (row.id, row.comment);
        }
    }
}
