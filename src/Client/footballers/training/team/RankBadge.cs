using SkiaSharp;
using Zel.Engine;
using static Zel.TrainingTeamState;

namespace Zel.Footballers;

/// <summary>
/// The rank of a training on a shield: filled for one that the next rank requires, with a tick once it is mastered, dull while it is
/// locked. It lights up with the row that it lies on.
/// </summary>
internal sealed class RankBadge : Drawing, IFace
{
    public const float Side = 44;

    private const string Shield = "M22 3 L38 8 V23 C38 32 31 38 22 42 C13 38 6 32 6 23 V8 Z";

    // From the first rank to the secret one.
    private static readonly (string Letter, int Rarity)[] ranks = [("D", 1), ("C", 2), ("B", 3), ("A", 5), ("S", 7)];

    private readonly (int Rank, bool IsRequired, Status Status) shown;

    public RankBadge(TacticalTrainingData training, Status status) =>
        (shown, Size) = ((Math.Clamp(training.rank_id, 1, ranks.Length), training.is_required != 0, status), new(Side));

    public FaceState State
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    public override object? Key => (typeof(RankBadge), shown, IsSelected);

    public override float Bleed => Slant.Overhang(Side) + 1;

    private bool IsSelected => State.HasFlag(FaceState.Selected);

    public override void Paint(SKCanvas canvas)
    {
        var (letter, rarity) = ranks[shown.Rank - 1];
        var (colour, ground) = IsSelected ? (Theme.OnAccent, Theme.Accent)
            : (shown.Status == Status.Lock ? Theme.Faint : Theme.Rarity(rarity), Theme.Panel);
        using var paint = Slant.Paint(ground);
        if (IsSelected) canvas.DrawSlanted(new(0, -1, Side, Side + 1), Theme.PlateRadius, paint);

        using var shield = SKPath.ParseSvgPathData(Shield);
        (paint.Color, paint.StrokeWidth, paint.StrokeJoin) = (colour, Theme.LineWidth, SKStrokeJoin.Round);
        paint.Style = shown.IsRequired ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke;
        canvas.DrawPath(shield, paint);
        canvas.DrawCentred(letter, TextStyles.ValueSmall with { Colour = shown.IsRequired ? ground : colour }, new(Side / 2, Side / 2 - 1));
        if (shown.Status != Status.Master) return;

        using var tick = Slant.Paint(Theme.Success);
        canvas.DrawCircle(37, 35, 8, tick);
        canvas.DrawIcon("check", SKRect.Create(31, 29, 12, 12), Theme.OnAccent, 4);
    }
}
