/*
 * Sets up three stages for draws that the tables may not offer: cards of rare kinds, a play that
 * brings three footballers, and an advert machine. Each stage signs in through StageSquad before
 * it builds anything, since the screens read the club's state. The rows are made up here and
 * handed straight to the ordinary cards, scene and layout, so what is seen is the real screens'
 * own work. Cards and Several put their filling into an AtStart, which runs it once the stage has
 * begun.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>What the scouting can do although no row of today's tables asks for it.</summary>
internal static class GachaStages
{
    /// <summary>
    /// Serves both as the id of the made-up limited draw and as the key by which Several finds its
    /// footballers, so the tables need candidates under it.
    /// </summary>
    private const int StarDraw = 2;

    /// <summary>
    /// Each read makes a new row, so a change to one does not reach the next reader.
    /// </summary>
    private static GachaGroupData Advert =>
        new() { category_id = (int)GachaCategory.ADS, name = "With our sponsors", icon = "gacha_friend" };

    /// <summary>
    /// The remaining count of 2 lies below the limit of 3, so the card shows a draw that is partly
    /// used up.
    /// </summary>
    private static GachaGroupData Limited => new()
    {
        id = StarDraw, category_id = (int)GachaCategory.PREMIUM, name = "Three at once", icon = "gacha_star", price = 100, init_price = 50,
        limit_count = 3, myRemain_count = 2, description = "Only three times, and each brings three.",
    };

    /// <summary>
    /// The end is borrowed from machine 1 of the tables, which therefore has to exist.
    /// </summary>
    private static ItemGachaData AdvertMachine => new()
    {
        id = 1, type = ItemGachaData.ITEMGACHA_TYPE_SINGLE_ADS, name = "Sponsors' box", icon = "draw_lost", background = "draw_bg_lockers",
        end_at = ItemGachaDataManager.Get(1).end_at,
    };

    /// <summary>Cards of the advert kinds and of a limited draw, in a strip that moves by itself.</summary>
    [Level("Rare draws", IsStage = true)]
    private static IEnumerable<SceneObject> Cards()
    {
        StageSquad.SignIn();
        var (strip, scroller, purse) = (new ScrollList { IsHorizontal = true }, new GachaListController(), new GachaPurse());
        // First throws if the tables hold no footballer of rarity 7.
        var legend = PcFootballerDataManager.AllData.First(man => man.rarity_id == 7);
        var page = new PageFrame
        {
            HasBars = false,
            Secondary = [Button("Sell a legend", Exchange), Button("Share a legend", () => GachaPosts.Ask(legend, () => { }))],
        };
        page.SetTitle("Rare draws");
        page.Body.Fit(size => strip.ViewSize = size).Put(Edge.Middle, 0, 0, strip, scroller, new AtStart(Fill));
        return [InterfaceCamera.Create(), page.Create()];

        void Fill()
        {
            // The empty question makes a click on this card do nothing.
            Add(GachaTexts.CardOf(AdvertMachine), "");
            // The two made-up draws come before those of the tables, and all of them take the same
            // path from price to card.
            foreach (var draw in (GachaGroupData[])[Advert, Limited, .. GachaGroupDataManager.MakeList()])
            {
                var price = new GachaPrice(draw, ClientState.Current.Now);
                Add(GachaTexts.CardOf(price), GachaTexts.GetGachaPlayConfirmMessage(price));
            }
            // Scrolling begins after the last card is in, so the scroller starts with the full
            // strip.
            scroller.StartScrolling();
        }

        void Add(GachaCard card, string question) => strip.InsertItem(GachaListItem.Create(card.Name, card, new(220, 428), () =>
        {
            if (question.Length > 0) DialogManager.Instance.CallDefaultYesNoDialog(question, null);
        }));

        void Exchange()
        {
            // The exchange comes first, because the dialog reports the purse's money as it is
            // afterwards.
            purse.exchangeClubMoney(legend);
            DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Format("C_GACHA_LABEL_OWN_CLUBMONEY", purse.mClubMoney));
        }
    }

    /// <summary>One play of a limited draw has brought three.</summary>
    [Level("Draw of several", IsStage = true)]
    private static IEnumerable<SceneObject> Several()
    {
        StageSquad.SignIn();
        var scene = new GachaScene { IsAlone = true };
        return [.. GachaSceneLayout.Create(scene), Piece.At(0, 0, new AtStart(Play))];

        void Play()
        {
            // The category is chosen before the results arrive, so that the scene presents them as
            // a play of the limited draw.
            scene.onClick_Category(Limited);
            // The first three candidates, each as one who joined the team. Fewer candidates would
            // give fewer results, without an error.
            scene.Present([
                .. GachaDataManager.MakeList(StarDraw).Take(3)
                    .Select(row => new ElevenData { gacha_result = GachaStatus.JOINED_TEAM, pc_footballer_id = row.pc_footballer_id }),
            ]);
        }
    }

    /// <summary>
    /// The machine's row goes directly into the layout, so it needs no entry in the tables.
    /// </summary>
    [Level("Advert machine", IsStage = true)]
    private static IEnumerable<SceneObject> Machine()
    {
        StageSquad.SignIn();
        return ItemGachaLayout.Create(AdvertMachine);
    }

    private static LabelButton Button(string text, Action click) =>
        new() { Text = text, Size = new(200, Theme.ButtonHeight), Clicked = click };
}
