/*
 * Offers the servers of the region last given to SetRegion, which sets the list up anew; without a
 * region the count is 0.
 */
using Zel.Engine;

namespace Zel;

/// <summary>The servers of one region.</summary>
public sealed class CreateServerListGenerator : ListGenerator
{
    private LOCALE_SETTING? regionData;

    public void SetRegion(LOCALE_SETTING? regionData)
    {
        this.regionData = regionData;
        SetupList();
    }

    protected override int GetListCount() => regionData?.SERVERS.Count ?? 0;

    protected override void SetListItem(ListItem item)
    {
        // A server without a display name is shown by its key.
        var (name, server) = regionData!.SERVERS.GetAt(item.Index);
        ((LabelListItem)item).Text = string.IsNullOrEmpty(server.GAME_SERVER_NAME) ? name : server.GAME_SERVER_NAME;
        item.Data = server;
    }
}
