/*
 * Lets the player tick footballers for a trade in a filtered, paged list. Fetch loads the
 * candidates, empties the choice and hands the men to the filter; UpdatePlayerList then draws the
 * current page. The choice itself is kept as ids in selectedList, while boxes knows just the rows
 * last drawn, and SetUpPlayerSelect brings boxes, count and button into line with it.
 * playerDeciButton must therefore be set before the first drawing.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Social;

/// <summary>The club's footballers page by page, of whom the player ticks a few. The choice lasts from page to page.</summary>
internal sealed class TradePlayerChoice
{
    private const int mPresentCountPerRequest = 100;

    private readonly TradeScene scene;
    private readonly FootballerFilterAndSort<OwnedFootballerData> footballerFilterAndSort = new();
    private readonly List<long> selectedList = [];
    private readonly Dictionary<long, TickBox> boxes = [];
    private List<OwnedFootballerData> footBallerList = [];

    public TradePlayerChoice(TradeScene scene)
    {
        this.scene = scene;
        Pager = new() { Pager = footballerFilterAndSort, Changed = () => UpdatePlayerList(keepPlace: false) };
        footballerFilterAndSort.SetPerPageWithGameConstant();
    }

    public ListPane playerList { get; } = new() { Empty = new("filter", "C_COMMON_LABEL_NOBODY") };
    public FootballerPagerBar Pager { get; }
    public Label Count { get; } = TextLine.Left("", TextStyles.BodyLarge, 200);

    /// <summary>Leads on, with or without footballers.</summary>
    public LabelButton playerDeciButton { get; internal set; } = null!;

    /// <summary>
    /// Searches the whole fetched list and not the filtered page, so a ticked man whom the filter
    /// hides is still given. The order is that of the list, not of the ticking.
    /// </summary>
    public List<OwnedFootballerData> Chosen => footBallerList.FindAll(man => selectedList.Contains(man.id));

    /// <summary>Asks what ties each man, and begins with nobody chosen.</summary>
    public void Fetch(Action done) => new PresentMessenger(scene.Guard).sendGetGifts(mPresentCountPerRequest, gifts =>
    {
        // OfType also drops nulls, so the lists hold real footballers alone.
        footBallerList = [.. gifts.Values.Select(PresentMessenger.FindFootballer).OfType<OwnedFootballerData>()];
        selectedList.Clear();
        footballerFilterAndSort.SetFootballerList(footBallerList);
        done();
        UpdatePlayerList(keepPlace: false);
    });

    public void onClickCheckReset() => scene.Push(() =>
    {
        selectedList.Clear();
        SetUpPlayerSelect();
    });

    public void UpdatePlayerList(bool keepPlace)
    {
        // Boxes of the page before must go first, as CreateRow files the new ones here while the
        // list is built.
        boxes.Clear();
        playerList.Show(footballerFilterAndSort.GetCurrentPageProcessFootballerList(), CreateRow, keepPlace);
        Pager.UpdateView();
        SetUpPlayerSelect();
    }

    private SceneObject CreateRow(OwnedFootballerData listed)
    {
        var man = ProfileSubject.Find(listed.id) ?? listed;
        // The reason from PresentMessenger goes before the one for substitutes. A man with a
        // reason gets a barred row and no box, so he can't be ticked.
        var reason = PresentMessenger.ReasonOf(listed, "VK_PRESENT_LABEL_SEND_NG")
            ?? (GameStateManager.TeamData.Value!.subPlayers.Contains(man.id) ? "SELL_BUTTON_BACKUP_PLAYER" : null);
        if (reason != null) return OfferRow.Barred(man, reason, () => scene.OpenProfile(man));
        boxes[man.id] = new() { Toggled = _ => Toggle(man.id) };
        return OfferRow.Create(man, boxes[man.id], () => Toggle(man.id), () => scene.OpenProfile(man));
    }

    private void Toggle(long id)
    {
        scene.Push(() =>
        {
            // Remove tells whether the id was there, so one line both unticks and ticks. At the
            // maximum a further id is ignored, but taking one away still works.
            if (!selectedList.Remove(id) && selectedList.Count < PresentRules.MostInTrade) selectedList.Add(id);
        });
        // A touched box may have changed by itself; this sets it back to what selectedList says,
        // also when the tick was refused.
        SetUpPlayerSelect();
    }

    private void SetUpPlayerSelect()
    {
        foreach (var (id, box) in boxes)
        {
            box.IsTicked = selectedList.Contains(id);
            // Once the maximum is reached the unticked boxes are disabled, while ticked ones stay
            // enabled so that the player can change his mind.
            box.controlIsEnabled = box.IsTicked || selectedList.Count < PresentRules.MostInTrade;
        }
        playerList.List.SelectedItem = null;
        Count.SetText("C_TRADE_LABEL_CHOSEN", selectedList.Count, PresentRules.MostInTrade);
        playerDeciButton.textId = selectedList.Count > 0 ? "C_TRADE_BUTTON_NEXT" : "C_TRADE_BUTTON_NONE";
    }
}
