/*
 * Decides which panel opens first, or whether the player goes home, by asking the server step by
 * step. One routine runs the steps; each request puts up a waiting flag, and its callbacks take
 * the flag down and record whether the server was reached. The session in the shared description
 * links the steps: without one no room is asked for, and dropping a room clears it. After a match
 * the result is shown before that decision takes effect, even if a request has failed.
 */
using System.Collections;
using Zel.Engine;
using Zel.Match;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>Finds out where the player stands whenever the scene opens. The result of a match comes before any panel.</summary>
public sealed class RtmArrival : Component
{
    private readonly RequestGuard guard;
    private PanelId first = PanelId.Panel_Top;
    /// <summary>
    /// Starts as true, so that only a lost line, reported through GoOn, turns the arrival towards
    /// home.
    /// </summary>
    private bool isWaiting, isReached = true;

    public RtmArrival() => guard = new(this);

    public required RealtimeMatchScene Scene { get; init; }

    private InfoDescription Info => Scene.InfoDesc;

    protected override void OnStart() => Run(Arrive());

    private IEnumerator Arrive()
    {
        // Taken at once: if the line is lost, no other competition must find them.
        var (isAfterMatch, isAfterCeremony) = (GameResult.isGameFinished, GameResult.isVictory);
        GameResult.isGameFinished = GameResult.isVictory = false;
        if (isAfterMatch) GameStateManager.SetBackgroundVisible(true);
        else GameStateManager.SetScreenForRepresentationGame(false);
        yield return Await(() => Scene.MsgGetUserTeam(GoOn));
        if (isReached && Info.roomSessionId is { } session) yield return Await(() => MsgGetRoomInfo(session, isAfterCeremony));
        if (isAfterMatch) yield return ShowResult();
        // The first panel differs from the top one only after a room was accepted, so there is a
        // session to ask the rules for.
        if (isReached && first != PanelId.Panel_Top) yield return Await(MsgGetRegulation);
        // A player without a room lands on the top panel, but one who comes from a match and has
        // no session left goes home.
        if (!isReached || (isAfterMatch && Info.roomSessionId is null)) RealtimeMatchScene.GotoHome();
        else Scene.BringIn(first);
    }

    private void MsgGetRoomInfo(string session, bool isAfterCeremony) => guard.Fetch<MessageGetRealtimeMatchRoomInfo>(
        done => new MessageGetRealtimeMatchRoomInfo(done, session),
        reply =>
        {
            var room = reply.Response!;
            if (room.tournament_state is TournamentState.NonExistent or TournamentState.Cancelled)
            {
                Drop(room.tournament_state == TournamentState.Cancelled
                    ? "C_REALTIME_MATCH_TOURNAMENT_ALL_REFUSE_MESSAGE"
                    : "C_REALTIME_MATCH_ROOM_BROKEN_MESSAGE");
                return;
            }
            Info.Take(room);
            Info.isTournamentResultMode = isAfterCeremony && room.tournament_state == TournamentState.Ended;
            // Missing and cancelled tournaments have left above, so whatever is not in preparation
            // belongs to the bracket.
            first = room.tournament_state == TournamentState.Preparing ? PanelId.Panel_Room : PanelId.Panel_Tournament;
            GoOn(true);
        },
        failed: RtmPanel.OnLostLine(() => GoOn(false)),
        handle: reply =>
        {
            // A code without a farewell leaves the text null, and the false returned then hands
            // the failure back to the guard.
            if (RtmPanelRoom.Farewells.TryGetValue(reply.StatusCode, out var text)) Drop(text);
            return text != null;
        });

    private void Drop(string reason)
    {
        // Cleared before the warning, as Arrive later judges by it. The routine resumes only when
        // the dialog is closed.
        Info.roomSessionId = null;
        RtmDialogs.Warn(reason, () => GoOn(true));
    }

    private IEnumerator ShowResult()
    {
        // Both callbacks clear just the waiting flag, so a failure here leaves the earlier verdict
        // on the connection as it was.
        yield return Await(() => guard.Fetch(
            done => new MessageReflectTournamentResults(done, Info.roomSessionId ?? ""),
            _ => isWaiting = false,
            failed: RtmPanel.OnLostLine(() => isWaiting = false)));
        var panels = Scene.PanelManager.Object;
        World.Add(GameResultScreen.StandIn(panels));
        yield return Wait.Until(() => panels.ActiveSelf);
        // Arrive left this out after a match, so it is made up for once the panels are active
        // again.
        GameStateManager.SetScreenForRepresentationGame(false);
    }

    private void MsgGetRegulation() => guard.Fetch<MessageGetRealtimeMatchRegulation>(
        done => new MessageGetRealtimeMatchRegulation(done, Info.roomSessionId!),
        reply =>
        {
            GameStateManager.RealtimeMatchTournamentRegulation = reply.Response!.tournament_regulation;
            GoOn(true);
        },
        failed: RtmPanel.OnLostLine(() => GoOn(false)));

    private object Await(Action ask)
    {
        // Raised before asking: an answer that came within the call would otherwise be overwritten
        // and the routine would wait for ever.
        isWaiting = true;
        ask();
        return Wait.Until(() => !isWaiting);
    }

    private void GoOn(bool hasReached) => (isReached, isWaiting) = (hasReached, false);
}
