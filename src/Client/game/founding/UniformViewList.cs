using System.Globalization;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>A plain strip: everybody stands, and a caption tells the number of the kit in the middle.</summary>
public sealed class UniformViewList : UniformStrip
{
    public UniformViewList() => modelY = -120;

    public Label? uniformViewName { get; init; }

    protected override int Nobody => -10;

    protected override float Reach => uniformViewW / 3;

    protected override float StartX => LowestX / 2;

    protected override AnimationId MotionOf(bool isChosen) => AnimationId.F_Stand;

    protected override void OnChosen(int last) =>
        uniformViewName?.Text = index < 0 ? "" : string.Create(CultureInfo.InvariantCulture, $"No.{GetSlectUniformIndex()}");
}
