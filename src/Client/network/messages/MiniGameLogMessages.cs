namespace Zel.Network;

/// <summary>Notes that a footballer plays a minigame.</summary>
public class MessageSaveMiniGameLog(
    int user_id, int type, int footballer_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveMiniGameLog, callback, callbackErrorDialog)
{
    protected override JsonObject Body =>
        new() { [WireKey.user_id] = user_id, [WireKey.game_type] = type, [WireKey.footballer_id] = footballer_id };
}

public class MessageUpdateMiniGameLog(
    int log_id, int user_id, int footballer_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.UpdateMiniGameLog, callback, callbackErrorDialog)
{
    /// <summary>The game that is played.</summary>
    public int type { get; set; }

    protected override JsonObject Body => new()
    {
        [WireKey.log_id] = log_id,
        [WireKey.user_id] = user_id,
        [WireKey.game_type] = type,
        [WireKey.footballer_id] = footballer_id,
    };
}
