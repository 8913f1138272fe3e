/*
 * Carries a play through a chain of callbacks: the button leads by way of AnnounceTickets and
 * Check to GachaStart, whose answer reaches Present. From there GachaElevelAcquisition shows one
 * footballer and enterResultPanel his result; another press of the button returns to the former
 * until shown reaches the list's count. isPushButton is the lock over the chain, so a path that
 * ends without leaving the scene has to clear it. Check takes the price from the Purse's copy
 * before anything is sent, and enterResultPanel writes it to the club's records.
 */
using Zel.Home;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>A play, from the button to its result.</summary>
public sealed partial class GachaScene
{
    private const int Stars = 3;

    /// <summary>The draws whose lists begin with their stars.</summary>
    private static readonly int[] withStars = [2, 20001];

    /// <summary>How many of the last play's footballers were presented.</summary>
    private int shown;

    /// <summary>The price that stands on the screen.</summary>
    private int shownCost;

    /// <summary>Those whom the last play brought, be it one or many.</summary>
    public List<ElevenData> ElevenResultDataFullList { get; private set; } = [];

    private bool HasUnseen => shown < ElevenResultDataFullList.Count;
    private GachaGroupData Draw => selectedGachaGroupData!;
    private GachaPrice Price => mGachaMessenger.PriceOf(Draw);

    /// <summary>Plays, or presents the next footballer of a play that brought several.</summary>
    public void onClick_GachaStart()
    {
        if (isPushButton) return;
        LogInTutorial(TutorialState.GACHAPON_PUSH_BUTTON_PLAY, FirstLoginEvent.GACHA_GACHA_BUTTON);
        isPushButton = true;
        // Footballers already drawn come first, so a press presents the next one and does not
        // start a second play.
        if (HasUnseen) GachaElevelAcquisition();
        else if (GameStateManager.IsClubInDoubt) mGachaMessenger.Fetch(AnnounceTickets, _ => isPushButton = false);
        else AnnounceTickets();
    }

    /// <summary>Takes the footballers of a play and presents the first.</summary>
    internal void Present(List<ElevenData> drawn)
    {
        (ElevenResultDataFullList, shown) = (drawn, 0);
        exitTutorial(TutorialState.GACHAPON_PUSH_BUTTON_PLAY);
        Announce(mGachaMessenger.CampaignMsgs, () => Run(syncTutorialState(TutorialState.GACHAPON_PLAY_RESULT, () =>
        {
            GachaElevelAcquisition();
            pauseTutorial();
        })), isDrawn: true);
    }

    /// <summary>Without a text it goes on at once.</summary>
    private static void Announce(string text, Action then, bool isDrawn = false)
    {
        if (text.Length == 0) then();
        else Dialogs.CallDefaulSuccesseDialog(text, (_, _) => then()).HasNoWayOut = !isDrawn;
    }

    private static void Reload() => GameStateManager.GotoScene(GameScene.Gachapon, force: true);

    private void AnnounceTickets() =>
        Announce(GachaPurse.PersonalTickets(Price) > 0 ? TextDataManager.Change("C_GACHA_MESSAGE_MY_GOLD_GACHA_TICKET") : "", Check);

    private void Check()
    {
        // The order counts: period and price are checked before consumePoint charges the copy, the
        // limit after it. A stop at the limit leaves the copy charged, but the next consumePoint
        // begins with getUserData, which drops that.
        var price = Price;
        if (!GetCurrentGachaGroupDatas().Any(draw => draw.id == Draw.id))
            Dialogs.CallDefaultFailureDialog(TextDataManager.Change(OutOfPeriod), (_, _) => Reload());
        // A sale has ended: nobody pays what he was not shown.
        else if (price.Cost != shownCost) Refuse(GachaTexts.PriceChanged(price), ShowPrice);
        else if (!Purse.consumePoint(price, _pay: true)) Refuse(Purse.mErrorMessage, onClick_BackFromCand);
        // No adverts are shown here, so nothing follows for a draw that one would pay.
        else if (TellsLimit(Draw.limit_count, Draw.myRemain_count) || price.Payment == GachaPayment.None) isPushButton = false;
        else if (price is not { Payment: GachaPayment.FriendPoints, IsSpecial: true }) GachaStart(price, adsReference: "");
        else Announce(TextDataManager.Change("C_GACHA_MESSAGE_START_FRIEND_POINT_FREE"), () => GachaStart(price, adsReference: ""));

        void Refuse(string text, Action then)
        {
            // Cleared before the dialog, since onClick_BackFromCand does nothing while the lock is
            // set.
            isPushButton = false;
            Dialogs.CallDefaultFailureDialog(text, (_, _) => then());
        }
    }

