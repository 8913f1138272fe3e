using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Lets a window grow into its place as it appears, and fade as it goes.</summary>
public sealed class WindowMotion : Component
{
    private float passed;
    private bool isLeaving;

    /// <summary>
    /// Destroys a window at once. Its children stay for a moment and fade, out of everybody's reach; so its ground has to be one of them,
    /// or their texts would lie on the page behind.
    /// </summary>
    public static void Leave(SceneObject window)
    {
        if (window.IsDestroyed) return;
        if (window is { IsActive: true, World: { } world })
        {
            var trace = new SceneObject(window.Name + " (leaving)")
            {
                LocalPosition = window.LocalPosition,
                LocalRotation = window.LocalRotation,
                LocalScale = window.LocalScale,
            };
            foreach (var piece in window.Children.Where(c => !c.IsDestroyed).ToArray()) piece.SetParent(trace);
            foreach (var collider in trace.GetAllInChildren<Collider>()) collider.Enabled = false;
            trace.Add(new WindowMotion { isLeaving = true });
            world.Add(trace, window.Parent);
        }
        window.Destroy();
    }

    protected override void OnEnable()
    {
        passed = 0;
        Show(isLeaving ? 1 : 0);
    }

    protected override void OnFrame()
    {
        passed += World.Delta;
        if (isLeaving)
        {
            Object.GetOrAdd<Opacity>().Value = MathF.Max(1 - passed / Theme.WindowOutTime, 0);
            if (passed >= Theme.WindowOutTime) Object.Destroy();
            return;
        }
        var left = 1 - MathF.Min(passed / Theme.WindowInTime, 1);
        Show(1 - left * left * left);
        if (left == 0) Enabled = false;
    }

    private void Show(float share)
    {
        Object.GetOrAdd<Opacity>().Value = share;
        if (!isLeaving) Object.LocalScale = new Vector3(new Vector2(Theme.WindowScaleFrom + (1 - Theme.WindowScaleFrom) * share), 1);
    }
}
