using Zel.Engine;

namespace Zel;

/// <summary>The arrows at both ends of a strip, and which of how many is chosen. An arrow rests where nothing lies behind it.</summary>
public sealed class StripArrows : Component
{
    public const float Side = 56;

    private (int Index, int Count) shown = (-1, -1);

    /// <param name="step">Moves the strip by some places.</param>
    public StripArrows(Action<int> step) => (Left, Right) = (Arrow("chevron-left", () => step(-1)), Arrow("chevron-right", () => step(1)));

    /// <summary>Which one is chosen, negative between two, and how many there are.</summary>
    public required Func<(int Index, int Count)> Place { get; init; }

    public LabelButton Left { get; }

    public LabelButton Right { get; }

    public Label Count { get; } = new() { Style = TextStyles.Choice, textWidth = 120, textHeight = 24, drawAlign = Label.Align.Center };

    protected override void OnFrame()
    {
        if (Place() is not { Index: >= 0 } place || place == shown) return;
        shown = place;
        (Left.controlIsEnabled, Right.controlIsEnabled) = (place.Index > 0, place.Index < place.Count - 1);
        Count.Text = TextDataManager.Format("C_COMMON_LABEL_ONE_OF", place.Index + 1, place.Count);
    }

    private static LabelButton Arrow(string sign, Action click) => new() { Icon = sign, Size = new(Side), Clicked = click };
}
