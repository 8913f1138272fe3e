namespace Zel.Engine;

/// <summary>
/// The components of a kind that work now, in the order they were created. Who sleeps costs nothing, so a screen may hold
/// thousands. Changes count from the next look at <see cref="Items"/> on, and never while somebody walks through it.
/// </summary>
internal sealed class WorkingList<T> where T : class
{
    private readonly List<T> items = [], woken = [];
    private bool hasSleepers;

    public List<T> Items
    {
        get
        {
            if (hasSleepers || woken.Count > 0) Refresh();
            return items;
        }
    }

    public void Wake(T item) => woken.Add(item);

    public void Sleep() => hasSleepers = true;

    private static Component Of(T item) => (Component)(object)item;

    private void Refresh()
    {
        if (hasSleepers) items.RemoveAll(static item => !Of(item).IsListed);
        hasSleepers = false;
        foreach (var item in woken)
            if (Of(item).IsListed && PlaceFor(Of(item).CreationNumber) is >= 0 and var place)
                items.Insert(place, item);
        woken.Clear();
    }

    /// <summary>Where a component of that number belongs; negative when it is there already.</summary>
    private int PlaceFor(int number)
    {
        var (low, high) = (0, items.Count);
        // Most come last.
        if (high > 0 && Of(items[^1]).CreationNumber < number) return high;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (Of(items[middle]).CreationNumber == number) return -1;
            if (Of(items[middle]).CreationNumber < number) low = middle + 1;
            else high = middle;
        }
        return low;
    }
}
