/*
 * Builds the tutorials' overlays as scene trees that the caller adds to the world and then starts
 * through their controller component. Create makes the common sheet, with a touch mask at the back
 * and the given pieces before it; CreateImageScreen and CreateFinish fill it. The controllers hold
 * references to the same pieces that are placed in the tree. A lower z is nearer to the viewer.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>What the tutorials lay over a whole screen.</summary>
internal static class OverlayLayout
{
    /// <summary>Before bars, windows and popups, with room up to the dialogs.</summary>
    private const float Z = -750;

    /// <summary>A sheet that takes every touch from what lies behind it.</summary>
    public static SceneObject Create(Component controller, params SceneObject[] pieces)
    {
        var sheet = new SceneObject(controller.GetType().Name)
        {
            LocalPosition = new(0, 0, Z),
            Components = { controller },
            Children = { ScreenMaskLayout.CreateClear("Mask"), pieces },
        };
        // Comes after the children are in, so that the layer reaches them too.
        sheet.SetLayerRecursively(GameLayers.Dialog);
        return sheet;
    }

    /// <summary>A plain surface that fills any window.</summary>
    public static Picture Cover(Colour colour) => new() { Texture = Shade.White, Size = Canvas.Everywhere, Tint = colour };

    public static SceneObject Hidden(SceneObject piece)
    {
        piece.ActiveSelf = false;
        return piece;
    }

    public static SceneObject CreateImageScreen()
    {
        var screen = new ImageScreenMask { objImage = new(), objTouchScreen = new(), Opacity = new() { Value = 0 } };
        var sheet = Create(screen, At(0, 0, -1, Cover(Theme.Mask)), At(0, 12, -2, screen.objImage), At(0, 0, -3, screen.objTouchScreen));
        // It sits on the sheet and not on the picture, so one value fades cover, picture and words
        // together. It starts at 0, and SetImage raises it.
        sheet.Components.Add(screen.Opacity);
        return sheet;
    }

    public static SceneObject CreateFinish()
    {
        var back = new SceneObject("Stadium")
        {
            LocalPosition = new(0, 0, -1),
            LocalScale = new(ImageScreenForTutorialFinish.ZOOM_BACK),
            Components = { new PageBackground { Backdrop = World.Current.Resources.Texture("GUI/ClubhouseBack/bgClubhouse4") } },
        };
        // The flash and the dark mask start with a clear tint instead of being hidden, since the
        // controller shows them by alpha alone and does not switch them on.
        var screen = new ImageScreenForTutorialFinish
        {
            imageMask = Cover(Colour.Clear),
            imageBack = back,
            imageLogo = new GameLogo(),
            imageFlash = new GameLogo { IsFlash = true, Tint = Colour.Clear },
            imageTouch = new() { Place = new(0, -220) },
        };
        // Logo and flash share the place (0, 30), so the light falls on the letters. The dark mask
        // is nearest, at -6, so it covers the touch words at -4 as well.
        return Create(
            screen, Hidden(back), Hidden(At(0, 30, -2, screen.imageLogo)), At(0, 30, -3, screen.imageFlash),
            At(0, 0, -4, screen.imageTouch), At(0, 0, -6, screen.imageMask));
    }
}
