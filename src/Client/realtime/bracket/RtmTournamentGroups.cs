/*
 * Builds the bracket for a given number of clubs and keeps it in step with the slots that callers
 * pass in. Building fills dictionaries keyed by slot number, and the other methods walk through
 * these, so they have nothing to work on before it has run. Introduce plays the opening,
 * RefreshTournamentGropus brings plates, scores and times up to date, and ProgressTournamentLine
 * draws the ways that clubs have come. The slot arrays must cover every slot of the layout, with
 * null where no club has arrived.
 */
using System.Collections;
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The bracket of a tournament: plates, chalk lines, scores and times.</summary>
public sealed class RtmTournamentGroups(int teamCount) : Composite
{
    private const float TrophySize = 96, PlateInterval = .1f, StubTime = .6f;

    private readonly BracketLayout layout = new(teamCount);
    private readonly SceneObject TournamentLines = new("Lines") { LocalPosition = new(0, 0, .5f), ActiveSelf = false };
    private readonly Icon trophy = new() { Symbol = "trophy-filled", Size = new(TrophySize), Tint = Theme.Rarity(7), Enabled = false };
    private readonly Dictionary<int, RtmTemaPlate> plates = [];
    private readonly Dictionary<int, RtmTournamentLineMask> masks = [];
    private readonly Dictionary<int, RtmTournamentGroup> groups = [];
    private readonly Dictionary<int, RtmLeftTime> times = [];
    private readonly List<StepMachine> drawings = [];

    /// <summary>
    /// Covers the lines drawn by ProgressTournamentLine, not the stubs of the introduction.
    /// Finished drawings stay in the list until the next call, hence the test of each.
    /// </summary>
    public bool IsLineMoving => drawings.Exists(drawing => !drawing.IsDone);

    public bool IsAddingUp => groups.Values.Any(group => group.IsAddingUp);

    /// <summary>The clubs come one by one, and their lines set out.</summary>
    public IEnumerator Introduce(TournamentTeamInfo?[] slots)
    {
        foreach (var (slot, plate) in plates)
        {
            ShowPlate(slot, slots);
            RtmFlash.Over(plate.Object, plate.Size);
            // Eight clubs take 0.8 seconds in all, before the lines appear.
            yield return Wait.Seconds(PlateInterval);
        }
        TournamentLines.ActiveSelf = true;
        yield return Wait.Seconds(RtmFlash.Time);
        // A starting slot has the same way for upper and lower, so the choice of mask makes no
        // difference here.
        foreach (var slot in plates.Keys) masks[slot].ProgressMask(isUpMask: true, StubTime);
    }

    public void ShowTrophy() => trophy.Enabled = true;

    /// <param name="opponent">The slot of the club that the player has still to be measured against, -1 for none.</param>
    /// <param name="isRunning">Times are of interest only then.</param>
    public void RefreshTournamentGropus(TournamentTeamInfo?[] slots, int opponent, bool isRunning)
    {
        TournamentLines.ActiveSelf = trophy.Enabled = true;
        foreach (var slot in plates.Keys) ShowPlate(slot, slots);
        // For the opponent's slot a match that has ended stays without a score until the pair is
        // decided.
        foreach (var (slot, group) in groups) group.Show(slots[slot], slots[BracketPlan.Partner(slot)], slot % 2 == 0, slot == opponent);
        foreach (var (slot, time) in times)
        {
            // Times are keyed by the even slot of a pair, so slot + 1 is the other club. The clock
            // needs both clubs present and the pair undecided.
            var isOpen = isRunning && slots[slot] is { IsDecided: false } && slots[slot + 1] != null;
            if (isOpen) time.Startup(slots[slot]!.leftTime, caption: "C_REALTIME_MATCH_TIME_LEFT_TIME_CAPTION");
            else time.Hide();
        }
    }

    /// <summary>Draws the ways that clubs have come. That of one who has just arrived is drawn before the player's eyes.</summary>
    /// <param name="isNoAnim">Leaves those out for now.</param>
    /// <param name="isAtOnce">Draws them like the others.</param>
    public void ProgressTournamentLine(TournamentTeamInfo?[] slots, bool isNoAnim = false, bool isAtOnce = false)
    {
        drawings.RemoveAll(drawing => drawing.IsDone);
        foreach (var (slot, mask) in masks)
        {
            // Passing over finished masks lets this be called at every refresh: only ways still
            // missing are drawn.
            if (mask.isProgressed || slots[slot] is not { } club) continue;
            var isStart = slot < BracketPlan.StartingSlots;
            // Waiting or ended means that the club has not begun its next pair or has just played
            // in it; a club already playing there gets its line without animation. The champion
            // has no further match, so his always counts as new.
            var isNew = !isStart && (slot == layout.Champion || club.matchState is MatchState.Waiting or MatchState.Ended);
            // The mask stays undrawn, so a later call picks it up again.
            if (isNew && isNoAnim) continue;
            // A club that matches the first of the two slots before came by the upper way,
            // otherwise by the lower one.
            var isUpper = isStart || club.Team.Is(slots[BracketPlan.Before(slot)]?.Team);
            drawings.Add(mask.ProgressMask(isUpper, isNew && !isAtOnce ? RtmTournamentLineMask.PROGRESS_DURATION : 0));
        }
    }

    protected override IEnumerable<SceneObject> Build()
    {
        foreach (var slot in layout.Slots)
        {
            TournamentLines.Children.Add(
                Piece.At(0, 0, masks[slot] = new(layout.Way(slot, isUpper: true), layout.Way(slot, isUpper: false))));
            // The champion's slot has only its line to the trophy: no score, plate or time.
            if (slot == layout.Champion) continue;
            yield return Piece.At(0, 0, groups[slot] = new()
            {
                IsVertical = !layout.IsFinal(slot), ScorePlace = layout.ScorePlace(slot), TotalPlace = layout.TotalPlace(slot),
            });
            // Only the starting clubs get plates: with 4 clubs these are slots 0 to 3. Later
            // rounds show scores and lines alone.
            if (slot < teamCount)
                yield return Put(layout.PlatePlace(slot), Piece.At(0, 0, plates[slot] = new() { Size = layout.PlateSize }));
            if (slot % 2 == 0)
                yield return Put(layout.TimePlace(slot), (times[slot] = new(TextLine.Centre("", TextStyles.Time, 110))).Create());
        }
        // Handed over after the loop, when the lines of all slots hang below it.
        yield return TournamentLines;
        yield return Put(BracketLayout.TrophyPlace, Piece.At(0, 0, trophy));

        static SceneObject Put(Vector2 place, SceneObject piece) => Piece.Place(place.X, place.Y, piece);
    }

    private void ShowPlate(int slot, TournamentTeamInfo?[] slots)
    {
        // An empty slot leaves its plate as it is. Callers pass only slots that have a plate.
        if (slots[slot] is not { Team: var team }) return;
        plates[slot].Setup(team);
        // A club stands in a further slot for each round it reaches, so all are searched: one that
        // wins from slot 0 and goes out in the next round dims plate 0.
        plates[slot].IsDimmed = slots.Any(other => other is { IsOut: true } && team.Is(other.Team));
    }
}
