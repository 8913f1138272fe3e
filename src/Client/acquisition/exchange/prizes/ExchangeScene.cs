/*
 * Runs the exchange page: loads the balances and the offers' states, switches tabs, and carries an
 * exchange from the tap to the updated list. OnStart fetches the item stacks, then the status, and
 * only then opens the first tab. A chosen offer goes through OnListSelect, which checks it on the
 * client, to Exchange, which asks the player and sends it, and then to OnExchanged or Explain.
 * Setup redraws from current and exchangeState, so both must be up to date before it is called.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>Prizes for coins and tickets, a tab for each, and the history of what was taken.</summary>
public sealed class ExchangeScene : Component
{
    /// <summary>
    /// The tail of a text key: KeyOf completes it for the panel on show, while Explain puts the
    /// first panel's prefix before it.
    /// </summary>
    private const string Lack = "EXCHANGE_WARNING_MESSAGE_1";

    private static readonly Refusals refusals =
        new() { [StatusCode.OUT_OF_EXCHANGEABLE_PERIOD] = "C_EXCHANGE_PANEL1_EXCHANGE_WARNING_MESSAGE_3" };

    private readonly RequestGuard guard;
    private readonly ExPanel[] panels = ExPanel.Present;
    private List<ExchangeState> exchangeState = [];

    /// <summary>The tab on show; the history comes after the panels.</summary>
    private int current;

    public ExchangeScene()
    {
        // A refresh while the history is on show changes nothing, because Setup finds no panel at
        // that index.
        guard = new(this) { Refreshed = () => Setup(keepPlace: true) };
        View = new(panels, OnClickTab, MsgGetExchangeHistories);
    }

    internal ExchangeView View { get; }

    /// <summary>Tickets may have come while other pages were open.</summary>
    protected override void OnStart() => guard.Fetch(reply => new MessageGetUserItemStacks(reply, null), reply =>
    {
        GameStateManager.ItemStack.UpdateData(reply.ItemStacks);
        // The status has to come after the stacks, since its reply sets the coin count among them.
        MsgGetExchangeStatus(() => Open(0), GoHome);
    }, failed: _ => GoHome());

    [Level("Exchange")]
    private static IEnumerable<SceneObject> Build()
    {
        var scene = new ExchangeScene();
        return scene.View.Create(scene);
    }

    private static void GoHome() => GameStateManager.GotoScene(GameScene.Top);

    private void OnClickTab(int tab)
    {
        if (tab != current) Open(tab);
    }

    private void Open(int tab)
    {
        // The history has the index just past the panels: with 4 panels, tabs 0 to 3 are offers
        // and 4 is the history.
        if (tab == panels.Length) MsgGetExchangeHistories(1);
        else
        {
            current = tab;
            Setup(keepPlace: false);
        }
    }

    private void Setup(bool keepPlace)
    {
        if (panels.ElementAtOrDefault(current) is { } panel)
            View.Show(panel, exchangeState, offer => OnListSelect(panel, offer), keepPlace);
    }

    private void MsgGetExchangeStatus(Action done, Action? failed = null) =>
        guard.Fetch(reply => new MessageGetExchangeStatus(reply), reply =>
        {
            // Only when the first panel has Number 1 does the reply's count become the stack of
            // that panel's item; with no panels, or another one first, the stacks stay as they
            // are.
            if (panels is [{ Number: 1 } coins, ..]) GameStateManager.ModifyItemStack(coins.requireItemId, reply.Response!.rt_bet_cnt);
            exchangeState = reply.Response!.exchange_states;
            done();
        }, failed: _ => failed?.Invoke());

    /// <summary>Tab and page move on only when the page has come.</summary>
    private void MsgGetExchangeHistories(int page) => guard.Fetch(done => new MessageGetExchangeHistories(done, page), reply =>
    {
        // Until the reply is here, current still names the old tab, so a failure can set the tab
        // bar back to match the rows on show.
        current = panels.Length;
        View.Show(reply.Response!);
    }, failed: _ => View.Tabs.Selected = current);

    private void OnListSelect(ExPanel panel, ExchangeSchedulesData offer)
    {
        // Holding exactly the price is enough: 5 held for a price of 5 passes.
        if (panel.userExchangeItemCount < offer.required_item_qty)
        {
            TextDialogs.Warn(panel.KeyOf(Lack), panel.Currency.name);
            return;
        }
        // The id is looked up among the items only if the prize is one; "is var item" always
        // matches and merely names the result for the check of places.
        var isItem = (PrizeType)offer.prize_type == PrizeType.Item;
        if (isItem && ItemDataManager.Get(offer.prize_id) is var item
            && ClubItems.ExceedsPlaces(item, offer.prize_qty, GameStateManager.UserData.Value!, ShopScene.Held))
        {
            DialogManager.Instance.CallDefaultFailureDialog(ShopWords.TooManyPlaces(item));
            return;
        }

        var question =
            TextDataManager.Format(panel.KeyOf("CONFIRM_MESSAGE_1"), panel.Currency.name, offer.required_item_qty, offer.prize_name);
        if (isItem) Exchange(panel, offer, question);
        else
        {
            // For a footballer the question waits for the centre's list, from which CopyNote
            // extends the text.
            guard.Fetch(done => new MessageGetFootballerCenter(done, null), reply => Exchange(
                panel, offer, CopyNote.AddTo(question, offer.prize_id, reply.FootballerInCenter!.Values)));
        }
    }

    private void Exchange(ExPanel panel, ExchangeSchedulesData offer, string question) =>
        guard.Send(
            done => new MessageExchangeItem(done, offer.id), reply => OnExchanged(panel, offer, reply.Response!.user), refusals, question,
            failed: failure =>
            {
                // After a lost connection it is unknown whether the server made the exchange, so
                // the doubt is cleared before the reload.
                if (failure.ErrorType == ErrorType.Connect) guard.ClearDoubt(Reload);
                else if (failure.StatusCode == StatusCode.OUT_OF_EXCHANGEABLE_PERIOD) Reload();
            },
            handle: failure => Explain(failure.ResultCode, panel, offer));

    /// <summary>
    /// Returns true when the player has been told the reason here, and false for results it has no
    /// words for.
    /// </summary>
    private static bool Explain(MessageExchangeItem.Result result, ExPanel panel, ExchangeSchedulesData offer)
    {
        if (result == MessageExchangeItem.Result.ErrorNotEnoughItemsToExchange)
            TextDialogs.Warn($"C_EXCHANGE_PANEL1_{Lack}", panel.Currency.name);
        else if (result == MessageExchangeItem.Result.ErrorExchangeableCountReachedUpperLimit)
        {
            // Of places only the server knows how many wait in the in-box.
            var isPlace = (PrizeType)offer.prize_type == PrizeType.Item && ClubItems.PlacesOf(ItemDataManager.Get(offer.prize_id)) > 0;
            TextDialogs.Tell(isPlace ? "C_EXCHANGE_MESSAGE_PLACES_WAITING" : "C_EXCHANGE_PANEL1_EXCHANGE_WARNING_MESSAGE_2");
        }
        else return false;
        return true;
    }

    private void OnExchanged(ExPanel panel, ExchangeSchedulesData offer, UserData club)
    {
        GameStateManager.AdoptUser(club);
        GameStateManager.DecItemStack(offer.required_item_id, offer.required_item_qty);
        // The count goes up by one per exchange, whatever the quantity of the prize. If the offer
        // has no state in the list, nothing is counted until the reload.
        exchangeState.Find(state => state.exchange_rate_id == offer.id)?.exchanged_cnt += 1;
        // The list is redrawn from the local figures at once; closing the dialog then fetches the
        // server's.
        Setup(keepPlace: true);
        DialogManager.Instance.CallDefaulSuccesseDialog(
            TextDataManager.Change(panel.KeyOf("EXCHANGE_SUCCESS_MESSAGE_1")), (_, _) => Reload());
    }

    private void Reload() => MsgGetExchangeStatus(() => Setup(keepPlace: true));
}
