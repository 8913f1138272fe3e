using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The room before its tournament: who is there and ready. The host can start, and put others out.</summary>
public sealed class RtmPanelRoom : RtmPanel
{
    /// <summary>The answers that end a club's stay, with what its player reads.</summary>
    public static readonly IReadOnlyDictionary<StatusCode, string> Farewells = new Dictionary<StatusCode, string>
    {
        [StatusCode.NOT_TO_JOIN_TOURNAMENT] = "C_REALTIME_MATCH_ROOM_NOT_TO_JOIN_TOURNAMENT_WARNING",
        [StatusCode.KICKED_FROM_REALTIME_ROOM_BY_ROOM_OWNER] = "C_REALTIME_MATCH_ROOM_KICKED_WARNING",
        [StatusCode.UNUSED_ROOM_EXPIRED] = "C_REALTIME_MATCH_ROOM_EXPIRED_WARNING",
    };

    private static readonly Dictionary<RegulationState, (string Text, Colour Colour)> mRegulationStateAssign = new()
    {
        [RegulationState.Untouched] = ("C_REALTIME_MATCH_ROOM_REGULATION_NG", Theme.DangerText),
        [RegulationState.TeamingUp] = ("C_REALTIME_MATCH_ROOM_REGULATION_DO", Theme.Warning),
        [RegulationState.Ready] = ("C_REALTIME_MATCH_ROOM_REGULATION_OK", Theme.Success),
    };

    private readonly RtmPoll<MessageGetRealtimeMatchRoomInfo> poll;
    private bool mIsTimeOut, isReady;
    private int readyClubs;

    public RtmPanelRoom() => poll = new(
        this, "REALTIME_MATCH_ROOM_REFRESH_FREQUENCY", (done, session) => new(done, session) { IsQuiet = true },
        Refresh, Farewells.ContainsKey);

    public required RtmTemaPlateGrid mTeamPlateGrid { get; init; }

    public required RtmLabelAliasRoom mLabelAlias { get; init; }

    public required RtmButtonAliasRoom mButtonAlias { get; init; }

    /// <summary>Who came from the list goes back to it.</summary>
    private PanelId WayOut => Info.IsQuickMatch || Info.isPrivate ? PanelId.Panel_Top : PanelId.Panel_RoomBrowser;

    public override void SetUpPanel()
    {
        mIsTimeOut = false;
        RefreshTeam();
        if (Info.Entries is []) isReady = Info.isRoomOwner && !Info.isOwnerEntry || GameStateManager.IsRealtimeMatchDeckSignUp();
        mLabelAlias.Clear();
        ShowRoom();
        poll.Now();
    }

    /// <summary>The host's start. Only clubs that are ready count: the others would be put out.</summary>
    public void OnClickNext() => Act(() =>
    {
        if (mIsTimeOut) poll.Now();
        else if (!isReady) RtmDialogs.Warn("C_REALTIME_MATCH_ROOM_REGULATION_WARNING", poll.Now);
        else if (readyClubs >= Info.teamCount) StartTournament(isRoomOwner: true);
        else if (readyClubs < LiveRules.FewestClubs) ShowDialogLessTeamCount();
        else RtmDialogs.Ask(
            mTeamPlateGrid.ValidTeamPlateCount > readyClubs ? "C_LIVE_START_WITHOUT_SOME" : "C_REALTIME_MATCH_ROOM_START_WARNING",
            Either(() => StartTournament(isRoomOwner: true), poll.Now));
    });

    public void OnClickTeam() => Act(() => RealtimeMatchScene.GotoLineUp(isEdit: true));

    public void OnClickLobi() => Push(RtmDialogs.StartLobi);

    public void OnClickCopy() => World.Input.WriteClipboard(Info.roomKey);

    public override void OnClickBack() => Act(() => RtmDialogs.Ask(
        Info.isRoomOwner ? "C_REALTIME_MATCH_ROOM_BREAK_WARNING" : "C_REALTIME_MATCH_ROOM_EXIT_WARNING",
        Either(() => MsgLeaveRoom(() => Scene.ClearTo(PanelId.Panel_Top)), poll.Later)).SetDangerous());

    protected override void OnFrame() => poll.Update();

    private static Action<bool> Either(Action yes, Action no) => isYes => (isYes ? yes : no)();

    /// <summary>The poll rests until the deed wakes it.</summary>
    private void Act(Action deed) => Push(() =>
    {
        poll.Sleep();
        deed();
    });

