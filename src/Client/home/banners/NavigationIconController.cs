/*
 * Switches between two objects that stand for a lit and an unlit mark, beginning with the unlit
 * one.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The mark of one page.</summary>
public sealed class NavigationIconController : Component
{
    public enum ENAVIGATION
    {
        NONE = -1,
        ON,
        OFF,
        NOT_ACTION,
    }

    public required SceneObject On { get; init; }
    public required SceneObject Off { get; init; }

    public void setNavigation(ENAVIGATION state)
    {
        // NONE leaves the mark as it is, while NOT_ACTION passes and hides both objects, since it
        // equals neither ON nor OFF.
        if (state is < ENAVIGATION.ON or > ENAVIGATION.NOT_ACTION) return;
        (On.ActiveSelf, Off.ActiveSelf) = (state == ENAVIGATION.ON, state == ENAVIGATION.OFF);
    }

    public void createPosition(float x, float y, float z) => Object.LocalPosition = new(x, y, z);

    protected override void OnCreate() => setNavigation(ENAVIGATION.OFF);
}
