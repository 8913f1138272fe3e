/*
 * Builds the templates for two kinds of board, each in a version for either side. The template
 * methods differ only in colour and, for parameters, in where the board stands across the screen;
 * Parameter and Skill do the building. Labels and plates are handed to the board component and
 * also placed as children, so what the component writes or enables is what is seen.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>The boards of a scene: in the accent colour for the user's club, white for the other.</summary>
public static class BoardLayout
{
    public const string PlayerParameter = "Match/PlayerParameter", OpponentParameter = "Match/OpponentParameter";
    public const string PlayerSkill = "Match/PlayerSkill", OpponentSkill = "Match/OpponentSkill";

    /// <summary>
    /// The widths fit together: the name starts at -126 + 46 = -80 and ends at 52, just where the
    /// 62 wide value begins, whose right edge is at 126 - 12 = 114. Widening one makes it run into
    /// the other.
    /// </summary>
    private const float Width = 252, Height = 76, Left = -Width / 2, Bar = 5, NameWidth = 132, ValueWidth = 62;
    private const float SkillHeight = 44, SkillPadding = 28, SkillSlide = 12;

    [Template(PlayerParameter)]
    private static SceneObject ForPlayer() => Parameter(Theme.Accent, across: .25f);

    [Template(OpponentParameter)]
    private static SceneObject ForOpponent() => Parameter(Theme.Text, across: .8542f);

    [Template(PlayerSkill)]
    private static SceneObject SkillOfPlayer() => Skill(Theme.Accent);

    [Template(OpponentSkill)]
    private static SceneObject SkillOfOpponent() => Skill(Theme.Text);

    private static SceneObject Parameter(Colour colour, float across)
    {
        // The line and dot start disabled. The line's pivot is at its left end, so a change of
        // length or angle leaves that end in place.
        var board = new ShowingParameter
        {
            Across = across,
            uniformNumber = MatchText.Left(TextStyles.Value, 28),
            playerName = MatchText.Left(TextStyles.Button, NameWidth),
            paramType = MatchText.Left(TextStyles.Body with { Colour = Theme.Muted }, NameWidth),
            param = MatchText.Right(TextStyles.BoardValue, ValueWidth),
            line = new Plate { Size = new(200, 2.5f), Pivot = new(0, .5f), IsSlanted = false, Radius = 0, Tint = colour, Enabled = false },
            Dot = new Plate { Size = new(10), IsSlanted = false, Radius = 5, Tint = colour, Enabled = false },
        };
        // A greater depth lies further back: line and dot at 6 pass behind the panel at 4, and the
        // bar at 2 lies on it.
        return new()
        {
            Components = { board },
            Children =
            {
                At(0, 0, 6, board.line),
                At(0, 0, 6, board.Dot),
                At(0, 0, 4, new Panel { Size = new(Width, Height), Fill = Theme.Well, Radius = Theme.ControlRadius }),
                At(Left + Bar / 2, 0, 2, new Plate { Size = new(Bar, Height), IsSlanted = false, Radius = 1.5f, Tint = colour }),
                At(Left + 17, 13, board.uniformNumber),
                At(Left + 46, 13, board.playerName, new Abridged()),
                At(Left + 46, -12, board.paramType),
                At(-Left - 12, 0, board.param),
            },
        };
    }

    private static SceneObject Skill(Colour colour)
    {
        var plate = new Plate { Size = new(SkillHeight), Radius = Theme.ControlRadius, Tint = colour };
        var board = new ShowingParameterKai
        {
            paramType = MatchText.Centred(TextStyles.SkillName with { Colour = Theme.OnAccent }, 400),
            speed = SkillSlide,
        };
        // The plate can be sized only once the text is known, so it stays a 44 by 44 square until
        // then.
        board.Written += () =>
        {
            // A text drawn 143.2 wide gives 144 + 2 * 28 = 200.
            plate.Size = new(MathF.Ceiling(board.paramType.DrawnWidth) + 2 * SkillPadding, SkillHeight);
            // Uses the plate's new size, so it must follow the resizing.
            board.Object.Children.Add(MoveKiraKira.Around(board.Object, plate.Size.X, plate.Size.Y));
            board.Object.ScaleFrom(new(1.25f, 1.25f, 1), Theme.WindowInTime, EaseType.OutCubic);
        };
        return new() { Components = { board }, Children = { At(0, 0, 2, plate), At(0, 0, board.paramType) } };
    }
}
