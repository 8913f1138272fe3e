namespace Zel.Home;

/// <summary>What a stage of the first tutorial does at each of its moments.</summary>
/// <param name="Redirect">The stage that starts in its place, when the player is not where it can begin.</param>
/// <param name="CallBack">Its dialog was read.</param>
/// <param name="End">The player did what it asked for.</param>
internal sealed record LessonStage(
    Func<TutorialState?>? Redirect = null, Action? Start = null, Action? CallBack = null, Action? End = null, Action? CreateClub = null)
{
    public Action? At(TutorialManager.Step step) => step switch
    {
        TutorialManager.Step.Start => Start,
        TutorialManager.Step.CallBack => CallBack,
        TutorialManager.Step.End => End,
        _ => CreateClub,
    };
}
