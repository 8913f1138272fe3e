using Zel.Engine;

namespace Zel;

/// <summary>A step on the way to the line-up screen: coming from it, the same level can be opened anew.</summary>
public sealed class BlankScene : Component
{
    [Level("Blank")]
    private static IEnumerable<SceneObject> Build() =>
    [
        InterfaceCamera.Create(),
        new("Background") { LocalPosition = new(0, 0, 100), Components = { new PageBackground() } },
        new("SceneState") { Components = { new BlankScene() } },
    ];

    protected override void OnCreate() => GameStateManager.LoadLevelAndEffect(GameScene.Team.GetLabel());
}
