using Zel.Network;

namespace Zel.Server;

/// <summary>Where clubs gather for a tournament, and then play it.</summary>
internal sealed class LiveRoom
{
    private const int Minute = 60;

    public int id, room_key;

    /// <summary>What players call it by when they ask for help.</summary>
    public string code = "";

    public string name = "";
    public RoomType type = RoomType.Standard;
    public bool is_private;
    public TournamentType size;
    public int regulation, stake, host_id;
    public TournamentState state = TournamentState.Preparing;

    /// <summary>It closed because its time ran out, not because its host left.</summary>
    public bool is_expired;

    public long closes_at;

    public int Seats => size.Clubs();

    public bool IsGathering => state == TournamentState.Preparing;

    public bool IsRunning => state == TournamentState.InProgress;

    public bool HasStarted => state is not (TournamentState.Preparing or TournamentState.NonExistent);

    /// <summary>The seconds for which it waits for clubs.</summary>
    public int Life => Minute * (type == RoomType.QuickMatch ? 5 : is_private ? 30 : 10);

    public TournamentRegulation Rules => TournamentRegulation.Of(RealtimeMatchRegulationDataManager.Get(regulation));

    /// <summary>What its matches cost and bring.</summary>
    public RealtimeMatchBetItemsData Terms => RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(regulation, stake)
        ?? throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
}
