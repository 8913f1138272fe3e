using Zel.Engine;

namespace Zel;

/// <summary>
/// A list without ends: the row that leaves one end of the visible band comes in again at the other, and the row that is left
/// nearest the middle is selected.
/// </summary>
public class UIScrollListEx : ItemList
{
    public const float RowDistance = 64;

    /// <summary>The upper end of the band in which rows are seen.</summary>
    public float topY { get; set; }

    public float bottomY { get; set; }

    private float CentreY => (topY + bottomY) / 2;

    /// <summary>Lays the rows out in their order, with one of them in the middle.</summary>
    public void GoToItem(int index)
    {
        for (var i = 0; i < Count; i++) SetY(i, (index - i) * RowDistance);
    }

    public override void ScrollToItem(ListItem row, float seconds = 0) => GoToItem(row.Index);

    public override bool OnWheel(float notches)
    {
        if (!touchScroll || Count == 0) return false;
        if (CountNotches(notches) is not 0 and var begun)
        {
            OnDragged(-begun * RowDistance);
            OnLetGo();
        }
        return true;
    }

    protected override void OnRowsChanged(int firstMoved, float gap)
    {
        if (firstMoved == Count && Count > 0) SetY(Count - 1, -(Count - 1) * RowDistance);
    }

    protected override void OnDragged(float way)
    {
        for (var i = 0; i < Count; i++) SetY(i, YOf(i) + Math.Clamp(way, -RowDistance, RowDistance));
    }

    protected override void OnLetGo()
    {
        if (!Snaps || Count == 0) return;
        var nearest = 0;
        for (var i = 1; i < Count; i++)
            if (MathF.Abs(YOf(i) - CentreY) < MathF.Abs(YOf(nearest) - CentreY))
                nearest = i;
        var shift = CentreY - YOf(nearest);
        for (var i = 0; i < Count; i++) SetY(i, YOf(i) + shift);
        SelectedItem = GetItem(nearest);
        ItemSnapped?.Invoke(GetItem(nearest));
    }

    protected override void Arrange()
    {
        if (Count == 0) return;
        var (top, bottom) = (0, 0);
        for (var i = 0; i < Count; i++)
        {
            GetItem(i).Object.ActiveSelf = YOf(i) > bottomY && YOf(i) < topY;
            if (YOf(i) > YOf(top)) top = i;
            if (YOf(i) < YOf(bottom)) bottom = i;
        }
        var bottomIsSeen = GetItem(bottom).Object.ActiveSelf;
        if (GetItem(top).Object.ActiveSelf) SetY(bottom, YOf(top) + RowDistance);
        if (bottomIsSeen) SetY(top, YOf(bottom) - RowDistance);
    }

    private float YOf(int row) => GetItem(row).Object.LocalPosition.Y;

    private void SetY(int row, float y)
    {
        var place = GetItem(row).Object;
        place.LocalPosition = place.LocalPosition with { Y = y };
    }
}
