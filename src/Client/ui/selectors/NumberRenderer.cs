using System.Globalization;
using Zel.Engine;

namespace Zel;

/// <summary>Shows a number through the label beside it, a little smaller when it has five digits or more.</summary>
public sealed class NumberRenderer : Component
{
    private const int MostAtFullSize = 9999;
    private const float SmallShare = .75f;

    private Label? label;
    private float fullSize;

    public Colour setColor { get; init; } = Theme.Text;

    public void UpdateTheNumber(int number)
    {
        if (label is null) return;
        label.textSize = number > MostAtFullSize ? MathF.Truncate(fullSize * SmallShare) : fullSize;
        SetText(number.ToString(CultureInfo.InvariantCulture));
    }

    public void SetText(string text)
    {
        if (label is not null) label.Text = text;
    }

    protected override void OnCreate()
    {
        label = Get<Label>();
        if (label is null) return;
        fullSize = label.textSize;
        label.textColor = setColor;
    }
}
