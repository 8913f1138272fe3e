using Zel.Network;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Match;

/// <summary>How one kind of match is opened with the server.</summary>
/// <param name="Cost">The stamina that pays for it.</param>
/// <param name="Begin">Asks for a transaction; null when it comes with the start.</param>
/// <param name="Start">Says that the match is on.</param>
/// <param name="Leave">The text that asks whether to give it up.</param>
internal sealed record MatchKind(
    CostProcess.CostType Cost, Func<Message.Callback, MatchBeginMessage>? Begin, Func<TheGame, Message.Callback, Message> Start,
    string Leave = "C_TEAM_MESSAGE_CONFIRM_RETURN_MATCH")
{
    private static readonly Dictionary<Kind, MatchKind> kinds = new()
    {
        [Kind.TrainingMatch] = new(
            CostProcess.CostType.Training,
            done => new MessageBeginTrainingMatchTransaction(done),
            (game, done) => new MessageStartTrainingMatch(done, new()
            {
                transaction_id = game.transaction_id!,
                tactical_training_id = game.trainingMatch_id,
                training_point = game.gameCost,
            }),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_TRAININGMATCH"),
        [Kind.OfficialLeague] = new(
            CostProcess.CostType.Match,
            done => new MessageBeginLeagueMatchTransaction(done),
            (game, done) => new MessageStartLeagueMatch(done, new() { transaction_id = game.transaction_id! })),
        [Kind.FriendlyMatch] = new(
            CostProcess.CostType.Match,
            done => new MessageBeginFriendMatchTransaction(done),
            (game, done) => new MessageStartFriendMatch(done, new() { transaction_id = game.transaction_id! })),
        [Kind.RepresentationGame] = new(
            CostProcess.CostType.Cup,
            done => new MessageBeginCupMatchTransaction(done),
            (game, done) => new MessageStartCupMatch(
                done, new() { transaction_id = game.transaction_id!, cup_schedule_id = game.cup_schedule_id }),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_CUP_MATCH"),
        [Kind.NightRepresentationGame] = new(
            CostProcess.CostType.Cup,
            done => new MessageBeginNightCupMatchTransaction(done),
            (game, done) => new MessageStartNightCupMatch(
                done, new() { transaction_id = game.transaction_id!, night_cup_schedule_id = game.cup_schedule_id }),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_NIGHT_CUP_MATCH"),
        [Kind.LegendMission] = new(
            CostProcess.CostType.Legend,
            done => new MessageBeginLegendMatchTransaction(done),
            (game, done) => new MessageStartLegendMatch(done, new()
            {
                transaction_id = game.transaction_id!,
                legend_schedule_id = GameStateManager.LegendInfo.Value!.legend_schedule_id,
            }),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_LEGEND_MATCH"),
        [Kind.RealtimeMatch] = new(
            CostProcess.CostType.Match,
            null,
            (game, done) => new MessageStartRealtimeMatch(
                done, GameStateManager.RealtimeMatchRoomSessionId ?? "", game.opposingTeam.userOrNPC, game.OpponentId)),
    };

    /// <summary>Null for a kind that nobody plays.</summary>
    public static MatchKind? Get(Kind type) => kinds.GetValueOrDefault(type);
}
