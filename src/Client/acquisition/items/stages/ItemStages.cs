/*
 * Sets up stage scenes for states of the item panels that are hard to reach otherwise. Footballers
 * builds a whole page with one tab, while the others go through Break or Coach, which make up a
 * man with Man and open a panel or question on him by way of StageSquad.Behind.
 */
using Zel.Club;
using Zel.DataBase;
using Zel.Engine;
using Row = Zel.VekPcFootballerLimitBreakData;

namespace Zel.Acquisition;

/// <summary>What the tables don't bring about at present, for an invented club and without a server.</summary>
internal static class ItemStages
{
    private const int Book = 20;

    /// <summary>
    /// Takes the club's footballers as present, so a stage must have its squad signed in before it
    /// reads this.
    /// </summary>
    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    [Level("Tab of footballers", IsStage = true)]
    private static IEnumerable<SceneObject> Footballers()
    {
        StageSquad.SignIn();
        var tab = new ItemTabPanelPlayer(new(new ItemTabPanelChildPlayerDetail()), (man, select) =>
            ListRow.Create(row => row.Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { HasFacts = true }), select));
        var tabs = new ItemTabs(("C_MENUBAR_LABEL_PLAYERLIST", tab));
        var page = new PageFrame { Title = "C_MENUBAR_LABEL_INVENTORY", Tabs = tabs.Bar, HasBars = false };
        tabs.PutInto(page.Body);
        // Each man counts once under his base record. Two men with the same record would make
        // ToDictionary throw.
        var men = Squad.Values.ToDictionary(DataBasis (man) => man.commonData!, _ => 1);
        // The tab is activated at the start of the page and not while the tree is still being
        // built.
        return [InterfaceCamera.Create(), page.Create(new AtStart(() => tabs.activatePanel(tab, men)))];
    }

    [Level("Limit break to level 1", IsStage = true)]
    private static IEnumerable<SceneObject> Reset() => Break(row => row.is_reset_lv = 1);

    [Level("Limit break with a return", IsStage = true)]
    private static IEnumerable<SceneObject> Return() => Break(row => (row.return_item_id, row.return_item_cnt) = (Book, 2), asks: true);

    [Level("Coach who takes levels", IsStage = true)]
    private static IEnumerable<SceneObject> Drop() => Coach(from: 12, to: 9);

    [Level("Coach without effect", IsStage = true)]
    private static IEnumerable<SceneObject> Stay() => Coach(from: 1, to: 1);

    private static IEnumerable<SceneObject> Break(Action<Row> change, bool asks = false) => StageSquad.Behind(() =>
    {
        // The first row of the table is copied field by field, so that the change touches only the
        // copy and not the table that everything else reads. The table needs at least one row.
        var usual = VekPcFootballerLimitBreakDataManager.AllData[0];
        var row = new Row
        {
            footballer_id = usual.footballer_id,
            next_footballer_id = usual.next_footballer_id,
            cost_item_id = usual.cost_item_id,
            cost_item_cnt = usual.cost_item_cnt,
        };
        change(row);
        var view = new ItemTabPanelChildItemLimitBreak(Man(row.footballer_id, level: 30), row);
        view.Open(_ => { });
        // Presses the panel's button as the player would, which is possible only once the panel is
        // open.
        if (asks) view.OnClickStatusSetupButton();
    });

    /// <summary>
    /// The question gets the same footballer twice, at the level before and the level after. Levels
    /// 12 and 9 thus show a loss, 1 and 1 no change.
    /// </summary>
    private static IEnumerable<SceneObject> Coach(int from, int to) =>
        StageSquad.Behind(() => CoachQuestion.Ask(Man(Squad[1].footballer_id, from), Man(Squad[1].footballer_id, to), () => { }, null));

    private static OwnedFootballerData Man(int person, int level)
    {
        var man = new OwnedFootballerData(1, GameStateManager.UserId, OwnedFootballerType.Pc, person) { level = level };
        // Runs before pcData is read for the skills below; the person must be one who has such
        // data.
        man.AfterSetup();
        (man.skill_id1, man.skill_id2, man.skill_id3) = (man.pcData!.skill_id1, man.pcData.skill_id2, man.pcData.skill_id3);
        return man;
    }
}
