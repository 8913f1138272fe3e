/*
 * Polls the server for the state of a running tournament and plays each reply out on the bracket.
 * The poll hands a reply to Take, which stores it as the current standings, updates the room info,
 * and then either warns the player or runs Refresh. Refresh is a routine that draws the slots,
 * plays the effects in turn, and asks for the next poll when the show is over, or passes to Finish
 * once the tournament no longer runs. Button presses go through Act, which breaks off the routine
 * and puts the poll to sleep, so a deed that stays on this panel has to wake the poll itself.
 */
using System.Collections;
using Zel.Engine;
using Zel.Match;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>A running tournament: its bracket, the moments that it brings the player's club, and its end.</summary>
public sealed class RtmPanelTournament : RtmPanel
{
    private readonly RtmPoll<MessageGetRealtimeMatchTournamentInfo> poll;
    private RtmTournamentGroups? bracket;
    private Standings? standings;
    /// <summary>
    /// The phase of the last reply whose effects were taken; 0 means none yet.
    /// </summary>
    private int mPrevPhase;
    /// <summary>
    /// These make the time-over warning, the defeat and the start of a match show once rather than
    /// with each poll.
    /// </summary>
    private bool mIsTimeOverDone, mIsEffected_Lose, mIsEffected_Start;

    public RtmPanelTournament() => poll = new(
        this, "REALTIME_MATCH_TOURNAMENT_REFRESH_FREQUENCY", (done, session) => new(done, session) { IsQuiet = true }, Take,
        status => status is StatusCode.CUP_NOT_OPEN or StatusCode.TOURNAMENT_NOT_FOUND);

    public required RtmButtonAliasTournament mButtonAlias { get; init; }

    public required SceneObject BracketAnchor { get; init; }
    public required SceneObject EffectAnchor { get; init; }

    public required Label Regulation { get; init; }
    public required Label RoomHash { get; init; }
    public required Label BetItemTotal { get; init; }

    /// <summary>How long the club has for its match, or may have to wait for it.</summary>
    public required RtmLeftTime WaitTime { get; init; }

    /// <summary>What the last reply said.</summary>
    public Standings? Standings => standings;

    /// <summary>
    /// Each read makes a new wait, which ends when no bracket line moves, no dialog is open and no
    /// request is under way, so that an effect does not play over any of them.
    /// </summary>
    private object Calm => Wait.Until(() => !bracket!.IsLineMoving && !DialogManager.Instance.IsModal && !Guard.IsBusy);

    public override void SetUpPanel()
    {
        if (Scene.PrevPanel != PanelId.Panel_Room) Info.isPrologue = false;
        // On the way back from the match these are kept, because the panel is set up anew although
        // the tournament goes on, and effects already shown would play again.
        if (Scene.PrevPanel != PanelId.Panel_Match) (mPrevPhase, mIsEffected_Lose, mIsEffected_Start) = (0, false, false);
        // The old bracket has to go first, since the new one is hung on the same anchor.
        bracket?.Object.Destroy();
        BracketAnchor.Children.Add(Piece.At(0, 0, bracket = new(Info.teamCount)));
        (standings, mIsTimeOverDone) = (null, false);
        Page.SetNameAsTitle(Info.roomName);
        (Regulation.Text, RoomHash.Text, BetItemTotal.Text) = (Info.regulationName, "", "");
        WaitTime.Hide();
        mButtonAlias.Reset(Info.isOwnerEntry);
        poll.Now();
    }

    /// <summary>After the end the main button closes the bracket.</summary>
    public void OnClickNext()
    {
        // Before the first reply standings is null, so the press then leads to the match panel.
        if (standings?.State == TournamentState.Ended) OnClickBack();
        else Act(() => Scene.BringIn(PanelId.Panel_Match));
    }

    public void OnClickTeam() => Act(() => RealtimeMatchScene.GotoLineUp(isEdit: true));

    public void OnClickGiveup() => Act(() =>
    {
        // Once the tournament has ended there is no seat to lose, so the room is left without the
        // warning.
        if (standings?.State == TournamentState.Ended) MsgGiveup(() => Scene.ClearTo(PanelId.Panel_Top), poll.Now);
        else RtmDialogs.Ask("C_REALTIME_MATCH_TOURNAMENT_EXIT_WARNING", GiveUp).SetDangerous();
    });

    /// <summary>The club keeps its seat.</summary>
    public override void OnClickBack() => Act(() =>
    {
        // EndTournament clears the session id when the room is done with; without it there is no
        // seat to come back to, and the way leads to the top panel.
        if (Info.roomSessionId is null) Scene.ClearTo(PanelId.Panel_Top);
        else RealtimeMatchScene.GotoHome();
    });

    protected override void OnFrame() => poll.Update();

    /// <summary>Whatever the player does ends the show; the next reply takes it up again.</summary>
    private void Act(Action deed) => Push(() =>
    {
        // The routine is stopped before the deed runs; otherwise it could go on to emit effects or
        // call poll.Later behind a dialog or another panel.
        StopRoutines();
        poll.Sleep();
        deed();
    });

