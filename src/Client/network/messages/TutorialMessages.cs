/*
 * Reports first boot and agreement under the device's id, restarts the tutorial, and fetches the
 * team it is played with. MessageGetTutorialTeam works in two steps: Read stores the team and its
 * uniform items, and the caller then runs UpdateWorkUniform to dress the two looks.
 */
namespace Zel.Network;

/// <summary>Tells the server something about the device; only success counts.</summary>
public abstract class DeviceNoteMessage(Command command, Message.Callback? callback) : RestMessage(command, callback)
{
    /// <summary>
    /// The id is read from NetworkManager whenever the body is built, so that instance must exist
    /// by then.
    /// </summary>
    protected override JsonObject Body => new() { [Key.uuid] = NetworkManager.Instance.Uiid };
}

public class MessageSaveFirstBoot(Message.Callback? callback) : DeviceNoteMessage(Command.SaveFirstBoot, callback);

public class MessageSaveUseAgreement2(Message.Callback? callback) : DeviceNoteMessage(Command.SaveUseAgreement2, callback);

public class MessageRestartTutorial(Message.Callback? callback) : RestMessage(Command.RestartTutorial, callback);

/// <summary>Fetches the team that the first tutorial plays with.</summary>
public class MessageGetTutorialTeam(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetTutorialTeam, callback, callbackErrorDialog)
{
    public TutorialTeamData? TeamData { get; private set; }
    public Dictionary<long, TutorialFootballerData>? OwnedFootballers { get; private set; }
    public List<int>? Formations { get; private set; }
    public UniformItemSet? field_uniform_items { get; private set; }
    public UniformItemSet? keeper_uniform_items { get; private set; }
    /// <summary>
    /// Both looks exist from construction on, but Read does not touch them; they show the reply's
    /// items only after UpdateWorkUniform.
    /// </summary>
    public UniformAvatarInfomation FieldUniform { get; } = new(PlayerAvatarType.FieldPlayer);
    public UniformAvatarInfomation KeeperUniform { get; } = new(PlayerAvatarType.GoalKeeper);

    /// <summary>Dresses both looks in the items of the reply.</summary>
    public void UpdateWorkUniform()
    {
        // Before the reply the item sets are null and both calls are skipped, which leaves the
        // looks as they were.
        field_uniform_items?.SetupUniform(FieldUniform);
        keeper_uniform_items?.SetupUniform(KeeperUniform);
    }

    protected override void Read(Payload reply)
    {
        TeamData = reply.RecordOrNull<TutorialTeamData>(Key.user_team);
        // Keyed by the record's own id, which must be unique in the reply or ToDictionary throws.
        OwnedFootballers = reply.Records<TutorialFootballerData>(Key.user_footballers).ToDictionary(footballer => footballer.id);
        Formations = reply.Ints(Key.formation_ids);
        field_uniform_items = reply.Record<UniformItemSet>(Key.field_uniform_items);
        keeper_uniform_items = reply.Record<UniformItemSet>(Key.keeper_uniform_items);
    }
}
