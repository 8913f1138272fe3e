using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// Brings the pointer to the interface: the nearest touchable collider under it, seen by the front most camera that takes
/// touches, gets the press and keeps it until the release.
/// </summary>
public sealed class Touches
{
    /// <summary>In pixels. Nobody's hand moves further between the halves of a double click.</summary>
    private const float DoubleClickReach = 8;

    private readonly World world;

    /// <summary>
    /// What took the last press that was no echo, where and when. Strips look at the pointer themselves: they are nobody here. A strong
    /// reference would keep a level that is gone in memory until the next click.
    /// </summary>
    private (WeakReference By, Vector2 Pixel, double At) taken = (new(null), default, double.NegativeInfinity);

    internal Touches(World world) => this.world = world;

    /// <summary>The layers whose pieces take touches, one bit each: 0 switches the whole interface off.</summary>
    public int Mask { get; set; } = -1;

    /// <summary>What was pressed and is still held.</summary>
    public ITouchable? Held { get; private set; }

    /// <summary>What the pointer is over.</summary>
    public ITouchable? Hovered { get; private set; }

    /// <summary>
    /// The last press may be the second half of a double click, and meant for what was there before. It can drag what it has reached,
    /// but is no click on it.
    /// </summary>
    public bool IsEcho { get; private set; }

    /// <summary>Takes the press away from whoever holds it, as a list does when a tap becomes a scroll.</summary>
    public void Grab(ITouchable? other)
    {
        if (Held == other) return;
        // Whoever stops a list that runs wants to click on what he sees now.
        if (other is not null) taken.At = double.NegativeInfinity;
        Held?.OnTouchLost();
        Held = other;
    }

    /// <summary>Makes the last press the first half of a double click, whatever it fell on.</summary>
    public void BeginDoubleClick() => taken = (new(Hovered), world.Input.Pointer, world.Time);

    /// <summary>Whether a click on the middle of a piece would reach it, with nothing in front.</summary>
    public bool CanReach(ITouchable piece) => AtMiddleOf(((Component)piece).Object) == piece;

    /// <summary>Whether a click on the middle of an object would reach it or something that it holds.</summary>
    public bool CanReachInto(SceneObject holder)
    {
        var reached = (AtMiddleOf(holder) as Component)?.Object;
        while (reached is not null && reached != holder) reached = reached.Parent;
        return reached is not null;
    }

    /// <summary>What a click on a pixel would reach.</summary>
    public ITouchable? At(Vector2 pixel) => Find(pixel).Over;

    /// <summary>Where the middle of an object lies on the screen, or a point beside it; null when no camera brings it touches.</summary>
    public Vector2? PixelOf(SceneObject place, Vector3 offset = default)
    {
        if (world.ViewerOf(place.Layer, takesTouches: true) is not { } seer) return null;
        var pixel = seer.WorldToScreen(place.FromLocal(offset));
        return new(pixel.X, pixel.Y);
    }

    internal void Step()
    {
        var input = world.Input;
        var (over, point) = Find(input.Pointer);
        if (over != Hovered)
        {
            if (IsAlive(Hovered)) Guard(Hovered!, static (t, _) => t.OnHover(false));
            Hovered = over;
            if (over is not null) Guard(over, static (t, _) => t.OnHover(true));
        }
        if (input.SideWheel != 0) Turn((over as Component)?.Object);
        if (input.IsHeld) NotePress(over);
        if (input.IsPressed && over is not null)
        {
            Held = over;
            Guard(over, static (t, point) => t.OnPress(point), point);
        }
        if (Held is not null && !IsAlive(Held)) Held = null;
        else if (input.IsLost) Grab(null);
        else if (Held is Component { Object.Layer: var layer } && (Mask >> layer & 1) == 0) Grab(null);
        if (Held is { } held && !input.IsPressed && input.IsHeld)
            Guard(held, static (t, point) => t.OnDrag(point), PointAt(((Component)held).Object));
        if (!input.IsReleased || Held is null) return;
        var released = Held;
        Held = null;
        var end = PointAt(((Component)released).Object);
        if (released == over && !IsEcho) Guard(released, static (t, point) => t.OnRelease(point, true), end);
        else Guard(released, static (t, point) => t.OnRelease(point, false), end);
    }

    private void NotePress(ITouchable? over)
    {
        var isNear = Vector2.Distance(world.Input.Pointer, taken.Pixel) <= DoubleClickReach;
        if (!world.Input.IsPressed)
        {
            // The end of a drag is no first half.
            if (!isNear) taken.At = double.NegativeInfinity;
            return;
        }
        IsEcho = isNear && over != taken.By.Target && world.Time - taken.At < TouchButton.DoubleClickTime;
        if (IsEcho) return;
        // A mask does nothing, or closes a list that lies open: the next click is for what the player sees behind it.
        if (over is null or IFocusable) BeginDoubleClick();
        else taken.At = double.NegativeInfinity;
    }

    /// <summary>Offers the wheel to the object and those above it until one of them uses it.</summary>
    private void Turn(SceneObject? over)
    {
        for (; over is not null; over = over.Parent)
        {
            if (over.Get<IWheelTaker>() is not { } taker) continue;
            var notches = taker.IsHorizontal ? world.Input.SideWheel : world.Input.Wheel;
            try
            {
                if (notches == 0 || !taker.OnWheel(notches)) continue;
                // The next click is for what has come under the pointer.
                taken.At = double.NegativeInfinity;
                return;
            }
            catch (Exception error)
            {
                world.Report((Component)taker, error);
            }
        }
    }

    private ITouchable? AtMiddleOf(SceneObject place) => PixelOf(place) is { } pixel ? At(pixel) : null;

    private static bool IsAlive(ITouchable? touched) => touched is Component { IsWorking: true };

    private (ITouchable? Over, Vector3 Point) Find(Vector2 pixel)
    {
        Camera? front = null;
        (Collider Collider, float Distance)? hit = null;
        foreach (var camera in world.CameraList)
        {
            if (!camera.IsWorking || !camera.TakesTouches || !camera.Covers(pixel) || front?.Depth > camera.Depth) continue;
            if (world.Triggers.HitTouchable(camera.Ray(pixel), camera.CullingMask & Mask) is not { } found) continue;
            (front, hit) = (camera, found);
        }
        if (front is null || hit is not { } nearest) return (null, default);
        return (nearest.Collider.Get<ITouchable>(), front.Ray(pixel).At(nearest.Distance));
    }

    /// <summary>The point under the pointer at the depth of an object, through the camera that sees it.</summary>
    public Vector3 PointAt(SceneObject target)
    {
        if (world.ViewerOf(target.Layer, takesTouches: true) is not { } seer) return target.Position;
        var depth = Vector3.Transform(target.Position, seer.View).Z;
        return seer.ScreenToWorld(new(world.Input.Pointer, depth));
    }

    private void Guard(ITouchable touched, Action<ITouchable, Vector3> call, Vector3 point = default)
    {
        try
        {
            call(touched, point);
        }
        catch (Exception error)
        {
            world.Report((Component)touched, error);
        }
    }
}
