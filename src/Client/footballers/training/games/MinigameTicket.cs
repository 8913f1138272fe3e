using Zel.Network;

namespace Zel.Footballers;

/// <summary>A game that was paid for: who plays it, on which terms, and the transaction that will book it.</summary>
/// <param name="PlayerLevel">His level before the game.</param>
public sealed record MinigameTicket(string TransactionId, int PlayerId, int PlayerLevel, MinigameTerms Terms)
{
    /// <summary>Has the game booked, again and again while the line is down, and takes over what it brought.</summary>
    /// <param name="outcome">That of <see cref="MinigameResult.result"/>.</param>
    public void SaveMiniGame(MinigameLog log, string outcome, Action<MinigameResult> saved)
    {
        var claim = new SaveMiniGameParameter
        {
            transaction_id = TransactionId,
            user_footballer_id = PlayerId,
            experience = Terms.GetMiniGameExp(log.Score),
            training_type = Terms.TrainingType,
            training_point = Terms.Stamina,
            score = log.Score,
            process_data = log.ToString(),
        };
        new MessageMiniGameSaveState(claim, Take, (message, error, _) => error == ErrorType.Connect && message.Send()).Send();

        bool Take(Message message)
        {
            if (message is not MessageMiniGameSaveState { IsSuccess: true, OwnedFootballer: { } trained } reply) return false;
            var before = GameStateManager.UserData.Value;
            GameStateManager.AdoptUser(reply.MyData);
            if (GameStateManager.OwnedFootballerData.Value?.GetValueOrDefault(trained.id) is not { } held) return false;
            held.ParamCopyFrom(trained);
            saved(new()
            {
                ownedData = trained,
                levelupCnt = held.level - PlayerLevel,
                getExp = claim.experience * Growth.ExperienceFactor,
                trainingType = claim.training_type,
                score = claim.score,
                excellentCnt = log.Count(MinigameLog.Mark.EX),
                goodCnt = log.Count(MinigameLog.Mark.GD),
                result = outcome,
                oldUserData = before,
                newUserData = reply.MyData,
            });
            return true;
        }
    }
}
