namespace Zel.Network;

/// <summary>A request about an event mission; each is answered with how the mission stands.</summary>
public abstract class EventMissionMessage(Command command, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(command, callback, callbackErrorDialog)
{
    public UserEventMissionInfo? InfoData { get; private set; }

    protected override void Read(Payload reply) => InfoData = new UserEventMissionInfo
    {
        id = reply.Get<int>(Key.id),
        currentDay = reply.Get<int>(Key.current_day),
        mission_status = reply.Get<int>(Key.status),
        lst_task = reply.Records<UserEventMissionTask>(Key.user_tasks),
    };
}

public class MessageGetEventMissionInfo(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : EventMissionMessage(Command.GetEventMissionInfo, callback, callbackErrorDialog);

public class MessageGetEventMissionTaskReward(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : EventMissionMessage(Command.GetEventMissionTaskReward, callback, callbackErrorDialog);

public class MessageGetAllEventMissionTaskReward(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : EventMissionMessage(Command.GetAllEventMissionTaskReward, callback, callbackErrorDialog);

public class MessageGetEventMissionReward(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : EventMissionMessage(Command.GetEventMissionReward, callback, callbackErrorDialog);
