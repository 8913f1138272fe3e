/*
 * Builds the scene tree of a footballer's row and places the parts whose position depends on
 * measured text. Create makes the PlayerListItem with its parts, wires up the presses and fills in
 * the footballer. Arrange then works from the width of the row and the drawn width of the power,
 * and is run again by PlayerListItem when its content changes.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Club;

internal static class PlayerListItemLayout
{
    private const float Left = 10, Handle = 50, ButtonX = 26, CoachX = 66, PowerX = 88, PowerWidth = 46, TextLeft = 67, Gap = 5;

    public static SceneObject Create(TeamManager screen, Player player)
    {
        var row = new PlayerListItem(screen)
        {
            Head = new() { StarSide = 10.5f },
            yearLabel = new(),
            playerParam = TextLine.Right("", TextStyles.Value, PowerWidth),
            Roles = new() { Pivot = new(0, .5f) },
            Bonuses = new() { Side = 14, Pivot = new(1, .5f) },
            posLabel = new(screen) { Size = new(Handle) },
            coachButton = new() { Icon = "speakerphone", Size = new(Theme.HitMinimum), IsWary = true, IsHarmless = true },
            Badge = TextLine.Centre("", TextStyles.ButtonInRow with { Size = 13, Colour = Theme.OnAccent }, 112),
        };
        row.coachButton.Clicked = row.OnClickCoachSystemButton;
        // Invisible until a role is toggled. PlayerListItem fades the parent of the label, so the
        // label must stay a direct child of the object that carries the Opacity.
        var badge = new SceneObject("Badge")
        {
            LocalPosition = new(0, 0, -3),
            Components = { new Opacity { Value = 0 } },
            Children = { At(0, 0, new Plate { Size = new(116, 20) }), At(0, 0, row.Badge) },
        };
        // The roles and the year are put in the middle only for the time being; Arrange moves
        // them. The year's component shares an object with its text line, because it looks for a
        // Label there.
        var tree = ListRow.Create(area => area
            .Put(Edge.Left, Left + 21, 0, Face(IconButtonKind.InRow, Handle), row.posLabel)
            .Put(Edge.Left, Left, 0, row.Head)
            .Put(Edge.Middle, 0, 0, row.Roles)
            .Put(Edge.Middle, 0, 0, TextLine.Left("", TextStyles.Time, 34), row.yearLabel)
            .Put(Edge.Right, PowerX, 0, row.playerParam)
            .Put(Edge.TopRight, 6, 8, row.Bonuses)
            .Put(Edge.Right, CoachX, 0, Face(IconButtonKind.InRow), row.coachButton)
            .Put(Edge.Right, ButtonX, 0, row.informationButton)
            .Put(Edge.Left, TextLeft + 56, -17, badge)
            .Fit(_ => Arrange(row)), row.OnClickRow);
        tree.Get<ListItem>()!.PulledOut = row.OnPulledOut;
        // The row must be added first: UpdatePlayer looks up the ListItem on the object that the
        // row belongs to.
        tree.Add(row).UpdatePlayer(player);
        return tree;
    }

    /// <summary>The marks follow the name and the year the stars; a row without the coach's button gives that room to the name.</summary>
    public static void Arrange(PlayerListItem row)
    {
        // Does nothing while the row has no object, no ListItem or no width, as there is nothing
        // to measure against.
        if (row.Object?.Get<ListItem>() is not { Size.X: > 0 and var width }) return;
        // Positions count from the middle of the row. At a width of 300 with the coach's button,
        // left is -150 and the power ends at 150 - 88 = 62; without the button it moves right by
        // the button's size less the gap.
        var (left, power) = (-width / 2, width / 2 - (row.coachButton.IsVisible() ? PowerX : PowerX - Theme.HitMinimum + Gap));
        row.playerParam.Object.LocalPosition = new(power, 5, -1);
        // The name gets what the power and the roles leave. With left -150, power 62 and a number
        // 30 wide, that is 62 - 30 - 5 + 150 - 67 = 110; one role mark of 18 and its gap bring it
        // down to 87.
        row.Head.NameWidth = power - row.playerParam.DrawnWidth - Gap - left - TextLeft -
            (row.Roles.Size.X > 0 ? row.Roles.Size.X + Gap : 0);
        // Placed after NameWidth is set, since that limit bears on where the name ends.
        row.Roles.Object.LocalPosition = new(left + Left + row.Head.NameEnd + Gap, 14, -1);
        row.yearLabel.Object.LocalPosition = new(left + Left + row.Head.StarsEnd + Gap, -16, -1);
    }

    private static IconButtonFace Face(IconButtonKind kind, float side = Theme.HitMinimum) => new() { Kind = kind, Size = new(side) };
}
