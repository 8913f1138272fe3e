using Zel.Engine;

namespace Zel;

/// <summary>Places to choose from; none of them is chosen at first.</summary>
public abstract class PlaceListGenerator(string question) : ListGenerator
{
    private (int Id, string Name)[] places = [];

    /// <summary>The key of the words that ask for a place.</summary>
    public string Question => question;

    /// <summary>For searches, where a choice can be taken back: the question is the first row, with the data 0.</summary>
    public bool ListsQuestion { get; init; }

    protected abstract IEnumerable<(int Id, string Name)> Find();

    protected override int GetListCount() =>
        (places = ListsQuestion ? [(0, TextDataManager.Change(question)), .. Find()] : [.. Find()]).Length;

    protected override int GetSelectIndex() => ListsQuestion ? 0 : -1;

    protected override void SetListItem(ListItem item) => (item.Data, ((LabelListItem)item).Text) = places[item.Index];
}