    /// <summary>
    /// Compares the new reply with the one before it, as some cases show only in the change. An own
    /// match that is already being played in the first reply means that it was broken off. If a
    /// later reply turns playing into waiting, the club's team is fetched before the show goes on.
    /// </summary>
    private void Take(MessageGetRealtimeMatchTournamentInfo reply)
    {
        if (reply.Response is not { } info)
        {
            // Without a response there are no standings to draw, so the panel is left and no
            // further poll is asked for.
            RtmDialogs.Warn("C_REALTIME_MATCH_TOURNAMENT_BROKEN_MESSAGE", () => Scene.ClearTo(PanelId.Panel_Top));
            return;
        }
        // The previous standings must be saved before the next line replaces them; null marks the
        // first reply since SetUpPanel.
        var before = standings;
        standings = new(info, reply.ServerTime);
        (Info.opponentUser, GameStateManager.IsRealtimeMatchRematch) = (info.current_opponent_user, standings.IsRematch);
        // An unknown row falls back to row 1, so a computer opponent has data to play with;
        // without an id there is none.
        Info.opponentNpc = info.npc_id is { } row ? LeagueNpcMatchDataManager.Find(row) ?? LeagueNpcMatchDataManager.Get(1) : null;
        GameStateManager.RealtimeMatchFixedLeftTime = standings.Own?.leftTime ?? default;
        RoomHash.SetText("C_LIVE_ROOM_CODE", info.TruncatedRoomHashValue());
        // Without a quick award the pot is counted from the stakes: 6 staking clubs at 2 items
        // each give "x12".
        BetItemTotal.Text =
            Info.DescribeQuickAward("C_REALTIME_MATCH_TOURNAMENT_BET_ITEM_VALUE_QM") ?? $"x{standings.Staking * Info.betItemCount}";
        if (before is null && standings.Own is { IsPlaying: true }) RtmDialogs.Warn("C_LIVE_BROKEN_OFF", poll.Now);
        else if (before is { Own.IsPlaying: true } && standings is { Own.matchState: MatchState.Waiting }) FetchStamina(before);
        else if (reply.IsSuccess || mIsTimeOverDone) Run(Refresh(standings));
        else RtmDialogs.Warn("C_REALTIME_MATCH_WARNING_TIME_OVER", poll.Now);
        // Set only after the choice above, so the first unsuccessful reply can still warn, while
        // later ones go on to Refresh.
        mIsTimeOverDone |= !reply.IsSuccess;
    }

    /// <summary>A club that went through although its match broke off has back what that cost.</summary>
    /// <param name="before">If the line is lost, these hold again, and the next reply leads back here.</param>
    private void FetchStamina(Standings before) => Scene.MsgGetUserTeam(isReached =>
    {
        // With the old standings back in place, the next reply again sees a change from playing to
        // waiting, and the fetch is tried once more.
        if (!isReached) standings = before;
        poll.Now();
    });

    /// <summary>
    /// The order matters: the slots are drawn first, then the caption and buttons, then a defeat,
    /// then the moving lines, and last the end or the round's effects.
    /// </summary>
    private IEnumerator Refresh(Standings now)
    {
        if (Info.isPrologue && now.State == TournamentState.InProgress) yield return StartProloge(now);
        Info.isPrologue = false;
        bracket!.RefreshTournamentGropus(now.Slots, now.OpponentIndex, now.State == TournamentState.InProgress);
        SetWaitTimeAtStart(now);
        mButtonAlias.Show(now);
        yield return Wait.Until(() => !bracket.IsAddingUp);
        if (now.Own?.matchState == MatchState.Lost && !mIsEffected_Lose)
        {
            // Marked before the effect is awaited, so a press that stops the routine midway does
            // not bring the defeat back with the next reply.
            mIsEffected_Lose = true;
            bracket.ProgressTournamentLine(now.Slots, isNoAnim: true);
            yield return RtmEffect.Lose.Emit(EffectAnchor);
        }
        bracket.ProgressTournamentLine(now.Slots, isAtOnce: Info.isTournamentResultMode);
        if (now.State != TournamentState.InProgress)
        {
            // Finish takes over for good: poll.Later is not reached, so a tournament that has
            // ended or was cancelled is not polled again from here.
            yield return Finish(now);
            yield break;
        }
        // TakeEffects runs once, before the first wait, and notes the phase at once; effects cut
        // off by a press are therefore not made up for.
        foreach (var effect in TakeEffects(now))
        {
            yield return Calm;
            yield return effect.Emit(EffectAnchor);
        }
        poll.Later();
    }

    private IEnumerator StartProloge(Standings now)
    {
        isPushButton = true;
        yield return bracket!.Introduce(now.Slots);
        yield return RtmEffect.Trophy.Emit(EffectAnchor);
        bracket.ShowTrophy();
        yield return RtmEffect.Prologue.Emit(EffectAnchor);
        isPushButton = false;
    }

