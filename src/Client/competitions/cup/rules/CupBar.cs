using Zel.Home;

namespace Zel.Competitions;

/// <summary>What is to be said of the cups at one moment.</summary>
/// <param name="Left">Of the round that the club can play; null while it can play none.</param>
/// <param name="Note">What the next round is, or why the club has no part in it or in the one that runs.</param>
public sealed record CupBar(string Text, TimeSpan? Left = null, string Note = "")
{
    public bool IsPlayable => Left is not null;

    public static CupBar Of(CupSeries series, DateTime now)
    {
        var (situation, outlook) = (series.Situation, series.OutlookAt(now));
        if (CupRound.Of(outlook.Cup) is not { } round) return new(TextDataManager.Change("C_CUP_BARTEXT_CUP_NEXT_UNDECIDED"));
        var left = ServerTime.Between(now, round.End);
        return outlook.What switch
        {
            CupOutlook.Kind.Next => new(
                TextDataManager.Format("C_CUP_BARTEXT_CUP_NEXT", round.Name, round.Start),
                Note: situation.Current is null && !IsDue(series, round) ? Excuse(series, round) : round.Row.description),
            CupOutlook.Kind.Over => new(TextDataManager.Format("C_CUP_BARTEXT_CUP_END", round.Name)),
            _ when situation.Standing.IsEntered => new(
                TextDataManager.Format("C_CUP_BARTEXT_CUP_TIME_LIMIT", round.ShortName, (int)left.TotalHours, left.Minutes, left.Seconds),
                left),
            _ => new(
                TextDataManager.Format("C_CUP_BARTEXT_CUP_OPENING", round.Name),
                Note: round == situation.Next ? round.Row.description : Excuse(series, round)),
        };
    }

    /// <summary>A later round is for those who got through the one before.</summary>
    private static bool IsDue(CupSeries series, CupRound round) =>
        series.RoundsOf(round.Cup).LastOrDefault(one => one.Phase < round.Phase) is not { } before
        || (CupStanding.Of(series.Situation.Ongoing, before) is { IsEntered: true } standing && before.LetsThrough(standing.Place));

    /// <summary>Why the club has no part in the round, and when there is one for it.</summary>
    private static string Excuse(CupSeries series, CupRound round)
    {
        var isOut = series.Situation.Ongoing is var result && result.cup_number == round.Cup && series.Reached(result) is not null;
        var excuse = TextDataManager.Change(
            isOut ? "C_CUP_MESSAGE_KNOCKED_OUT" : round.Day is { registration: 1 } ? "C_CUP_MESSAGE_NOT_SIGNED_UP" : series.NotEntered);
        var next = series.Situation.Next;
        while (next is not null && (next == round || !IsDue(series, next))) next = series.After(next);
        return next is null ? excuse : $"{excuse} {TextDataManager.Format("C_CUP_MESSAGE_NEXT_FOR_YOU", next.Name, next.Start)}";
    }
}
