/*
 * Builds the scene object that NetworkManager.Instance asks for by prefab name.
 */
using Zel.Engine;

namespace Zel.Network;

internal static class NetworkManagerLayout
{
    [Template(NetworkManager.MANAGER_PREFAB)]
    public static SceneObject Create() => new() { Components = { new NetworkManager() } };
}
