using Zel.Engine;

namespace Zel;

/// <summary>Leaves one object of the screen touchable, just in front of the mask that covers all others.</summary>
internal sealed class TouchLimit(SceneObject mask)
{
    private SceneObject? exception;
    private float depth;
    private int layer;

    /// <summary>The list around the object: it would carry it out of sight.</summary>
    private ItemList? heldStill;

    public bool IsOn { get; private set; }

    /// <summary>Whether it still makes the screen modal; a forced reset takes that away from it.</summary>
    public bool IsCounted { get; set; }

    public void Start(SceneObject? leftTouchable)
    {
        (IsOn, IsCounted, exception) = (true, true, leftTouchable);
        if (leftTouchable is null) return;
        (depth, layer) = (leftTouchable.Position.Z, leftTouchable.Layer);
        heldStill = leftTouchable.GetInParents<ItemList>() is { touchScroll: true } list ? list : null;
        heldStill?.touchScroll = false;
        if (layer != GameLayers.Standard) Debug.LogWarning($"wrong layer={leftTouchable.World!.Layers.NameOf(layer)}");
    }

    /// <summary>
    /// Brings the object before the mask while the limit is the only reason for it. Otherwise it goes back to where it was: just behind
    /// the mask, the buttons of a row would still stand before it.
    /// </summary>
    public void Place(bool isOnlyReason)
    {
        if (exception is not { IsDestroyed: false }) return;
        MoveTo(exception, isOnlyReason ? mask.Position.Z - 1 : depth, mask.Layer);
    }

    public void End()
    {
        if (exception is { IsDestroyed: false }) MoveTo(exception, depth, layer);
        heldStill?.touchScroll = true;
        (IsOn, IsCounted, exception, heldStill) = (false, false, null, null);
    }

    private static void MoveTo(SceneObject target, float z, int layer)
    {
        target.Position = target.Position with { Z = z };
        target.SetLayerRecursively(layer);
    }
}
