namespace Zel.Network;

/// <summary>Raises a footballer by a level.</summary>
public class MessageUseLevelupItem(Message.Callback? callback, long user_footballer_id) : LineUpMessage(Command.UseLevelupItem, callback)
{
    public long TargetId { get; } = user_footballer_id;

    protected override JsonObject Body => new() { [Key.user_footballer_id] = TargetId };
}

/// <summary>Gives a footballer back the points that he spread over his abilities.</summary>
public class MessageUseStatusResetItem(Message.Callback? callback, long user_footballer_id, int item_id)
    : LineUpMessage(Command.UseStatusResetItem, callback)
{
    public long TargetId { get; } = user_footballer_id;
    public int myItemId { get; } = item_id;

    protected override JsonObject Body => new() { [Key.user_footballer_id] = TargetId, [Key.item_id] = myItemId };
}

/// <summary>Lets a footballer forget the skill that came from a skill ball.</summary>
public class MessageUseItemFootballerDelSkill : LineUpMessage
{
    public MessageUseItemFootballerDelSkill(
        Callback? callback, long in_user_footballer_id, int in_item_id, CallbackErrorDialog? callbackErrorDialog)
        : this(Command.GetUseItemFootballerDelSkill, callback, in_user_footballer_id, in_item_id, callbackErrorDialog)
    {
    }

    protected MessageUseItemFootballerDelSkill(
        Command command, Callback? callback, long in_user_footballer_id, int in_item_id, CallbackErrorDialog? callbackErrorDialog)
        : base(command, callback, callbackErrorDialog) => (user_footballer_id, item_id) = (in_user_footballer_id, in_item_id);

    public long user_footballer_id { get; }
    public int item_id { get; }

    protected override bool IsSendable => user_footballer_id != 0;

    protected override JsonObject Body => new() { [Key.user_footballer_id] = user_footballer_id, [Key.item_id] = item_id };
}

/// <summary>Turns a footballer's skill into a skill ball.</summary>
public class MessageExtractSkillBall(
    Message.Callback? callback, long in_user_footballer_id, int in_item_id, Message.CallbackErrorDialog? callbackErrorDialog)
    : MessageUseItemFootballerDelSkill(Command.ExtractSkillBall, callback, in_user_footballer_id, in_item_id, callbackErrorDialog)
{
    /// <summary>The club, whose in-box has the ball now.</summary>
    public UserData? UserData { get; private set; }

    protected override void Read(Payload reply)
    {
        base.Read(reply);
        if (reply.Has(Key.user)) UserData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Teaches a footballer the skill of a skill ball.</summary>
public class MessageUseItemFootballerGiveSkill(
    Message.Callback? callback, cRequestGiveSkill? request, Message.CallbackErrorDialog? callbackErrorDialog)
    : LineUpMessage(Command.GetUseItemFootballerGiveSkill, callback, callbackErrorDialog)
{
    public MessageUseItemFootballerGiveSkill(
        Callback? callback, long in_user_footballer_id, int in_item_id, int in_skill_slot_number, CallbackErrorDialog? callbackErrorDialog)
        : this(callback, new cRequestGiveSkill(in_user_footballer_id, in_item_id, in_skill_slot_number), callbackErrorDialog)
    {
    }

    public StatusCode myStatusCode => StatusCode;

    protected override bool IsSendable => request != null;

    protected override JsonObject Body => new()
    {
        [Key.user_footballer_id] = request!.user_footballer_id,
        [Key.item_id] = request.item_id,
        [Key.skill_slot_number] = request.skill_slot_number,
    };
}

/// <summary>Lets a coach train a footballer, or only tells what would come of it.</summary>
public class MessageUseItemFootballerExperienceUp(
    Message.Callback? callback,
    long user_footballer_id,
    int item_id,
    ItemUtilizationMethod exec,
    Message.CallbackErrorDialog? callbackErrorDialog)
    : LineUpMessage(Command.UseItemFootballerExperienceUp, callback, callbackErrorDialog)
{
    /// <summary>The footballer as he is after the training.</summary>
    public OwnedFootballerData? TargetFootballer { get; private set; }

    protected override bool IsSendable => user_footballer_id != 0;

    protected override JsonObject Body =>
        new() { [Key.user_footballer_id] = user_footballer_id, [Key.item_id] = item_id, [Key.exec] = (int)exec };

    protected override void Read(Payload reply)
    {
        base.Read(reply);
        TargetFootballer = reply.RecordOrNull<OwnedFootballerData>(Key.status);
    }
}

/// <summary>Lets a footballer grow beyond what he was.</summary>
public class MessageFootballerLimitBreak(
    Message.Callback? callback, cRequestLimitBreak? request, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.FootballerLimitBreak, callback, callbackErrorDialog)
{
    public MessageFootballerLimitBreak(
        Callback? callback, long user_footballer_id, int limit_break_id, CallbackErrorDialog? callbackErrorDialog)
        : this(callback, new cRequestLimitBreak(user_footballer_id, limit_break_id), callbackErrorDialog)
    {
    }

    public StatusCode myStatusCode => StatusCode;
    public UserData? UserData { get; private set; }
    public TeamData? TeamData { get; private set; }
    public Dictionary<long, OwnedFootballerData>? OwnedFootballers { get; private set; }

    protected override bool IsSendable => request != null;

    protected override JsonObject Body =>
        new() { [Key.user_footballer_id] = request!.user_footballer_id, [Key.limit_break_id] = request.limit_break_id };

    protected override void Read(Payload reply)
    {
        UserData = reply.RecordOrNull<UserData>(Key.user);
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        OwnedFootballers = reply.Footballers();
    }
}

/// <param name="skill_slot_number">1 to 3.</param>
public record cRequestGiveSkill(long user_footballer_id, int item_id, int skill_slot_number);

public record cRequestLimitBreak(long user_footballer_id, int limit_break_id);
