namespace Zel.Network;

/// <summary>A request that changes footballers and is answered with all of them and the line-up.</summary>
public abstract class LineUpMessage(Command command, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog = null)
    : RestMessage(command, callback, callbackErrorDialog)
{
    /// <summary>Null for a cup that the club has registered no deck for.</summary>
    public TeamData? TeamData { get; private set; }
    public Dictionary<long, OwnedFootballerData>? OwnedFootballers { get; private set; }

    /// <summary>The formations that the club may use.</summary>
    public List<int>? Formations { get; private set; }

    protected override void Read(Payload reply)
    {
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        OwnedFootballers = reply.Footballers();
        Formations = reply.Ints(Key.formation_ids);
    }
}
