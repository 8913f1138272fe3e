namespace Zel.Engine;

/// <summary>How the pointer, the keyboard and the game stand to something that can be pressed.</summary>
[Flags]
public enum FaceState
{
    Normal = 0,
    Hovered = 1,
    Pressed = 2,
    Disabled = 4,
    Selected = 8,
    Focused = 16,
}

/// <summary>A drawing that shows the state of the widget it belongs to.</summary>
public interface IFace
{
    FaceState State { get; set; }
}
