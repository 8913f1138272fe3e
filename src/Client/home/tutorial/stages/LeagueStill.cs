/*
 * Composes a stage that shows three explanations side by side in one window, under a common
 * heading. Build sets the window and the heading, Point makes a column with picture, title and
 * text, and Meter supplies the row of plates under two of the icons. It is plain layout, without
 * state or steps.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>Where the picture that explains the league is taken. It lies in the game's content as a file.</summary>
internal static class LeagueStill
{
    private const float Width = 880, Height = 500, Column = 260, Pitch = Column + Theme.PanelGap;

    /// <summary>
    /// The heading starts at -Pitch - 130, which is the left edge of the first column. The window
    /// is 40 larger than the content each way, which leaves a margin of 20 on a side.
    /// </summary>
    [Level("League still", IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
    [
        InterfaceCamera.Create(),
        At(0, 0, 10, new Panel { Size = new(Width + 40, Height + 40), Fill = Theme.Window }),
        At(-Pitch - Column / 2, 196, TextLine.Left("How the league works", TextStyles.SubjectNameInWindow, Width)),
        Point(-1, "Win for points", "A win brings three points, a draw brings one.",
            At(0, 0, TextLine.Centre("+3", TextStyles.Hero with { Colour = Theme.Accent }, Column))),
        Point(0, "Fill the bar", "When it is full, your club is promoted to the next league.",
            [At(0, 26, new Icon { Symbol = "trophy-filled", Size = new(88) }), .. Meter(7, Theme.Accent)]),
        Point(1, "Mind your stamina", "Every match costs stamina. It comes back as time goes by.",
            [At(0, 26, new Icon { Symbol = "bolt", Size = new(88), Tint = Theme.MatchStamina }), .. Meter(4, Theme.MatchStamina)]),
    ];

    /// <summary>
    /// Nine plates stand 22 apart around the middle, from (0 - 4) * 22 = -88 to 88, with gaps of 4
    /// between them. With full = 7, places 0 to 6 take the colour and 7 and 8 stay grey.
    /// </summary>
    private static IEnumerable<SceneObject> Meter(int full, Colour colour) => Enumerable.Range(0, 9)
        .Select(place => At((place - 4) * 22, -50, new Plate { Size = new(18, 20), Tint = place < full ? colour : Theme.Control }));

    /// <summary>
    /// Place -1, 0 or 1 counts columns from the middle. A column of height 360 around -32 ends at
    /// 148, below the heading at 196. The text is 48 narrower than the column, so 24 stay free on
    /// either side.
    /// </summary>
    private static SceneObject Point(int place, string title, string text, params SceneObject[] picture) => new(title)
    {
        LocalPosition = new(place * Pitch, -32, 5),
        Components = { new Panel { Size = new(Column, 360), Fill = Theme.Well, HasBands = false } },
        Children =
        {
            new SceneObject("Picture") { LocalPosition = new(0, 70, -1), Children = { picture } },
            At(0, -50, -1, TextLine.Centre(title, TextStyles.Heading, Column)),
            At(0, -120, -1, new Label
            {
                Style = TextStyles.Message with { Colour = Theme.Muted }, Text = text, textWidth = Column - 48, textHeight = 84,
                drawAlign = Label.Align.Center,
            }),
        },
    };
}
