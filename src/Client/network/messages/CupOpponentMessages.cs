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
        Opponent = reply.Record<OpponentData>(WireKey.opponent);
        Rank = reply.OrZero(WireKey.ranking);
        WinCount = reply.OrZero(WireKey.win_count);
        LoseCount = reply.OrZero(WireKey.lose_count);
        DrawCount = reply.OrZero(WireKey.draw_count);
        ScoreDiff = reply.OrZero(WireKey.goal_diff);
    }
}

public class MessageGetCupMatchOpponent(int schedule_id, Message.Callback? callback)
    : CupOpponentMessage(Command.GetCupMatchOpponent, WireKey.cup_schedule_id, schedule_id, callback);

public class MessageGetNightCupMatchOpponent(int schedule_id, Message.Callback? callback)
    : CupOpponentMessage(Command.GetNightCupMatchOpponent, WireKey.night_cup_schedule_id, schedule_id, callback);

/// <summary>Fetches the ranking of a phase.</summary>
public class MessageGetCupRankUsers(int schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : CupPhaseMessage(Command.GetCupRankUsers, WireKey.cup_schedule_id, schedule_id, callback, callbackErrorDialog)
{
    public List<CupRankingInfo>? RankingList { get; private set; }

    protected override void Read(Payload reply) => RankingList = [.. reply.Objects(WireKey.ranking).Select(place => new CupRankingInfo(
        place.Record<UserData>(WireKey.user),
        CupResultInfo.From(place.Record<ResCupResultInfo>(WireKey.cup_result)),
        place.Get<int>(WireKey.phase_ranking),
        place.Get<int>(WireKey.league_ranking),
        place.OrZero(WireKey.friend_status)))];
}

public class MessageGetNightCupRankUsers(int schedule_id, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : CupPhaseMessage(Command.GetNightCupRankUsers, WireKey.night_cup_schedule_id, schedule_id, callback, callbackErrorDialog)
{
    public List<NightCupRankingInfo>? RankingList { get; private set; }

    protected override void Read(Payload reply) => RankingList = [.. reply.Objects(WireKey.ranking).Select(place => new NightCupRankingInfo(
        place.Record<UserData>(WireKey.user),
        NightCupResultInfo.From(place.Record<ResNightCupResultInfo>(WireKey.cup_result)),
        place.Get<int>(WireKey.ranking),
        place.Get<int>(WireKey.league_ranking),
        place.OrZero(WireKey.friend_status)))];
}
