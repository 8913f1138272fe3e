/*
 * Reads the kit table whenever rows are counted, and fills each row from that array, so counting
 * must come before filling.
 */
using System.Globalization;
using Zel.Engine;

namespace Zel;

/// <summary>The kits by number, for a drop-down.</summary>
public sealed class CreateClubUniformListGenerator : ListGenerator
{
    private UniformSetData[] kits = [];

    protected override int GetListCount() => (kits = UniformSetDataManager.AllDataToArray()).Length;

    protected override void SetListItem(ListItem item)
    {
        // The data is the kit's id, not the row's index.
        var id = kits[item.Index].id;
        (item.Data, ((LabelListItem)item).Text) = (id, string.Create(CultureInfo.InvariantCulture, $"Uniform Set {id}"));
    }
}
