/*
 * Shows a window with one text field for an invitation code and hands the code to the action it
 * was opened with. Open sends the code to the server and shows the prizes that it brought; Ask
 * closes the window and gives the code to its caller. Both share the check in OnClickOKButton, so
 * neither action receives an empty code.
 */
using Zel.Network;

namespace Zel.Social;

/// <summary>Asks for another club's invitation code: to be counted as invited by it, or only to find it.</summary>
public sealed class FD_InviteInputWindow : GameWindow
{
    private const int LongestCode = 24;

    /// <summary>
    /// Answers of the server that get a text of their own when Invite is refused.
    /// </summary>
    private static readonly Refusals refusals = new()
    {
        [StatusCode.INVITATION_ID_NOT_FOUND] = "C_OPTION_ERROR_INVITATION_ID_NOT_FOUND",
        [StatusCode.INVITATION_BONUS_ALREADY_RECEIVED] = "C_OPTION_ERROR_ALREADY_INVITING",
        [StatusCode.ALREADY_INVITING] = "C_OPTION_ERROR_INVITED_BY_YOU",
    };

    private readonly TextField inputField = FormLayout.CreateField();
    /// <summary>
    /// Gets the window as well as the code, because the action itself decides when to close it.
    /// </summary>
    private readonly Action<FD_InviteInputWindow, string> take;

    private FD_InviteInputWindow(string title, string action, Action<FD_InviteInputWindow, string> take, string text = "")
    {
        (this.take, inputField.MaxLength) = (take, LongestCode);
        FormLayout.Create(this, title, action, OnClickOKButton, text, Piece.At(0, 0, inputField));
    }

    /// <summary>Sends the code as that of the club's inviter.</summary>
    public static void Open(Callback? closed = null) =>
        new FD_InviteInputWindow(
            "C_FRIEND_TITLE_CODE", "C_FRIEND_BUTTON_SEND", (window, code) => window.Invite(code), "C_FRIEND_MESSAGE_CODE")
            .OpendWindow(closed);

    /// <summary>Only collects a code; nobody is called when the player gives up.</summary>
    internal static void Ask(string title, string action, Action<string> entered) =>
        new FD_InviteInputWindow(title, action, (window, code) =>
        {
            // Closed first, so that whatever the caller opens next doesn't meet this window.
            window.CloseWindow();
            entered(code);
        }).OpendWindow();

    public void OnClickOKButton() => Push(() =>
    {
        // An empty field only brings a warning; the window stays open for another try.
        if (inputField.Text.Length == 0) Warn("C_OPTION_WARNNING_INVITE_INPUT");
        else take(this, inputField.Text);
    });

    /// <summary>
    /// After a failure the window stays and the player can go on typing, so closing belongs to the
    /// success path alone.
    /// </summary>
    private void Invite(string code) => Guard.Send(
        done => new MessageInvite(done, code),
        reply =>
        {
            GameStateManager.AdoptUser(reply.MyData);
            // An award with an item_id other than 0 is an item, one with 0 a footballer. A lookup
            // gives an empty group for a missing kind, so awards of one kind alone need no special
            // case.
            var awards = InviteAwardDataManager.MakeList(InviteAwardDataManager.ForGuest).ToLookup(award => award.item_id != 0);
            CloseWith(TextDataManager.Change("C_OPTION_SUCCESS_INVITING")).ShowPrizes(
            [
                .. awards[true].Select(award => PrizeRow.Item(ItemDataManager.Get(award.item_id), award.cnt)),
                .. PrizeRow.Footballers(awards[false].Select(award => PcFootballerDataManager.Get(award.footballer_id))),
            ]);
        },
        refusals,
        failed: _ => TypeOn());
}
