using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>Chooses the formation whose row comes to rest in the middle of a snapping list.</summary>
/// <param name="select">Takes the id of the formation.</param>
public sealed class FormationMenu(ScrollList formation, Team playerTeam, Action<int> select) : Component
{
    private const float ScrollTime = .1f;

    /// <summary>Adds the row of the formation at a place of the side's list.</summary>
    public void AddFormation(int index) => formation.InsertItem(new("Formation")
    {
        Components = { new LabelListItem { Text = FormationDataManager.Get(playerTeam.formationIdList[index]).name } },
    });

    public void ScrollTo(int index) => formation.ScrollToItem(formation.GetItem(index), ScrollTime);

    public void SelectFormation(ListItem item) => select(playerTeam.formationIdList[item.Index]);

    protected override void OnStart() => formation.ItemSnapped = SelectFormation;
}
