using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A club in one slot of the bracket, with the match that it plays there.</summary>
/// <param name="leftTime">Until its deadline, when the server answered.</param>
public sealed record TournamentTeamInfo(
    RtmTeam Team, MatchState matchState, int userScore, int opponentScore, TimeSpan leftTime, bool canReward)
{
    private static readonly TimeSpan UsualTerm = TimeSpan.FromMinutes(30);

    public bool IsPlaying => matchState is MatchState.Playing or MatchState.PlayingInRematch;

    public bool IsOut => matchState is MatchState.Quit or MatchState.Lost;

    public bool IsDecided => IsOut || matchState == MatchState.Won;

    /// <summary>All slots; null for one that nobody has reached.</summary>
    public static TournamentTeamInfo?[] Of(TournamentArrangement bracket, DateTime now) =>
        Array.ConvertAll(bracket.ToArray(), slot => slot is null
        ? null
        : new TournamentTeamInfo(
            new(slot.user_id, slot.opponent_type, slot.club_name, slot.level, slot.emblem_id), slot.match_state,
            Read(slot.user_score), Read(slot.opponent_score), RtmLeftTime.Until(slot.limit_time, now, UsualTerm), slot.reward_flag > 0));

    private static int Read(string? goals) => int.TryParse(goals, CultureInfo.InvariantCulture, out var count) ? count : 0;
}
