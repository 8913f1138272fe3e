using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>How a footballer's row begins, from its object to the right: position plate, name over stars, and perhaps his facts.</summary>
public sealed class FootballerRowHead : Composite, IFace
{
    private const float PlateSide = 42, TextLeft = PlateSide + 15, Upper = 14, Lower = -14, YearWidth = 76, LevelLeft = 88, LevelWidth = 64;

    private readonly PositionPlate plate = new() { Size = new(PlateSide) };
    private readonly Label name = TextLine.Name("", TextStyles.RowName, 180);
    private readonly Stars stars = new() { Side = 16, Step = 1.375f, Pivot = new(0, .5f) };
    private readonly Flag flag = new() { Pivot = new(0, .5f) };
    private readonly Label year = TextLine.Left("", TextStyles.Label, YearWidth), level = TextLine.Left("", TextStyles.Label, LevelWidth);

    public FootballerRowHead()
    {
    }

    public FootballerRowHead(OwnedFootballerData footballer) => Show(footballer);

    public FootballerRowHead(CommonFootballerData footballer) => Show(footballer);

    /// <summary>The room for the name; seven stars take 148.</summary>
    public float NameWidth
    {
        get => name.textWidth;
        set => name.textWidth = value;
    }

    /// <summary>Smaller stars, for a narrow list.</summary>
    public float StarSide
    {
        init => stars.Side = value;
    }

    /// <summary>Flag over year, and the level, behind the name: for wide lists.</summary>
    public bool HasFacts { get; init; }

    /// <summary>Where the name ends, for a mark behind it.</summary>
    public float NameEnd => TextLeft + name.DrawnWidth;
    public float StarsEnd => TextLeft + stars.Size.X;

    /// <summary>The plate lights up with the row that it lies on.</summary>
    FaceState IFace.State
    {
        get => ((IFace)plate).State;
        set => ((IFace)plate).State = value;
    }

    public void Show(OwnedFootballerData footballer) => Show(footballer.commonData, footballer.level);

    /// <param name="level">0 for a man of the catalogue, who has none.</param>
    public void Show(CommonFootballerData? footballer, int level = 0)
    {
        Show(footballer?.name ?? "", footballer?.position_id, footballer?.rarity_id ?? 0);
        (year.Text, flag.Nationality) = (footballer?.playing_year ?? "", footballer?.nationalityData);
        this.level.Text = level > 0 ? TextDataManager.Format("C_COMMON_LABEL_LEVEL", level) : "";
    }

    /// <summary>For a footballer who has no record.</summary>
    public void Show(string name, FootballerPositionType? position, int rarity) =>
        (this.name.Text, plate.Position, stars.Rarity) = (name, position.ToString()!, rarity);

    protected override IEnumerable<SceneObject> Build()
    {
        var facts = TextLeft + NameWidth + Theme.PanelGap;
        SceneObject[] head = [At(PlateSide / 2, 0, plate), At(TextLeft, Upper, name), At(TextLeft, Lower, stars)];
        return HasFacts ? [.. head, At(facts, Upper, flag), At(facts, Lower, year), At(facts + LevelLeft, 0, level)] : head;
    }
}
