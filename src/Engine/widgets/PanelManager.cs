namespace Zel.Engine;

/// <summary>Shows one of several panels at a time. All are created with the level; the first is brought in at the start.</summary>
public class PanelManager : Component
{
    private const float InTime = .22f, InShift = 24, OutTime = .12f;

    private (SceneObject Panel, float Passed, float Shift)? entry;
    private (Afterimage Image, float Passed)? exit;

    /// <summary>In the order of their numbers; all children of the object when the layout names none.</summary>
    public List<SceneObject> Panels { get; } = [];

    /// <summary>The number of the panel to begin with, -1 for none.</summary>
    public int InitialPanel { get; set; }

    /// <summary>False brings a panel back as it was left, with what it has hidden still hidden.</summary>
    public bool ShowsEverything { get; init; } = true;

    public SceneObject? CurrentPanel { get; private set; }

    /// <summary>-1 while there is none.</summary>
    public int CurrentIndex => CurrentPanel is null ? -1 : Panels.IndexOf(CurrentPanel);

    /// <summary>Hears of every panel that was brought in, when all its elements are shown again and before it is seen.</summary>
    public Action<SceneObject>? BroughtIn { get; set; }

    public void BringIn(int index, bool atOnce = false) => BringIn(Panels[index], atOnce);

    public void BringIn(string name, bool atOnce = false) =>
        BringIn(Panels.Find(p => p.Name == name) ?? throw new KeyNotFoundException($"{Object.Path} has no panel \"{name}\"."), atOnce);

    /// <summary>Replaces the current panel; bringing it in again only shows all its elements again.</summary>
    public void BringIn(SceneObject panel, bool atOnce = false)
    {
        if (!Panels.Contains(panel)) Panels.Add(panel);
        var isNew = panel != CurrentPanel;
        if (isNew) Dismiss(atOnce);
        CurrentPanel = panel;
        if (ShowsEverything) panel.SetActiveRecursively(true);
        else panel.ActiveSelf = true;
        BroughtIn?.Invoke(panel);
        if (isNew && !atOnce && IsWorking) Place(panel, 0);
    }

    /// <summary>Leaves no panel on the screen.</summary>
    public void Dismiss() => Dismiss(atOnce: false);

    protected override void OnCreate()
    {
        if (Panels.Count == 0) Panels.AddRange(Object.Children);
    }

    protected override void OnStart()
    {
        foreach (var panel in Panels)
            if (panel != CurrentPanel)
                panel.ActiveSelf = false;
        if (CurrentPanel is null && InitialPanel >= 0 && InitialPanel < Panels.Count) BringIn(InitialPanel, atOnce: true);
    }

    protected override void OnFrame()
    {
        if (exit is var (image, faded))
        {
            exit = (image, faded += World.Delta);
            image.Fade(1 - faded / OutTime);
            if (faded >= OutTime || World.Input.IsPressed) EndExit();
        }
        if (entry is not var (panel, passed, _)) return;
        if (passed + World.Delta >= InTime || panel.IsDestroyed) EndEntry();
        else Place(panel, passed + World.Delta);
    }

    protected override void OnDisable()
    {
        EndEntry();
        EndExit();
    }

    private void Dismiss(bool atOnce)
    {
        EndEntry();
        EndExit();
        if (CurrentPanel is { IsActive: true } && !atOnce && IsWorking) exit = (new(CurrentPanel), 0);
        if (CurrentPanel is not null) CurrentPanel.ActiveSelf = false;
        CurrentPanel = null;
    }

    /// <summary>Slides the new panel in from the right while it appears.</summary>
    private void Place(SceneObject panel, float passed)
    {
        var left = MathF.Pow(1 - passed / InTime, 3);
        var shift = left * InShift;
        // Only the difference is moved: the panel may be moved by others too.
        panel.LocalPosition += new System.Numerics.Vector3(shift - (entry?.Shift ?? 0), 0, 0);
        panel.GetOrAdd<Opacity>().Value = 1 - left;
        entry = (panel, passed, shift);
    }

    private void EndEntry()
    {
        if (entry is not var (panel, _, _)) return;
        Place(panel, InTime);
        entry = null;
    }

    private void EndExit()
    {
        exit?.Image.End();
        exit = null;
    }
}
