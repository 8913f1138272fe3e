using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using static Zel.ItemCategoryId;

namespace Zel.Acquisition;

/// <summary>Lists the footballers whom an item is meant for, and uses it on the chosen one. It books each use as it happens.</summary>
public sealed class SelectPlayerWindow : Component
{
    private readonly ItemData useItemData;
    private readonly RequestGuard guard;
    private Callback? callback;
    private int usedCount;

    /// <summary>The man who was chosen last, and how far below the upper edge of the list he stood.</summary>
    private (OwnedFootballerData Man, float Line)? chosen;

    /// <param name="last">The picker of the use before this one, if there was one: the player finds list and man as he left them.</param>
    public SelectPlayerWindow(ItemData item, SelectPlayerWindow? last)
    {
        (useItemData, guard) = (item, new(this) { Refreshed = Relist });
        (footballerFilterAndSort, chosen) = (last?.footballerFilterAndSort ?? new(), last?.chosen);
    }

    public enum Result
    {
        None,
        Used,
        Cancel,
    }

    public delegate void Callback(Result result, ItemData item, int usedCount);

    public FootballerFilterAndSort<OwnedFootballerData> footballerFilterAndSort { get; }

    public required ListPane playerList { get; init; }
    public required ItemPicture Held { get; init; }
    public FootballerPagerBar PagerBar { get; set; } = null!;

    private int Left => GameStateManager.HaveItemStack(useItemData.id);

    /// <summary>The men of the line-up come first, so that they lead among their equals.</summary>
    private IEnumerable<OwnedFootballerData> Candidates => GameStateManager.TeamData.Value is not { } team
        ? []
        : ((long[])[team.goalKeeper, .. team.fieldPlayers, .. team.subPlayers, .. team.reserves]).Select(ProfileSubject.Find)
            .OfType<OwnedFootballerData>().Where(man => man.commonData is not null && FootballerItems.IsCandidate(useItemData, man));

    public void Open(Callback callback)
    {
        this.callback = callback;
        footballerFilterAndSort.SetPerPageWithGameConstant();
        Relist();
        if (chosen is var (man, line)) BringBack(man, line);
    }

    /// <summary>Reports what was used, whichever way the picking ends.</summary>
    public void Close() => callback?.Invoke(usedCount > 0 ? Result.Used : Result.Cancel, useItemData, usedCount);

    public void UpdatePlayerList(bool keepPlace)
    {
        if (footballerFilterAndSort.GetFootballerList().Count == 0) playerList.Empty.Say("users", "C_SELECTPLAYER_LABEL_NOBODY");
        else playerList.Empty.Say("filter", "C_PLAYERLIST_LABEL_NO_MATCH");
        playerList.Show(footballerFilterAndSort.GetCurrentPageProcessFootballerList(), CreateRow, keepPlace);
        Held.Show(useItemData, Left);
        PagerBar.UpdateView();
    }

    /// <summary>Takes over line-up and footballers from the reply to a use.</summary>
    internal static void Adopt(TeamData? team, Dictionary<long, OwnedFootballerData>? footballers)
    {
        if (team is null || footballers is null) return;
        GameStateManager.TeamData.UpdateData(team);
        GameStateManager.OwnedFootballerData.UpdateData(footballers);
    }

    private SceneObject CreateRow(OwnedFootballerData man) =>
        SelectPlayerPanel.Create(man, useItemData, Left, () => PlayerInformationWindow.Open(man, Relist), () => ClickSelectButton(man));

    private void Relist()
    {
        if (!IsAlive) return;
        var page = footballerFilterAndSort.GetCurrentPage();
        footballerFilterAndSort.SetFootballerList(Candidates);
        footballerFilterAndSort.SetPage(page);
        UpdatePlayerList(keepPlace: true);
    }

    /// <summary>The item may have given him another place in the order.</summary>
    private void BringBack(OwnedFootballerData man, float line)
    {
        var (pager, list) = (footballerFilterAndSort, playerList.List);
        if (pager.GetProcessedFootballerList().IndexOf(man) is not (>= 0 and var place)) return;
        pager.SetPage(place / pager.GetPerPage());
        UpdatePlayerList(keepPlace: false);
        if (list.ShownShare < 1) list.Scroller.JumpTo(TopOf(man) - line);
    }

