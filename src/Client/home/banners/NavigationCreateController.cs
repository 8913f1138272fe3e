using Zel.Engine;
using static Zel.Home.NavigationIconController;

namespace Zel.Home;

/// <summary>A mark for each page, around its object; the bright one is on show. A single page needs none.</summary>
public sealed class NavigationCreateController : Component
{
    public const float Pitch = 20;

    private NavigationIconController[] icons = [];

    public required Func<SceneObject> Template { get; init; }

    public IReadOnlyList<NavigationIconController> Icons => icons;

    public void setCreateNavigationIcon(int count)
    {
        foreach (var old in icons) old.Object.Destroy();
        icons = [.. Enumerable.Range(0, count > 1 ? count : 0).Select(_ => World.Add(Template(), Object).Get<NavigationIconController>()!)];
        foreach (var (i, icon) in icons.Index()) icon.createPosition((i - (count - 1) / 2f) * Pitch, 0, 0);
    }

    public void changeNavigationIconActive(int index)
    {
        for (var i = 0; i < icons.Length; i++) icons[i].setNavigation(i == index ? ENAVIGATION.ON : ENAVIGATION.OFF);
    }
}
