namespace Zel.Network;

/// <summary>Fetches the club's progress in the legend missions.</summary>
public class MessageGetLegendInfo(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetLegendInfo, callback, callbackErrorDialog)
{
    public LegendInfo? InfoData { get; private set; }

    protected override void Read(Payload reply)
    {
        var info = new LegendInfo
        {
            legend_schedule_id = reply.Get<int>(Key.current_legend_schedule_id),
            previous_legend_schedule_id = reply.Get<int>(Key.previous_legend_schedule_id),
            next_legend_schedule_id = reply.Get<int>(Key.next_legend_schedule_id),
        };
        if (info.legend_schedule_id != 0)
        {
            info.CircleDataSet(Numbered<ResLegendCircleResult>(reply, Key.current_legend_circle_result));
            info.MissionDataSet(Numbered<ResLegendMissionResult>(reply, Key.current_legend_mission_result));
        }
        if (info.previous_legend_schedule_id != 0)
        {
            info.PreCircleDataSet(Numbered<ResLegendCircleResult>(reply, Key.previous_legend_circle_result));
            info.PreMissionDataSet(Numbered<ResLegendMissionResult>(reply, Key.previous_legend_mission_result));
        }
        InfoData = info;
    }

    private static Dictionary<int, T> Numbered<T>(Payload reply, string key) where T : class =>
        reply.Records<T>(key).Index().ToDictionary(row => row.Index + 1, row => row.Item);
}

/// <summary>Fetches the deck for legend missions.</summary>
public class MessageGetLegendUserTeam(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : LineUpMessage(Command.GetLegendUserTeam, callback, callbackErrorDialog)
{
    protected override void Read(Payload reply)
    {
        base.Read(reply);
        // A deck needs a formation: null is no list of them.
        reply.Get<JsonArray>(Key.formation_ids);
    }
}

public class MessageSaveLegendUserTeam(Message.Callback? callback, TeamData teamData) : RestMessage(Command.SaveLegendUserTeam, callback)
{
    public TeamData TeamData { get; } = teamData;
    public StatusCode status_Code => StatusCode;

    protected override JsonObject? Body => JsonHelper.ToJson(TeamData);
}

/// <summary>Plays the skill slot of a finished circle; the server has drawn already.</summary>
public class MessageGetLegendSkillSlot(
    Message.Callback? in_callback, int in_legend_circle_id, Message.CallbackErrorDialog? in_callbackErrorDialog)
    : RestMessage(Command.GetPlaySkillSlot, in_callback, in_callbackErrorDialog)
{
    public int legend_circle_id { get; } = in_legend_circle_id;
    public StatusCode _StatusCode => StatusCode;

    /// <summary>The skill that the slot stops at.</summary>
    public int skill_id { get; private set; }

    /// <summary>The title that the club earned, and the words it is made of.</summary>
    public string? nickname { get; private set; }
    public List<int>? nickname_ids { get; private set; }

    /// <summary>Null from an older server.</summary>
    public UserData? MyData { get; private set; }

    protected override JsonObject Body => new() { [Key.legend_circle_id] = legend_circle_id };

    protected override void Read(Payload reply)
    {
        skill_id = reply.Get<int>(Key.skill_id);
        Require(skill_id != 0);
        nickname = reply.Get<string>(Key.nickname);
        Require(nickname.Length > 0);
        nickname_ids = reply.Ints(Key.nickname_ids);
        Require(nickname_ids.Count > 0);
        if (reply.Has(Key.user)) MyData = reply.RecordOrNull<UserData>(Key.user);
    }

    private static void Require(bool isThere)
    {
        if (!isThere) throw new FormatException("the slot stopped at nothing");
    }
}

/// <summary>Tells the server that the player has seen a legend schedule begin.</summary>
public class MessageSaveLegendEntryViewed(
    Message.Callback? in_callBack, int in_legend_schedule_id, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveLegendEntryViewed, in_callBack, callbackErrorDialog)
{
    public int legend_schedule_id { get; } = in_legend_schedule_id;

    /// <summary>The server knew already.</summary>
    public bool IsEntryViewed => StatusCode == StatusCode.LEGEND_ENTRY_VIEWED;

    protected override JsonObject Body => new() { [Key.legend_schedule_id] = legend_schedule_id };
}

/// <summary>Tells the server that the player has seen a legend schedule end.</summary>
public class MessageSaveLegendResultViewed(int _schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveLegendResultViewed, callback, callbackErrorDialog)
{
    public int legend_schedule_id { get; } = _schedule_id;

    /// <summary>The server knew already.</summary>
    public bool IsResultViewed => StatusCode == StatusCode.LEGEND_RESULT_VIEWED;

    protected override JsonObject Body => new() { [Key.legend_schedule_id] = legend_schedule_id };
}
