/*
 * Fills a long list with invented footballers, each worked out from the index of its row by
 * remainders. Nothing is random or stored, so an index gives the same footballer whenever its row
 * is filled. CreateRow makes an empty row with a head and a number, and SetListItem finds both in
 * it and fills them.
 */
using System.Globalization;
using Zel.Engine;

namespace Zel;

/// <summary>A list of invented footballers, as long as one likes.</summary>
public sealed class GalleryFootballers : ListGenerator
{
    /// <summary>
    /// Ten first names and thirteen last names have no common divisor, so a full name comes back
    /// after 130 rows and not sooner.
    /// </summary>
    private static readonly string[] firstNames = ["Teo", "Ruben", "Nils", "Sami", "Idris", "Leon", "Ondrej", "Kenji", "ประเสริฐ", "翔太"];
    private static readonly string[] lastNames =
        ["Marazul", "Aalto", "Okkers", "Benhadi", "Okombe", "Castevar", "Valka", "Hatori", "วัฒนา", "服部", "Brackley", "Dornik", "Salvez"];
    private static readonly FootballerPositionType[] positions =
        [FootballerPositionType.GK, FootballerPositionType.DF, FootballerPositionType.MF, FootballerPositionType.FW];

    public GalleryFootballers() => RowTemplate = CreateRow;

    public int Number { get; init; } = 1000;

    protected override int GetListCount() => Number;

    protected override void SetListItem(ListItem item)
    {
        var i = item.Index;
        item.Data = i;
        // The rarity runs from 1 to 7, as the product is taken before the remainder: i = 3 gives
        // 15 % 7 = 1, so 2.
        item.Object.GetInChildren<FootballerRowHead>()!.Show(new CommonFootballerData
        {
            name = $"{firstNames[i % firstNames.Length]} {lastNames[i % lastNames.Length]}",
            position_id = positions[i % positions.Length],
            rarity_id = 1 + i * 5 % 7,
        });
        // Finds the number by the child name Label, so the row from CreateRow must hold one.
        // Values lie between 543 and 942: i = 100 gives 942 - 700 % 400 = 642.
        item.Object.Child(nameof(Label))!.Get<Label>()!.Text = (942 - i * 7 % 400).ToString(CultureInfo.InvariantCulture);
    }

    private static SceneObject CreateRow() => ListRow.Create(row => row
        .Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead { NameWidth = 168 })
        .Put(Edge.Right, Theme.RowPadding, 0, TextLine.Right("", TextStyles.ValueLarge, 70)));
}
