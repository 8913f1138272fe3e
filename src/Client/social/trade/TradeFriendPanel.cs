/*
 * Fills the first step of a trade: a title and a list of friends, each with a note and perhaps a
 * button. TradeScene calls Clear before a load, and then Show or ShowFailure when it ends;
 * ShowGate is used instead when the player may not trade yet. All of them share the list's one
 * empty state, so each sets its words before the list is shown. A pressed button only reports the
 * friend, and the scene decides whether a trade begins or goes on.
 */
using Zel.Engine;
using static Zel.Social.TradeScene;
using static Zel.TradeFriendData;

namespace Zel.Social;

/// <summary>The friends and whether they can trade; while a trade lives, its one row.</summary>
/// <param name="chosen">Hears whose button was pressed.</param>
internal sealed class TradeFriendPanel(Action<UserData> chosen)
{
    private const float ButtonWidth = 148, NoteWidth = 300;

    public ListPane friendList { get; } = new() { Empty = new(ButtonKind.Primary) };
    public Label FriendTitleLabel { get; } = TextLine.Left("", TextStyles.Heading, 600);

    public void Clear()
    {
        FriendTitleLabel.Text = "";
        friendList.Clear();
    }

    public void ShowGate()
    {
        friendList.Empty.Tell("lock", FriendRules.TellOwnGate("C_TRADE_LABEL_REQUEST_LIMIT_MESSAGE"));
        friendList.ShowNothing();
    }

    public void ShowFailure(Action retry)
    {
        friendList.Empty.SayFailure(retry);
        friendList.ShowNothing();
    }

    public void Show(TradeState state)
    {
        // A player who has to answer someone else's proposal gets no title.
        FriendTitleLabel.Text = state.Situation == CONFIRM_TYPE.NON ? TextDataManager.Change("C_TRADE_TEAM_SELECT")
            : state.IsProposer ? TextDataManager.Change("C_TRADE_REQUEST_NOW_TEAM")
            : "";
        // Set on every call, because an earlier failure may have left its own words in the empty
        // state.
        FriendScene.OfferSearch(friendList.Empty);
        friendList.Show(state.friendDataList, friend => ClubRows.Partner(friend.userData, row => PutEnd(row, friend, state.Situation)));
    }

    /// <summary>
    /// The order of the arms counts. The first two look only at the situation; the friend's state
    /// matters only when no trade lives. With DECI and NOW_TRADE the note is "your turn", not
    /// "busy".
    /// </summary>
    private static (string Words, Colour Colour) NoteOn(STATE friend, CONFIRM_TYPE situation) => (situation, friend) switch
    {
        (CONFIRM_TYPE.REPLY or CONFIRM_TYPE.DECI, _) => (TextDataManager.Change("C_TRADE_LABEL_YOUR_TURN"), Theme.Warning),
        (not CONFIRM_TYPE.NON, _) => (TextDataManager.Change("C_TRADE_LABEL_THEIR_TURN"), Theme.Info),
        (_, STATE.NOT_TRADE) => (TextDataManager.Change("C_TRADE_LABEL_FREE"), Theme.Success),
        (_, STATE.NOW_TRADE) => (TextDataManager.Change("C_TRADE_LABEL_BUSY"), Theme.Muted),
        _ => (FriendRules.TellGate("C_TRADE_LABEL_RECEPTION_LIMIT_MESSAGE"), Theme.Muted),
    };

    private void PutEnd(Area row, TradeFriendData friend, CONFIRM_TYPE situation)
    {
        var (isLive, x) = (situation != CONFIRM_TYPE.NON, Theme.RowPadding);
        // In a live trade the button is there whatever the friend's state, as it is the way to the
        // confirmation.
        if (isLive || friend.alive == (int)STATE.NOT_TRADE)
        {
            row.Put(Edge.Right, x + ButtonWidth / 2, 0, new LabelButton
            {
                Kind = isLive ? ButtonKind.Primary : ButtonKind.Secondary, Size = new(ButtonWidth, Theme.ButtonHeightInRow),
                textId = isLive ? "C_TRADE_CONFIRM_BUTTON" : "C_TRADE_REQUEST_BUTTON", Clicked = () => chosen(friend.userData),
            });
            // x is the note's distance from the right edge. A button moves it on by 148 and the
            // padding; without one the note takes its place.
            x += ButtonWidth + Theme.PanelPadding;
        }
        var (words, colour) = NoteOn((STATE)friend.alive, situation);
        row.Put(Edge.Right, x, 0, TextLine.Right(words, TextStyles.Label with { Colour = colour }, NoteWidth));
    }
}
