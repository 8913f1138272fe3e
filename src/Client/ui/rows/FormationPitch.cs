using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A formation at a glance, attacking to the left. Its eleven marks glide to the places of the next one.</summary>
public sealed class FormationPitch : Composite
{
    private const int Eleven = 11;
    private const float GlideTime = .35f, DotShare = .125f;

    // The tables measure from the own goal line, and have the middle of the pitch's breadth at 1.
    private static readonly Vector2 middle = new(13, 1), extent = new(29, 23), keeper = new(.8f, 1);

    private readonly Drawing[] marks = new Drawing[Eleven];
    private FormationData? formation;

    public Vector2 Size { get; init; } = new(88, 54);

    /// <summary>Plates with the letters of the positions, for a pitch from 200 high on; otherwise dots.</summary>
    public bool HasPlates { get; init; }

    public FormationPitch Show(FormationData formation)
    {
        var isFirst = this.formation is null;
        this.formation = formation;
        if (marks[0] is not null) Arrange(glides: !isFirst && IsWorking);
        return this;
    }

    protected override IEnumerable<SceneObject> Build()
    {
        var dot = MathF.Round(Size.Y * DotShare);
        for (var i = 0; i < Eleven; i++)
            marks[i] = HasPlates
                ? new PositionPlate { Size = new(34, 24), Enabled = false }
                : new Plate { IsSlanted = false, Size = new(dot), Radius = dot / 2, Enabled = false };
        SceneObject[] parts = [Piece.At(0, 0, new PitchFace { Size = Size }), .. marks.Select(mark => Piece.At(0, 0, mark))];
        if (formation is not null) Arrange(glides: false);
        return parts;
    }

    /// <summary>The hundreds of a kind of place tell only how strong its bonus is.</summary>
    private static string PositionOf(int kind) => (kind % 100) switch { < 2 => "DF", < 7 => "MF", _ => "FW" };

    private void Arrange(bool glides)
    {
        foreach (var (i, mark) in marks.Index())
        {
            var spot = i == 0 ? keeper : formation!.position_vector[i - 1];
            var position = i == 0 ? "GK" : PositionOf(formation!.position_bonus[i - 1]);
            var place = new Vector3((spot - middle) / extent * Size * new Vector2(-1, 1), -.5f);
            if (mark is PositionPlate plate) plate.Position = position;
            else mark.Tint = i == 0 ? Theme.Position(position) : Theme.Text;
            mark.Enabled = true;
            mark.Object.StopTweens();
            if (glides) mark.Object.MoveTo(place, GlideTime, EaseType.InOutCubic);
            else mark.Object.LocalPosition = place;
        }
    }
}
