using Zel.Engine;

namespace Zel.Home;

internal static class BannerCarouselLayout
{
    private const float MarksRight = 20, MarksY = 16;

    /// <summary>A carousel around its middle.</summary>
    public static SceneObject Create()
    {
        var (generator, marks) = (new TP_BannerListGenerator(), new BannerMarks { Pivot = new(1, .5f) });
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

    /// <summary>Fits it into a width.</summary>
    public static void Fit(SceneObject carousel, float room)
    {
        var width = Math.Min(room, TP_BannerPanel.Width);
        carousel.GetInChildren<ScrollList>()!.ViewSize = new(width, TP_BannerPanel.Height);
        carousel.Child("Marks")!.LocalPosition = carousel.Child("Marks")!.LocalPosition with { X = width / 2 - MarksRight };
        carousel.Get<BannerCarousel>()!.Width = width;
    }
}
