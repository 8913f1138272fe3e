namespace Zel;

/// <summary>The home towns of an area.</summary>
public sealed class CreateClubTownListGenerator() : PlaceListGenerator("C_CREATECLUB_LISTITEM_SELECT_HOMETOWN")
{
    private int area;

    /// <summary>Lists the towns of an area; none for 0.</summary>
    public void SetArea(int area)
    {
        this.area = area;
        SetupList();
    }

    protected override IEnumerable<(int Id, string Name)> Find() => HometownDataManager.MakeList(area).Select(town => (town.id, town.name));
}
