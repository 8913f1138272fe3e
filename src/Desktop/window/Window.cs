using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>The game's window. It follows the player: any size, F11 for the whole screen.</summary>
internal sealed unsafe partial class Window : IDisposable
{
    private const int LeastWidth = 480, LeastHeight = 320;

    /// <param name="isPlayers">It suits his desktop. Pictures and benchmarks need the same size everywhere.</param>
    public Window(string title, Vector2 size, bool isPlayers, bool isSmooth)
    {
        if (isPlayers) size *= Display.Density;
        LibraryLog.Start();
        // Some managers maximise at once what comes larger than the screen, and later give it back that size. So they see it when it fits.
        var hidden = isPlayers && OperatingSystem.IsLinux() ? ConfigFlags.HiddenWindow : 0;
        // Without the third flag the library lets the whole program stand still while the window is put away.
        var usual = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags(usual | hidden | (isSmooth ? ConfigFlags.Msaa4xHint : 0));
        Raylib.InitWindow((int)size.X, (int)size.Y, title);
        Display.LookAgain();
        WindowIcon.Set();
        WindowPlace.Follow(isNew: isPlayers);
        Raylib.ClearWindowState(hidden);
        Raylib.SetWindowMinSize(LeastWidth, LeastHeight);
        Raylib.SetExitKey(KeyboardKey.Null);
    }

    /// <summary>The player wants to close it.</summary>
    public static bool IsClosing { get; private set; }

    /// <summary>The keyboard is ours, so the player is here.</summary>
    public static bool IsInFront => Raylib.IsWindowFocused();

    /// <summary>It is minimised, or on another workspace: nobody sees it.</summary>
    public static bool IsAway => Raylib.IsWindowMinimized();

    public static Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Fetches what the player has done. The wish to close is told only until the next time, so it is kept here.</summary>
    public static void Poll()
    {
        Raylib.PollInputEvents();
        IsClosing |= Raylib.WindowShouldClose();
        WindowPlace.Follow();
        ScreenSleep.Follow();
    }

    /// <summary>Shows what was drawn.</summary>
    public static void Show() => Raylib.SwapScreenBuffer();

    /// <summary>What was drawn since it was last shown, as the player sees it.</summary>
    public static SKBitmap Picture(Screen screen)
    {
        var (width, height) = (screen.Width, screen.Height);
        var mixed = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        var copy = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(copy, mixed, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Mix(copy, width, height);
        Rlgl.EnableFramebuffer(copy);
        var picture = Sample(screen);
        Rlgl.DisableFramebuffer();
        Rlgl.UnloadFramebuffer(copy);
        Rlgl.UnloadTexture(mixed);
        return picture;
    }

    /// <summary>
    /// The same, but where edges are smooth each pixel has several points, and this may be only one of them. It is quick, and enough
    /// to compare two drawings.
    /// </summary>
    public static SKBitmap Sample(Screen screen)
    {
        var pixels = Rlgl.ReadScreenPixels(screen.Width, screen.Height);
        var picture = new SKBitmap(new SKImageInfo(screen.Width, screen.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        NativeMemory.Copy(pixels, (void*)picture.GetPixels(), (nuint)picture.ByteCount);
        Raylib.MemFree(pixels);
        return picture;
    }

    public void Dispose()
    {
        MouseHook.End();
        Raylib.CloseWindow();
    }

    /// <summary>Copies the window, which mixes the points of each pixel.</summary>
    private static void Mix(uint copy, int width, int height)
    {
        const uint From = 0x8CA8, To = 0x8CA9;
        const int Colours = 0x4000;
        Rlgl.BindFramebuffer(From, 0);
        Rlgl.BindFramebuffer(To, copy);
        // The last drawing may have been limited to a part.
        Rlgl.DisableScissorTest();
        Copy(0, 0, width, height, 0, 0, width, height, Colours);
    }

    /// <summary>Raylib-cs has forgotten what it takes.</summary>
    [LibraryImport(Rlgl.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void Copy(
        int left, int low, int width, int height, int toLeft, int toLow, int toWidth, int toHeight, int what);
}
