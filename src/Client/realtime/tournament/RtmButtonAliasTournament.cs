/*
 * Sets the three buttons below the bracket from the club's standing. Reset, ShowClose and Show all
 * end in Set, which writes words, visibility and the main button's state together, so nothing is
 * left over from the state before. Set also puts the glow out, and only Show lights it again.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The buttons below the bracket.</summary>
public sealed class RtmButtonAliasTournament
{
    public required LabelButton mButtonNext { get; init; }
    public required LabelButton mButtonGiveup { get; init; }
    public required LabelButton mButtonSignup { get; init; }

    /// <summary>Behind the main button, while a match waits.</summary>
    public required SceneObject Glow { get; init; }

    /// <summary>Before the bracket is known.</summary>
    public void Reset(bool isPlaying) => Set(isPlaying ? "C_LIVE_NEXT_MATCH" : null, isEnabled: false, giveUp: null, hasSignup: false);

    /// <summary>When all is over and told.</summary>
    public void ShowClose() => Set("C_REALTIME_MATCH_BUTTON_CLOSE", isEnabled: true, giveUp: null, hasSignup: false);

    public void Show(Standings standings)
    {
        // Three cases: an ended tournament can be closed or left; one not in progress, or without
        // the player's club, falls back to Reset, which hides the main button if there is no club;
        // the rest depends on the club's match.
        if (standings.State == TournamentState.Ended)
            Set("C_REALTIME_MATCH_BUTTON_CLOSE", isEnabled: true, "C_LIVE_LEAVE", hasSignup: false);
        else if (standings is not { State: TournamentState.InProgress, Own.matchState: var state }) Reset(standings.Own != null);
        else
        {
            // A waiting club without an opponent sees the main button disabled but may change its
            // line-up. A lost one may leave, a playing one may only give up, and a state such as
            // Won hides both side buttons.
            var canPlay = state == MatchState.Waiting && standings.HasOpponent;
            var isResting = state is MatchState.Waiting or MatchState.Ended or MatchState.Lost;
            var giveUp = state == MatchState.Lost ? "C_LIVE_LEAVE" : isResting || state == MatchState.Playing ? "C_LIVE_GIVE_UP" : null;
            Set("C_LIVE_NEXT_MATCH", canPlay, giveUp, hasSignup: isResting);
            // Must follow Set, which has just put the glow out.
            Glow.ActiveSelf = canPlay;
        }
    }

    /// <param name="next">The keys of the buttons' words; null hides one.</param>
    private void Set(string? next, bool isEnabled, string? giveUp, bool hasSignup)
    {
        (mButtonNext.Object.ActiveSelf, mButtonGiveup.Object.ActiveSelf, mButtonSignup.Object.ActiveSelf) =
            (next != null, giveUp != null, hasSignup);
        (mButtonNext.textId, mButtonGiveup.textId) = (next ?? mButtonNext.textId, giveUp ?? mButtonGiveup.textId);
        (mButtonNext.controlIsEnabled, Glow.ActiveSelf) = (isEnabled, false);
    }
}
