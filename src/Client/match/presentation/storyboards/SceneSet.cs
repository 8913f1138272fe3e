using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A bare set: the cast stands in a row before the goal until the scene ends.</summary>
internal static class SceneSet
{
    public static IEnumerable<SceneObject> Create(string scene)
    {
        var roles = SceneScripts.Get(scene).Roles;
        yield return new(CutScene.MarkersName)
        {
            Children = { roles.Select((role, i) => new SceneObject(role.ToString()) { LocalPosition = new(40 + i % 2 * 3, 0, i - 6) }) },
        };
        var end = new SceneObject("End")
        {
            LocalPosition = new(41, 0, 0),
            Components = { new BoxCollider { IsTrigger = true, Size = new(10, 2, 20) }, new EndTrigger { waitTime = 5 } },
        };
        yield return new(CutScene.BoxesName) { Children = { end } };
        yield return new(CutScene.CameraName)
        {
            LocalPosition = new(24, 3, 0),
            LocalAngles = new Vector3(5, 90, 0),
            Components = { new Camera { CullingMask = GameLayers.Match, Near = .25f, Far = 900, FieldOfView = 30 } },
        };
    }
}
