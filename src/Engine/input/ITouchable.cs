using System.Numerics;

namespace Zel.Engine;

/// <summary>A component that takes the pointer, through the collider on its own object. Points are places in the world.</summary>
public interface ITouchable
{
    void OnPress(Vector3 point);

    void OnDrag(Vector3 point);

    /// <param name="point">where the pointer was let go</param>
    /// <param name="isOver">whether that was still over the object</param>
    void OnRelease(Vector3 point, bool isOver);

    /// <summary>Another component took the press over; there will be no release.</summary>
    void OnTouchLost();

    void OnHover(bool isOver);
}

/// <summary>A component that answers the mouse wheel over itself or its children; true when it used it.</summary>
public interface IWheelTaker
{
    /// <summary>Also hears of a wheel that is turned sideways.</summary>
    bool IsHorizontal { get; }

    bool OnWheel(float notches);
}
