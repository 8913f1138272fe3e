/*
 * Reports the start of a match to the server within its transaction. MatchStartMessage keeps the
 * parameter and turns it into the request body, and the concrete classes choose the command and
 * parameter type. None of them reads values of its own from the reply, so a caller learns the
 * outcome from the status. The cup and legend classes translate that status into IsNotOpen through
 * static checks, which the save messages share.
 */
namespace Zel.Network;

/// <summary>Says that the match begins, which costs the club its stamina.</summary>
public abstract class MatchStartMessage<TParameter>(Command command, Message.Callback? callback, TParameter parameter)
    : TransactionMessage(command, callback) where TParameter : StartMatchParameter
{
    /// <summary>
    /// The constraint on TParameter admits StartMatchParameter and its subclasses, so league and
    /// friend matches can use that type itself while the others bring more specific ones.
    /// </summary>
    public TParameter Parameter { get; } = SendParameter.Copy(parameter);

    protected override JsonObject? Body => JsonHelper.ToJson(Parameter);
}

public class MessageStartTrainingMatch(Message.Callback? callback, StartTrainingMatchParameter parameter)
    : MatchStartMessage<StartTrainingMatchParameter>(Command.StartTrainingMatch, callback, parameter);

public class MessageStartLeagueMatch(
    Message.Callback? callback, StartMatchParameter parameter, Command command = Command.StartLeagueMatch)
    : MatchStartMessage<StartMatchParameter>(command, callback, parameter);

public class MessageStartFriendMatch(Message.Callback? callback, StartMatchParameter parameter)
    : MatchStartMessage<StartMatchParameter>(Command.StartFriendMatch, callback, parameter);

public class MessageStartCupMatch(
    Message.Callback? callback, StartCupMatchParameter parameter, Command command = Command.StartCupMatch)
    : MatchStartMessage<StartCupMatchParameter>(command, callback, parameter)
{
    /// <summary>
    /// The check is a static method so that MessageSaveCupMatch can put its own status through it
    /// without having a start message. USER_NOT_JOINED_CUP gives true here, for instance, while
    /// LEGEND_NOT_OPEN gives false.
    /// </summary>
    public bool IsNotOpen => CheckNotOpen(StatusCode);

    /// <summary>Whether the cup can't be played by this club now.</summary>
    public static bool CheckNotOpen(StatusCode statusCode) => statusCode
        is StatusCode.CUP_NOT_OPEN or StatusCode.USER_NOT_JOINED_CUP or StatusCode.USER_NOT_REACHED_PHASE;
}

public class MessageStartNightCupMatch(
    Message.Callback? callback, StartNightCupMatchParameter parameter, Command command = Command.StartNightCupMatch)
    : MatchStartMessage<StartNightCupMatchParameter>(command, callback, parameter)
{
    public bool IsNotOpen => CheckNotOpen(StatusCode);

    /// <summary>
    /// Night cups have no list of codes of their own. A code added to the cup check counts for
    /// both, in starts and saves alike.
    /// </summary>
    public static bool CheckNotOpen(StatusCode statusCode) => MessageStartCupMatch.CheckNotOpen(statusCode);
}

public class MessageStartLegendMatch(Message.Callback? callback, StartLegendMatchParameter parameter)
    : MatchStartMessage<StartLegendMatchParameter>(Command.StartLegendMatch, callback, parameter)
{
    public bool IsNotOpen => CheckNotOpen(StatusCode);

    /// <summary>
    /// Being closed is the one refusal recognised here; a legend match refused for another reason
    /// leaves this false and must be told from StatusCode.
    /// </summary>
    public static bool CheckNotOpen(StatusCode statusCode) => statusCode == StatusCode.LEGEND_NOT_OPEN;
}

/// <summary>
/// Differs from the plain start in the command alone. Unlike the combined saves it carries no
/// marker interface, and nothing more is read from the reply.
/// </summary>
public class MessageStartAndCheckLeagueMatch(Message.Callback? callback, StartMatchParameter parameter)
    : MessageStartLeagueMatch(callback, parameter, Command.StartAndCheckLeagueMatch);

public class MessageStartAndCheckCupMatch(Message.Callback? callback, StartCupMatchParameter parameter)
    : MessageStartCupMatch(callback, parameter, Command.StartAndCheckCupMatch);

public class MessageStartAndCheckNightCupMatch(Message.Callback? callback, StartNightCupMatchParameter parameter)
    : MessageStartNightCupMatch(callback, parameter, Command.StartAndCheckNightCupMatch);
