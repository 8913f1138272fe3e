using System.Globalization;

namespace Zel.Social;

/// <summary>A field for a count from 0 to a limit. Typing begins in an empty field rather than behind the 0.</summary>
internal sealed class TradeItemListTextField : TextField
{
    private const string autoDeleteText = "0";

    private readonly int limit;

    /// <summary>Enter ends one count, and not yet the choice.</summary>
    public TradeItemListTextField(int limit) =>
        (this.limit, IsNumber, IsInForm, MaxLength, Text) = (limit, true, false, 4, autoDeleteText);

    public override string GetInputText() => base.GetInputText() is not autoDeleteText and var text ? text : "";

    /// <summary>Makes a count within the limit of what was typed, and tells it.</summary>
    public int FinishedInputText()
    {
        var count = int.TryParse(Text, CultureInfo.InvariantCulture, out var typed) ? Math.Clamp(typed, 0, limit) : 0;
        Text = count.ToString(CultureInfo.InvariantCulture);
        return count;
    }

    protected override void OnFinish()
    {
        FinishedInputText();
        base.OnFinish();
    }
}
