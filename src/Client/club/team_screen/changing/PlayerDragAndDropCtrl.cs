using Zel.Engine;

namespace Zel.Club;

/// <summary>Lets nobody be dragged while a half is about to start. A dialog means that it did not, and ends the hold.</summary>
public sealed class PlayerDragAndDropCtrl(PlayerDragAndDrop playerDD) : Component
{
    /// <summary>Holds until the screen is left.</summary>
    public bool IsDontStop { get; set; }

    /// <summary>The hold of an object; it has one at most.</summary>
    public static PlayerDragAndDropCtrl Start(SceneObject holder, PlayerDragAndDrop playerDD) =>
        holder.Get<PlayerDragAndDropCtrl>() ?? holder.Add(new PlayerDragAndDropCtrl(playerDD));

    public void Stop()
    {
        if (IsDontStop) return;
        playerDD.Enabled = true;
        Remove();
    }

    protected override void OnCreate()
    {
        playerDD.CancelChange();
        playerDD.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (DialogManager.Instance is { IsNetworkAccess: false, IsModal: true }) Stop();
    }
}
