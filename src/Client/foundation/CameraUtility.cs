using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Keeps the picture at least as wide as 3:2: on narrower screens black bands lie above and below it.</summary>
public static class CameraUtility
{
    /// <summary>Fits all cameras of the scene, now and whenever the window changes its shape.</summary>
    public static void setupCamera()
    {
        setupVekBackgroundCamera();
        World.Current.Find<Letterbox>()!.Fit(_ => true);
    }

    /// <summary>Makes sure that something paints the bands.</summary>
    public static void setupVekBackgroundCamera()
    {
        if (World.Current.Find<Letterbox>() is not null) return;
        World.Current.Add(new SceneObject("Letterbox")
        {
            Components =
            {
                new Camera { Depth = -1, CullingMask = 0, Background = Colour.Black, IsOrthographic = true, Near = 1, Far = 2 },
                new Letterbox(),
            },
        });
    }

    private sealed class Letterbox : Component
    {
        private static readonly Vector4 whole = new(0, 0, 1, 1);

        private int version;
        private Vector4 frame = whole;

        public void Fit(Predicate<Camera> isMeant)
        {
            version = World.Screen.Version;
            var height = MathF.Min(World.Screen.Aspect / (Canvas.LeastWidth / Canvas.Height), 1);
            var last = frame;
            frame = new(0, (1 - height) / 2, 1, height);
            foreach (var camera in World.Cameras)
                if (camera.Object != Object && (camera.Viewport == last || (height < 1 && isMeant(camera))))
                    camera.Viewport = frame;
        }

        protected override void OnCreate() => version = World.Screen.Version;

        protected override void OnFrame()
        {
            // Views that are windows of their own are fitted by their owners.
            if (version != World.Screen.Version) Fit(_ => false);
        }
    }
}
