/*
 * Shows a footballer's abilities as two columns of numbers with meters, and his skills in a line
 * of wells beneath. Build creates the pieces and collects the labels and meters in lists, in the
 * order in which FootballerParamLabels fills them. Show may be called before or after that: it
 * remembers the footballer, and OnCreate shows him once the pieces exist.
 */
using Zel.Engine;
using Zel.Footballers;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>What a footballer was born with, from its object to the right and down: abilities as meters, skills in wells.</summary>
public sealed class FootballerFacts : Composite
{
    public const float Height = SkillsTop + FootballerSheet.SkillHeight;
    /// <summary>
    /// A value of 99 fills a meter.
    /// </summary>
    private const float RowStep = 39, ColumnGap = 26, WellGap = 8, SkillsTop = Ability.InColumn * RowStep + 32, BestValue = 99;

    private readonly List<Label> values = [], skills = [];
    private readonly List<MeterFace> meters = [];
    private CommonFootballerData? man;

    public float Width { get; init; } = 452;

    public FootballerFacts Show(CommonFootballerData footballer)
    {
        man = footballer;
        if (values.Count == 0) return this;
        FootballerParamLabels.setPlayerParamsLabel(man, values, [], skills);
        // A keeper has only five values, so Zip leaves the other meters alone; their rows have
        // just been switched off.
        foreach (var (meter, value) in meters.Zip(FootballerParamLabels.ValuesOf(man))) meter.Value = value / BestValue;
        foreach (var skill in skills.Where(skill => skill.Text.Length == 0)) skill.Text = "–";
        return this;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (man is not null) Show(man);
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        .. Enumerable.Range(0, 2 * Ability.InColumn).Select(Row),
        At(0, 16 - SkillsTop, TextLine.Left(TextDataManager.Change("C_SELFTRAINING_LABEL_SKILL"), TextStyles.Label, 100)),
        .. Enumerable.Range(0, CommonFootballerData.SKILL_COUNT).Select(Well),
    ];

    private SceneObject Row(int place)
    {
        // At the default width a column is (452 - 26) / 2 = 213 wide, and the second begins at
        // 239.
        var ((column, line), width) = (Math.DivRem(place, Ability.InColumn), (Width - ColumnGap) / 2);
        var caption = TextDataManager.Change(FootballerParamLabels.KeyOf((FootballerParamLabels.Param)place));
        values.Add(TextLine.Right("", TextStyles.Value, 48));
        meters.Add(new() { Size = new(width, Theme.MeterHeightInTable), Fill = Colour.Mix(Theme.Text, Theme.Muted, .35f) });
        // The value must be a direct child of this object: the label writer switches its parent on
        // or off and treats other labels in there as captions.
        return Place(column * (width + ColumnGap), -12 - line * RowStep, new("Ability")
        {
            IsSwitchedAlone = true,
            Children =
            {
                At(0, 0, TextLine.Left(caption, TextStyles.Body, width - 52)), At(width, 0, values[^1]), At(width / 2, -17, meters[^1]),
            },
        });
    }

    private SceneObject Well(int place)
    {
        // One gap is added before dividing because the last well has none after it: three wells in
        // 452 are 460 / 3 - 8, about 145 wide.
        var (width, height) = ((Width + WellGap) / CommonFootballerData.SKILL_COUNT - WellGap, FootballerSheet.SkillHeight);
        var name = TextLine.Centre("", TextStyles.Body with { Size = 15, LineHeight = 1.1f }, width - 12);
        (name.textHeight, name.VerticalAlign) = (height, VerticalAlign.Middle);
        skills.Add(name);
        var well = new Plate { IsSlanted = false, Tint = Theme.Well, Radius = Theme.ControlRadius, Size = new(width, height) };
        return Place(width / 2 + place * (width + WellGap), height / 2 - Height,
            new("Skill") { Components = { well }, Children = { At(0, 0, -1, name) } });
    }
}
