/*
 * Turns the static GameResult into the rows under the score, so the result must be filled in
 * before Of is called. Of sets the order of the sections, and ResultKind together with the outcome
 * decides which of them appear. The sections are iterators, but the list in Of runs them to their
 * end before it returns. A section with nothing to show yields no heading either, except the
 * ratings, whose heading stands in any case.
 */
using System.Globalization;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The list under the score: a training's rewards, goals, ratings, and a word on the formation's bonus.</summary>
internal static class ResultRows
{
    private const float Height = 36, RewardHeight = 60, Inset = Theme.PanelPadding, NameWidth = 230, MinuteGap = 12, BestRating = 10;
    private const float MeterLeft = 272, MeterRight = 72;

    /// <summary>The formations of both halves, or the one of the whole match.</summary>
    public static string Formations
    {
        // Both halves with the same formation give one name, as in "[A]", different ones "[A] /
        // [B]". An id for which no formation is found drops out at OfType.
        get
        {
            int[] halves = [GameResult.formationPrize.useFormationId_in1stHalf, GameResult.formationPrize.useFormationId_in2ndHalf];
            var formations = halves.Distinct().Select(FormationDataManager.Find).OfType<FormationData>();
            return string.Join(" / ", formations.Select(formation => $"[{formation.name}]"));
        }
    }

    /// <summary>
    /// Rewards need both a training and a win. The ratings end at the first entry without a name,
    /// so whatever follows such an entry isn't listed.
    /// </summary>
    public static IEnumerable<SceneObject> Of(ResultKind kind) =>
    [
        .. kind.IsTraining && GameResult.result == GameResult.Result.WIN ? Rewards() : [],
        .. Goals(GameResult.Score.PlayerTeam.Goals, GameResult.Score.OpposingTeam.Goals),
        Heading(TextDataManager.Change("C_RESULT_LABEL_RATINGS")),
        .. GameResult.playerTeamRatings.TakeWhile(man => man.Name.Length > 0).Select(Rating),
        .. kind.HasFormationBonus ? Bonus() : [],
    ];

    private static IEnumerable<SceneObject> Rewards()
    {
        // The second half's formation alone picks the training and so the rewards, while the
        // heading names the formations of both halves. Without a matching training the rewards are
        // empty, and neither heading nor rows come out.
        var formation = GameResult.formationPrize.useFormationId_in2ndHalf;
        var training = TacticalTrainingDataManager.AllData.FirstOrDefault(row => row.formation_id == formation);
        var rewards = training is null ? [] : TacticalTrainingRewardDataManager.Get(training.id);
        if (rewards.Length > 0) yield return Heading(TextDataManager.Format("C_RESULT_LABEL_REWARDS", Formations));
        foreach (var reward in rewards)
        {
            var item = ItemDataManager.Get(reward.item_id);
            yield return ListRow.CreateLine(RewardHeight, row => row
                .Put(Edge.Left, Inset + 24, 0, new NamedPicture { Picture = item.Icon })
                .Put(Edge.Left, Inset + 64, 0, TextLine.Left(ItemWords.NameOf(item, reward.item_count), TextStyles.RowName, 600)));
        }
    }

    private static IEnumerable<SceneObject> Goals(List<Goal> own, List<Goal> other)
    {
        // The goals of both teams are paired by their place in the lists, not by minute. A 3:1
        // gives three rows, the last two with only the left side filled; a 0:0 gives none, and no
        // heading.
        var rows = Math.Max(own.Count, other.Count);
        if (rows > 0) yield return Heading(TextDataManager.Change("C_RESULT_LABEL_GOALS"));
        foreach (var i in Enumerable.Range(0, rows))
        {
            yield return ListRow.CreateLine(Height, row =>
            {
                // The right column counts from the row's right edge, hence ListRight comes off its
                // inset. The minutes stand outside the names, on either side.
                const float Left = GameResultScreenLayout.NameLeft, Right = Left - GameResultScreenLayout.ListRight;
                if (own.ElementAtOrDefault(i) is { } left)
                {
                    row.Put(Edge.Left, Left, 0, TextLine.Left(left.Scorer, TextStyles.BodyLarge, NameWidth))
                        .Put(Edge.Left, Left - MinuteGap, 0, TextLine.Right($"{left.Minute}'", TextStyles.Value, 60));
                }
                if (other.ElementAtOrDefault(i) is { } right)
                {
                    row.Put(Edge.Right, Right, 0, TextLine.Right(right.Scorer, TextStyles.BodyLarge, NameWidth))
                        .Put(Edge.Right, Right - MinuteGap, 0, TextLine.Left($"{right.Minute}'", TextStyles.Value, 60));
                }
            });
        }
    }

    private static SceneObject Rating(MemberRating man) => ListRow.CreateLine(Height, row =>
    {
        row.Put(Edge.Left, Inset, 0, TextLine.Left(man.Name, TextStyles.BodyLarge, NameWidth));
        // A rating below 1 marks a player who wasn't on the pitch: he gets words in place of meter
        // and number.
        if (man.Rating < 1)
        {
            var words = TextDataManager.Change("C_LEAGUE_LABEL_EVALUATION_NOT_PLAY");
            row.Put(Edge.Right, Inset, 0, TextLine.Right(words, TextStyles.Label, 200));
            return;
        }
        var meter = new MeterFace { Value = man.Rating / BestRating };
        // The meter fills what the name on the left and the number on the right leave free, at
        // least 1 wide. Its centre is shifted by half the difference of the margins, (272 - 72) /
        // 2 = 100. In a row 800 wide it is 456 wide and centred at 500, so it reaches from 272 to
        // 728.
        row.Fit(size => meter.Size = new(MathF.Max(size.X - MeterLeft - MeterRight, 1), 6))
            .Put(Edge.Middle, (MeterLeft - MeterRight) / 2, 0, meter)
            .Put(Edge.Right, Inset, 0, TextLine.Right(man.Rating.ToString("F1", CultureInfo.InvariantCulture), TextStyles.Value, 44));
    });

    private static IEnumerable<SceneObject> Bonus()
    {
        // Experience, money and supporters must all be above zero; if one is missing, the line
        // stays away.
        if (GameResult.formationPrize is not { exp: > 0, money: > 0, supporters: > 0 }) yield break;
        yield return ListRow.CreateLine(RewardHeight, hasLine: false, fill: row => row
            .Put(Edge.Left, Inset + 12, 0, new Icon { Symbol = "soccer-field", Size = new(24), Tint = Theme.Success })
            .Put(Edge.Left, Inset + 36, 0, TextLine.Left(TextDataManager.Change("C_RESULT_MESSAGE_BONUS"), TextStyles.Body, 700)));
    }

    private static SceneObject Heading(string text) =>
        ListRow.CreateLine(Height, row => row.Put(Edge.Left, Inset, 0, TextLine.Left(text, TextStyles.Label, 700)), hasLine: false);
}
