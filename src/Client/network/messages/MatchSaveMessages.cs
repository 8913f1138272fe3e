/*
 * Sends the result of a played match and reads back the club, its footballers and what the kind of
 * match adds. MatchSaveMessage handles the common part, PrizedMatchSaveMessage adds the bonus
 * figures for league and cup matches, and the concrete classes supply the command and parameter
 * type. The combined saves reuse the plain ones with another command and carry ICombinedSave,
 * which makes the base class read the line-up as well. Overrides of Read must call the base, or
 * the common properties stay null.
 */
namespace Zel.Network;

/// <summary>Has the result of a match booked, and brings back what became of the club and its footballers.</summary>
public abstract class MatchSaveMessage<TParameter>(Command command, Message.Callback? callback, TParameter parameter)
    : TransactionMessage(command, callback) where TParameter : SendParameter
{
    /// <summary>
    /// The result of SendParameter.Copy is taken at construction, and Body is built from this
    /// property and not from the constructor argument.
    /// </summary>
    public TParameter Parameter { get; } = SendParameter.Copy(parameter);
    public UserData? UserData { get; private set; }
    public Dictionary<long, OwnedFootballerData>? OwnedFootballers { get; private set; }

    /// <summary>Comes only with a combined save.</summary>
    public TeamData? TeamData { get; private set; }

    protected override JsonObject? Body => JsonHelper.ToJson(Parameter);

    protected override void Read(Payload reply)
    {
        UserData = reply.RecordOrNull<UserData>(Key.user);
        OwnedFootballers = reply.Footballers();
        // The test is on the runtime type, so one Read serves both kinds. For example,
        // MessageSaveAndCheckCupMatch passes it and gets TeamData, while a plain
        // MessageSaveCupMatch fails it and keeps TeamData null without looking for the key.
        if (this is ICombinedSave) TeamData = reply.Record<TeamData>(Key.user_team);
    }
}

/// <summary>A match that the formation's training earns something extra in.</summary>
public abstract class PrizedMatchSaveMessage<TParameter>(Command command, Message.Callback? callback, TParameter parameter)
    : MatchSaveMessage<TParameter>(command, callback, parameter) where TParameter : SendParameter
{
    /// <summary>The extra supporters, money and experience, for the result screen.</summary>
    public int BonusSupporters { get; private set; }
    public int BonusGamePoint { get; private set; }
    public int BonusExperience { get; private set; }

    protected override void Read(Payload reply)
    {
        // The club and footballers come from the base. The three bonus values below are read from
        // keys of their own and are not added to UserData here.
        base.Read(reply);
        BonusSupporters = reply.Get<int>(Key.bonus_supporter_count);
        BonusGamePoint = reply.Get<int>(Key.bonus_game_point);
        BonusExperience = reply.Get<int>(Key.bonus_experience);
    }
}

public class MessageSaveTrainingMatch(Message.Callback? callback, SaveTrainingMatchParameter parameter)
    : MatchSaveMessage<SaveTrainingMatchParameter>(Command.SaveTrainingMatch, callback, parameter)
{
    public TrainingTeamState? State { get; private set; }

    /// <summary>The trainings that the result opened.</summary>
    public List<int>? NextTraining { get; private set; }

    protected override void Read(Payload reply)
    {
        State = reply.RecordOrNull<TrainingTeamState>(Key.user_tactical_training_state);
        // Fills UserData and OwnedFootballers. The training state and the opened trainings are
        // read only here, because no other kind of match has them.
        base.Read(reply);
        NextTraining = reply.Ints(Key.next_tactical_training_ids);
    }
}

/// <summary>
/// The optional command lets MessageSaveAndCheckLeagueMatch reuse this class whole. Other callers
/// leave it out and get the plain save.
/// </summary>
public class MessageSaveLeagueMatch(
    Message.Callback? callback, SaveLeagueMatchParameter parameter, Command command = Command.SaveLeagueMatch)
    : PrizedMatchSaveMessage<SaveLeagueMatchParameter>(command, callback, parameter)
{
    public LeagueMatchState? State { get; private set; }
    public LeagueMatchHistory? History { get; private set; }

    protected override void Read(Payload reply)
    {
        State = reply.RecordOrNull<LeagueMatchState>(Key.league_match_stats);
        History = reply.RecordOrNull<LeagueMatchHistory>(Key.league_match_history);
        base.Read(reply);
        // Passes the reply on to LeagueMatchCount, as a login does, so the count follows each
        // saved league match and not only the next login.
        LeagueMatchCount.Read(reply);
    }
}

public class MessageSaveFriendMatch(Message.Callback? callback, SaveFriendMatchParameter parameter)
    : MatchSaveMessage<SaveFriendMatchParameter>(Command.SaveFriendMatch, callback, parameter);

public class MessageSaveCupMatch(
    Message.Callback? callback, SaveCupMatchParameter parameter, Command command = Command.SaveCupMatch)
    : PrizedMatchSaveMessage<SaveCupMatchParameter>(command, callback, parameter)
{
    /// <summary>
    /// Uses the rule of the start message, so that a cup that closes during the match is recognised
    /// by the same status codes at both ends.
    /// </summary>
    public bool IsNotOpen => MessageStartCupMatch.CheckNotOpen(StatusCode);
}

public class MessageSaveNightCupMatch(
    Message.Callback? callback, SaveNightCupMatchParameter parameter, Command command = Command.SaveNightCupMatch)
    : PrizedMatchSaveMessage<SaveNightCupMatchParameter>(command, callback, parameter)
{
    /// <summary>
    /// Goes through MessageStartNightCupMatch, which itself asks the cup rule, so a change there
    /// reaches this property too.
    /// </summary>
    public bool IsNotOpen => MessageStartNightCupMatch.CheckNotOpen(StatusCode);
}

public class MessageSaveLegendMatch(Message.Callback? callback, SaveLegendMatchParameter parameter)
    : MatchSaveMessage<SaveLegendMatchParameter>(Command.SaveLegendMatch, callback, parameter)
{
    /// <summary>
    /// The legend rule is narrower than the cup's: LEGEND_NOT_OPEN alone makes this true.
    /// </summary>
    public bool IsNotOpen => MessageStartLegendMatch.CheckNotOpen(StatusCode);
}

/// <summary>A save whose reply brings the line-up too, so that it need not be fetched afterwards.</summary>
public interface ICombinedSave;

/// <summary>
/// The command and the interface belong together. With the command alone the line-up in the reply
/// would go unread, and with the interface alone Read would look for a line-up that was not asked
/// for.
/// </summary>
public class MessageSaveAndCheckLeagueMatch(Message.Callback? callback, SaveLeagueMatchParameter parameter)
    : MessageSaveLeagueMatch(callback, parameter, Command.SaveAndCheckLeagueMatch), ICombinedSave;

public class MessageSaveAndCheckCupMatch(Message.Callback? callback, SaveCupMatchParameter parameter)
    : MessageSaveCupMatch(callback, parameter, Command.SaveAndCheckCupMatch), ICombinedSave;

public class MessageSaveAndCheckNightCupMatch(Message.Callback? callback, SaveNightCupMatchParameter parameter)
    : MessageSaveNightCupMatch(callback, parameter, Command.SaveAndCheckNightCupMatch), ICombinedSave;
