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

    public SelectPlayerWindow(ItemData item) => (useItemData, guard) = (item, new(this) { Refreshed = Relist });

    public enum Result
    {
        None,
        Used,
        Cancel,
    }

    public delegate void Callback(Result result, ItemData item, int usedCount);

    public FootballerFilterAndSort<OwnedFootballerData> footballerFilterAndSort { get; } = new();

    public required ListPane playerList { get; init; }
    public required ItemPicture Held { get; init; }
    public FootballerPagerBar PagerBar { get; set; } = null!;

    private int Left => GameStateManager.HaveItemStack(useItemData.id);

    /// <summary>The men of the line-up come first, so that they lead among their equals.</summary>
    private IEnumerable<OwnedFootballerData> Candidates => GameStateManager.TeamData.Value is not { } team
        ? []
        : ((long[])[team.goalKeeper, .. team.fieldPlayers, .. team.subPlayers, .. team.reserves]).Select(ProfileSubject.Find)
            .OfType<OwnedFootballerData>().Where(man => man.commonData is not null && FootballerItems.IsCandidate(useItemData, man));

    /// <param name="playerListScrollPos">Where the list of a coach's pupils begins.</param>
    public void Open(float playerListScrollPos, Callback callback)
    {
        this.callback = callback;
        footballerFilterAndSort.SetPerPageWithGameConstant();
        Relist();
        if (useItemData.category_id == COACH && playerListScrollPos > 0) playerList.List.ScrollListTo(MathF.Min(playerListScrollPos, 1));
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

    private void ClickSelectButton(OwnedFootballerData man)
    {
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
        }, ItemConstants.Refusals, question is null ? null : TextDataManager.Change(question), failed: failure =>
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
