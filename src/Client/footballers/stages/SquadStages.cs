/*
 * Shows squad and record scenes on a chosen tab, and single windows such as the sale and the name
 * search. The first three stages only pass a tab to a scene layout. The others sign in through
 * StageSquad and open their window or fill their list in an action that runs later.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Network;

namespace Zel.Footballers;

/// <summary>The later tabs of the squad and of the club's record, and the windows of the squad alone.</summary>
internal static class SquadStages
{
    [Level("Squad to the centre")]
    private static IEnumerable<SceneObject> Export() => PlayerListSceneLayout.Create(PlayerListScene.UI_TYPE.FOR_EXPORT);

    [Level("Squad from the centre")]
    private static IEnumerable<SceneObject> Import() => PlayerListSceneLayout.Create(PlayerListScene.UI_TYPE.FOR_IMPORT);

    [Level("League record")]
    private static IEnumerable<SceneObject> League() => StatsSceneLayout.Create(StatsScene.LeagueTab);

    [Level("Sale for money", IsStage = true)]
    private static IEnumerable<SceneObject> OneReward() => StageSquad.Behind(() =>
    {
        // Only men made from barcodes bring nothing but money.
        var model = PcFootballerDataManager.AllData.First(person => person.rarity_id == 3);
        var made = new PitchwrightData { id = 1 };
        // Copies the shared fields one by one from a ready footballer. The person is set
        // separately, and AfterSetup comes last, when the data is complete.
        foreach (var field in FieldSet.Of(typeof(CommonFootballerData))) field.SetValue(made, field.GetValue(model));
        made.person = model.person;
        made.AfterSetup(skipRarity: false);
        // The sale is given only a type and an id, so the man must be stored under that id before
        // it opens.
        GameStateManager.PitchwrightData.UpdateData(new() { [made.id] = made });
        OpenSale(made.name, model.sell_price, ItemType.BC_FOOTBALLER, made.id);
    });

    [Level("Sale with four rewards", IsStage = true)]
    private static IEnumerable<SceneObject> FourRewards() => StageSquad.Behind(() =>
    {
        // Having an item at 3 picks out men with the full set of rewards; the longest name among
        // them tries the width of the text.
        var star = PcFootballerDataManager.AllData.Where(person => person.GetSaleItem(3) != null).MaxBy(person => person.name.Length)!;
        OpenSale(star.name, star.sell_price, ItemType.PC_FOOTBALLER, star.id);
    });

    [Level("Name search", IsStage = true)]
    private static IEnumerable<SceneObject> Search()
    {
        return StageSquad.Behind(() => Open("Ruben A"));

        // Passes itself as the callback, so the window opens anew with the key it hands back.
        static void Open(string key) => PlayerListSearchName.Create().OpenWindow(key, Open);
    }

    /// <summary>A page of rows that scrolls without end, for measuring.</summary>
    [Level("Squad scrolling", IsStage = true)]
    private static IEnumerable<SceneObject> Scrolling()
    {
        StageSquad.SignIn(footballers: 30);
        var (list, page) = (new ListPane(), new PageFrame { SideWidth = PageFrame.Column, HasBars = false });
        page.Body.Fill(list);
        return [InterfaceCamera.Create(), page.Create(new AtStart(Fill))];

        void Fill()
        {
            list.Show(
                GameStateManager.OwnedFootballerData.Value!.Values,
                man => PlayerListPanelLayout.Create(man, PlayerListScene.UI_TYPE.FOR_SELL, () => { }, () => { }));
            Scroll();
        }

        // As t goes from 0 to 1 the position runs 0, 1 at t = .5, and back to 0. Then Do calls
        // Scroll again, which makes it endless.
        void Scroll() => new StepMachine().Over(4, t => list.List.ScrollPosition = 1 - MathF.Abs(2 * t - 1)).Do(Scroll).Play(list);
    }

    /// <summary>
    /// The panel has to be initialised before the window opens. The price goes in twice, in the
    /// text and as a number.
    /// </summary>
    private static void OpenSale(string name, int price, ItemType type, int id)
    {
        var dialog = new PlayerSaleDialog();
        dialog.InitSelectSalesPanel(TextDataManager.Format("C_INBOX__MESSAGE_CONFIRM_SELL", price, name), price, type, id);
        dialog.OpendWindow();
    }
}