    private void SetWaitTimeAtStart(Standings now)
    {
        // Whoever has played waits, though his opponent may still be at it.
        var hasMatch = now is { HasOpponent: true, Own.matchState: not MatchState.Ended };
        // A player who only watches has no own slot, so the pattern fails for him and he gets one
        // of the two other captions.
        var caption = hasMatch ? "C_REALTIME_MATCH_TIME_LEFT_TIME_CAPTION"
            : now is { HasOpponent: true, IsInFinal: true } ? "C_LIVE_RESULT_WITHIN"
            : "C_REALTIME_MATCH_TIME_WAIT_TIME_CAPTION";
        if (now.WaitTime > TimeSpan.Zero) WaitTime.Startup(now.WaitTime, caption: caption);
        else WaitTime.Hide();
    }

    /// <summary>A new round and a match that waits are each announced once.</summary>
    private List<RtmEffect> TakeEffects(Standings now)
    {
        List<RtmEffect> effects = [];
        var isWaiting = now.Own?.matchState == MatchState.Waiting;
        // The floor of 1 keeps the first round silent. With a previous phase of 0, phase 1
        // announces nothing (1 > 1 fails); phase 2 after phase 1 does (2 > 1), and the next reply
        // in phase 2 does not (2 > 2 fails).
        if (isWaiting && now.Phase > Math.Max(mPrevPhase, 1)) effects.Add(now.IsInFinal ? RtmEffect.WinningToFinal : RtmEffect.Winning1st);
        if (isWaiting && now.HasOpponent && !mIsEffected_Start) effects.Add(now.IsRematch ? RtmEffect.StartReMatch : RtmEffect.StartMatch);
        (mPrevPhase, mIsEffected_Start) = (now.Phase, mIsEffected_Start || (isWaiting && now.HasOpponent));
        return effects;
    }

    private IEnumerator Finish(Standings now)
    {
        isPushButton = true;
        yield return Calm;
        if (now.Champion is not null && !Info.isTournamentResultMode) yield return RtmEffect.TrophyAdd.Emit(EffectAnchor);
        yield return Calm;
        isPushButton = false;
        // A cancelled tournament leads straight out, result mode goes on to the winner, and
        // otherwise the player is told of the end first and leaves the room before EndTournament.
        if (now.State == TournamentState.Cancelled)
            RtmDialogs.Tell("C_REALTIME_MATCH_TOURNAMENT_ALL_REFUSE_MESSAGE", () => Scene.ClearTo(PanelId.Panel_Top));
        else if (Info.isTournamentResultMode) EndTournament(now);
        else TellFinish(now);
    }

    /// <summary>
    /// If the request to leave is lost, the same message comes up again, so the player can retry
    /// it.
    /// </summary>
    private void TellFinish(Standings now) => RtmDialogs.Tell(
        "C_REALTIME_MATCH_TOURNAMENT_FINISH_MESSAGE", () => MsgGiveup(() => EndTournament(now), () => TellFinish(now)));

    /// <summary>A champion goes to his ceremony first, and keeps his session to find the way back.</summary>
    private void EndTournament(Standings now)
    {
        // Without a champion there is nobody to show, so the panel closes.
        if (now.Champion is not { Team: var champion }) Scene.ClearTo(PanelId.Panel_Top);
        else if (champion.IsOwn && !Info.isTournamentResultMode) VictoryCeremony.Start(TheGame.MatchType.RealtimeMatch);
        else
        {
            // From here on OnClickBack leads to the top panel, since the room is no longer kept.
            Info.roomSessionId = null;
            mButtonAlias.ShowClose();
            RtmWinnerDialog.Show(champion, Info.roomName, () => TellPrize(now));
        }
    }

    /// <summary>
    /// Shown after the winner's dialog. The coins of a quick award take precedence over staked
    /// items, and if neither case holds no dialog appears.
    /// </summary>
    private void TellPrize(Standings now)
    {
        if (Info.QuickAward is { award_coin_participant: not 0 } && now.Own?.canReward != false)
            Tell("C_REALTIME_MATCH_TOURNAMENT_GET_COIN");
        else if (Info.isTournamentResultMode && Info.betItemCount > 0) Tell("C_REALTIME_MATCH_TOURNAMENT_GET_ITEM");

        void Tell(string key) => DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change(key))
            .ShowPrizes(now.FindPrizes(Info.Terms!).Select(prize => PrizeRow.Item(prize.Item, prize.Count)));
    }

    private void GiveUp(bool isSure)
    {
        // Act has put the poll to sleep, so a refusal must wake it or the bracket would stand
        // still.
        if (!isSure) poll.Now();
        else MsgGiveup(
            () =>
            {
                Info.roomSessionId = null;
                RealtimeMatchScene.GotoHome();
            },
            poll.Later);
    }

    /// <summary>
    /// The session id is read when the message is built, so callers clear it only in the action for
    /// success.
    /// </summary>
    private void MsgGiveup(Action left, Action lost) =>
        Guard.Send(done => new MessageLeaveRealtimeMatchRoom(done, Info.roomSessionId!), _ => left(), failed: OnLostLine(lost));
}
