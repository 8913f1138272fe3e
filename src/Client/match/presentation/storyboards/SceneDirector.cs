/*
 * Turns the outcome of a chance into a laid-out scene. OnCreate waits for the CutScene to report
 * its cast as placed. LayOut then takes the branch from BranchOf, has the storyboard fit and plan
 * it, and hands the plan to PlanLayout for the moves and to CueLayout for the cues. The boxes open
 * by the clock made there, and when the scene is cleared the men are released from their
 * timetables.
 */
using Zel.Engine;
using Zel.Match.Directing;

namespace Zel.Match;

/// <summary>Once the cast is placed, lays out the paths and boxes of the branch that the chance took. They do all the rest.</summary>
public sealed class SceneDirector(Storyboard storyboard, SceneObject boxes) : Component
{
    /// <summary>The men take their first step under black.</summary>
    private const float FirstStep = .08f;

    /// <summary>
    /// Null until LayOut, so Clock reads zero before that.
    /// </summary>
    private SceneClock? clock;

    /// <summary>
    /// What the storyboard's Fit returned for the chance, not the raw result of BranchOf.
    /// </summary>
    public Branch Branch { get; private set; }

    /// <summary>Nothing before the cast is placed.</summary>
    public ScenePlan? Plan { get; private set; }

    /// <summary>Seconds since then.</summary>
    public float Clock => clock?.Seconds ?? 0;

    protected override void OnCreate()
    {
        // The CutScene has to be in the world before this component is created.
        var scene = World.Find<CutScene>()!;
        scene.blackScreen.waitTime = FirstStep;
        scene.Placed += () => LayOut(scene);
    }

    private static Branch BranchOf(CutScene scene)
    {
        var ending = scene.levelOfSuccess switch
        {
            FinishPattern.Result.Goaled => Ending.Goal,
            FinishPattern.Result.ShotSaved => Ending.Saved,
            FinishPattern.Result.Fauled => Ending.Foul,
            _ => Ending.Stopped,
        };
        (Variant Variant, bool? Holds)[] variants =
        [
            (Variant.Direct, scene.shotType == FinishPattern.ShotType.DirectShot), (Variant.Intercepted, scene.theResult?.isIntercepted),
            (Variant.CutIn, scene.theResult?.isCutInShot), (Variant.Second, scene.theResult?.secondKickersShot),
            (Variant.Near, scene.AimsNear), (Variant.High, scene.AimsHigh), (Variant.Again, scene.IsShownAgain),
        ];
        // Without a result Holds is null, which the comparison counts as no. The rest are joined
        // as flags: a direct shot that aims high gives Direct | High.
        return new(ending, variants.Where(each => each.Holds == true).Aggregate(Variant.None, (all, each) => all | each.Variant));
    }

    private void LayOut(CutScene scene)
    {
        Branch = storyboard.Fit(BranchOf(scene));
        Plan = storyboard.Plan(Branch);
        clock = new(World);
        // Paths become children of this object, boxes of the other. CueLayout adds its boxes
        // through the same layout, so they share its clock.
        var layout = new PlanLayout(scene, Plan, clock, Object, boxes);
        layout.LayMoves();
        new CueLayout(scene, Plan, layout).Lay();
        // Taken now as an array, so that the men released later are those who were placed,
        // whatever Cast holds by then.
        var men = scene.Cast.Select(part => part.Man.Object).ToArray();
        scene.Cleared += () => Array.ForEach(men, Timetable.Release);
    }
}
