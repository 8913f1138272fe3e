/*
 * Leaves the scene waitTime seconds after an actor enters, provided Fits accepts the chance.
 */
using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Ends the scene.</summary>
public sealed class EndTrigger : ConditionBox
{
    public float waitTime { get; set; }

    protected override IEnumerator Entered(SceneObject actor)
    {
        if (!Fits()) yield break;
        // Yields even at zero.
        yield return Wait.Seconds(waitTime);
        cutScene.Leave();
    }
}