    /// <summary>Where his row begins on the page.</summary>
    private float TopOf(OwnedFootballerData man) =>
        footballerFilterAndSort.GetCurrentPageProcessFootballerList().IndexOf(man) * (Theme.RowHeight + Theme.RowGap);

    private void ClickSelectButton(OwnedFootballerData man)
    {
        chosen = (man, TopOf(man) - playerList.List.Scroller.Offset);
        switch (useItemData.category_id)
        {
            case LEVEL_UP:
                Use(
                    done => new MessageUseLevelupItem(done, man.id), man, End("C_SELECTPLAYER_RESULT_LEVEL_UP"),
                    "C_SELECTPLAYER_CONFIRM_LEVEL_UP");
                break;
            case STATUS_RESET:
                Use(
                    done => new MessageUseStatusResetItem(done, man.id, useItemData.id), man, End("C_SELECTPLAYER_RESULT_STATUS_RESET"),
                    "C_SELECTPLAYER_CONFIRM_STATUS_RESET");
                break;
            case COACH:
                TryCoach(man, declined: null);
                break;
            case LIMIT_BREAK:
                new ItemTabPanelChildItemLimitBreak(man, LimitBreak.Find(useItemData, man)!).Open(CallbackCloseInfoView);
                break;
            default:
                new ItemTabPanelChildItemSkillBall(man, useItemData).Open(CallbackCloseInfoView);
                break;
        }
    }

    /// <param name="spent">How many of the item the view has used.</param>
    private void CallbackCloseInfoView(int spent)
    {
        Book(spent);
        if (spent > 0) Tell(TextDataManager.Format(ItemConstants.ITEM_MESSAGE_USED_OK, useItemData.name));
        else guard.ClearDoubt();
    }

    /// <summary>It goes as a change would, so that a club in doubt is fetched before levels are compared.</summary>
    private void TryCoach(OwnedFootballerData man, Action? declined) => guard.Send(
        done => Coach(done, man, ItemUtilizationMethod.DryRun),
        reply => CoachQuestion.Ask(
            ProfileSubject.Find(man.id) ?? man, reply.TargetFootballer!,
            () => Use(done => Coach(done, man, ItemUtilizationMethod.ConsumeActually), man, OfferAnotherCoach), declined),
        CoachQuestion.Refusals);

    private void OfferAnotherCoach(OwnedFootballerData man)
    {
        if (Left < 1 || man.level >= man.levelMax) End("C_SELECTPLAYER_RESULT_LEVEL_UP")(man);
        else
        {
            var question = TextDataManager.Format("C_SELECTPLAYER_RESULT_LEVEL_UP_AGAIN", man.GetNameInSafeWay(), man.level);
            CoachQuestion.Ask(question, () => TryCoach(man, Close), Close);
        }
    }

    private MessageUseItemFootballerExperienceUp Coach(Message.Callback done, OwnedFootballerData man, ItemUtilizationMethod method) =>
        new(done, man.id, useItemData.id, method, null);

    /// <param name="used">Takes the man as he is afterwards.</param>
    /// <param name="question">The key of what is asked first.</param>
    private void Use(
        Func<Message.Callback, LineUpMessage> make, OwnedFootballerData man, Action<OwnedFootballerData> used, string? question = null) =>
        guard.Send(make, reply =>
        {
            Adopt(reply.TeamData, reply.OwnedFootballers);
            Book(1);
            used(ProfileSubject.Find(man.id) ?? man);
        }, ItemConstants.Refusals, question is null ? null : TextDataManager.Format(question, man.GetNameInSafeWay()), failed: failure =>
        {
            if (failure.ErrorType == ErrorType.Connect) guard.ClearDoubt();
        });

    private void Book(int spent)
    {
        usedCount += spent;
        GameStateManager.DecItemStack(useItemData.id, spent);
        Relist();
    }

    private Action<OwnedFootballerData> End(string key) => man => Tell(TextDataManager.Format(key, man.GetNameInSafeWay(), man.level));

    private void Tell(string news) => DialogManager.Instance.CallDefaulSuccesseDialog(news, (_, _) => Close());
}
