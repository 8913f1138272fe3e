/*
 * Lists the public rooms and enters the one that is chosen. Setting up and each press on a tab go
 * through reloadListItems, which starts the stopwatch, sends the request and hands the reply to
 * ShowInTime. The countdowns of the rows are started with the same watch, so a change to its use
 * touches both the waiting time and the rows.
 */
using System.Collections;
using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The public rooms that have a free seat.</summary>
public sealed class RtmPanelRoomBrowser : RtmPanel
{
    private const string Watch = RealtimeMatchScene.SW_ID_REALTIME_MATCH_ROOM_BROWSER;

    public required ListPane List { get; init; }

    public override void SetUpPanel()
    {
        // Comes before the load, since the request reads the selected tab.
        Page.Tabs!.Selected = 0;
        reloadListItems();
    }

    public void OnClickTab() => Push(reloadListItems);

    public void OnClickCreate() => Push(() => Scene.BringIn(PanelId.Panel_Regulation));

    public override void OnClickBack() => Push(() => Scene.BringIn(PanelId.Panel_KeyInput));

    private void reloadListItems()
    {
        StopWatch.Start(Watch);
        // The server counts the tabs from 1: indices 0, 1 and 2 are sent as 1, 2 and 3.
        Guard.Fetch(done => new MessageBrowseRealtimeMatchRooms(done, Page.Tabs!.Selected + 1), reply => Run(ShowInTime(reply)));
    }

    /// <summary>Never sooner than a while after the press, so that nobody can flood the server through the tabs.</summary>
    private IEnumerator ShowInTime(MessageBrowseRealtimeMatchRooms reply)
    {
        var allowTime = GameConstantDataManager.Get("REALTIME_MATCH_ROOMBROWSER_PUSH_BUTTON_LIMIT_TIME").floatValue;
        var busy = NetworkManager.Instance.AddBusy();
        try
        {
            // The watch has run since the request, so the answer's own delay counts. With a limit
            // of 2 seconds, a reply after 0.5 waits about 1.5 more, and one after 3 does not wait.
            yield return Wait.Until(() => StopWatch.LapTime(Watch, isUpdate: true) > allowTime);
        }
        finally
        {
            if (DialogManager.IsExistInstance) NetworkManager.Instance.SubBusy(busy);
        }
        List.Show(reply.Response!.public_rooms, room => CreateRow(room, reply.ServerTime));
    }

    private SceneObject CreateRow(BrowsableRoom room, DateTime now)
    {
        var (row, leftTime) = RoomBrowserLayout.CreateRow(room, () => OnClickEnterButton(room));
        // Set before Startup, so that the countdown never runs without its handler.
        leftTime.TimeOut = () => RemoveItem(row.Get<ListItem>()!);
        leftTime.Startup(RtmLeftTime.Until(room.room_lifetime, now), Watch);
        return row;
    }

    private void RemoveItem(ListItem row)
    {
        // The index is read only now, because rows removed earlier shift it. The last row is not
        // taken out singly: the pane is shown afresh without items, as after a reply that holds no
        // rooms.
        if (List.List.Count > 1) List.List.RemoveItem(row.Index);
        else List.Show(Array.Empty<SceneObject>(), none => none);
    }

    private void OnClickEnterButton(BrowsableRoom room) => Push(() => RtmDialogs.Ask(
        "C_REALTIME_MATCH_JOIN_TOURNAMENT_CONFIRM_MESSAGE_1",
        isWanted =>
        {
            // Info changes only after a yes, so a refusal leaves the former choice standing.
            if (!isWanted) return;
            (Info.IntRoomKey, Info.roomName, Info.betItemCount, Info.isPrivate) =
                (room.room_key, room.tournament_name, room.bet_count, false);
            Info.SetRegulationType(room.regulation_type);
            new RoomEntrance(Scene, Guard).MsgEnterRoom(TellShut, barred: () => { });
        },
        room.tournament_name, RealtimeMatchRegulationDataManager.Get(room.regulation_type).name));

    /// <summary>
    /// Only a full room has a text of its own; other states share message 5. The reload goes along
    /// so that the outdated list gets replaced.
    /// </summary>
    private void TellShut(RoomState state) => RtmDialogs.Warn(
        state == RoomState.Full
            ? "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_4"
            : "C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_5",
        reloadListItems);
}
