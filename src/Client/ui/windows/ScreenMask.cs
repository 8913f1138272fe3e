using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Fills the screen behind a window and swallows every touch that misses the window.</summary>
public sealed class ScreenMask : Component, ITouchable
{
    public void OnButtonClick() => Debug.Log("ScreenMask HIT");

    public void OnPress(Vector3 point) => OnButtonClick();

    public void OnDrag(Vector3 point) { }

    public void OnRelease(Vector3 point, bool isOver) { }

    public void OnTouchLost() { }

    public void OnHover(bool isOver) { }
}
