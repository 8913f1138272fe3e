/*
 * Supplies the base list with the id and name of each area from AreaDataManager.MakeList.
 */
namespace Zel;

/// <summary>The areas of the region.</summary>
public sealed class CreateClubAreaListGenerator() : PlaceListGenerator("C_CREATECLUB_LISTITEM_SELECT_AREA")
{
    protected override IEnumerable<(int Id, string Name)> Find() => AreaDataManager.MakeList().Select(area => (area.id, area.name));
}
