/*
 * Puts the banner carousel together and fits it to a width. Create gives the same list, generator
 * and marks to the objects that share them: BannerCarousel fills the generator and starts the
 * controller, which turns the list and lights the marks. Fit can be called again whenever the room
 * changes.
 */
using Zel.Engine;

namespace Zel.Home;

internal static class BannerCarouselLayout
{
    private const float MarksRight = 54, MarksY = 12, MarkRest = .35f;

    /// <summary>A carousel around its middle.</summary>
    public static SceneObject Create()
    {
        var (generator, marks) = (new TP_BannerListGenerator(), CreateMarks());
        var list = new ScrollList
        {
            IsHorizontal = true, Snaps = true, HasScrollBar = false, RowSpacing = Theme.PanelGap,
            ViewSize = new(TP_BannerPanel.Width, TP_BannerPanel.Height),
        };
        var controller = new TP_BannerListController { scrollList = list, Marks = marks };
        return new("Banners")
        {
            Components = { new BannerCarousel { m_bannerListGenerator = generator, m_bannerListController = controller } },
            Children =
            {
                new SceneObject("List") { Components = { list, generator, controller } },
                new SceneObject("Marks") { LocalPosition = new(0, MarksY - TP_BannerPanel.Height / 2, -2), Components = { marks } },
            },
        };
    }

    /// <summary>Short lines, for whatever takes turns.</summary>
    public static NavigationCreateController CreateMarks() => new()
    {
        Template = () =>
        {
            // Both lines lie on the same spot; NavigationIconController shows one or the other.
            var (on, off) = (Line(1), Line(MarkRest));
            return new("Mark") { Components = { new NavigationIconController { On = on, Off = off } }, Children = { on, off } };

            static SceneObject Line(float alpha) =>
                Piece.At(0, 0, new Plate { Size = new(15, 4), Radius = 0, Tint = Colour.White with { A = alpha } });
        },
    };

    /// <summary>Fits it into a width.</summary>
    public static void Fit(SceneObject carousel, float room)
    {
        var width = Math.Min(room, TP_BannerPanel.Width);
        carousel.GetInChildren<ScrollList>()!.ViewSize = new(width, TP_BannerPanel.Height);
        // Counted from the middle: at the full width of 560 the marks stand at 280 - 54 = 226.
        carousel.Child("Marks")!.LocalPosition = carousel.Child("Marks")!.LocalPosition with { X = width / 2 - MarksRight };
        // Comes after the view has its size, because a changed width rebuilds the banners and
        // scrolls to the current one at once.
        carousel.Get<BannerCarousel>()!.Width = width;
    }
}
