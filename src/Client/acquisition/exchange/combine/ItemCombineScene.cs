/*
 * Holds the state of the combination screen and talks to the server, while ItemCombineView draws.
 * OnStart loads the open recipes, then the footballer centre, and ResetUI shows them; after that
 * clicks change Order and have the view redrawn. OnClickConfirm checks the order and asks, Combine
 * sends it, and OnCombined renews the club's data before the result is told. A combination can be
 * confirmed only while myStatus is NORMAL, and CLOSE is final.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using static Zel.ItemCombineDataManager;

namespace Zel.Acquisition;

/// <summary>The open recipes, and the combining of the selected one. What comes of it is the server's to say.</summary>
public sealed class ItemCombineScene : Component, IClosingScene
{
    private readonly RequestGuard guard;
    private readonly ItemCombineView view;
    /// <summary>
    /// How often each open recipe can still be used, filled in order of priority. OnCombined
    /// changes counts but removes no entry, so once TakeList has found it filled, ResetUI can take
    /// its first.
    /// </summary>
    private Dictionary<ItemCombineData, int> mylst_CombineRemain = [];
    private IReadOnlyCollection<OwnedFootballerData> inCenter = [];

    /// <summary>
    /// Set here and not at the fields, because both need the instance itself, which a field
    /// initializer can't use.
    /// </summary>
    public ItemCombineScene() => (guard, view) = (new(this) { Refreshed = UpdateCost }, new(this));

    public enum SCENE_STATUS
    {
        NORMAL,
        LOADING,
        CLOSE,
    }

    public SCENE_STATUS myStatus { get; private set; } = SCENE_STATUS.LOADING;

    internal ItemCombineView View => view;

    internal CombineOrder? Order { get; private set; }

    public void PlayCloseAnim(Action callback)
    {
        // A second call returns at once, without running its callback. The status changes before
        // the fade begins, so nothing can be confirmed while the screen goes out.
        if (myStatus == SCENE_STATUS.CLOSE) return;
        myStatus = SCENE_STATUS.CLOSE;
        var opacity = Object.GetOrAdd<Opacity>();
        new StepMachine().Over(Theme.PanelOutTime, share => opacity.Value = 1 - share).Do(callback).Play(this);
    }

    public void SelectCombineItem(ItemCombineData? recipe)
    {
        // The recipe must be a key of mylst_CombineRemain, or the lookup throws. Each selection
        // makes a new order, even of the same recipe, so the count returns to 1 and the chosen
        // balls and footballers are forgotten.
        Order = recipe is null ? null : new(recipe, mylst_CombineRemain[recipe]);
        view.Show(Order);
    }

    /// <param name="step">1 for one more, -1 for one fewer.</param>
    public void OnClickQuantity(int step)
    {
        // The setter clamps to between 1 and MostCount: at 3 of at most 3, one more gives 4 and is
        // set back to 3. Without an order nothing is changed.
        Order?.myCombineCount += step;
        UpdateCost();
    }

    public void OnClickResultDetail()
    {
        if (Order?.Recipe is not { } recipe) return;
        if (recipe.target_type == TARGET_TYPE.PC_FOOTBALLER)
            PopupManager.Instance.ShowFootballerDetail(PcFootballerDataManager.Get(recipe.target_id));
        else Tell("C_ITEM_COMBINE_RESULT_DETAIL_TITLE", CombineTexts.Prizes(recipe));
    }

    public void OnClickConfirm()
    {
        // The callback of the question below keeps this local order, so what is sent is the one
        // that was asked about, even if Order has been replaced since.
        if (Order is not { } order || myStatus != SCENE_STATUS.NORMAL) return;
        if (order.Missing.Any()) Tell("C_ITEM_COMBINE_CONFIRM_TITLE_FAIL", CombineTexts.Shortfall(order.Missing));
        else
        {
            PopupManager.Instance.ShowMessage(
                MessagePopup.POPUP_TYPE.YES_NO, TextDataManager.Change("C_ITEM_COMBINE_CONFIRM_TITLE"),
                CombineTexts.Question(order, inCenter), () => Combine(order));
        }
    }

    internal void OnClickSelect(ItemCombineCostItem cost)
    {
        var isBall = cost.Cost.target_type == CONSUME_TYPE.SKILL_BALL;
        // A ball is offered if it pays this cost and one is left over. The ball already chosen
        // here stays on offer though its own use may have brought Spare to 0: with two owned and
        // both chosen in two costs, each of those costs still lists it, but a third doesn't.
        // Footballers come from the centre, without the locked ones.
        ItemSelectionPopup.Entry[] entries =
        [
            .. isBall
                ? ItemDataManager.AllData.Where(ball => cost.Cost.IsPaidBy(ball) && (ball == cost.Ball || Order!.Spare(ball) > 0))
                    .Select(ball => ItemSelectionPopup.Entry.Of(ball, GameStateManager.HaveItemStack(ball.id)))
                : inCenter.Where(man => man.footballer_id == cost.Cost.target_id && !FootballerLock.IsOn(man))
                    .Select(ItemSelectionPopup.Entry.Of),
        ];
        // The message replaces the popup only if nothing is chosen either; an existing choice can
        // still be opened when no entry is left.
        if (entries.Length == 0 && cost.mySelectedId == ItemSelectionPopup.None)
        {
            Tell("C_ITEM_COMBINE_CONFIRM_TITLE_FAIL",
                isBall ? StatusCode.ITEM_COMBINE_FAIL_NO_SKILL_BALL.GetText()
                : ReasonOf(cost.Cost.target_id) == FootballerLock.Reason ? TextDataManager.Change("C_ITEM_COMBINE_FAIL_FOOTBALLER_LOCKED")
                : StatusCode.ITEM_COMBINE_FAIL_FOOTBALLER_NOT_IN_CENTER.GetText());
            return;
        }

        var title = TextDataManager.Change(isBall ? "C_ITEM_SELECT_ITEM" : "C_ITEM_SELECT_FOOTBALLER");
        // Both kinds share one callback with a long id. An id that matches none of the men leaves
        // Footballer null, which undoes the choice.
        PopupManager.Instance.ShowItemSelect(title, entries, cost.mySelectedId, id =>
        {
            if (isBall) ChooseBall(cost, ItemDataManager.Find((int)id));
            else cost.Footballer = inCenter.FirstOrDefault(man => man.id == id);
            UpdateCost();
        });
    }

    /// <summary>The key of why a man can't be given up: he isn't in the centre, or is locked. Null when he can.</summary>
    internal string? ReasonOf(int personId) =>
        inCenter.FirstOrDefault(man => man.footballer_id == personId) is not { } own ? "C_ITEM_COMBINE_LABEL_NOT_IN_CENTER"
        : FootballerLock.IsOn(own) ? FootballerLock.Reason
        : null;

    protected override void OnStart() => Load();

    private static void GoHome() => GameStateManager.GotoScene(GameScene.Top);

    private static void Tell(string title, string text, Action? closed = null) =>
        PopupManager.Instance.ShowMessage(MessagePopup.POPUP_TYPE.OK, TextDataManager.Change(title), text, closed);

    private void Load()
    {
        ChangeUIState(SCENE_STATUS.LOADING);
        // Without the list there is nothing to show, so on failure the screen waits until the
        // dialog is gone and then leaves for the top scene.
        guard.Fetch(done => new MessageGetItemCombineList(done, null), TakeList, handle: _ =>
        {
            // The request has told why itself.
            new StepMachine().Until(() => !DialogManager.Instance.IsExistAppliDialo).Do(GoHome).Play(this);
            return true;
        });
    }

    private void TakeList(MessageGetItemCombineList reply)
    {
        // Recipes whose id the tables don't know are left out first, which is what makes the
        // lookups after it not null. An id that came twice would make ToDictionary throw.
        mylst_CombineRemain = reply.mylst_itemCombine.Where(open => GetById(open.myId) is not null)
            .OrderBy(open => GetById(open.myId)!.priority).ToDictionary(open => GetById(open.myId)!, open => open.myRemain);
        // The recipe selected before a reload is passed on, so that ResetUI can keep it.
        if (mylst_CombineRemain.Count > 0) FetchCenter(() => ResetUI(Order?.Recipe));
        else Tell("C_ITEM_COMBINE_TITLE_ERROR", TextDataManager.Change("C_NO_RECORD_NOW"), GoHome);
    }

    /// <summary>Without an answer the screen goes on with those it knows of.</summary>
    private void FetchCenter(Action then) => guard.Fetch(done => new MessageGetFootballerCenter(done, null), reply =>
    {
        inCenter = reply.FootballerInCenter!.Values;
        then();
    }, failed: _ => then());

    /// <param name="selected">Stays selected if it is still open; else the first is, unless its limit is reached.</param>
    private void ResetUI(ItemCombineData? selected)
    {
        var (first, left) = mylst_CombineRemain.First();
        // A recipe that is still listed stays selected even with none remaining; its MostCount is
        // then 0, which turns the confirm button off. The fallback is only ever the first: if that
        // is used up, nothing is selected, though later ones may be open.
        if (selected is null || !mylst_CombineRemain.ContainsKey(selected)) selected = first.limit_cnt > 0 && left < 1 ? null : first;
        // Has to come before SelectCombineItem: leaving LOADING switches the body of the page on,
        // and Show switches it off again if no recipe is selected.
        ChangeUIState(SCENE_STATUS.NORMAL);
        // Runs while Order is still the old one, because List compares its recipe with the new
        // selection to decide whether the list keeps its place.
        view.List(mylst_CombineRemain, selected);
        SelectCombineItem(selected);
    }

    private void ChangeUIState(SCENE_STATUS status)
    {
        // Answers may still come in during the fade; they must not bring the screen back from
        // CLOSE.
        if (myStatus == SCENE_STATUS.CLOSE) return;
        myStatus = status;
        view.IsLoading = status == SCENE_STATUS.LOADING;
    }

    private void UpdateCost() => view.ShowCosts(Order);

    private void ChooseBall(ItemCombineCostItem cost, ItemData? ball)
    {
        // Assigned before the check, since Spare subtracts every cost that holds the ball, this
        // one included. With one owned and another cost using it, Spare is 1 - 2 = -1, so the
        // choice is taken back and the player told.
        cost.Ball = ball;
        if (ball is null || Order!.Spare(ball) >= 0) return;
        cost.Ball = null;
        Tell("C_ITEM_COMBINE_TITLE_WARNING", TextDataManager.Format("C_KEY_ITEM_NOT_ENOUGH", ball.name));
    }

    private void Combine(CombineOrder order) => guard.Send(
        done => new MessagePlayItemCombine(done, order.Recipe.id, order.Ingredients, order.myCombineCount),
        reply => OnCombined(order.Recipe, reply),
        handle: failure =>
        {
            Tell("C_ITEM_COMBINE_ERROR_TITLE", failure.StatusCode.GetText(), () =>
            {
                // The recipe may have closed.
                if (failure.StatusCode == StatusCode.ITEM_COMBINE_FAIL_WRONG_DATA) Load();
                else guard.ClearDoubt(Load);
            });
            return true;
        });

    private void OnCombined(ItemCombineData recipe, MessagePlayItemCombine reply)
    {
        // Blocks another confirmation until ResetUI sets NORMAL again.
        ChangeUIState(SCENE_STATUS.LOADING);
        GameStateManager.AdoptUser(reply.UserData);
        // The server's count replaces the local one and is kept from going below 0. Without a
        // limit the number has no meaning and stays as it was.
        if (recipe.limit_cnt > 0) mylst_CombineRemain[recipe] = Math.Max(reply.myRemainCount, 0);

        // The stacks are wrong until they have come anew.
        GameStateManager.IsClubInDoubt = true;
        GameStateManager.RefreshClub(isFresh =>
        {
            // The answer can come after the screen has gone. If it hasn't, the result is told
            // whether or not the refresh worked; only the fetching of the centre depends on it.
            if (!IsAlive) return;
            if (isFresh) FetchCenter(ShowResult);
            else ShowResult();
        });

        void ShowResult()
        {
            // Comes before the result so that the screen is up to date behind the dialog, and the
            // new order no longer holds what was used up.
            ResetUI(recipe);
            CombineTexts.TellResult(reply.myResultString);
        }
    }
}
