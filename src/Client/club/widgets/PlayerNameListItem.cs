/*
 * Shows one list row as either a footballer or a heading, by ItemType. Both pieces are built at
 * the same spot, and OnFrame hides one or empties the other. Whoever owns the row just sets its
 * properties; the next frame picks the change up.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>A row that names a footballer with his position and stars, or heads the starters, the bench or the reserves.</summary>
public sealed class PlayerNameListItem : Composite
{
    private static readonly string[] headings = ["C_TEAM_LABEL_STARTING_ELEVEN", "C_TEAM_LABEL_SUBSTITUTES", "C_TEAM_TAB_RESERVES"];

    private readonly FootballerRowHead m_NameType = new() { StarSide = 12, NameWidth = 150 };
    private readonly Label heading = TextLine.Left("", TextStyles.Body, 200);
    private (string, FootballerPositionType, int, int) shown;

    public long Id { get; set; } = -1;
    public new string Name { get; set; } = "";

    /// <summary>0 for a footballer; 1, 2 and 3 for the three headings.</summary>
    public int ItemType { get; set; }
    public FootballerPositionType Position { get; set; }
    public int Number { get; set; }
    public Player? Player { get; set; }
    public int Rare { get; set; } = -1;

    protected override IEnumerable<SceneObject> Build()
    {
        // Positions count from the row's middle, so a row 300 wide with a padding of 10 starts at
        // -140. The ListItem must already be on the object.
        var left = Theme.RowPadding - Get<ListItem>()!.Size.X / 2;
        return [At(left, 0, -1, m_NameType), At(left, 0, -1, heading)];
    }

    protected override void OnFrame()
    {
        // Only these four values cause a redraw; a change of Id, Number or Player alone doesn't.
        if (shown == (Name, Position, Rare, ItemType)) return;
        shown = (Name, Position, Rare, ItemType);
        m_NameType.Object.ActiveSelf = Get<ListItem>()!.controlIsEnabled = ItemType == 0;
        m_NameType.Show(Name, Position, RarityDataManager.Find(Rare)?.id ?? 0);
        heading.Text = ItemType == 0 ? "" : TextDataManager.Change(headings[ItemType - 1]);
    }
}
