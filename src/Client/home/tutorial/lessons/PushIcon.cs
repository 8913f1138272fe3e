using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Points at a button and goes where it goes, as long as nothing covers it. Enter presses it.</summary>
public sealed class PushIcon : Component
{
    private const float SPACE_BUTTON_TO_ICON = -10, Bob = 5, BobTime = .9f, BreathTime = 1.8f, Faintest = .4f;

    public SceneObject? Target { get; set; }

    /// <summary>From the middle of the button to that of the pointer.</summary>
    public required Vector2 Offset { get; init; }
    public required SceneObject Pointer { get; init; }
    public required Halo Halo { get; init; }

    public bool IsShown => Pointer.IsActive;

    protected override void OnFrame()
    {
        if (IsShown && Target?.Get<TouchButton>() is { } button && World.Focus.Take(Key.Enter)) button.ClickByKey();
    }

    protected override void OnLateFrame()
    {
        Pointer.ActiveSelf = Halo.Enabled = Target is { IsDestroyed: false, IsActive: true } && World.Touches.CanReachInto(Target);
        if (!IsShown) return;
        Object.Position = Target!.Position + SPACE_BUTTON_TO_ICON * Vector3.UnitZ;
        Halo.Surround(Target);
        // On a card it would hide what is written there.
        var lift = Math.Max(Halo.Size.Y - Theme.MenuBarHeight, 0) / 2;
        Pointer.LocalPosition = new(Offset.X, Offset.Y + lift + Bob * Wave(BobTime), -1);
        Halo.Tint = Theme.Accent with { A = float.Lerp(Faintest, 1, (1 + Wave(BreathTime)) / 2) };
    }

    private float Wave(float period) => MathF.Sin((float)World.Time * MathF.Tau / period);
}
