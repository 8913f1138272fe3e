/*
 * Puts filter, sort and page controls around a FootballerPager. A press goes through Change, which
 * alters the pager, shows its new state and then tells Changed. Arrange places the parts in one
 * line or two, depending on Width.
 */
using Zel.Engine;

namespace Zel.Club;

/// <summary>The controls of a list of footballers, around their object: position, order, who is on show, and the pages.</summary>
public sealed class FootballerPagerBar : Composite
{
    private const float LineStep = 48, FilterWidth = 132, SortWidth = 176, Gap = 8, RangeWidth = 104;
    private const float OneLineWidth = FilterWidth + SortWidth + RangeWidth + PagerBar.Width + 3 * Gap + 4;

    private readonly Area area = new("Controls");
    private readonly Label range = TextLine.Left("", TextStyles.Label, RangeWidth);

    public FootballerPagerBar()
    {
        // The pager is looked up at the press, not here: the required property is set only after
        // this constructor has run.
        Filter = new() { Icon = "filter", Clicked = () => Change(Pager!.NextFilter) };
        Sort = new() { Icon = "arrows-sort", Clicked = () => Change(Pager!.NextSort) };
        // The bar counts pages from 1 and the pager from 0, so page 3 becomes SetPage(2).
        Pages = new() { Turned = page => Change(() => Pager!.SetPage(page - 1)) };
    }

    public required FootballerPager Pager { get; set; }

    /// <summary>Hears that the player wants to see other rows.</summary>
    public Action? Changed { get; set; }

    public LabelButton Filter { get; }

    public LabelButton Sort { get; }

    public PagerBar Pages { get; }

    /// <summary>In a narrow column the controls take two lines.</summary>
    public float Width
    {
        get => area.Size.X;
        set => area.Size = new(value, Theme.HitMinimum + (value < OneLineWidth ? LineStep : 0));
    }

    public float Height => area.Size.Y;

    /// <summary>Shows where the pager stands; for a screen that has changed it itself.</summary>
    public void UpdateView()
    {
        (Filter.Text, Sort.Text) = (Pager.GetFilterText(), Pager.GetSortText());
        Pager.ShowPlace(range, Pages);
    }

    protected override IEnumerable<SceneObject> Build()
    {
        UpdateView();
        foreach (var piece in (Component[])[Filter, Sort, range]) area.Root.Children.Add(Piece.At(0, 0, piece));
        return [area.Put(Edge.BottomRight, PagerBar.Width / 2, Theme.HitMinimum / 2, Pages).Fit(_ => Arrange()).Root];
    }

    private void Arrange()
    {
        var isOneLine = Width >= OneLineWidth;
        var overhang = Slant.Overhang(Theme.ButtonHeightInRow);
        // In two lines the buttons share the whole width: without overhang, 316 less the gap of 8
        // gives 308 / 308, a scale of 1.
        var scale = isOneLine ? 1 : (Width - Gap - 2 * overhang) / (FilterWidth + SortWidth);
        // Positions count from the middle, so the row starts at minus half the width. With two
        // lines the buttons move up 24, and the range below goes down 24 through -y.
        var (x, y) = (overhang - Width / 2, isOneLine ? 0 : LineStep / 2);
        foreach (var (button, width) in (ReadOnlySpan<(LabelButton, float)>)[(Filter, FilterWidth * scale), (Sort, SortWidth * scale)])
        {
            (button.Size, button.Object.LocalPosition) = (new(width, Theme.ButtonHeightInRow), new(x + width / 2, y, 0));
            x += width + Gap;
        }
        range.Object.LocalPosition = new((isOneLine ? x : -Width / 2) + Gap / 2, -y, 0);
    }

    private void Change(Action change)
    {
        // The bar is updated before Changed is called, so a listener finds it already in step with
        // the pager.
        change();
        UpdateView();
        Changed?.Invoke();
    }
}
