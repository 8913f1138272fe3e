using Zel.Engine;

namespace Zel;

/// <summary>Places to choose from, after a row that asks for one.</summary>
public abstract class PlaceListGenerator(string question) : ListGenerator
{
    private (int Id, string Name)[] places = [];

    protected abstract IEnumerable<(int Id, string Name)> Find();

    protected override int GetListCount() => (places = [(0, TextDataManager.Change(question)), .. Find()]).Length;

    protected override void SetListItem(ListItem item) => (item.Data, ((LabelListItem)item).Text) = places[item.Index];
}
