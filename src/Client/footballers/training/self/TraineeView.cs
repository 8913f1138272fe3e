/*
 * Displays one footballer: his facts at the top, his figure, and his level with its meter at the
 * bottom. PutInto places the parts and hands Resize to the area, which fits the widths to its
 * size; Show fills the parts from a record. Show leaves Figure alone, as the scene loads that
 * itself when the selection changes, so frequent updates do not rebuild it.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The chosen footballer in person, with who he is above him and how far he has come below.</summary>
public sealed class TraineeView
{
    /// <summary>
    /// NameLeft is 16 + 48 + 10 = 74, just right of the position plate.
    /// </summary>
    private const float Padding = 16, PlateSide = 48, NameLeft = Padding + PlateSide + 10;
    /// <summary>
    /// FactsY counts from the top edge, LevelY, MeterY and FootY from the bottom. Narrow is the
    /// width below which the name is set smaller.
    /// </summary>
    private const float FactsY = 88, LevelY = 62, MeterY = 38, FootY = 20, Narrow = 320;

    private readonly RarityFace ground = RarityFace.Profile(1);
    private readonly PositionPlate position = new() { Size = new(PlateSide) };
    /// <summary>
    /// Its width is 0 until Resize knows the area.
    /// </summary>
    private readonly Label name = TextLine.Left("", TextStyles.ValueLarge, 0);
    private readonly Stars stars = new() { Side = 15, Pivot = new(0, .5f) };
    private readonly Flag flag = new() { Pivot = new(0, .5f) };
    private readonly Icon barcode = new() { Symbol = "barcode" };
    private readonly Label year = TextLine.Left("", TextStyles.Menu with { Colour = Theme.Text }, 64);
    private readonly Label level = TextLine.Left("", TextStyles.ValueLarge, 130), points = TextLine.Right("", TextStyles.ButtonInRow, 84);
    private readonly Label experience = TextLine.Left("", TextStyles.Label, 210);
    private readonly MeterFace bar = new() { Fill = Theme.Accent };
    private readonly Meter meter = new();

    public FootballerPreview Figure { get; } = new() { Height = 262, Turn = 20 };

    /// <summary>
    /// The ground gets depth 1 and so lies behind the other parts.
    /// </summary>
    public void PutInto(Area area) => area
        .Put(Edge.Middle, 0, 0, Piece.At(0, 0, 1, ground))
        .Put(Edge.TopLeft, Padding + PlateSide / 2, Padding + PlateSide / 2, position)
        .Put(Edge.TopLeft, NameLeft, Padding + 14, name, new Abridged())
        .Put(Edge.TopLeft, NameLeft, Padding + 41, stars)
        .Put(Edge.TopLeft, Padding, FactsY, flag)
        .Put(Edge.TopLeft, Padding, FactsY + 24, year)
        .Put(Edge.TopRight, Padding + 12, FactsY, barcode)
        .Put(Edge.Bottom, 0, 90, Figure)
        .Put(Edge.BottomLeft, Padding, LevelY, level)
        .Put(Edge.BottomRight, Padding, LevelY - 4, points)
        .Put(Edge.Bottom, 0, MeterY, bar, meter)
        .Put(Edge.BottomLeft, Padding, FootY, experience)
        .Fit(Resize);

    public void Show(OwnedFootballerData footballer)
    {
        // A record without commonData shows an empty person, and one without levelData needs 0
        // experience, which the meter below allows for.
        var (person, needed) = (footballer.commonData ?? new(), footballer.levelData?.experience ?? 0);
        (name.Text, year.Text, flag.Nationality) = (person.name, person.playing_year, person.nationalityData);
        (position.Position, stars.Rarity, ground.Rarity) = (person.position_id.ToString(), person.rarity_id, person.rarity_id);
        barcode.Enabled = footballer.footballer_type == OwnedFootballerType.Barcode || Utility.IsBarcodeAwards(footballer.footballer_id);
        level.Text = $"{TextDataManager.Change("C_SELFTRAINING_LABEL_LV")} {footballer.level} / {footballer.levelMax}";
        points.Text = $"{TextDataManager.Change("C_SELFTRAINING_LABEL_PT")} {footballer.bonus_point}";
        points.textColor = footballer.bonus_point > 0 ? Theme.Accent : Theme.Text;
        // The cast keeps the fraction: 150 of 600 gives 0.25. With nothing needed the meter stays
        // empty instead of dividing by zero.
        meter.Value = needed > 0 ? (float)footballer.level_experience / needed : 0;
        // Below the highest level the rest is told, 600 - 150 = 450 in that example; at the top
        // there is no next level to count towards.
        experience.Text = footballer.level < footballer.levelMax
            ? TextDataManager.Format("C_SELFTRAINING_LABEL_EXP_LEFT", needed - footballer.level_experience)
            : TextDataManager.Change("C_SELFTRAINING_LABEL_LVMAX");
    }

    private void Resize(Vector2 size)
    {
        (ground.Size, bar.Size) = (size, new(size.X - 2 * Padding, Theme.MeterHeightOfLevel));
        // What remains right of the plate, less half a padding: a width of 360 leaves 360 - 74 - 8
        // = 278 for the name.
        name.textWidth = size.X - NameLeft - Padding / 2;
        name.textSize = (size.X < Narrow ? TextStyles.Value : TextStyles.ValueLarge).Size;
    }
}
