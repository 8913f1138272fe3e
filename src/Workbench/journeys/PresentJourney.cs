/*
 * Walks a game client through sending presents to a friend, once on a good line and once with the
 * line failing. Both walks reach the friend's present box through OpenBox, and ChooseReserve picks
 * a man there by way of RowOf. The money and the stock are read before anything is sent and
 * compared once the dialogs are done, so the order of reading, sending and checking matters.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Social;
using static Zel.Workbench.Journeys.InBoxJourney;
using static Zel.Workbench.Journeys.SquadJourney;

namespace Zel.Workbench.Journeys;

internal static class PresentJourney
{
    public const string Send = "C_PRESENT_BUTTON_SEND";

    /// <summary>
    /// Reserve is compared with a button's textId exactly, so its spelling counts.
    /// </summary>
    private const string Open = "C_ITEM_BUTTON_OPEN", Reserve = "C_PRESENT_BUTTON_RERERVE";
    private const int Drink = 1;

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>By way of the first friend's window; says his name.</summary>
    public static string OpenBox(GameClient game)
    {
        game.Open("FriendList");
        // First throws when the list holds no row with the status of a friend, so the club needs
        // one before the walk starts.
        var friend = FD_FriendDataManager.GetInstance().friendDataList.First(row => row.friendState == FriendData.STATE.STATUS_FRIEND);
        FD_UserDetailedInfoView.Open(friend);
        game.Press("C_FRIEND_BUTTON_PRESENT");
        game.Rest();
        return friend.userData.club_name;
    }

    /// <summary>Brings the row of the first man who is meant into view.</summary>
    public static ListItem RowOf(GameClient game, Func<OwnedFootballerData, bool> isMeant)
    {
        var list = game.World.Find<Acquisition.ItemTabPanelPlayer>()!.playerList.List;
        // Rows are tried in list order, and First throws when no man fits. The item panel must be
        // open already.
        var row = Enumerable.Range(0, list.Count).Select(list.GetItem).First(row => isMeant((OwnedFootballerData)row.Data!));
        list.ScrollToItem(row);
        game.Rest();
        return row;
    }

    public static void GivePresents(GameClient game)
    {
        game.Open("FriendList");
        // The first reserve is locked only to see that his row is disabled. Toggle flips the lock,
        // so the second call is needed to free him before a man is chosen.
        var kept = GameStateManager.OwnedFootballerData.Value![GameStateManager.TeamData.Value!.reserves[0]];
        FootballerLock.Toggle(kept);
        var friend = OpenBox(game);
        game.Expect(!RowOf(game, kept.Equals).controlIsEnabled, "no way to give a locked man away");
        game.Picture("a locked man");
        FootballerLock.Toggle(kept);
        // Both are noted before the first present: with 1000 in money and a fee of 100, 900 must
        // be left, and of 5 drinks 4.
        var (money, drinks) = (Club.game_point, GameStateManager.HaveItemStack(Drink));
        var man = ChooseReserve(game, picture: "footballers");
        game.Picture("a footballer");
        game.Press(Send);
        game.Picture("the fee");
        Agree(game, "C_PRESENT_MESSAGE_CONFIRM_CLUB_MONEY", PresentRules.SendCostOf(man), man.GetName());
        ExpectText(game, "C_ITEM_MESSAGE_PRESENT_DONE", man.GetName(), friend);
        game.Rest();
        game.Expect(Club.game_point == money - PresentRules.SendCostOf(man), "the fee paid");
        game.Expect(!game.Shows(man.GetName()), "his row gone");

        ShowTab(game, "C_ITEM_TAB_ITEM");
        game.Picture("items");
        game.Press(Open);
        game.Picture("an item");
        game.Press(Send);
        game.CloseDialog();
        // The item opened above has to be the drink, for only that stack is counted.
        game.Expect(GameStateManager.HaveItemStack(Drink) == drinks - 1, "one drink fewer");
        ShowTab(game, "C_ITEM_TAB_AVATAR");
        game.Press(Open);
        game.Picture("a shirt");
        // Nothing is sent from this tab. Escape leaves the opened shirt, and the box stays for the
        // next tab.
        game.PressKey(Key.Escape);
        ShowTab(game, "C_ITEM_TAB_EMBLEM");
        game.Picture("emblems");
        game.PressKey(Key.Escape);
        game.Rest();
        game.Expect(game.CanPress("C_FRIEND_BUTTON_PRESENT"), "the friend's window again");
        game.PressKey(Key.Escape);
    }

    public static void LosePresent(GameClient game)
    {
        var friend = OpenBox(game);
        // The line is dead before the list is fetched, so the fetch must fail with a dialog, and
        // the box must still offer a way to close it.
        game.Wire.IsDead = true;
        game.World.Find<PresentScene>()!.Fetch();
        game.CloseDialog();
        game.Picture("no list");
        game.Expect(game.CanPress("C_COMMON_BUTTON_CLOSE"), "the way out");
        game.MendLine();
        game.Press("C_COMMON_BUTTON_RETRY");
        game.Rest();

        var (man, money) = (ChooseReserve(game), Club.game_point);
        game.Press(Send);
        // Set between Send and Agree, so that it strikes the request Agree sets off. The fee must
        // still be taken once: 1000 less 100 is 900, and 800 would mean the present was sent
        // twice.
        game.Wire.BreakAfter = 0;
        Agree(game);
        game.RegainLine();
        ExpectText(game, "C_ITEM_MESSAGE_PRESENT_DONE", man.GetName(), friend);
        game.Rest();
        game.Expect(Club.game_point == money - PresentRules.SendCostOf(man), "the fee paid once");
        game.Expect(!GameStateManager.OwnedFootballerData.Value!.ContainsKey(man.id), "him gone");
        game.Press("C_COMMON_BUTTON_CLOSE");
        game.Rest();
        game.PressKey(Key.Escape);
    }

    private static OwnedFootballerData ChooseReserve(GameClient game, string? picture = null)
    {
        // A man must both have sale state 0 and sit among the reserves.
        var row = RowOf(game, man => man.commonData!.Present_sale_state == 0 && GameStateManager.TeamData.Value!.reserves.Contains(man.id));
        if (picture != null) game.Picture(picture);
        // Other rows may carry the same button, so it must also lie inside the chosen row.
        game.Click<LabelButton>(button => button.textId == Reserve && button.Object.GetInParents<ListItem>() == row);
        game.Rest();
        return (OwnedFootballerData)row.Data!;
    }
}
