/*
 * Runs the shop through three panels: the shelf, the confirmation and the result. SelectItem takes
 * the shelf's order to Confirm, OnClickBuyOk checks it, Buy sends it, and ShowResult tells the
 * outcome. The field order is set in Confirm, and every later step relies on it. m_bForceBuyItem
 * marks a visit made for one particular item, which changes the way out. Both the purchase and the
 * wearing of a kit are sent through one guard, and SelectItem does nothing while that is busy.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.TextManagerBase<Zel.TextDataManager, Zel.TextData>;

namespace Zel.Acquisition;

/// <summary>
/// The shop: items, kits and emblems. A screen that sends the player here with an item's id gets him back when he has bought it, or not.
/// </summary>
public sealed class ShopScene : Component
{
    public enum MODE { INIT = 1, SELECT, CONF, RESULT }

    /// <summary>Deliveries that only open a tab.</summary>
    public const int DELIVERY_FLAG_BUY_UNIFORM = -2, DELIVERY_FLAG_BUY_ITEMS = -3, DELIVERY_FLAG_BUY_EMBLEMS = -4;

    /// <summary>Offers that are used elsewhere than among the items.</summary>
    private const int FirstWithoutUse = 320, LastWithoutUse = 333;

    /// <summary>
    /// What the player reads for each refusal by the server. The shortages use the same words as
    /// the check that OnClickBuyOk makes before sending.
    /// </summary>
    private static readonly Refusals refusals = new()
    {
        [StatusCode.ALREADY_PURCHASED] = "C_SHOP_TEXT_ALREADY_HAVE",
        [StatusCode.INCONSISTENT] = "C_SHOP_TEXT_CANT_HOLD",
        [StatusCode.NOT_ENOUGH_MONEY] = ShopWords.Of(ShopPayment.ZelPoints).Shortage,
        [StatusCode.NOT_ENOUGH_GAME_POINT] = ShopWords.Of(ShopPayment.ClubMoney).Shortage,
        [StatusCode.NOT_ENOUGH_INVITATION_POINT] = ShopWords.Of(ShopPayment.InvitationPoints).Shortage,
    };

    private readonly RequestGuard guard;
    /// <summary>
    /// Null until the first Confirm, so nothing on the shelf panel may read it.
    /// </summary>
    private ShopOrder order = null!;
    /// <summary>
    /// The first is set in OnStart alone and ends with a change of tab or a return to the shelf.
    /// The second holds the player's answer on going over the limit of places, and is passed to the
    /// check as insists.
    /// </summary>
    private bool m_bForceBuyItem, extraSlot_saiki;

    public ShopScene()
    {
        guard = new(this);
        Shelf = new(SelectItem);
        Confirmation = new(OnClickBuyOk, OnClickBuyContinue);
        Result = new(OnClickUseItem, OnClickBuyContinue);
        Tabs = new() { Texts = [.. ShopTab.All.Select(tab => Change(tab.Name))], Chosen = OpenTab };
    }

    /// <summary>
    /// The panels must stand in the order of the modes: index 0 is SELECT, 1 is CONF and 2 is
    /// RESULT. An index of -1, with no panel in yet, gives INIT. ChangeMode does the reverse.
    /// </summary>
    public MODE m_nMode => (MODE)(m_uiPanelManager.CurrentIndex + (int)MODE.SELECT);

    internal PanelManager m_uiPanelManager { get; } = new() { ShowsEverything = false, InitialPanel = -1 };
    internal TabBar Tabs { get; }
    internal ShopShelf Shelf { get; }
    internal ShopSheet Confirmation { get; }
    internal ShopSheet Result { get; }

    private static UserData Club => GameStateManager.UserData.Value!;
    private ShopTab Tab => ShopTab.All[Tabs.Selected];

    /// <summary>Lets strips and buttons answer again, whatever an open list has left behind.</summary>
    public static void Clean() => SimpleButton.Enable = CoverFlowList.Enable = true;

    internal static long Held(int item) => GameStateManager.HaveItemStack(item);

    protected override void OnStart()
    {
        Clean();
        var delivery = GameStateManager.SceneDeliveryData as int?;
        // Taken once and cleared, so that a later visit doesn't act on the same delivery.
        GameStateManager.SceneDeliveryData = null;
        // No delivery counts as 0, which leads to the tab of items.
        OpenTab(Array.FindIndex(ShopTab.All, tab => tab.Category == CategoryOf(delivery ?? 0)));
        // Only an offer that consists of the wanted item alone will do; a set that contains it
        // among others doesn't match. The flags and a missing delivery match no item, so they just
        // leave the tab open.
        if (Shelf.Select(offer => offer.content is [var only] && only.item_id == delivery))
        {
            // Set after OpenTab, which clears it.
            m_bForceBuyItem = true;
            SelectItem();
        }
    }

    /// <summary>
    /// A delivery is either one of the negative flags or an item's id, whose category then decides.
    /// DELIVERY_FLAG_BUY_ITEMS, 0 and unknown ids fall through to the items.
    /// </summary>
    private static ShopItemCategoryId CategoryOf(int delivery) => (delivery, ItemDataManager.Find(delivery)?.category_id) switch
    {
        (DELIVERY_FLAG_BUY_UNIFORM, _) or (_, ItemCategoryId.AVATAR) => ShopItemCategoryId.AVATAR_SET,
        (DELIVERY_FLAG_BUY_EMBLEMS, _) or (_, ItemCategoryId.EMBLEM) => ShopItemCategoryId.EMBLEM,
        _ => ShopItemCategoryId.ITEM,
    };

    private static void Warn(string text) => DialogManager.Instance.CallDefaultFailureDialog(text);

    private void ChangeMode(MODE mode) => m_uiPanelManager.BringIn(mode - MODE.SELECT);

    /// <summary>
    /// The selection comes first, because Tab reads it when the shelf is filled. Choosing a tab
    /// also ends a visit for one particular item.
    /// </summary>
    private void OpenTab(int tab)
    {
        (Tabs.Selected, m_bForceBuyItem) = (tab, false);
        ChangeMode(MODE.SELECT);
        Shelf.Fill(ShopItemDataManager.MakeList(Tab.Category));
    }

    /// <summary>After a purchase without an answer the page must say what the club really has.</summary>
    private void SelectItem()
    {
        // Ignored while a request is under way or when nothing is chosen. The order is held in a
        // local, so that the one confirmed after the doubt is cleared is the one that was chosen.
        if (guard.IsBusy || Shelf.Order is not { } chosen) return;
        if (GameStateManager.IsClubInDoubt) guard.ClearDoubt(() => Confirm(chosen));
        else Confirm(chosen);
    }

    private void Confirm(ShopOrder chosen)
    {
        order = chosen;
        ChangeMode(MODE.CONF);
        // A thing already owned can still be looked at, but the page says so and gets no words for
        // a buy button.
        var isOwned = order.IsOwned(Held);
        Confirmation.Show(order, isOwned ? "C_SHOP_TEXT_ALREADY_HAVE" : "", Theme.Warning);
        var back = m_bForceBuyItem ? "C_GACHA_BUTTON_BACK" : "C_SHOP_BUTTON_SELECT_OTHER";
        Confirmation.ShowButtons(back, isOwned ? null : "C_SHOP_BUTTON_BUY");
    }

    private void OnClickBuyOk()
    {
        // The order is priced again for the present moment. If it showed 300 and now costs 500,
        // the player must confirm the 500 first; an equal or lower total goes on with the order as
        // it was confirmed.
        if (order with { Now = ClientState.Current.Now } is var present && present.Total > order.Total)
        {
            // The sale has ended while he looked.
            Confirm(present);
            return;
        }
        // Checked here so that the player learns of an obstacle without a request. Only when none
        // is found does the order go to the server.
        switch (order.Check(Club, Held, insists: extraSlot_saiki))
        {
            case ShopObstacle.Owned: Warn(Change("C_SHOP_TEXT_ALREADY_HAVE")); break;
            case ShopObstacle.Places: TellOfPlaces(); break;
            case ShopObstacle.Stack: Warn(Format("C_SHOP_TEXT_OVER_LIMIT", ShopOrder.MostInStack)); break;
            case ShopObstacle.Funds: Warn(Change(ShopWords.Of(order.Payment).Shortage)); break;
            default: Buy(); break;
        }
    }

    private void TellOfPlaces()
    {
        var item = order.Offer.content[0].itemData!;
        // Where the limit can't be exceeded, or the item is itself one that extends the footballer
        // centre, there is only a warning. Otherwise the player may insist.
        if (!ShopOrder.MayExceedPlaces || item.category_id == ItemCategoryId.FOR_EXTEND_FOOTBALLER_CENTER)
            Warn(ShopWords.TooManyPlaces(item));
        else
        {
            var question = ShopWords.TooManyPlaces(item, "C_SHOP_TEXT_EXTRA_SLOT_OVER_LIMIT_CONFIRM");
            DialogManager.Instance.CallDefaultYesNoDialog(question, (_, answer) =>
            {
                // A yes runs the whole check again with insists set, so the price, the stack and
                // the funds are still looked at before anything is sent.
                extraSlot_saiki = answer == (int)SystemDialog.Result.Yes;
                if (extraSlot_saiki) OnClickBuyOk();
            });
        }
    }

    private void Buy() => guard.Send(
        done => new MessagePurchaseShopItemState(
            done, new() { shop_item_id = order.Offer.id, count = order.Count, payment_method = (int)order.Payment }),
        reply =>
        {
            (Club.Money, Club.game_point, Club.invitation_point) = (reply.Money, reply.GamePoint, reply.InvitePoint);
            // The balances come from the reply, but the stacks are counted up here: a part of 5 in
            // an order of 3 adds 15.
            foreach (var part in order.Offer.content) GameStateManager.IncItemStack(part.item_id, part.quantity * order.Count);
            Sound.PlaySe("69_coin");
            ShowResult("C_SHOP_TEXT_BUY_SUCCESS", isBought: true);
        },
        refusals,
        failed: _ => ShowResult("C_SHOP_TEXT_BUY_FAILURE", isBought: false),
        handle: TellOfWaitingPlaces);

    /// <summary>Of places only the server knows how many wait in the in-box.</summary>
    private bool TellOfWaitingPlaces(Message refusal)
    {
        // An inconsistency gets these words only if the item gives places; for other items the
        // method returns false and says nothing. The result tells the guard whether the refusal
        // was dealt with here.
        var item = order.Offer.content[0].itemData!;
        var isMeant = refusal.StatusCode == StatusCode.INCONSISTENT && ClubItems.PlacesOf(item) > 0;
        if (isMeant) Warn(Format("C_SHOP_TEXT_PLACES_WAITING", item.name));
        return isMeant;
    }

    private void ShowResult(string text, bool isBought)
    {
        ChangeMode(MODE.RESULT);
        Result.Show(order, text, isBought ? Theme.Success : Theme.DangerText);
        // Ids 320 to 333 get no use button, while 319 and 334 do, and a failed purchase never
        // does.
        var canBeUsed = isBought && order.Offer.id is < FirstWithoutUse or > LastWithoutUse;
        Result.ShowButtons(m_bForceBuyItem ? "C_GACHA_BUTTON_BACK" : Tab.BuyOther, canBeUsed ? Tab.Use : null);
    }

    private void OnClickBuyContinue()
    {
        // Goes back to the screen that asked for the item. If there is none to go back to, the
        // call gives false and the player stays in the shop, from now on as an ordinary visitor.
        if (m_bForceBuyItem && GameStateManager.GotoPrevScene()) return;
        m_bForceBuyItem = false;
        ChangeMode(MODE.SELECT);
        Shelf.Refresh();
    }

    private void OnClickUseItem()
    {
        if (Tab.Category == ShopItemCategoryId.AVATAR_SET) Wear();
        else
        {
            // Noted before the jump to the inventory, while PrevScene still names the screen from
            // which the shop was entered.
            GameStateManager.SceneJumpToShop = GameStateManager.PrevScene;
            GameStateManager.GotoSceneFromMenuBar(GameScene.Inventory, order.Offer.content[0].item_id);
        }
    }

    private void Wear()
    {
        // The pieces are put on a copy, so the club keeps its old kit if the request fails. Only
        // the reply brings the new sets into the club, and the background image is set after that.
        var dressed = Club.Clone();
        foreach (var piece in order.Offer.content) dressed.SetUniformItem(piece.item_id);
        guard.Send(done => new MessageSaveUser(done, dressed, null), _ =>
        {
            Club.SetUniformItemSets(dressed.GetUniformItemSets());
            GameStateManager.SetBackgroundImageUser();
            OnClickBuyContinue();
        });
    }
}
