/*
 * Builds the stats page: a frame with two tabs, an area for each, the news view and the scene
 * component that joins them. Both areas hang in the page's body, and the scene shows one at a
 * time.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Footballers;

internal static class StatsSceneLayout
{
    public static IEnumerable<SceneObject> Create(int firstTab)
    {
        // Declared first because the tab bar's handler captures it, while the scene itself needs
        // the finished tab bar. It must be assigned before a tab is chosen.
        StatsScene scene = null!;
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_STATS",
            Tabs = new()
            {
                Texts = [TextDataManager.Change("C_STAT_TAB_CLUB"), TextDataManager.Change("C_STAT_TAB_LEAGUE")],
                TabSize = new(164, Theme.TabHeight), Selected = firstTab, Chosen = tab => scene.OnClickTab(tab),
            },
        };
        var (club, league) = (Tab("Club"), Tab("League"));
        var news = World.Current.Catalogue.Template(NewsViewLayout.Template)!;
        scene = new()
        {
            Tabs = page.Tabs, pClubDetail = club.Root, pPanelManager = league.Root, newsView = news.Get<NewsView>()!,
            Detail = ClubDetailLayout.CreateView(),
            leagueRecordView = LeagueRecordLayout.PutTotals(league),
            leagueRecordHistoryView = LeagueRecordLayout.PutHistory(league),
        };
        ClubDetailLayout.Fill(club, scene);
        return [InterfaceCamera.Create(), page.Create(scene), news];

        // Both areas get the same rectangle, so they would overlap if both were active.
        Area Tab(string name) => page.Body.Inside(name, size => (0, Theme.RowGap, size.X, size.Y - Theme.RowGap));
    }

    [Level("Stats")]
    private static IEnumerable<SceneObject> Build() => Create(StatsScene.ClubTab);
}
