/*
 * Plays one sound effect once the box's condition fits and an optional go sign and a delay have
 * passed.
 */
using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Plays one of the <see cref="SceneSounds"/>.</summary>
public sealed class SoundBox : ConditionBox
{
    public required string sound { get; init; }
    public float waitTime { get; init; }

    protected override IEnumerator Entered(SceneObject actor)
    {
        if (!Fits()) yield break;
        if (useFlag) yield return WaitForGoSign();
        yield return Wait.Seconds(waitTime);
        // The scene may have been left during the waits.
        if (!IsLeaving) Sound.PlaySe(sound);
    }
}
