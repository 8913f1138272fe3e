/*
 * Builds the top page and wires its pieces to TopScene. The pieces come from their own layouts,
 * their components go into the scene's required properties, and the scene's methods become the
 * clicks of the emblem, the Go button and the night cup. Arrange is handed to CanvasFit and places
 * both halves for a given width.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

internal static class TopSceneLayout
{
    private const float UsualWidth = 1138, RightWidth = 458, Top = Theme.StatusBarHeight + 24, Gap = Theme.PanelGap, StandsZ = 1000;

    /// <summary>
    /// The page is made only while no TopScene exists. Later loads of the level bring just a
    /// camera, and the existing page wakes itself on LevelLoaded.
    /// </summary>
    [Level("Top")]
    private static IEnumerable<SceneObject> Build() =>
        TopScene.Instance is null ? [InterfaceCamera.Create(), CreatePage()] : [InterfaceCamera.Create()];

    private static SceneObject CreatePage()
    {
        var (left, right) = (new SceneObject("Club"), new SceneObject("Cups"));
        var summary = ClubSummaryLayout.Create();
        var best = BestFootballerLayout.Create();
        var banners = BannerCarouselLayout.Create();
        var cup = CupPanelLayout.Create();
        var nightCup = CupPanelLayout.CreateNightCup();
        var buttons = TopButtonsLayout.Create();
        var news = World.Current.Catalogue.Template(NewsViewLayout.Template)!;
        var scene = new TopScene
        {
            Summary = summary.Get<ClubSummary>()!,
            Best = best.Get<BestFootballer>()!,
            Banners = banners.Get<BannerCarousel>()!,
            Cup = cup.Get<CupPanel>()!,
            NightCup = nightCup.Get<NightCupPanel>()!,
            Buttons = buttons.Get<TopButtons>()!,
            AwardPlace = cup.Child("Award place")!,
            newsView = news.Get<NewsView>()!,
        };
        Click(summary.Child("Emblem")!, scene.OnButtonClickEmblemChange);
        Click(cup.Child("Go")!, scene.OnClickGotoCup);
        Click(nightCup, scene.OnClickNightCup);
        left.Children.Add([best, summary, banners]);
        right.Children.Add([cup, nightCup, buttons]);
        return new("SceneState")
        {
            Components = { scene, new CanvasFit(Arrange) },
            Children =
            {
                new SceneObject("Stands") { LocalPosition = new(0, 0, StandsZ), Components = { new CameraFlashes() } },
                Corner(-1, 1, left), Corner(1, 1, right), news,
            },
        };

        void Arrange(float width)
        {
            var margin = Canvas.MarginOf(width);
            // The right column keeps its width and the left half gets the rest, with a different
            // space between them below the usual width. The Fit calls then adapt the left pieces
            // to that room.
            var room = width - 2 * margin - RightWidth - (width < UsualWidth ? Gap : Theme.Margin);
            left.LocalPosition = new(margin, -Top, 0);
            right.LocalPosition = new(-margin - RightWidth, -Top, 0);
            ClubSummaryLayout.Fit(summary, room);
            BestFootballerLayout.Fit(best, room);
            BannerCarouselLayout.Fit(banners, room);
            // Positions the banners by their middle: half of their width, or of the room if that
            // is less, from the left, and half their height above the column's depth of 468, so
            // that both halves end level.
            banners.LocalPosition = new(
                Math.Min(room, TP_BannerPanel.Width) / 2, TP_BannerPanel.Height / 2 - CupPanelLayout.ColumnHeight, 0);
        }
    }

    private static void Click(SceneObject button, Action click) => button.Get<TouchButton>()!.Clicked = click;
}
