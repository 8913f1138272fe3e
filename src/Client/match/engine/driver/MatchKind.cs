using Zel.Network;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Match;

/// <summary>How one kind of match is opened with the server.</summary>
/// <param name="Id">How the server names the kind.</param>
/// <param name="Cost">The stamina that pays for it.</param>
/// <param name="Begin">Asks for a transaction; null when it comes with the start.</param>
/// <param name="Start">Says that the match is on.</param>
/// <param name="Leave">The text that asks whether to give it up.</param>
/// <param name="Word">Names it in the switch for its combined requests; empty when it has none.</param>
internal sealed record MatchKind(
    TransactionKind Id, CostProcess.CostType Cost, Func<Message.Callback, MatchBeginMessage>? Begin,
    Func<TheGame, Message.Callback, Message> Start, string Leave = "C_TEAM_MESSAGE_CONFIRM_RETURN_MATCH", string Word = "")
{
    private static readonly Dictionary<Kind, MatchKind> kinds = new()
    {
        [Kind.TrainingMatch] = new(
            TransactionKind.TrainingMatch, CostProcess.CostType.Training,
            done => new MessageBeginTrainingMatchTransaction(done),
            (game, done) => new MessageStartTrainingMatch(done, new()
            {
                transaction_id = game.transaction_id!,
                tactical_training_id = game.trainingMatch_id,
                training_point = game.gameCost,
            }),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_TRAININGMATCH"),
        [Kind.OfficialLeague] = new(
            TransactionKind.LeagueMatch, CostProcess.CostType.Match,
            done => new MessageBeginLeagueMatchTransaction(done),
            (game, done) => game.IsEnableOptimizeMatchAPI()
                ? new MessageStartAndCheckLeagueMatch(done, League(game))
                : new MessageStartLeagueMatch(done, League(game)),
            Word: "OFFICIAL_LEAGUE"),
        [Kind.FriendlyMatch] = new(
            TransactionKind.FriendMatch, CostProcess.CostType.Match,
            done => new MessageBeginFriendMatchTransaction(done),
            (game, done) => new MessageStartFriendMatch(done, new() { transaction_id = game.transaction_id! })),
        [Kind.RepresentationGame] = new(
            TransactionKind.CupMatch, CostProcess.CostType.Cup,
            done => new MessageBeginCupMatchTransaction(done),
            (game, done) => game.IsEnableOptimizeMatchAPI()
                ? new MessageStartAndCheckCupMatch(done, Cup(game))
                : new MessageStartCupMatch(done, Cup(game)),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_CUP_MATCH", "CUP"),
        [Kind.NightRepresentationGame] = new(
            TransactionKind.NightCupMatch, CostProcess.CostType.Cup,
            done => new MessageBeginNightCupMatchTransaction(done),
            (game, done) => game.IsEnableOptimizeMatchAPI()
                ? new MessageStartAndCheckNightCupMatch(done, NightCup(game))
                : new MessageStartNightCupMatch(done, NightCup(game)),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_NIGHT_CUP_MATCH", "NIGHT_CUP_MATCH"),
        [Kind.LegendMission] = new(
            TransactionKind.LegendMatch, CostProcess.CostType.Legend,
            done => new MessageBeginLegendMatchTransaction(done),
            (game, done) => new MessageStartLegendMatch(done, new()
            {
                transaction_id = game.transaction_id!,
                legend_schedule_id = GameStateManager.LegendInfo.Value!.legend_schedule_id,
            }),
            "C_TEAM_MESSAGE_CONFIRM_RETURN_LEGEND_MATCH"),
        [Kind.RealtimeMatch] = new(
            TransactionKind.LiveMatch, CostProcess.CostType.Match,
            null,
            (game, done) => new MessageStartRealtimeMatch(
                done, GameStateManager.RealtimeMatchRoomSessionId ?? "", game.opposingTeam.userOrNPC, game.OpponentId)),
    };

    /// <summary>Null for a kind that nobody plays.</summary>
    public static MatchKind? Get(Kind type) => kinds.GetValueOrDefault(type);

    /// <summary>False for what is trained.</summary>
    public static bool IsMatch(TransactionKind kind) => kinds.Values.Any(match => match.Id == kind);

    /// <summary>What a match costs now: less after one of its kind that was broken off.</summary>
    public static int CostOf(Kind type, int usual) => Math.Max(0, usual - CreditOf(kinds[type].Id));

    /// <summary>The stamina that one of a kind had cost before it was broken off.</summary>
    public static int CreditOf(TransactionKind kind) => GameStateManager.BrokenMatches.Find(match => match.kind == kind)?.credit ?? 0;

    private static StartMatchParameter League(TheGame game) => new() { transaction_id = game.transaction_id! };

    private static StartCupMatchParameter Cup(TheGame game) =>
        new() { transaction_id = game.transaction_id!, cup_schedule_id = game.cup_schedule_id };

    private static StartNightCupMatchParameter NightCup(TheGame game) =>
        new() { transaction_id = game.transaction_id!, night_cup_schedule_id = game.cup_schedule_id };
}
