using Zel.Engine;
using static Zel.Piece;

namespace Zel.Social;

/// <summary>The steps of a trade in a line, from its object to the right. Only the first can be pressed: it leads back.</summary>
/// <param name="captions">The keys of their words.</param>
internal sealed class StepLine(string[] captions, Action backToStart) : Composite
{
    private const float StepWidth = 132, Gap = 28;

    private readonly LabelButton[] steps = [.. captions.Select((caption, step) => new LabelButton
    {
        Size = new(StepWidth, Theme.TabHeight), textId = caption, IsSelected = step == 0, IsTouchable = step == 0,
        Clicked = step == 0 ? backToStart : null,
    })];

    public int Current
    {
        set
        {
            foreach (var (step, button) in steps.Index()) button.IsSelected = step == value;
        }
    }

    protected override IEnumerable<SceneObject> Build()
    {
        foreach (var (step, button) in steps.Index())
        {
            var left = step * (StepWidth + Gap);
            if (step > 0) yield return At(left - Gap / 2, 0, new Icon { Symbol = "chevron-right", Size = new(18), Tint = Theme.Muted });
            yield return At(left + StepWidth / 2, 0, new TabFace(), button);
        }
    }
}
