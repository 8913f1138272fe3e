using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Counts the presses that are meant for a button while the mask of a request lies over it.</summary>
internal sealed class EarlyPresses(TouchButton button, RequestGuard guard)
{
    public int Count { get; set; }

    /// <summary>Called every frame. A click counts as it begins: by its end the mask may be gone.</summary>
    public void Watch(World world)
    {
        if (!guard.IsBusy || !button.IsWorking) return;
        if (world.Input.IsPressed && IsUnderPointer(world)) Count++;
        if (world.Focus.Take(Key.Enter) || world.Focus.Take(Key.Space)) Count++;
    }

    private bool IsUnderPointer(World world)
    {
        var point = Vector3.Abs(button.Object.ToLocal(world.Touches.PointAt(button.Object)));
        return point.X <= button.Size.X / 2 && point.Y <= button.Size.Y / 2;
    }
}
