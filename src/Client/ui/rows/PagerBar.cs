using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>"Page 1 of 2" between two arrows, around the middle of its object. It turns no page itself: it asks, and is told.</summary>
public sealed class PagerBar : Composite
{
    public const float Width = 184;

    private const float ArrowX = (Width - Theme.HitMinimum) / 2;

    private readonly Label words = TextLine.Centre("", TextStyles.Label with { Colour = Theme.Text }, Width - 2 * Theme.HitMinimum - 4);

    public PagerBar() => (Previous, Next) = (Arrow("chevron-left", -1), Arrow("chevron-right", 1));

    public LabelButton Previous { get; }

    public LabelButton Next { get; }

    /// <summary>The page on show, from 1.</summary>
    public int Page { get; private set; } = 1;

    /// <summary>Takes the number of the page that the player wants.</summary>
    public Action<int>? Turned { get; set; }

    /// <param name="pages">An empty list still has its one page.</param>
    public void Show(int page, int pages)
    {
        pages = Math.Max(pages, 1);
        Page = Math.Clamp(page, 1, pages);
        words.SetText("C_COMMON_LABEL_PAGE", Page, pages);
        (Previous.controlIsEnabled, Next.controlIsEnabled) = (Page > 1, Page < pages);
    }

    protected override IEnumerable<SceneObject> Build() => [At(-ArrowX, 0, Previous), At(0, 0, words), At(ArrowX, 0, Next)];

    private LabelButton Arrow(string icon, int step) =>
        new() { Icon = icon, Size = new(Theme.HitMinimum), controlIsEnabled = false, Clicked = () => Turned?.Invoke(Page + step) };
}
