/*
 * Runs a solo training game as a transaction through three calls that must come in order: Begin
 * opens it, Start charges for it and moves it from Begun to Started, and Save books its result.
 * The game type and both prices are kept on the transaction at Start, because Save matches them
 * against a footballer who is named only then. Prices, score and experience all come from the
 * client, so each is compared with the terms of the game before it counts.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The games in which one footballer trains. They are paid when they start; one that is never saved brings nothing.</summary>
internal static class SelfTrainingRequests
{
    private const TransactionKind Kind = TransactionKind.SelfTraining;

    [Answers(Command.BeginIndividualTraining)]
    public static void Begin(Call call) => Transactions.Begin(call, Kind);

    [Answers(Command.StartIndividualTraining)]
    public static void Start(Call call)
    {
        var game = Transactions.Get(call, Kind);
        // A repeated Start charges nothing and gets an error code instead of a Refusal, so the
        // balances below are still answered.
        if (game.state == TransactionState.Begun) Pay(call, game, call.Body.As<StartMiniGameParameter>());
        else call.Code = StatusCode.TRANSACTION_ALREADY_COMMITTED;
        var club = Clubs.Get(call, call.UserId);
        call.Answer(Key.game_point, club.game_point);
        call.Answer(Key.training_point, club.training_point);
        call.Answer(Key.max_training_point, club.max_training_point);
        call.Answer(Key.seconds_to_recover_training_point, club.seconds_to_recover_training_point);
    }

    [Answers(Command.SaveIndividualTraining)]
    public static void Save(Call call)
    {
        var claim = call.Body.As<SaveMiniGameParameter>();
        Transactions.BookOnce(call, Kind, TransactionState.Started, (game, club) =>
        {
            var footballer = Trainee();
            var factor = club.IsCompletedTutorial() ? Campaigns.Factor(call, "CAMPAIGN_TYPE_EXP_UP") : 1;
            // Must run before Learn, which takes the client's experience. The campaign factor
            // stays out of the comparison: a claim of 100 at factor 2 is checked as 100 and
            // learned as 200.
            Check(claim, game, footballer);
            Growth.Learn(footballer, claim.experience * factor);
            Footballers.Save(call, footballer);
            Missions.Clear(call, club, Tutorial2State.MISSION.M4_PLAY_SELFTRAINING);
        });
        call.Answer(Key.user_footballer, Trainee());

        OwnedFootballerData Trainee() =>
            Footballers.Find(call, call.UserId, claim.user_footballer_id) ?? throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);
    }

    /// <summary>The start names no footballer, so its price must be that of anybody who can still learn.</summary>
    private static void Pay(Call call, Transaction game, StartMiniGameParameter claim)
    {
        (game.about, game.price, game.price_money) = (claim.game_type, claim.training_point, claim.game_point);
        // The client's price passes if at least one footballer below his top level has terms with
        // exactly that stamina and money. An empty squad is refused too, since All holds for no
        // elements.
        if (!Enum.IsDefined((MINIGAME_TYPE)game.about) || Footballers.Meet(call, call.UserId).Values
                .All(footballer => footballer.level >= footballer.levelMax || !FindTerms(game, footballer).Any()))
            throw new Refusal(StatusCode.INCONSISTENT);
        var club = Clubs.Get(call, call.UserId);
        // Takes only what has not been paid yet: at a price of 500 with 200 paid, 300 go; with 500
        // or more paid, none.
        club.game_point -= Math.Max(0, game.price_money - game.paid_money);
        if (club.game_point < 0) throw new Refusal(StatusCode.NOT_ENOUGH_GAME_POINT);
        if (!club.SpendTraining(Math.Max(0, game.price - game.paid), call.Time, call.Time))
            throw new Refusal(StatusCode.NOT_ENOUGH_TRAINING_POINT);
        Clubs.Save(call, club);
        (game.paid, game.paid_money) = (Math.Max(game.paid, game.price), Math.Max(game.paid_money, game.price_money));
        game.state = TransactionState.Started;
        Transactions.Save(call, game);
    }

    private static void Check(SaveMiniGameParameter claim, Transaction game, OwnedFootballerData footballer)
    {
        // One single row of terms must fit everything: the stake, a readable log that is possible
        // for that row, the score that the log yields and the experience that follows from this
        // score.
        var isTrue = FindTerms(game, footballer).Any(terms =>
            (claim.training_type, claim.training_point) == (terms.TrainingType, terms.Stamina)
            && MinigameLog.Read(terms.Game, claim.process_data) is { } log
            && log.IsPossible(terms.Row)
            && (claim.score, claim.experience) == (log.Score, terms.GetMiniGameExp(log.Score)));
        if (!isTrue) throw new Refusal(StatusCode.INCONSISTENT);
    }

    /// <summary>Those at which the game costs a footballer its price. They tell its stake, unless all stakes are free.</summary>
    private static IEnumerable<MinigameTerms> FindTerms(Transaction game, OwnedFootballerData footballer) =>
        MinigameTerms.For((MINIGAME_TYPE)game.about, footballer.level)
            .Where(terms => (terms.Stamina, terms.Money) == (game.price, game.price_money));
}
