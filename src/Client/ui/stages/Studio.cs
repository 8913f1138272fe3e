using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>Where pictures of the game's content are taken: each poses for a second, then the next one takes its place.</summary>
/// <param name="show">Puts the picture of a number on the object, which is empty then.</param>
internal sealed class Studio(int pictures, Action<SceneObject, int> show) : Component
{
    private int shown = -1;

    /// <summary>Lets a footballer stand still in the middle of a movement.</summary>
    /// <param name="moment">Of the movement, from 0 to 1.</param>
    public static void Pose(AvatarController figure, AnimationId movement, float moment)
    {
        figure.Generate();
        figure.PlayAnimation(movement);
        var state = figure.GetAnimationState(movement)!;
        (state.NormalisedTime, state.Speed) = (moment, 0);
    }

    protected override void OnFrame()
    {
        var number = (int)World.Time % pictures;
        if (number == shown) return;
        shown = number;
        foreach (var old in Object.Children) old.Destroy();
        show(Object, number);
    }
}
