using Zel.Competitions;
using Zel.Network;

namespace Zel.Workbench.Journeys;

/// <summary>Cup matches by their requests alone, for a journey that needs more of them than it can afford to watch.</summary>
internal static class CupSteps
{
    /// <summary>Higher than any computer-run club wins.</summary>
    private const int Goals = 4;

    /// <summary>Wins the matches that are left in the running round.</summary>
    /// <param name="but">How many it leaves.</param>
    public static void Win(GameClient game, RequestGuard guard, int but)
    {
        var (round, played) = (CupSeries.Day.Situation.Current!, CupSeries.Day.Situation.Standing.Played);
        for (; played < round.Row.max_games - but; played++)
        {
            var opponent = Ask(done => new MessageGetCupMatchOpponent(round.Id, done)).Opponent!.user!.id;
            var match = Ask(done => new MessageBeginCupMatchTransaction(done)).TransactionId!;
            Ask(done => new MessageStartCupMatch(done, new() { transaction_id = match, cup_schedule_id = round.Id }));
            Ask(done => new MessageSaveCupMatch(done, new()
            {
                transaction_id = match,
                cup_schedule_id = round.Id,
                opponent_id = opponent,
                user_score = Goals,
                user_scorer_footballer_id = GameStateManager.TeamData.Value!.fieldPlayers[^1],
            }));
        }

        T Ask<T>(Func<Message.Callback, T> make) where T : Message
        {
            T? reply = null;
            guard.Fetch(make, answer => reply = answer);
            game.WaitFor(typeof(T).Name, () => reply != null);
            return reply!;
        }
    }
}