    /// <summary>
    /// After a failure the charge stands in the Purse's copy alone and is forgotten at the next
    /// consumePoint. A lesson gets RecoverDraw even when the answer is stale.
    /// </summary>
    private void GachaStart(GachaPrice price, string adsReference) =>
        mGachaMessenger.sendPlayGacha(price, GachaPurse.PersonalTickets(price) > 0, adsReference, Present, isStale =>
        {
            isPushButton = false;
            if (isTutorial) Lessons.RecoverDraw();
            else if (isStale) Reload();
        });

    private void GachaElevelAcquisition()
    {
        // shown moves on here, so from now on HasUnseen speaks of those after this one: with two
        // drawn it is true for the first and false for the second.
        var (drawn, isOfSeveral) = (ElevenResultDataFullList[shown++], ElevenResultDataFullList.Count > 1);
        BringIn(Panel.GACHAPON);
        var man = isOfSeveral ? RowOf(drawn) : PcFootballerDataManager.Get(drawn.pc_footballer_id);
        mGachaGachaponPanel.setup(man, showAllSkip: isOfSeveral, IsStar(man), isAllSkip => enterResultPanel(drawn, isAllSkip));
        isPushButton = false;
    }

    private void enterResultPanel(ElevenData drawn, bool isAllSkip)
    {
        // A skip of all ends the walk but leaves shown where it is: with ten drawn and a skip at
        // the first, goesOn is false, the back button appears, and HasUnseen stays true so that
        // onClick_BackFromCand lists all ten.
        var (man, isOfSeveral, goesOn) = (RowOf(drawn), ElevenResultDataFullList.Count > 1, HasUnseen && !isAllSkip);
        // Books the cost with the first footballer; the Purse then clears isChanged, so those
        // after him are not charged again.
        Purse.updateUserData();
        GachaMusic.Play();
        // After the last of them a lesson goes on in the menu.
        BringIn(Panel.FRESULT, isMasked: isOfSeveral && (goesOn || !isTutorial));
        var next = isOfSeveral ? "C_GACHA_BUTTON_NEXT_CHECK" : "C_GACHA_BUTTON_START";
        mGachaResultPanel.setup(man, next, hasNext: goesOn || !isOfSeveral, hasBack: !goesOn);
        ShowPrice();
        if (!isTutorial) showResultDialog(drawn, man);
        else if (!goesOn) exitTutorial(TutorialState.GACHAPON_PLAY_RESULT);
    }

    private void showResultDialog(ElevenData drawn, PcFootballerData man) => Dialogs.CallAppliDialog(
        GachaTexts.Outcome(drawn),
        drawn.gacha_result == GachaStatus.EX_LEVEL_UP ? SystemDialog.AppearanceType.ExLevelUp : SystemDialog.AppearanceType.Infomation,
        SystemDialog.ButtonType.Ok,
        (_, _) => MissionBoard.StartClearAction(
            () => GachaPosts.Offer(man, () =>
            {
                if (Draw is { limit_count: > 0, myRemain_count: < 1 } && !HasUnseen) onClick_BackFromCand();
            }),
            Tutorial2State.MISSION.M1_PLAY_FRIEND_GACHA));

    private void ShowPrice()
    {
        var (price, total) = (Price, ElevenResultDataFullList.Count);
        // Check compares this with the price at the moment of the press, so a changed price is
        // refused once and then shown.
        shownCost = price.Cost;
        if (Current == Panel.CANDIDATE) mGachaCandidatePanel.setText(price);
        else if (total > 1) mGachaResultPanel.setText(GachaTexts.OneOfSeveral(Draw, shown, total), "");
        else mGachaResultPanel.setText(GachaTexts.Price(price, "RESULT"), GachaTexts.Rest(price));
    }

    /// <summary>A man who is not on the draw's list is shown as its first.</summary>
    private PcFootballerData RowOf(ElevenData drawn)
    {
        var lineup = GachaDataManager.LineupOf(Draw);
        return PcFootballerDataManager.Get(
            (Array.Find(lineup, row => row.pc_footballer_id == drawn.pc_footballer_id) ?? lineup[0]).pc_footballer_id);
    }

    private bool IsStar(PcFootballerData man)
    {
        // The first three of each list are stars, so a draw with a high and a low list has up to
        // six rows to test.
        int[] lists = GachaElevensDataManager.GetGachaElevensData(Draw.gacha_eleven_id) is { } eleven
            ? [eleven.gacha_group_id_high, eleven.gacha_group_id_low]
            : [Draw.id];
        // A man who is not on the draw's list counts as a star too: RowOf then gives the list's
        // first, who is not him.
        return withStars.Contains(Draw.id)
            && (RowOf(new() { pc_footballer_id = man.id }) != man
                || lists.SelectMany(list => GachaDataManager.MakeList(list).Take(Stars)).Any(row => row.pc_footballer_id == man.id));
    }
}
