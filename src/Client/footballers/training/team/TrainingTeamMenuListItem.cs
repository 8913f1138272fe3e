/*
 * Builds one row of the training list, which TrainingTeamMenu asks for with a training and the
 * club's status in it. Create places badge, name and note from the left, while the right holds
 * either a lock or, through PutCost, the price; NoteOf picks the note and its colour.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.TrainingTeamState;

namespace Zel.Footballers;

/// <summary>A training's row: its rank, its name over how the club stands with it, and what a step costs.</summary>
internal static class TrainingTeamMenuListItem
{
    private const float Height = 60, Left = 10, Indent = 15, TextLeft = 54, Line = 11, NameWidth = 170;

    public static SceneObject Create(TacticalTrainingData training, Status status) => ListRow.Create(row =>
    {
        // A variant starts at 25 instead of 10, which sets it off from the formation it follows.
        var (left, isLocked) = (TrainingTeamMenu.IsVariant(training) ? Left + Indent : Left, status == Status.Lock);
        var name = isLocked && training.rankData.isSecret ? TextDataManager.Change("C_TRAINING_TEAM_LABEL_SECRET") : training.name;
        var (note, colour) = NoteOf(training, status);
        // An empty note leaves the name in the middle of the row instead of 11 above it.
        row.Put(Edge.Left, left + RankBadge.Side / 2, 0, new RankBadge(training, status))
            .Put(Edge.Left, left + TextLeft, note.Length > 0 ? Line : 0,
                TextLine.Left(name, TextStyles.RowName with { Colour = isLocked ? Theme.Muted : Theme.Text }, NameWidth))
            .Put(Edge.Left, left + TextLeft, -Line, TextLine.Left(note, TextStyles.Time with { Colour = colour }, NameWidth));
        if (isLocked) row.Put(Edge.Right, 2 * Theme.RowPadding, 0, new Icon { Symbol = "lock", Size = new(22), Tint = Theme.Faint });
        else PutCost(row, training.training_point);
    }, height: Height);

    /// <summary>
    /// The cost shows as a loss, 12 as -12, and the invariant culture keeps the minus sign
    /// independent of the device's language.
    /// </summary>
    private static void PutCost(Area row, int cost) => row
        .Put(Edge.Right, Theme.RowPadding, Line - 2,
            TextLine.Right((-cost).ToString(CultureInfo.InvariantCulture), TextStyles.ValueSmall, 56))
        .Put(Edge.Right, Theme.RowPadding, -Line - 2,
            TextLine.Right(TextDataManager.Change("C_TRAINING_TEAM_LISTITEM_LABEL_COST_TITLE"), TextStyles.Time, 56));

    /// <summary>
    /// Mastered is asked first, so a required training loses that note once it is mastered; a
    /// locked one can still carry it.
    /// </summary>
    private static (string Text, Colour Colour) NoteOf(TacticalTrainingData training, Status status) =>
        status == Status.Master ? (TextDataManager.Change("C_TRAINING_TEAM_LABEL_MASTERED"), Theme.Success)
        : training.is_required != 0 ? (TextDataManager.Change("C_TRAINING_TEAM_LABEL_REQUIRED"), Theme.Muted)
        : ("", Theme.Muted);
}
