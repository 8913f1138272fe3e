using Zel.Engine;

namespace Zel;

/// <summary>Panels that take turns in an area, each as large as it. The first is there from the start.</summary>
/// <typeparam name="T">Names the panels.</typeparam>
public sealed class PanelStack<T>(Area room) where T : struct, Enum
{
    private const string TabSound = "17_gamen";

    private readonly PanelManager manager = room.Root.Add(new PanelManager { ShowsEverything = false });
    private readonly List<T> names = [];

    public T Current { get; private set; }

    public Area Add(T name)
    {
        var panel = new Area(new SceneObject($"{name}") { ActiveSelf = names.Count == 0, IsSwitchedAlone = true });
        if (names.Count == 0) Current = name;
        names.Add(name);
        manager.Panels.Add(panel.Root);
        room.Root.Children.Add(panel.Root);
        room.Fit(size => panel.Size = size);
        return panel;
    }

    /// <summary>False when it is the one on show.</summary>
    /// <param name="isHeard">For a change by a tab.</param>
    public bool BringIn(T name, bool isHeard = false)
    {
        if (name.Equals(Current)) return false;
        manager.BringIn(names.IndexOf(Current = name));
        if (isHeard) Sound.PlaySe(TabSound);
        return true;
    }
}
