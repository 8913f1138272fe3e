/*
 * Builds the tree for TutorialManager.Template: one object that carries a TutorialManager.
 */
using Zel.Engine;

namespace Zel.Home;

internal static class TutorialManagerLayout
{
    [Template(TutorialManager.Template)]
    private static SceneObject Build() => new() { Components = { new TutorialManager() } };
}
