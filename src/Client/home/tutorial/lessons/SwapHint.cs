using Zel.Club;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Two hints that take turns: at the man to pick up, and at the one to drop him on. Both men stay marked.</summary>
public sealed class SwapHint : Component
{
    private const float Turn = 2;

    private float waitMemberChange;

    public required Sign Hold { get; init; }
    public required Sign Release { get; init; }

    /// <param name="Mark">Stands where the man stands.</param>
    public sealed record Sign(SceneObject Man, SceneObject Mark, SceneObject Words);

    protected override void OnLateFrame()
    {
        waitMemberChange += World.Delta;
        // Who holds a man only wants to know where he goes.
        var isRelease = PlayerDragAndDrop.isDragging || waitMemberChange % (2 * Turn) >= Turn;
        Show(Hold, !isRelease);
        Show(Release, isRelease);
        Hold.Mark.ActiveSelf &= !PlayerDragAndDrop.isDragging;
    }

    private static void Show(Sign sign, bool isItsTurn)
    {
        (sign.Mark.ActiveSelf, sign.Words.ActiveSelf) = (!sign.Man.IsDestroyed && !PlayerDragAndDrop.windowOn, isItsTurn);
        if (sign.Mark.ActiveSelf) sign.Mark.Position = sign.Man.Position with { Z = sign.Mark.Position.Z };
    }
}
