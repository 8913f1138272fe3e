using Zel.Engine;
using Zel.Footballers;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>The pitch with the bench at the left, the lists at the right, the bar above.</summary>
internal static class TeamLayout
{
    private const float GroundZ = 1400, TableZ = 900, TableY = 4;

    /// <summary>From the middle of the table to the keeper's feet.</summary>
    private const float KeeperX = 238, KeeperY = -30;

    /// <summary>Under the rail's line the table stands lower, so that the names of the far wing keep clear of it.</summary>
    private const float TableYUnderLine = -8;

    [Level("Team")]
    private static IEnumerable<SceneObject> Build()
    {
        var screen = new TeamManager(World.Current.Find<TheGame>());
        var manager = new SceneObject("Team Manager") { Components = { screen } };
        var camera = InterfaceCamera.Create();
        camera.Get<Camera>()!.CullingMask |= 1 << GameLayers.GoalKeeper | 1 << GameLayers.FieldPlayer;
        (screen.Pitch, screen.loadingScreen) = (new(screen), new());
        screen.dAndD = manager.Add(new PlayerDragAndDrop(screen) { targetRing = new(), Handle = new(), Window = new(screen) });
        var table = At(0, 0, new PitchTable());
        var (rail, arrangeRail) = TeamRailLayout.Create(screen);
        var pitch = new SceneObject("Pitch") { Children = { table, At(0, 0, screen.Pitch), rail, screen.Pitch.Men } };
        pitch.Add(new CanvasFit(Arrange));
        // Tab reads it in this order.
        return
        [
            camera, manager, At(0, 0, GroundZ, new PageBackground()), TeamBarLayout.Create(screen), pitch, TeamListsLayout.Create(screen),
            TeamBarLayout.CreateFoot(screen), screen.dAndD.targetRing.Create(), CreateHandle(screen.dAndD.Handle),
            MemberChangeWindowLayout.Create(screen.dAndD.Window), LoadingScreen.Create(screen.loadingScreen),
        ];

        void Arrange(float width)
        {
            var room = width - TeamListsLayout.Width;
            var hasRail = room >= PitchTable.Top.X + TeamRailLayout.Width + Theme.Margin;
            var middle = (room - width) / 2 - (hasRail ? TeamRailLayout.Width / 4 : 0);
            var height = hasRail ? TableY : TableYUnderLine;
            table.LocalPosition = new(middle, height, TableZ);
            table.LocalScale = new(Math.Min(1, (room - 2 * Theme.PanelGap) / PitchTable.Top.X), 1, 1);
            screen.Pitch.Object.LocalPosition = new(middle + KeeperX, height + KeeperY, 0);
            screen.Pitch.Follow();
            arrangeRail(middle, hasRail);
        }
    }

    private static SceneObject CreateHandle(PlayerPositionIcon handle) => new("Handle")
    {
        ActiveSelf = false,
        Components = { new PositionPlate { Size = new(42), Pivot = new(.5f, -.3f), IsSelected = true }, handle },
    };
}
