/*
 * Takes a game from the click to its level in two requests. The first brings a transaction id, the
 * second names the price under that id, and Open runs on its answer. The ticket made in between
 * carries the id, the player and the terms on to the booking of the result. PriceOf serves both
 * the check before paying and the costs on display.
 */
using Zel.Network;

namespace Zel.Footballers;

/// <summary>Has a game paid for on the server, and opens it. The club's money and stamina are then what the server says.</summary>
internal static class MinigameStart
{
    private const string LackMoney = "C_SELFTRAINING_MESSAGE_ERROR_LACK_MONEY";

    private static readonly Refusals refusals = new()
    {
        [StatusCode.NOT_ENOUGH_GAME_POINT] = LackMoney,
        [StatusCode.NOT_ENOUGH_TRAINING_POINT] = "C_SELFTRAINING_MESSAGE_ERROR_LACK_STAMINA",
    };

    public static void Begin(RequestGuard guard, OwnedFootballerData footballer, MinigameTerms terms)
    {
        // The check here spares a request that could not be paid for; the server can still refuse
        // the second one.
        if (guard.IsBusy || !CanPay(terms)) return;
        guard.Send(done => new MessageMiniGameTransactionState(done), begun =>
        {
            // The level is noted before the game, because the ticket later subtracts it from the
            // new level to count the levels gained.
            var ticket = new MinigameTicket(begun.TransactionId, (int)footballer.id, footballer.level, terms);
            // The request names the full price of the terms, without the credit that PriceOf takes
            // off.
            var price = new StartMiniGameParameter
            {
                transaction_id = ticket.TransactionId,
                game_point = terms.Money,
                training_point = terms.Stamina,
                game_type = (int)terms.Game,
            };
            guard.Send(done => new MessageMiniGameStartState(done, price), started => Open(ticket, started), refusals);
        });
    }

    /// <summary>What a game costs now: less after one that was broken off.</summary>
    public static (int Stamina, int Money) PriceOf(MinigameTerms terms)
    {
        // Only the first broken game of self training counts, and without one the credit is 0.
        var broken = GameStateManager.BrokenMatches.Find(IsGame);
        // Credit beyond the price is not turned into a gain: 30 stamina against a credit of 40
        // costs 0, not -10.
        return (Math.Max(0, terms.Stamina - (broken?.credit ?? 0)), Math.Max(0, terms.Money - (broken?.credit_money ?? 0)));
    }

    private static bool IsGame(BrokenMatch broken) => broken.kind == TransactionKind.SelfTraining;

    /// <summary>Tells the player what is missing.</summary>
    private static bool CanPay(MinigameTerms terms)
    {
        var (stamina, money) = PriceOf(terms);
        // Money is checked first, so a club short of both hears about the money alone.
        if (GameStateManager.UserData.Value!.game_point >= money)
            return CostProcess.StartProcess(CostProcess.CostType.Training, stamina, test: true, null);
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(LackMoney), null);
        return false;
    }

    private static void Open(MinigameTicket ticket, MessageMiniGameStartState started)
    {
        // The server's figures replace the club's own; nothing is subtracted here.
        var club = GameStateManager.UserData.Value!;
        (club.game_point, club.training_point) = (started.GamePoint, started.TrainingPoint);
        club.max_training_point = started.MaxTrainingPoint;
        club.seconds_to_recover_training_point = started.SecondsToRecoverTrainingPoint;
        GameStateManager.AdoptUser(club);
        // Dropping these entries ends their credit, so the next game is shown at its full price.
        GameStateManager.BrokenMatches.RemoveAll(IsGame);
        // Set before the level loads, so that the ticket is there when the game begins.
        Minigame.Ticket = ticket;
        GameStateManager.LoadLevelAndEffect(ticket.Terms.Game == MINIGAME_TYPE.LIFTING ? MinigameMain.Level : ShootingMinigameMain.Level);
    }
}
