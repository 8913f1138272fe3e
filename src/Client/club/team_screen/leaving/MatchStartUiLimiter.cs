using Zel.Engine;

namespace Zel.Club;

/// <summary>The result of the match could not be sent: masks all but the button that tries again and the one that gives up.</summary>
public sealed class MatchStartUiLimiter(TeamManager screen) : Component
{
    private const float MaskZ = 20, OffsetFromMask = -10;

    private SceneObject? mScreenMask;

    public required SceneObject StartButton { get; init; }

    public void Startup()
    {
        if (mScreenMask != null) return;
        mScreenMask = World.Create("GUI/ScreenMask");
        mScreenMask.Position = new(0, 0, MaskZ);
        screen.ReturnButton.IsLastWayOut = true;
        foreach (var button in (SceneObject[])[screen.ReturnButton.Object, StartButton])
            button.Position = button.Position with { Z = MaskZ + OffsetFromMask };
        PlayerDragAndDropCtrl.Start(screen.Object, screen.dAndD).IsDontStop = true;
        screen.Refresh();
    }
}
