namespace Zel;

/// <summary>Says which rule a line-up breaks.</summary>
/// <param name="Key">A row of the text table; without arguments its text is shown as it stands.</param>
public sealed record DeckWarning(string Key, params object[] Arguments)
{
    /// <summary>The text is one of the legend missions.</summary>
    public bool IsLegend { get; init; }

    public string Text
    {
        get
        {
            var text = IsLegend ? LegendTextDataManager.Change(Key) : TextDataManager.Change(Key);
            return Arguments.Length == 0 ? text : string.Format(text, Arguments);
        }
    }
}
