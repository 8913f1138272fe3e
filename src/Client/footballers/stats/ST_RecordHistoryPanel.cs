/*
 * Builds one row of the match history from a single match. Create works out the result from the
 * user's side, finds the opponent's name, and then places plate, letter, score, opponent and time
 * from left to right. A click on the row runs the action it was given.
 */
using System.Globalization;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The row of a league match: result, score, the opponent over who scored, and when it was.</summary>
internal static class ST_RecordHistoryPanel
{
    private const float PlateSide = 42, PlateX = Theme.RowPadding + PlateSide / 2, ScoreX = 104, OpponentX = 152;

    public static SceneObject Create(LeagueMatchHistory match, Action click)
    {
        // The scorer shown is the winner's. A draw names the user's own scorer, so 2 – 2 has one
        // and 0 – 0 has none.
        var (mark, colour, scorer) = Math.Sign(match.user_score - match.opponent_score) switch
        {
            > 0 => ("C_STAT_MARK_WIN", Theme.Success, match.user_scorer_footballer_name),
            < 0 => ("C_STAT_MARK_LOSS", Theme.DangerText, match.opponent_scorer_footballer_name),
            _ => ("C_STAT_MARK_DRAW", Theme.Muted, match.user_score > 0 ? match.user_scorer_footballer_name : null),
        };
        // Computer clubs are named from the data table by their id, others by the match itself. A
        // missing name becomes empty text.
        var name = match.opponent_type == OpponentType.NpcTeam ? NpcClubDataManager.Get(match.opponent_id).name : match.opponent_name;
        var opponent = new ClubRowHead { NameWidth = 216 };
        opponent.Show(match.opponent_emblem_id, name ?? "", scorer ?? "");
        var score = string.Create(CultureInfo.InvariantCulture, $"{match.user_score} – {match.opponent_score}");
        var letter = TextLine.Centre(TextDataManager.Change(mark), TextStyles.Value with { Colour = colour }, PlateSide);

        return ListRow.Create(click: click, fill: row => row
            .Put(Edge.Left, PlateX, 0, Piece.At(0, 0, -.5f, new Plate { IsSlanted = false, Size = new(PlateSide), Tint = Theme.Well }))
            .Put(Edge.Left, PlateX, 0, letter)
            .Put(Edge.Left, ScoreX, 0, TextLine.Centre(score, TextStyles.ValueLarge, 84))
            .Put(Edge.Left, OpponentX, 0, opponent, new Abridged())
            .Put(Edge.Right, Theme.RowPadding, 0, TextLine.Right(match.created_at, TextStyles.Time, 132)));
    }
}
