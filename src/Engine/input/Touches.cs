using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// Brings the pointer to the interface: the nearest touchable collider under it, seen by the front most camera that takes
/// touches, gets the press and keeps it until the release.
/// </summary>
public sealed class Touches
{
    private readonly World world;

    internal Touches(World world) => this.world = world;

    /// <summary>What was pressed and is still held.</summary>
    public ITouchable? Held { get; private set; }

    /// <summary>What the pointer is over.</summary>
    public ITouchable? Hovered { get; private set; }

    /// <summary>Takes the press away from whoever holds it, as a list does when a tap becomes a scroll.</summary>
    public void Grab(ITouchable other)
    {
        if (Held == other) return;
        Held?.OnTouchLost();
        Held = other;
    }

    internal void Step()
    {
        var input = world.Input;
        var (over, point) = Find(input.Pointer);
        if (over != Hovered)
        {
            if (IsAlive(Hovered)) Guard(Hovered!, t => t.OnHover(false));
            Hovered = over;
            if (over is not null) Guard(over, t => t.OnHover(true));
        }
        if (input.Wheel != 0) for (var o = (over as Component)?.Object; o is not null; o = o.Parent)
            if (o.Get<IWheelTaker>() is { } taker && taker.OnWheel(input.Wheel)) break;
        if (input.IsPressed && over is not null)
        {
            Held = over;
            Guard(over, t => t.OnPress(point));
        }
        if (Held is not null && !IsAlive(Held)) Held = null;
        if (Held is { } held && !input.IsPressed && input.IsHeld) Guard(held, t => t.OnDrag(Place(held, input.Pointer)));
        if (!input.IsReleased || Held is null) return;
        var released = Held;
        Held = null;
        Guard(released, t => t.OnRelease(Place(released, input.Pointer), released == over));
    }

    private static bool IsAlive(ITouchable? touched) => touched is Component { IsWorking: true };

    private (ITouchable? Over, Vector3 Point) Find(Vector2 pixel)
    {
        Camera? front = null;
        (Collider Collider, float Distance)? hit = null;
        foreach (var camera in world.Cameras)
        {
            if (!camera.IsWorking || !camera.TakesTouches || !camera.Covers(pixel) || front?.Depth > camera.Depth) continue;
            if (world.Triggers.HitTouchable(camera.Ray(pixel), camera.CullingMask) is not { } found) continue;
            (front, hit) = (camera, found);
        }
        if (front is null || hit is not { } nearest) return (null, default);
        return (nearest.Collider.Get<ITouchable>(), front.Ray(pixel).At(nearest.Distance));
    }

    /// <summary>The point under the pointer at the depth of the touched object, through the camera that sees it.</summary>
    private Vector3 Place(ITouchable touched, Vector2 pixel)
    {
        var target = ((Component)touched).Object;
        Camera? seer = null;
        foreach (var camera in world.Cameras)
            if (camera.IsWorking && camera.TakesTouches && camera.Sees(target.Layer) && !(seer?.Depth > camera.Depth))
                seer = camera;
        if (seer is null) return target.Position;
        var depth = Vector3.Transform(target.Position, seer.View).Z;
        return seer.ScreenToWorld(new(pixel, depth));
    }

    private void Guard(ITouchable touched, Action<ITouchable> call)
    {
        try
        {
            call(touched);
        }
        catch (Exception error)
        {
            world.Report((Component)touched, error);
        }
    }
}
