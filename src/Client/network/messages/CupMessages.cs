namespace Zel.Network;

/// <summary>Fetches where the club stands in the cups.</summary>
public class MessageGetCupInfo(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetCupInfo, callback, callbackErrorDialog)
{
    public CupInfo? InfoData { get; private set; }
    public UserData? MyData { get; private set; }

    protected override void Read(Payload reply)
    {
        InfoData = new CupInfo
        {
            current_cup_schedule_id = reply.Get<int>(Key.current_cup_schedule_id),
            current_cup_result = CupResultInfo.From(reply.RecordOrNull<ResCupResultInfo>(Key.current_cup_result)),
            previous_cup_schedule_id = reply.Get<int>(Key.previous_cup_schedule_id),
            previous_cup_result = CupResultInfo.From(reply.RecordOrNull<ResCupResultInfo>(Key.previous_cup_result)),
            next_cup_schedule_id = reply.Get<int>(Key.next_cup_schedule_id),
            league_ranking_in_hometown = reply.Get<int>(Key.league_ranking_in_hometown),
            league_ranking = reply.Get<int>(Key.league_ranking),
            current_cup_schedule_registration_state = reply.Get<int>(Key.current_cup_schedule_registration_state),
            next_cup_schedule_registration_state = reply.Get<int>(Key.next_cup_schedule_registration_state),
        };
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Fetches where the club stands in the night cups.</summary>
public class MessageGetNightCupInfo(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetNightCupInfo, callback, callbackErrorDialog)
{
    public NightCupInfo? InfoData { get; private set; }
    public UserData? MyData { get; private set; }

    protected override void Read(Payload reply)
    {
        InfoData = new NightCupInfo
        {
            current_night_cup_schedule_id = reply.Get<int>(Key.current_night_cup_schedule_id),
            current_night_cup_result = NightCupResultInfo.From(reply.RecordOrNull<ResNightCupResultInfo>(Key.current_night_cup_result)),
            previous_night_cup_schedule_id = reply.Get<int>(Key.previous_night_cup_schedule_id),
            previous_night_cup_result = NightCupResultInfo.From(
                reply.RecordOrNull<ResNightCupResultInfo>(Key.previous_night_cup_result)),
            next_night_cup_schedule_id = reply.Get<int>(Key.next_night_cup_schedule_id),
            league_ranking_in_hometown = reply.Get<int>(Key.league_ranking_in_hometown),
            league_ranking = reply.Get<int>(Key.league_ranking),
        };
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Asks which phases of a cup the server has settled.</summary>
public class MessageGetCupCalculatedFlags(
    int _cup_number, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetCupCalculatedFlags, callback, callbackErrorDialog)
{
    public int CupNumber { get; } = _cup_number;

    /// <summary>One a phase, four at least.</summary>
    public bool[]? Flags { get; private set; }

    protected override string Query => UrlText.Piece(Key.cup_number, CupNumber);

    protected override void Read(Payload reply)
    {
        var flags = reply.Values<bool>(Key.flags);
        Flags = [.. flags, .. new bool[Math.Max(0, (int)CupResultInfo.PHASE_INDEX.NUM - flags.Count)]];
    }
}

/// <summary>Asks whether the server has settled a night cup.</summary>
/// <param name="_cup_number">The id of its schedule.</param>
public class MessageGetNightCupCalculatedFlags(
    int _cup_number, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetNightCupCalculatedFlags, callback, callbackErrorDialog)
{
    public int CupNumber { get; } = _cup_number;
    public bool Flags { get; private set; }

    protected override string Query => UrlText.Piece(Key.night_cup_schedule_id, CupNumber);

    protected override void Read(Payload reply) => Flags = reply.Get<int>(Key.flags) == 1;
}

/// <summary>Tells the server that the player has seen the result of a phase.</summary>
public class MessageSaveCupResultViewed(int _schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveCupResultViewed, callback, callbackErrorDialog)
{
    public int CupScheduleID { get; } = _schedule_id;

    protected override JsonObject Body => new() { [Key.cup_schedule_id] = CupScheduleID };
}

public class MessageSaveNightCupResultViewed(
    int _schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveNightCupResultViewed, callback, callbackErrorDialog)
{
    public int CupScheduleID { get; } = _schedule_id;

    protected override JsonObject Body => new() { [Key.night_cup_schedule_id] = CupScheduleID };
}

/// <summary>Fetches the club's results in all cups.</summary>
public class MessageGetUserCupResults(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetUserCupResults, callback, callbackErrorDialog)
{
    public List<CupResultInfo>? UserCupResultList { get; private set; }

    protected override void Read(Payload reply) =>
        UserCupResultList = reply.Records<ResCupResultInfo>(Key.cup_results).ConvertAll(CupResultInfo.From);
}

public class MessageGetUserNightCupResults(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetUserNightCupResults, callback, callbackErrorDialog)
{
    public List<NightCupResultInfo>? UserNightCupResultList { get; private set; }

    protected override void Read(Payload reply) =>
        UserNightCupResultList = reply.Records<ResNightCupResultInfo>(Key.cup_results).ConvertAll(NightCupResultInfo.From);
}
