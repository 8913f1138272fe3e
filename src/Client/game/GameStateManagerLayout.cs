/*
 * Builds the object that GameStateManager.Instance creates when there is none.
 */
using Zel.Engine;

namespace Zel;

internal static class GameStateManagerLayout
{
    [Template("Game/GameStateManager")]
    private static SceneObject Build() => new() { Components = { new GameStateManager() } };
}
