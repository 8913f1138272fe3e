using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Live;

internal static class RealtimeMatchSceneLayout
{
    private const float GroundZ = 1400;

    /// <summary>The scene with all its panels, of which none is shown yet.</summary>
    /// <param name="first">Makes what chooses the first panel.</param>
    public static IEnumerable<SceneObject> Create(Func<RealtimeMatchScene, Component> first)
    {
        var news = World.Current.Catalogue.Template(NewsViewLayout.Template)!;
        var scene = new RealtimeMatchScene
        {
            PanelManager = new() { InitialPanel = -1, ShowsEverything = false },
            Ground = Piece.At(0, 0, GroundZ, new PageBackground { IsForLists = true }),
        };
        SceneObject[] panels =
        [
            TopLayout.Create(news.Get<NewsView>()!), RegulationLayout.Create(), BetItemLayout.Create(), KeyInputLayout.Create(),
            RoomBrowserLayout.Create(), RoomLayout.Create(), TournamentLayout.Create(), MatchLayout.Create(),
        ];
        foreach (var hidden in panels.Append(scene.Ground)) hidden.ActiveSelf = false;
        var root = new SceneObject("Live")
        {
            Components = { scene, first(scene) },
            Children = { scene.Ground, new SceneObject("Panels") { Components = { scene.PanelManager }, Children = { panels } } },
        };
        return [InterfaceCamera.Create(), root, news];
    }

    /// <summary>The page of a panel: below the status bar, on the scene's own ground.</summary>
    public static PageFrame Page(
        string title, Action back, LabelButton? primary = null, LabelButton[]? secondary = null, TabBar? tabs = null) => new()
        {
            Title = title, Back = back, HasMenu = false, HasGround = false, Primary = primary, Secondary = secondary ?? [], Tabs = tabs,
        };

    /// <summary>A line of the tables that says what stands beside or below it.</summary>
    public static Label Caption(string key, float width) => TextLine.Left(TextDataManager.Change(key), TextStyles.Label, width);

    public static NamedPicture Coin(float size) => new() { Picture = ItemDataManager.Get(LiveRules.Coin).Icon, Size = size };

    [Level("RealtimeMatch")]
    private static IEnumerable<SceneObject> Build() => Create(scene => new RtmArrival { Scene = scene });
}
