/*
 * Takes a typed room number all the way to a seat. OnClickNext checks the text and asks the server
 * about the room, Confirm stores the answer in Info and asks the player, and Enter sends the
 * request to enter through RoomEntrance. Once the club is in, MsgGetRegulation fetches the rules
 * and opens the room's panel. The number also stays in a static field, so it outlives the panel
 * when an attempt fails.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>Joins a room by its number.</summary>
public sealed class RtmPanelKeyInput : RtmPanel
{
    /// <summary>
    /// A state without an entry here gives no message; the field then stays as it is.
    /// </summary>
    private static readonly Dictionary<RoomState, string> reasons = new()
    {
        [RoomState.NonExistent] = "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_3",
        [RoomState.Full] = "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_4",
        [RoomState.Fixed] = "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_5",
    };

    /// <summary>The last key that led nowhere; it is offered again.</summary>
    private static string staticRoomKey = "";

    public required TextField inputFieldTournamentKey { get; init; }

    public override void SetUpPanel()
    {
        var field = inputFieldTournamentKey;
        (field.Text, field.controlIsEnabled) = ("", false);
        // Until the held action runs, the field is locked. It takes the focus only if no modal
        // dialog is open, which would otherwise lose it.
        Hold(() =>
        {
            (field.Text, field.controlIsEnabled) = (Info.roomKey = staticRoomKey, true);
            if (!DialogManager.Instance.IsModal) World.Focus.Set(field);
        });
    }

    public void OnClickNext() => Push(() =>
    {
        var key = inputFieldTournamentKey.Text;
        // An empty field gets message 1 and "12a4" message 2, while "0123" is sent. Only the
        // digits 0 to 9 pass, not those of other scripts.
        if (key.Length == 0) Refuse("C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_1");
        else if (!key.All(char.IsAsciiDigit)) Refuse("C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_2");
        else
        {
            staticRoomKey = Info.roomKey = key;
            Guard.Fetch(
                done => new MessageConfirmRealtimeMatchRoomEntrance(done, Info.IntRoomKey),
                reply => Confirm(reply.Response!),
                RoomEntrance.Entering);
        }
    });

    public void OnClickRoomBrowser() => Push(() => Scene.BringIn(PanelId.Panel_RoomBrowser));

    public void OnClickLobi() => Push(RtmDialogs.StartLobi);

    public override void OnClickBack() => Push(() => Scene.BringIn(PanelId.Panel_Top));

    private void Refuse(string text) => inputFieldTournamentKey.Refuse(TextDataManager.Change(text));

    private void DialogNotJoinRoomReason(RoomState state)
    {
        if (reasons.TryGetValue(state, out var text)) Refuse(text);
    }

    private void Confirm(ResponseConfirmRealtimeMatchRoomEntrance room)
    {
        // A room that is not ready leaves the name, stake and rules in Info untouched.
        if (room.room_state != RoomState.Ready)
        {
            DialogNotJoinRoomReason(room.room_state);
            return;
        }
        (Info.roomName, Info.betItemCount) = (room.room_name, room.bet_item_cnt);
        // Info must be complete before the check and the question below, as they read matchCost
        // and regulationName from it.
        Info.SetRegulationType(room.regulation_type);
        var question = room.bet_item_cnt > 0
            ? "C_REALTIME_MATCH_JOIN_TOURNAMENT_CONFIRM_MESSAGE_2"
            : "C_REALTIME_MATCH_JOIN_TOURNAMENT_CONFIRM_MESSAGE_1";
        // Equal is enough: at a cost of 10, a max_match_point of 10 leads to the question and 9 to
        // the warning.
        if (Club.max_match_point < Info.matchCost) RtmDialogs.Warn("C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_7");
        else RtmDialogs.Ask(question, Enter, room.room_name, Info.regulationName, room.bet_item_cnt);
    }

    private void Enter(bool isWanted)
    {
        if (isWanted) new RoomEntrance(Scene, Guard).MsgEnterRoom(DialogNotJoinRoomReason, entered: MsgGetRegulation);
    }

    /// <summary>The club sits by now, so it goes to its room even if the line is lost: the tables know the rules as well.</summary>
    private void MsgGetRegulation()
    {
        staticRoomKey = "";
        // Both outcomes open the room, but only a reply replaces the stored regulation.
        Guard.Fetch<MessageGetRealtimeMatchRegulation>(
            done => new MessageGetRealtimeMatchRegulation(done, Info.roomSessionId!),
            reply =>
            {
                GameStateManager.RealtimeMatchTournamentRegulation = reply.Response!.tournament_regulation;
                Scene.BringIn(PanelId.Panel_Room);
            },
            failed: OnLostLine(() => Scene.BringIn(PanelId.Panel_Room)));
    }
}
