/*
 * Takes a club into an existing room or opens a new one, and fills the shared room description for
 * the panel that follows. A club that will play first passes a notice about its team, then one
 * request goes out through the guard. Both ways end in the same step, which stores the session,
 * takes the stake and moves on. Callers must put the room's key or settings into the description
 * beforehand, since the requests read them from there. If the service turns out to be unavailable,
 * tournaments are marked as closed and the player is led home.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>Entering a room and opening one, for all panels that do.</summary>
internal sealed class RoomEntrance(RealtimeMatchScene scene, RequestGuard guard)
{
    /// <summary>Why a room doesn't take the club; its number alone can get the same answers.</summary>
    public static readonly Refusals Entering = new()
    {
        [StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE] = "C_REALTIME_MATCH_CLOSE_WARNING_3",
        [StatusCode.NOT_ENOUGH_ITEMS_TO_BET] = "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_6",
        [StatusCode.NOT_ENOUGH_REALTIME_MATCH_POINT] = "C_REALTIME_MATCH_STAMINA_SHORT",
        [StatusCode.DUPLICATE_ENTRY_BY_IDENTICAL_OWNER] = "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_8",
        [StatusCode.IRREGULAR_REALTIME_MATCH_TEAM_LEVEL] = "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_9",
        [StatusCode.VK_ENTER_ROOM_FAILED] = "VK_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_10",
    };

    /// <summary>
    /// Kept apart from the table for entering, because a host gets other texts for some of the same
    /// codes, and a refusal by rarity is listed here alone.
    /// </summary>
    private static readonly Refusals creating = new()
    {
        [StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE] = "C_REALTIME_MATCH_CLOSE_WARNING_2",
        [StatusCode.NOT_ENOUGH_ITEMS_TO_BET] = "C_REALTIME_MATCH_BET_ITEM_WARNING_MESSAGE_6",
        [StatusCode.NOT_ENOUGH_REALTIME_MATCH_POINT] = "C_REALTIME_MATCH_STAMINA_SHORT",
        [StatusCode.IRREGULAR_REALTIME_MATCH_TEAM_LEVEL] = "C_REALTIME_MATCH_BET_ITEM_WARNING_MESSAGE_8",
        [StatusCode.IRREGULAR_REALTIME_MATCH_RARITY] = "C_REALTIME_MATCH_BET_ITEM_WARNING_MESSAGE_10",
    };

    public static string DefaultName => RtmPanel.Club.club_name + TextDataManager.Change("C_REALTIME_MATCH_DEFAULT_TOURNAMENT_NAME_SUFFIX");

    private InfoDescription Info => scene.InfoDesc;

    /// <summary>Enters the room of the description.</summary>
    /// <param name="shut">Hears why a room takes nobody.</param>
    /// <param name="barred">Takes the place of the warning for a club that was put out of this room.</param>
    /// <param name="entered">Takes the place of the way to the room's panel.</param>
    public void MsgEnterRoom(Action<RoomState> shut, Action? barred = null, Action? entered = null) => checkTeamEntry(() => guard.Send(
        done => new MessageEnterRealtimeMatchRoom(done, Info.IntRoomKey),
        reply =>
        {
            var room = reply.Response!;
            // No session is stored and no stake taken up to here, so a room that isn't ready costs
            // the club nothing.
            if (room.room_state != RoomState.Ready)
            {
                shut(room.room_state);
                return;
            }
            (Info.teamCount, Info.isRoomOwner, Info.isOwnerEntry) = (room.tournament_type.Clubs(), false, true);
            // This step reads isOwnerEntry to decide on the stake, so the flag had to become true
            // first, although this club is not the host.
            TakeSeat(room.room_session_id!, room.rt_reward_upper_limit_flag, entered);
        },
        Entering,
        failed: AfterFailure,
        handle: reply =>
        {
            // False leaves the refusal to the table of texts, true reports it as dealt with, so
            // the player gets one answer and not two.
            if (barred is null || reply.StatusCode != StatusCode.DUPLICATE_ENTRY_BY_IDENTICAL_OWNER) return false;
            barred();
            return true;
        }));

    /// <summary>Asks whether the host plays or only watches, and opens his room.</summary>
    public void AskAndCreateRoom() => RtmDialogs.Ask("C_REALTIME_MATCH_CREATED_TOURNAMENT_MESSAGE_1", CreateRoom).HasNoWayOut = true;

    /// <summary>Opens the room of the description.</summary>
    public void CreateRoom(bool isPlaying)
    {
        // Stored before the request, because its role for the host, the stake and the ticket
        // notice all depend on it.
        Info.isOwnerEntry = isPlaying;
        // A host who watches skips both the level check and the team notice. A limit counts only
        // above 0: with 50, a club of level 50 goes on and one of level 51 is warned without a
        // request; with 0 there is no bar.
        if (!isPlaying) MsgCreateRoom();
        else if (GameStateManager.RealtimeMatchRegulationInfo.max_level is > 0 and var most && most < RtmPanel.Club.level)
            RtmDialogs.Warn("C_REALTIME_MATCH_BET_ITEM_WARNING_MESSAGE_8");
        else checkTeamEntry(MsgCreateRoom);
    }

    /// <summary>
    /// Goes on at once if this description has already had the notice, otherwise when its dialog
    /// closes. The flag is set before the dialog opens, so the next attempt goes straight on.
    /// </summary>
    private void checkTeamEntry(Action then)
    {
        var isTold = Info.isTeamEntry;
        Info.isTeamEntry = true;
        if (isTold) then();
        else RtmDialogs.Tell("C_REALTIME_MATCH_TEAM_REGIST_INFORMATION_MESSAGE_1", then).HasNoWayOut = true;
    }

    private void MsgCreateRoom()
    {
        var limits = GameStateManager.RealtimeMatchRegulationInfo;
        // The stake travels inside the limits, so it must be written into that shared object
        // before the request is made.
        limits.bet_item_cnt = Info.betItemCount;
        guard.Send(
            done => new MessageCreateRealtimeMatchRoom(
                done, Info.isPrivate ? 1 : 0, Info.roomName, Info.IsQuickMatch ? RoomType.QuickMatch : RoomType.Standard,
                BracketPlan.TypeOf(Info.teamCount), Info.isOwnerEntry ? RoomOwnerRole.Player : RoomOwnerRole.Spectator,
                Info.regulationType, limits),
            reply =>
            {
                var room = reply.Response!;
                (Info.IntRoomKey, Info.isRoomOwner) = (room.room_key, true);
                // For a host who only watches the flag is replaced by 0, which suppresses the
                // notice about the ticket limit.
                TakeSeat(room.room_session_id, Info.isOwnerEntry ? room.rt_reward_upper_limit_flag : 0, null);
            },
            creating,
            failed: AfterFailure);
    }

    private void TakeSeat(string session, int ticketLimitFlag, Action? entered)
    {
        (Info.roomSessionId, Info.Entries) = (session, []);
        if (Info.IsQuickMatch) Info.roomKey = "";
        // Entrants and playing hosts pay here, after the server has accepted them; a watching host
        // pays nothing.
        if (Info.isOwnerEntry) GameStateManager.DecItemStack(LiveRules.Coin, Info.betItemCount);
        entered ??= () => scene.BringIn(PanelId.Panel_Room);
        // With the flag at 1 the way on waits until the notice is closed.
        if (ticketLimitFlag == 1) RtmDialogs.Tell("C_REALTIME_MATCH_BET_ITEM_WARNING_MESSAGE_9", entered, LiveRules.TicketLimit);
        else entered();
    }

    private void AfterFailure(Message reply)
    {
        if (reply.StatusCode != StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE) return;
        RealtimeMatchScene.isTournamentOpen = false;
        RealtimeMatchScene.GotoHome();
    }
}
