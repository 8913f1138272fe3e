using Zel.Engine;

namespace Zel;

/// <summary>The layers of the interface. Whatever is given no layer belongs to the screens.</summary>
public static class GameLayers
{
    /// <summary>Screens and their dialogs.</summary>
    public const int Standard = 0;
    /// <summary>Popups: while one is open, only they take touches.</summary>
    public const int Popup = 1;
    /// <summary>Errors of the system, which can be answered whatever else is open.</summary>
    public const int System = 2;

    public const int All = 1 << Standard | 1 << Popup | 1 << System;

    public static void Name(Layers layers)
    {
        layers.Name(Standard, "GUI-Standard");
        layers.Name(Popup, "GUI-Popup");
        layers.Name(System, "GUI-System");
    }
}
