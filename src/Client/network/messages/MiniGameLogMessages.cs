/*
 * Records minigames on the server: one message makes a log entry and the other updates an entry by
 * its log_id.
 */
namespace Zel.Network;

/// <summary>Notes that a footballer plays a minigame.</summary>
public class MessageSaveMiniGameLog(
    int user_id, int type, int footballer_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveMiniGameLog, callback, callbackErrorDialog)
{
    protected override JsonObject Body =>
        new() { [Key.user_id] = user_id, [Key.game_type] = type, [Key.footballer_id] = footballer_id };
}

public class MessageUpdateMiniGameLog(
    int log_id, int user_id, int footballer_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.UpdateMiniGameLog, callback, callbackErrorDialog)
{
    /// <summary>The game that is played.</summary>
    public int type { get; set; }

    /// <summary>
    /// Built anew at each read, so it carries the type set by then. Set type before sending,
    /// because it isn't a constructor argument and would otherwise go out as 0.
    /// </summary>
    protected override JsonObject Body => new()
    {
        [Key.log_id] = log_id,
        [Key.user_id] = user_id,
        [Key.game_type] = type,
        [Key.footballer_id] = footballer_id,
    };
}
