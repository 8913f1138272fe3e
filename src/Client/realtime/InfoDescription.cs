using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The room that the player is in, or is about to open or join.</summary>
public sealed class InfoDescription
{
    private const int UsualTeamCount = 4;

    public bool isRoomOwner { get; set; }

    /// <summary>As it was typed, or as seven digits; empty for a quick match.</summary>
    public string roomKey { get; set; } = "";

    public string roomName { get; set; } = "";
    public int teamCount { get; set; } = UsualTeamCount;
    public int regulationType { get; set; } = Limitless;
    public int betItemCount { get; set; }
    public bool isPrivate { get; set; }

    /// <summary>The player's club plays; otherwise he only watches as the host.</summary>
    public bool isOwnerEntry { get; set; } = true;

    /// <summary>He has a live deck, or has been told that he needs one.</summary>
    public bool isTeamEntry { get; set; }

    /// <summary>Who was there when the server last told; nobody in a room that has just been entered.</summary>
    public RoomEntry[] Entries { get; set; } = [];

    /// <summary>The next opponent: a club, or a match of the league's table.</summary>
    public OpponentData? opponentUser { get; set; }
    public LeagueNpcMatchData? opponentNpc { get; set; }

    /// <summary>The champion is back from his ceremony.</summary>
    public bool isTournamentResultMode { get; set; }

    /// <summary>The tournament has begun before the player's eyes.</summary>
    public bool isPrologue { get; set; }

    public int IntRoomKey
    {
        get => int.Parse(roomKey, CultureInfo.InvariantCulture);
        set => roomKey = value.ToString("D7", CultureInfo.InvariantCulture);
    }

    /// <summary>Null while he is in no room. It outlives the scene.</summary>
    public string? roomSessionId
    {
        get => GameStateManager.RealtimeMatchRoomSessionId;
        set => GameStateManager.RealtimeMatchRoomSessionId = value;
    }

    public bool IsQuickMatch => regulationType == LiveRules.QuickRegulation;

    public string regulationName => RealtimeMatchRegulationDataManager.Get(regulationType).name;

    /// <summary>What the room's matches cost and bring; null for a stake that is not offered.</summary>
    public RealtimeMatchBetItemsData? Terms => RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(regulationType, betItemCount);

    public int matchCost => Terms?.match_point_cost ?? 0;

    /// <summary>The coins that a quick match brings; null in any other room.</summary>
    public RealtimeMatchBetItemsData? QuickAward =>
        IsQuickMatch ? RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(regulationType, 0) : null;

    private static int Limitless => GameStateManager.RealtimeRegulationTypeLimitless;

    /// <summary>For a fresh start from the top panel.</summary>
    public void Initialize()
    {
        (roomKey, roomName, teamCount, regulationType, betItemCount) = ("", "", UsualTeamCount, Limitless, 0);
        (isRoomOwner, isOwnerEntry, isTournamentResultMode, isPrologue) = (false, true, false, false);
    }

    /// <summary>Also sets the limits that are sent with a new room, and those that decks are checked against.</summary>
    public void SetRegulationType(int id)
    {
        var (row, info) = (RealtimeMatchRegulationDataManager.Get(regulationType = id), GameStateManager.RealtimeMatchRegulationInfo);
        (info.min_level, info.max_level, info.max_rarities, info.deck_cost) =
            (row.min_level, row.max_level, row.max_rarities, row.deck_cost);
        if (row.min_barcode == LiveRules.WholeEleven) info.barcode_only = 1;
        if (row.max_legend > 0) info.legend_enable = 1;
        GameStateManager.RealtimeMatchTournamentRegulation = TournamentRegulation.Of(row);
    }

    public void Take(ResponseGetRealtimeMatchRoomInfo room)
    {
        if (room.room_type == RoomType.Standard) IntRoomKey = room.room_key;
        else roomKey = "";
        (roomName, betItemCount, teamCount) = (room.room_name, room.bet_item_cnt, room.tournament_type.Clubs());
        (isRoomOwner, isPrivate) = (room.is_room_owner == 1, room.is_private_room != 0);
        Entries = [.. room.room_entries.ToArray().OfType<RoomEntry>()];
        isOwnerEntry = Entries.Any(entry => entry.user.id == RtmPanel.Club.id);
        SetRegulationType(room.regulation_type);
    }

    /// <summary>"2, winner 8" for a quick match, else null.</summary>
    public string? DescribeQuickAward(string key) => QuickAward is { } award
        ? TextDataManager.Format(key, award.award_coin_participant, award.award_coin_champion + award.award_coin_participant)
        : null;
}
