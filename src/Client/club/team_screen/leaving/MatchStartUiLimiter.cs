/*
 * Locks the team screen down to two buttons. Startup lays a mask with an explanation over it,
 * lifts the return and start buttons in front of that mask, and stops dragging through
 * PlayerDragAndDropCtrl. Nothing here undoes this.
 */
using Zel.Engine;

namespace Zel.Club;

/// <summary>
/// The result of the match could not be sent: masks all but the button that tries again and the one that gives up, and says so.
/// </summary>
public sealed class MatchStartUiLimiter(TeamManager screen) : Component
{
    private const float MaskZ = 20, OffsetFromMask = -10, TextWidth = 440, TextHeight = 84, Margin = 24;

    private SceneObject? mScreenMask;

    public required SceneObject StartButton { get; init; }

    public void Startup()
    {
        // The mask doubles as the sign that this has been done; a second call changes nothing.
        if (mScreenMask != null) return;
        mScreenMask = World.Create("GUI/ScreenMask");
        mScreenMask.Position = new(0, 0, MaskZ);
        World.Add(Explanation(), mScreenMask);
        // Makes the return button visible and usable at half time too.
        screen.ReturnButton.IsLastWayOut = true;
        // Depth 20 - 10 = 10 is nearer than the mask at 20.
        foreach (var button in (SceneObject[])[screen.ReturnButton.Object, StartButton])
            button.Position = button.Position with { Z = MaskZ + OffsetFromMask };
        // With IsDontStop set, Stop returns early, so a dialog does not give dragging back.
        PlayerDragAndDropCtrl.Start(screen.Object, screen.dAndD).IsDontStop = true;
        screen.Refresh();
    }

    private static SceneObject Explanation()
    {
        var words = new Label
        {
            Style = TextStyles.BodyLarge, textId = "C_TEAM_MESSAGE_NOT_SENT", textWidth = TextWidth, textHeight = TextHeight,
            VerticalAlign = VerticalAlign.Middle,
        };
        return new("Explanation")
        {
            LocalPosition = new(0, 0, OffsetFromMask),
            Components = { new WindowFace { Size = new(TextWidth + 2 * Margin, TextHeight + 2 * Margin) } },
            Children = { Piece.At(0, 0, -1, words) },
        };
    }
}
