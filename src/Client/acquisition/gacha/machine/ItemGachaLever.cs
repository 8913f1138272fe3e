/*
 * Draws a lever that swings once and reports to its owner through two callbacks. A click or a long
 * enough drag ends in Pull, which invokes Pulled at once, swings the knob down and up, and invokes
 * Returned when it is back. ItemGachaControl sets both callbacks, and its request to the server
 * waits for the second.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>The lever of a machine, around its hinge. A click, a pull or Enter sends it down and up again, once.</summary>
internal sealed class ItemGachaLever : TouchButton
{
    private const float Reach = 130, KnobSide = 68, ArmWidth = 14, LeastPull = 12, m_fLeverSpeed = .5f;

    private readonly Fill arm = new() { Tint = Theme.Muted, Pivot = new(.5f, 0), Size = new(ArmWidth, Reach) };
    private readonly SceneObject hints = new("Hints") { Components = { new Opacity() } };
    private readonly Plate knob = new() { IsSlanted = false, Radius = KnobSide / 2, Size = new(KnobSide) };
    private readonly RowFace face = new() { Size = new(44, 2 * Reach + KnobSide + 24) };
    private float grip;
    private bool m_drag;

    public ItemGachaLever() => (Size, Clicked, IsWary) = (face.Size with { X = 110 }, Pull, true);

    public Action? Pulled { get; set; }
    public Action? Returned { get; set; }

    public override void OnPress(Vector3 point)
    {
        base.OnPress(point);
        grip = point.Y;
    }

    public override void OnDrag(Vector3 point)
    {
        base.OnDrag(point);
        // Pressed at a height of 100, the lever goes once the pointer is below 88. Later drag
        // events call Pull again, which ignores them.
        if (grip - point.Y > LeastPull) Pull();
    }

    protected override void OnCreate()
    {
        hints.Children.Add([
            At(0, Reach + 76, TextLine.Centre(TextDataManager.Change("C_ITEM_GACHA_MAIN_GUI_PULL"), TextStyles.Heading, 110)),
            At(54, Reach - 40, new Icon { Symbol = "arrow-down", Size = new(32), Tint = Theme.Accent }),
        ]);
        var hinge = new Plate { IsSlanted = false, Radius = Theme.WindowRadius, Size = new(64, 52), Tint = Theme.Control };
        Object.Children.Add([At(0, 0, face), At(0, 0, -1, hinge), At(0, 0, -2, arm), At(0, Reach, -3, knob), hints]);
        hints.Count(0, 1, 1, alpha => hints.Get<Opacity>()!.Value = alpha, EaseType.OutQuad).Looping(LoopType.Loop);
        base.OnCreate();
    }

    private void Pull()
    {
        // The flag is not cleared again, so a click that follows a drag cannot start a second
        // swing and with it a second play.
        if (m_drag) return;
        (m_drag, hints.ActiveSelf) = (true, false);
        Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        Pulled?.Invoke();
        new StepMachine().Over(m_fLeverSpeed, Swing, EaseType.InOutCubic)
            .Over(m_fLeverSpeed, share => Swing(1 - share), EaseType.InOutCubic)
            .Do(() => Returned?.Invoke()).Play(this);
    }

    /// <summary>The knob comes towards the player as it passes the hinge.</summary>
    private void Swing(float share)
    {
        // Share 0 gives height 1 and the knob at 130; share .5 gives height 0 and nearness 1, so
        // the knob is at the hinge at 1.25 times its size; share 1 puts it at -130. Below the
        // hinge the arm hangs from its upper end, and its scale is kept at .01 or more so that it
        // does not reach 0.
        var (height, nearness) = MathF.SinCos((.5f - share) * MathF.PI);
        (knob.Object.LocalPosition, knob.Object.LocalScale) = (new(0, height * Reach, -3), new(1 + .25f * nearness));
        (arm.Pivot, arm.Object.LocalScale) = (new(.5f, height < 0 ? 1 : 0), new(1, MathF.Max(MathF.Abs(height), .01f), 1));
    }
}
