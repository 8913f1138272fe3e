namespace Zel.Network;

/// <summary>A question about a cup's phase that the club may have no part in.</summary>
public abstract class CupPhaseMessage(
    Command command,
    string scheduleKey,
    int schedule_id,
    Message.Callback? callback,
    Message.CallbackErrorDialog? callbackErrorDialog = null)
    : RestMessage(command, callback, callbackErrorDialog)
{
    public int ScheduleID { get; } = schedule_id;
    public bool IsCupNotOpen => StatusCode == StatusCode.CUP_NOT_OPEN;
    public bool IsNotJoinedCup => StatusCode == StatusCode.USER_NOT_JOINED_CUP;
    public bool IsNotReachedPhase => StatusCode == StatusCode.USER_NOT_REACHED_PHASE;
    public bool IsPassedByDefault => StatusCode == StatusCode.USER_PASSED_BY_DEFAULT;

    protected override string Query => UrlText.Piece(scheduleKey, ScheduleID);
}

/// <summary>Fetches the next opponent, and how the club stands in its group.</summary>
public abstract class CupOpponentMessage(Command command, string scheduleKey, int schedule_id, Message.Callback? callback)
    : CupPhaseMessage(command, scheduleKey, schedule_id, callback)
{
    public OpponentData? Opponent { get; private set; }
    public int Rank { get; private set; }
    public int WinCount { get; private set; }
    public int LoseCount { get; private set; }
    public int DrawCount { get; private set; }
    public int ScoreDiff { get; private set; }

    protected override void Read(Payload reply)
    {
        Opponent = reply.RecordOrNull<OpponentData>(Key.opponent);
        Rank = reply.OrZero(Key.ranking);
        WinCount = reply.OrZero(Key.win_count);
        LoseCount = reply.OrZero(Key.lose_count);
        DrawCount = reply.OrZero(Key.draw_count);
        ScoreDiff = reply.OrZero(Key.goal_diff);
    }
}

public class MessageGetCupMatchOpponent(int schedule_id, Message.Callback? callback)
    : CupOpponentMessage(Command.GetCupMatchOpponent, Key.cup_schedule_id, schedule_id, callback);

public class MessageGetNightCupMatchOpponent(int schedule_id, Message.Callback? callback)
    : CupOpponentMessage(Command.GetNightCupMatchOpponent, Key.night_cup_schedule_id, schedule_id, callback);

/// <summary>Fetches the ranking of a phase.</summary>
public class MessageGetCupRankUsers(int schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : CupPhaseMessage(Command.GetCupRankUsers, Key.cup_schedule_id, schedule_id, callback, callbackErrorDialog)
{
    public List<CupRankingInfo>? RankingList { get; private set; }

    protected override void Read(Payload reply) => RankingList = [.. reply.Objects(Key.ranking).Select(place => new CupRankingInfo(
        place.Record<UserData>(Key.user),
        CupResultInfo.From(place.RecordOrNull<ResCupResultInfo>(Key.cup_result)),
        place.Get<int>(Key.phase_ranking),
        place.Get<int>(Key.league_ranking),
        place.OrZero(Key.friend_status)))];
}

public class MessageGetNightCupRankUsers(int schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : CupPhaseMessage(Command.GetNightCupRankUsers, Key.night_cup_schedule_id, schedule_id, callback, callbackErrorDialog)
{
    public List<NightCupRankingInfo>? RankingList { get; private set; }

    protected override void Read(Payload reply) => RankingList = [.. reply.Objects(Key.ranking).Select(place => new NightCupRankingInfo(
        place.Record<UserData>(Key.user),
        NightCupResultInfo.From(place.RecordOrNull<ResNightCupResultInfo>(Key.cup_result)),
        place.Get<int>(Key.ranking),
        place.Get<int>(Key.league_ranking),
        place.OrZero(Key.friend_status)))];
}