    private void Refresh(MessageGetRealtimeMatchRoomInfo reply)
    {
        if (reply.Response is not { } room)
        {
            RtmDialogs.Warn(Farewells[reply.StatusCode], () => Scene.ClearTo(PanelId.Panel_Top));
            return;
        }
        Info.Take(room);
        RefreshTeam();
        ShowRoom();
        // A private room does not start by itself, so its host may try until he is told.
        mLabelAlias.ShowTime(RtmLeftTime.Until(room.room_lifetime, reply.ServerTime), room, () => mIsTimeOut = !Info.isPrivate);
        switch (room.tournament_state)
        {
            case TournamentState.Preparing:
                poll.Later();
                break;
            case TournamentState.InProgress:
                RtmDialogs.Tell("C_REALTIME_MATCH_ROOM_START_MESSAGE", () => StartTournament(isRoomOwner: false));
                break;
            case var over:
                RtmDialogs.Tell(
                    over switch
                    {
                        TournamentState.Ended => "C_REALTIME_MATCH_TOURNAMENT_FINISH_MESSAGE",
                        TournamentState.Cancelled => "C_REALTIME_MATCH_TOURNAMENT_ALL_REFUSE_MESSAGE",
                        _ => "C_REALTIME_MATCH_ROOM_BROKEN_MESSAGE",
                    },
                    () => Scene.ClearTo(WayOut));
                break;
        }
    }

    private void RefreshTeam()
    {
        var (entries, mayKick) = (Info.Entries, Info.isRoomOwner && !Info.IsQuickMatch);
        mTeamPlateGrid.Show(
            entries.Select(entry => RtmTeam.Of(entry.user)), Info.teamCount,
            team => mayKick && !team.IsOwn ? () => OnSelectTeam(team) : null);
        foreach (var entry in entries)
            if (mRegulationStateAssign.TryGetValue(entry.regulation_state, out var state))
                mTeamPlateGrid.GetTeamPlate(RtmTeam.Of(entry.user))?.SetState(state.Text, state.Colour);
        readyClubs = entries.Count(entry => entry.regulation_state == RegulationState.Ready);
        isReady = entries.All(entry => entry.user.id != Club.id || entry.regulation_state == RegulationState.Ready);
    }

    private void ShowRoom()
    {
        Page.SetNameAsTitle(Info.roomName);
        mLabelAlias.Show(Info);
        mButtonAlias.Show(Info.isRoomOwner, isReady);
    }

    private void OnSelectTeam(RtmTeam team) => Act(() => RtmDialogs.Ask(
        "C_REALTIME_MATCH_ROOM_KICKE_USER_MESSAGE", Either(() => MsgKickUser(team), poll.Now),
        team.LevelText, team.Division?.name ?? "", team.Name).SetDangerous());

    private void MsgKickUser(RtmTeam team) => Guard.Send(
        done => new MessageKickUserFromRealtimeMatchRoom(done, Info.roomSessionId!, team.UserId), _ => poll.Now(),
        failed: OnLostLine(poll.Now));

    private void MsgLeaveRoom(Action left) =>
        Guard.Send(done => new MessageLeaveRealtimeMatchRoom(done, Info.roomSessionId!), _ => left(), failed: OnLostLine(poll.Later));

    private void ShowDialogLessTeamCount() => RtmDialogs.Tell("C_REALTIME_MATCH_ROOM_NOTSTART_WARNING", poll.Now);

    /// <param name="isRoomOwner">False when it has begun already, and the player only goes along.</param>
    private void StartTournament(bool isRoomOwner) => Guard.Send(
        done => new MessageStartRealtimeMatchTournament(done, Info.roomSessionId!),
        _ => GoToTournament(),
        failed: OnLostLine(poll.Now),
        handle: reply =>
        {
            Action? answer = reply.StatusCode switch
            {
                StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE => isRoomOwner ? TellClosed : GoToTournament,
                StatusCode.IRREGULAR_REALTIME_MATCH_TEAM => ForceExit,
                StatusCode.NOT_ENOUGH_NUM_TO_START_TOURNAMENT => ShowDialogLessTeamCount,
                _ => null,
            };
            answer?.Invoke();
            return answer != null;
        });

    private void GoToTournament()
    {
        Info.isPrologue = true;
        Scene.BringIn(PanelId.Panel_Tournament);
    }

    private void TellClosed()
    {
        RealtimeMatchScene.isTournamentOpen = false;
        RtmDialogs.Warn("C_REALTIME_MATCH_CLOSE_WARNING_4", () => MsgLeaveRoom(() =>
        {
            Info.roomSessionId = null;
            RealtimeMatchScene.GotoHome();
        }));
    }

    private void ForceExit() =>
        MsgLeaveRoom(() => RtmDialogs.Warn("C_REALTIME_MATCH_ROOM_INVALID_REGULATION", () => Scene.ClearTo(WayOut)));
}
