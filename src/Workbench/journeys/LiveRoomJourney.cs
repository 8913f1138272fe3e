/*
 * Plays one live tournament across several programs: nine guests take part, and the host who
 * opened the room looks on and checks that they all see the same bracket. Play runs in a fixed
 * order, as the room needs guests who are ready, the start needs a full room, and the final checks
 * need guests who have left. The guests are steered by Tell and watched through Word, IsGone and
 * HasFailed, while the host's own screen is driven by LivePlayer. Each wait for the guests goes
 * through LetOthersPlay, which spends real time and ends the journey as soon as one of them fails.
 */
using System.Diagnostics;
using Zel.Engine;
using Zel.Live;
using Zel.Network;

namespace Zel.Workbench.Journeys;

/// <summary>A room of eight players, each with the game in a program of his own, and their host, who only watches.</summary>
public sealed class LiveRoomJourney
{
    private const int Seats = 8;

    /// <summary>
    /// Bounds a single wait, not the journey: AwaitGuests starts a new watch at each call.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(8);

    private readonly GameClient game;
    private readonly Companion[] guests;
    private readonly LivePlayer host;

    private LiveRoomJourney(GameClient game)
    {
        this.game = game;
        // One more than there are seats: one is put out.
        guests = [.. Enumerable.Range(1, Seats + 1).Select(number => game.Invite($"Harbour {number}"))];
        // The way in does nothing, because OpenRoom has already led to the room. With Await set,
        // LivePlayer naps between rounds instead of leaping the clocks, which the guests' programs
        // would not follow.
        host = new(game, () => { }) { Await = LetOthersPlay, TakesPictures = true };
    }

    private Standings? Standings => game.World.Find<RtmPanelTournament>()?.Standings;

    [Journey(IsPlayedOnce = true)]
    private static void LiveRoomOfEight(GameClient game) => new LiveRoomJourney(game).Play();

    private void Play()
    {
        game.SignIn();
        AwaitGuests("a live deck of each", () => guests.All(guest => guest.Word == LiveGuest.Ready));
        Gather(OpenRoom());
        game.Press("C_LIVE_START");
        // The sleeper reports that he is asleep instead of a bracket, so that word is let through
        // here and nowhere else.
        host.PlayUntil(() => IsHeldUp && HaveSameBracket(LiveGuest.Asleep));
        game.Picture("held up");
        game.Expect(!game.CanPress("C_LIVE_NEXT_MATCH"), "no match for who only watches");
        // Leaps by just the time left to the sleeper's match, so that it runs out unplayed and
        // counts as lost at the end.
        game.Leap(Standings!.Slots[LiveGuest.Sleeper]!.leftTime);
        host.PlayUntil(() => game.World.Find<RtmWinnerDialog>() != null);
        AwaitGuests("their end of it", () => guests.All(guest => guest.IsGone));
        game.Expect(HaveSameBracket(), "the same bracket before all eyes");
        // The winner's dialog is already up, so this goes straight on to read the standings and
        // leave the tournament.
        var end = host.PlayToEnd();
        game.Expect(end.Slots[LiveGuest.Quitter]!.matchState == MatchState.Quit, "one who gave up");
        game.Expect(end.Slots[LiveGuest.Sleeper]!.matchState == MatchState.Lost, "one who came too late");
    }

    /// <summary>Half of the bracket waits for the one who sleeps.</summary>
    private bool IsHeldUp => Standings?.Slots is { } slots && slots[LiveGuest.Sleeper] is { matchState: MatchState.Waiting }
        && slots[BracketPlan.Partner(LiveGuest.Sleeper)] is { matchState: MatchState.Ended }
        && slots[BracketPlan.Next(LiveGuest.Sleeper) + 1] != null && slots[BracketPlan.Champion(4)] != null;

    private string OpenRoom()
    {
        game.Enter(LivePlayer.Level);
        game.Press("C_LIVE_CREATE");
        LiveJourney.AwaitHold(game);
        game.Click($"{Seats}");
        game.Click(TextDataManager.Change("C_LIVE_PRIVATE"));
        game.Press("C_LIVE_NEXT");
        LiveJourney.AwaitHold(game);
        game.Press("C_LIVE_CREATE");
        game.WaitFor("the question", () => game.Dialog != null);
        game.PressKey(Key.Escape);
        game.Press("C_COMMON_BUTTON_NO");
        var copied = "";
        // Has to be in place before the copy button is pressed, or the room's number would not
        // reach the local variable.
        game.World.Input.WriteClipboard = text => copied = text;
        game.Press("C_LIVE_COPY");
        game.WaitFor("the number", () => copied.Length == LiveRules.KeyDigits);
        return copied;
    }

    /// <summary>Fills the room, puts the first guest out, and gives his seat to the last.</summary>
    private void Gather(string key)
    {
        // The ninth guest is held back. The count of clubs goes from 8 to 7 and, once he has the
        // key, to 8 again.
        foreach (var guest in guests[..^1]) guest.Tell(key);
        AwaitClubs(Seats);
        game.Picture("full room");
        game.Click<TouchButton>(button => button.Object.GetInParents<RtmTemaPlate>()?.Team?.Name == guests[0].Name);
        game.Press("C_COMMON_BUTTON_YES");
        AwaitClubs(Seats - 1);
        AwaitGuests("the refusal of who was put out", () => guests[0] is { IsGone: true, Word: LiveGuest.Barred });
        guests[^1].Tell(key);
        AwaitClubs(Seats);
    }

    private void AwaitClubs(int count) =>
        AwaitGuests($"{count} clubs", () => game.World.Find<RtmPanelRoom>()!.mTeamPlateGrid.ValidTeamPlateCount == count);

    /// <summary>They live by real time, of which the game's own seconds know nothing.</summary>
    private void AwaitGuests(string what, Func<bool> isThere)
    {
        // Each turn both sleeps for the guests and steps the host's game by a quarter of a second,
        // so that neither side stands still.
        for (var watch = Stopwatch.StartNew(); !isThere(); game.Wait(.25f))
        {
            game.Expect(watch.Elapsed < Patience, what);
            LetOthersPlay();
        }
    }

    private void LetOthersPlay()
    {
        Thread.Sleep(LiveGuest.Nap);
        game.Expect(!Array.Exists(guests, guest => guest.HasFailed), "guests without trouble");
    }

    /// <param name="but">What a guest may say instead.</param>
    private bool HaveSameBracket(string? but = null)
    {
        // An empty reading is no agreement, so a host without a bracket on his screen keeps
        // waiting.
        var seen = LiveGuest.Read(game);
        return seen.Length > 0 && guests.All(guest =>
            guest.Word is LiveGuest.Barred or LiveGuest.Gone || guest.Word == but || guest.Word == seen);
    }
}
