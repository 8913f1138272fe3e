using Zel.Engine;

namespace Zel.Home;

internal static class TutorialManagerLayout
{
    [Template("Tutorial/TutorialManager")]
    private static SceneObject Build() => new() { Components = { new TutorialManager() } };
}
