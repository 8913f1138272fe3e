using Zel.Engine;

namespace Zel;

/// <summary>The areas of the region, after a row that asks for one.</summary>
public sealed class CreateClubAreaListGenerator : ListGenerator
{
    private AreaData[] areas = [];

    protected override int GetListCount() => (areas = AreaDataManager.MakeList()).Length + 1;

    protected override void SetListItem(ListItem item)
    {
        var (id, text) = item.Index == 0 ? (0, TextDataManager.Change("C_CREATECLUB_LISTITEM_SELECT_AREA")) : (areas[item.Index - 1].id, areas[item.Index - 1].name);
        (item.Data, ((LabelListItem)item).Text) = (id, text);
    }
}
