using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Competitions;

/// <summary>All that differs between the cups and the night cups: tables, requests and a few words. One screen serves both.</summary>
public abstract class CupSeries
{
    public static CupSeries Day { get; } = new DayCups();
    public static CupSeries Night { get; } = new NightCups();

    /// <summary>It has sign-ups, helpers and news, and its results are told to the social network.</summary>
    public bool IsDay => this == Day;

    /// <summary>The key of the page's title.</summary>
    public abstract string Title { get; }

    /// <summary>The key of the words for a club that has no part in the running round.</summary>
    public abstract string NotEntered { get; }

    /// <summary>A picture among those of the campaigns.</summary>
    public abstract string Cover { get; }

    public abstract TheGame.MatchType MatchType { get; }

    public abstract CupSituation Situation { get; }

    public abstract CupOutlook OutlookAt(DateTime now);

    /// <summary>In their order; none for a cup that the tables no longer hold.</summary>
    public abstract CupRound[] RoundsOf(int cup);

    /// <summary>The round that follows one, of the same cup or another.</summary>
    public abstract CupRound? After(CupRound round);

    /// <summary>The last round in which a club had a group.</summary>
    public CupRound? Reached(CupResultBase result) =>
        RoundsOf(result.cup_number).LastOrDefault(round => CupStanding.Of(result, round).IsEntered);

    public abstract CupAwardBase[] GetAwards(CupRound round, int rank);

    public abstract string? GetPraiseText(CupRound round, int rank);

    public abstract int DrawStadium(CupRound round, Random random);

    /// <summary>Brings <see cref="Situation"/> and the club's record up to date.</summary>
    public abstract void GetCupState(RequestGuard guard, Message.CallbackErrorDialog failed, Action done);

    /// <param name="done">Takes for each round whether the server has closed it.</param>
    public abstract void GetCalculatedFlags(RequestGuard guard, int cup, Message.CallbackErrorDialog failed, Action<bool[]> done);

    public abstract Message SaveCupResultViewed(CupRound round, Message.Callback done, Message.CallbackErrorDialog failed);

    public abstract void GetCupRanking(RequestGuard guard, CupRound round, Action<List<CupPlace>> done);

    /// <param name="done">Takes the oldest first.</param>
    public abstract void GetUserCupResults(RequestGuard guard, Action<IEnumerable<CupResultBase>> done);

    public abstract CupOpponentMessage GetOpponentData(CupRound round, Message.Callback done);
}
