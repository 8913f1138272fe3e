using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>One of the panels that take turns in the body of a screen of items.</summary>
public abstract class ItemPanel : Component
{
    private PanelManager mPanelManager = null!;

    protected ItemPanel() => Area = new(new SceneObject(GetType().Name) { ActiveSelf = false, Components = { this } });

    public Area Area { get; }

    public void initialize(PanelManager panelManager) => mPanelManager = panelManager;

    protected void BringIn() => mPanelManager.BringIn(Object, atOnce: mPanelManager.CurrentPanel is null);
}
