/*
 * Runs the closing scene of a match on two coroutines that Begin starts side by side. ChangeFlag
 * takes the timed way: it waits, moves progress to Level2, plays the music and lifts the lock on
 * skipping. ChangeBGM waits for the skip flag instead and plays the same music. The subclasses
 * choose music and outcome text, and two of them also choose the men.
 */
using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The end of a match: the score flies in, then the outcome appears with its music, and from then on a click goes on.</summary>
public abstract class ResultScene(string music, MovingText outcome) : CeremonyScene
{
    private const float OutcomeTime = 2.5f, MusicDelay = .05f;

    internal override IEnumerable<SceneObject> CreateSet() => [.. base.CreateSet(), .. ResultLayout.Create(this, outcome)];

    protected Player Own(int slot) => playerTeam.fieldPlayers[slot];

    protected Player Other(int slot) => opposingTeam!.fieldPlayers[slot];

    protected override void OnCreate()
    {
        base.OnCreate();
        // Locked from the start; ChangeFlag unlocks it once the music plays.
        canNotSkip = true;
    }

    protected override void Begin()
    {
        Sound.StopBgm();
        SelectMembers();
        Positioning(false);
        Run(ChangeFlag());
        Run(ChangeBGM());
    }

    private IEnumerator ChangeFlag()
    {
        yield return Wait.Seconds(OutcomeTime);
        // Whoever has already moved the scene to Level2 has overtaken this coroutine, which then
        // leaves music and lock alone.
        if (progress == Progress.Level2) yield break;
        progress = Progress.Level2;
        yield return Wait.Seconds(MusicDelay);
        // The fanfare of a goal that was skipped would hold it down.
        Sound.StopSe();
        Sound.PlayBgm(music);
        canNotSkip = false;
    }

    private IEnumerator ChangeBGM()
    {
        yield return Wait.Until(() => resultSceneSkipFlag);
        yield return Wait.Seconds(MusicDelay);
        Sound.PlayBgm(music);
    }
}

public sealed class Result_Win() : ResultScene(BGM_WIN, new MovingText_Win());

public sealed class Result_Draw() : ResultScene(BGM_DRAW, new MovingText_Draw())
{
    /// <summary>
    /// One keeper and five field players from each side; slots count from 0 and leave out the
    /// keeper.
    /// </summary>
    protected override IEnumerable<Player> Members =>
        [playerTeam.goalKeeper, Other(5), Other(6), Other(1), Other(0), Own(9), Other(7), Own(8), Own(5), Own(6), Own(7)];
}

public sealed class Result_Loss() : ResultScene(BGM_LOSS, new MovingText_Loss())
{
    protected override IEnumerable<Player> Members =>
        [opposingTeam!.goalKeeper, Other(0), Own(3), Other(1), Other(2), Own(9), Own(4), Own(8), Own(5), Own(6), Own(7)];
}
