using Zel.Engine;

namespace Zel;

/// <summary>The home towns of an area, after a row that asks for one.</summary>
public sealed class CreateClubTownListGenerator : ListGenerator
{
    private HometownData[] towns = [];

    /// <summary>Lists the towns of an area; none for 0.</summary>
    public void SetArea(int area)
    {
        towns = HometownDataManager.MakeList(area);
        SetupList();
    }

    protected override int GetListCount() => towns.Length + 1;

    protected override void SetListItem(ListItem item)
    {
        var (id, text) = item.Index == 0 ? (0, TextDataManager.Change("C_CREATECLUB_LISTITEM_SELECT_HOMETOWN")) : (towns[item.Index - 1].id, towns[item.Index - 1].name);
        (item.Data, ((LabelListItem)item).Text) = (id, text);
    }
}
