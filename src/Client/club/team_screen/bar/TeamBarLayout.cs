/*
 * Builds the top bar and the foot buttons of the team screen and places them by the canvas width.
 * Create makes the labels, hands them to ScoreBoard and TeamTotals, which fill them, and lays them
 * out with its local Arrange. That runs when the bar is fitted to a width and again when
 * ScoreBoard reports new texts, since the way back, the score and the numbers leave a varying rest
 * for the title. CreateFoot is separate and adds the start button only for a match.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>The top bar with the way back, title and totals, and apart from it the buttons at the foot of the lists.</summary>
internal static class TeamBarLayout
{
    private const float Z = 440, Line = 30, Margin = 16, Gap = 12, ScoreWidth = 76, FootY = 38, ScoutWidth = 142;

    /// <summary>From this width of the pitch's side on, captions stand beside their numbers and not above them.</summary>
    private const float Roomy = 760;

    /// <summary>What a club's name needs. Where less is left, the base gives way: total and bonus tell it too.</summary>
    private const float NameWidth = 180;

    public static SceneObject Create(TeamManager screen)
    {
        var bar = new Area(new SceneObject("Bar") { LocalPosition = new(0, 0, Z) });
        // The order counts: the code below picks the numbers by index, and ArrangeStats sets them
        // from left to right as listed. The bonus format writes 1200 as +1,200, -50 as -50 and
        // zero as a bare 0.
        Stat[] stats =
        [
            new("C_TEAM_LABEL_COST", TextStyles.Value, screen.Mode == TeamMode.Usual ? 40 : 68),
            new("C_TEAM_LABEL_BASE", TextStyles.Value, 62),
            new("C_TEAM_LABEL_BONUS", TextStyles.Value with { Colour = Theme.Success }, 58, "+#,0;-#,0;0"),
            new("C_TEAM_LABEL_TOTAL", TextStyles.Title, 88),
        ];
        var score = TextLine.Centre("", TextStyles.ValueLarge with { Colour = Theme.OnAccent }, ScoreWidth - 8);
        var board = new ScoreBoard(screen)
        {
            title = TextLine.Left("", screen.game == null && screen.Mode == TeamMode.Usual ? TextStyles.Title : TextStyles.Value, 200),
            briefing = TextLine.Left("", TextStyles.Time, 200),
            board = score,
            scoreBoardBack = new("Score")
            {
                Children = { At(0, 0, new Plate { Size = new(ScoreWidth, 42), Tint = Theme.Text }), At(0, 0, score) },
            },
            deckCostBoard = stats[0].Root,
        };
        var totals = new TeamTotals(screen)
        {
            cost = stats[0].Value, baseParam = stats[1].Number, advantage = stats[2].Number, total = stats[3].Number, scoreBoard = board,
        };
        bar.Root.Components.Add([board, totals, new CanvasFit(width => bar.Size = new(width, Canvas.Height))]);
        bar.Root.Children.Add([At(0, 0, board.title, new Abridged()), At(0, 0, board.briefing, new Abridged())]);
        bar.Root.Children.Add([board.scoreBoardBack, .. stats.Select(stat => stat.Root)]);
        // Sets screen.ReturnButton, which Arrange reads, so it has to come before the first
        // layout.
        PutWayBack(screen, bar);
        board.Rewritten = Arrange;
        return bar.Fit(_ => Arrange()).Root;

        void Arrange()
        {
            // Left grows past whatever stands before the title, right shrinks past the numbers,
            // and the title gets the rest.
            var (left, top) = (Margin - bar.Size.X / 2, Canvas.Height / 2 - Line);
            if (screen.ReturnButton.Object.ActiveSelf) left += Theme.HitMinimum + Gap;
            // Placed even while hidden; the next line gives it room only at half time, when
            // ScoreBoard shows it.
            board.scoreBoardBack.LocalPosition = new(left + 4 + ScoreWidth / 2, top, 0);
            if (screen.isHalf) left += ScoreWidth + Gap + 4;
            var right = ArrangeStats(stats, top);
            // Measured with the base in the row, even if the last layout hid it, so the base
            // returns once there is room. If it gives way, the others are set again to close its
            // gap.
            stats[1].Root.ActiveSelf = right - left - Gap >= NameWidth;
            if (!stats[1].Root.ActiveSelf) right = ArrangeStats(stats.Except([stats[1]]), top);
            // On a narrow canvas the two sides can meet; the width then stays at zero instead of
            // turning negative.
            board.title.textWidth = board.briefing.textWidth = Math.Max(right - left - Gap, 0);
            // In a match the title moves up by 8 to make room for the briefing under it.
            board.title.Object.LocalPosition = new(left, top + (screen.game == null ? 0 : 8), 0);
            board.briefing.Object.LocalPosition = new(left, top - 15, 0);
        }

        // Works from the right: the total ends 12 before the lists, and each number then ends 6
        // before the left edge that the one after it returned. The result is the right limit for
        // the title.
        float ArrangeStats(IEnumerable<Stat> shown, float line) => shown.Reverse().Aggregate(
            bar.Size.X / 2 - TeamListsLayout.Width - Gap,
            (right, stat) => stat.Arrange(right, line, isRoomy: bar.Size.X - TeamListsLayout.Width >= Roomy) - Gap / 2);
    }

    public static SceneObject CreateFoot(TeamManager screen)
    {
        var foot = new Area(new SceneObject("Foot") { LocalPosition = new(0, 0, Z) });
        var scout = new ScoutButton(screen);
        var room = TeamListsLayout.Width - 2 * Margin;
        // Without a match the scout button fills the room alone. In a match it takes 142 at the
        // left, and the start button gets the room less 150, which leaves 8 between them.
        var width = screen.game == null ? room : ScoutWidth;
        // At most one button of the foot is primary, and so at most one gets the Enter key: start
        // in a match, scout for a deck without one, neither for the usual line-up.
        var kind = screen.game == null && screen.Mode != TeamMode.Usual ? ButtonKind.Primary : ButtonKind.Secondary;
        foot.Root.Add(new CanvasFit(canvas => foot.Size = new(canvas, Canvas.Height)));
        foot.Put(Edge.BottomRight, Margin + room - width / 2, FootY, Button("Scout Button", scout, width, kind, scout.ScoutOpponent));
        if (screen.game == null) return foot.Root;
        var start = new GameStartButton(screen);
        width = room - ScoutWidth - 8;
        foot.Put(Edge.BottomRight, Margin + width / 2, FootY,
            Button("Game Start Button", start, width, ButtonKind.Primary, start.StartTheGame));
        screen.Object.Add(new MatchStartUiLimiter(screen) { StartButton = start.Object });
        return foot.Root;
    }

    private static void PutWayBack(TeamManager screen, Area bar)
    {
        var back = screen.ReturnButton = new(screen);
        bar.Put(Edge.TopLeft, Margin + Theme.HitMinimum / 2, Line, new SceneObject("Return Button")
        {
            Components =
            {
                new LabelButton { Icon = "arrow-left", Size = new(Theme.HitMinimum), Clicked = back.OnClickReturnButton }, back,
            },
        });
    }

    private static SceneObject Button(string name, Component duty, float width, ButtonKind kind, Action click)
    {
        var button = new SceneObject(name)
        {
            Components = { new LabelButton { Kind = kind, Size = new(width, Theme.ButtonHeight), Clicked = click, IsWary = true }, duty },
        };
        if (kind == ButtonKind.Primary) button.Add(new EnterKey());
        return button;
    }

    /// <summary>A number with its caption.</summary>
    private sealed class Stat
    {
        private readonly Label caption = TextLine.Left("", TextStyles.Label, 50);

        /// <summary>
        /// Number sits on the same object as Value and brings the format; the label's width is
        /// fixed, so the row doesn't shift as digits change.
        /// </summary>
        public Stat(string key, TextStyle style, float width, string format = "#,0")
        {
            (caption.textId, Value, Number) = (key, TextLine.Left("", style, width), new() { Format = format });
            Root = new(key) { Children = { At(0, 0, caption), At(0, 0, Value, Number) } };
        }

        public SceneObject Root { get; }
        public Label Value { get; }
        public TotalNumber Number { get; }

        /// <summary>Ends at the right, and says where it begins.</summary>
        public float Arrange(float right, float line, bool isRoomy)
        {
            // With right at 500, the total of width 88 begins at 412. In a tight bar that is what
            // is returned, with the caption above the number; in a roomy one the measured caption
            // and a gap of 8 go further left.
            var value = right - Value.textWidth;
            var left = isRoomy ? value - TextLayout.Width(TextDataManager.Change(caption.textId), TextStyles.Label) - 8 : value;
            var foot = line - (isRoomy ? 14 : 24);
            caption.textSize = isRoomy ? TextStyles.Label.Size : TextStyles.Time.Size;
            caption.Object.LocalPosition = new(left, isRoomy ? foot + 5 : line + 17, 0);
            Value.Object.LocalPosition = new(value, foot + Value.textSize * .43f, 0);
            return left;
        }
    }
}
