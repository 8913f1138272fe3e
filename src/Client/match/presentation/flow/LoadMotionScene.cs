using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The dark moment between the team screen and the first scene of a half.</summary>
public sealed class LoadMotionScene : Component
{
    public static IEnumerator PlayTheScene()
    {
        MemoryUtility.SetDeviceSleep(false);
        World.Current.LoadLevel(GameScene.LoadMotion.GetLabel());
        yield return null;
    }

    [Level("LoadMotion")]
    private static IEnumerable<SceneObject> Create() =>
    [
        Piece.At(0, 0, new Picture { Texture = Shade.White, Size = Canvas.Everywhere, Tint = Colour.Black }, new LoadMotionScene()),
        InterfaceCamera.Create(),
    ];

    // Bodies come with all their clips, so nothing is left to load. Without a match the first scene runs alone.
    protected override void OnCreate() =>
        Run(CutScene.PlayTheScene(GameResult.FirstHalfResults.FirstOrDefault()?.FinishPatternID ?? Formation.FinishPattern.CtoC_Counter));
}
