using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>A list of invented footballers, as long as one likes.</summary>
public sealed class GalleryFootballers : ListGenerator
{
    private static readonly string[] firstNames = ["Teo", "Ruben", "Nils", "Sami", "Idris", "Leon", "Ondrej", "Kenji", "ประเสริฐ", "翔太"];
    private static readonly string[] lastNames =
        ["Marazul", "Aalto", "Okkers", "Benhadi", "Okombe", "Castevar", "Valka", "Hatori", "วัฒนา", "服部", "Brackley", "Dornik", "Salvez"];
    private static readonly string[] positions = ["GK", "DF", "MF", "FW"];

    public GalleryFootballers() => RowTemplate = CreateRow;

    public int Number { get; init; } = 1000;

    protected override int GetListCount() => Number;

    protected override void SetListItem(ListItem item)
    {
        var i = item.Index;
        item.Data = i;
        item.Object.GetInChildren<PositionPlate>()!.Position = positions[i % positions.Length];
        item.Object.GetInChildren<Stars>()!.Rarity = 1 + i * 5 % 7;
        var labels = item.Object.GetAllInChildren<Label>().ToArray();
        labels[0].Text = $"{firstNames[i % firstNames.Length]} {lastNames[i % lastNames.Length]}";
        labels[1].Text = (942 - i * 7 % 400).ToString(CultureInfo.InvariantCulture);
    }

    private static SceneObject CreateRow()
    {
        const float Width = 336;
        const float Left = -Width / 2 + Theme.RowPadding;
        return new("Footballer")
        {
            Components = { new LabelListItem { Size = new(Width, Theme.RowHeight) } },
            Children =
            {
                At(Left + 21, 0, new PositionPlate { Size = new(42) }),
                At(Left + 58, 13, new Label { Style = TextStyles.RowName, textWidth = 168, Pivot = new(0, .5f) }),
                At(Left + 58, -14, new Stars { Side = 14, Pivot = new(0, .5f) }),
                At(-Left - 35, 0, new Label { Style = TextStyles.ValueLarge, textWidth = 70, drawAlign = Label.Align.Right }),
            },
        };
    }
}
