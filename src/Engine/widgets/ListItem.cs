namespace Zel.Engine;

/// <summary>One row of a <see cref="ItemList"/>. A click selects it.</summary>
public class ListItem : TouchButton
{
    public ItemList? List { get; internal set; }

    /// <summary>Its place among the rows, -1 while it is in no list.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>Whatever the screen wants to remember with the row, such as the id of what it shows.</summary>
    public object? Data { get; set; }

    public override bool OnKey(Key key, bool shift) =>
        key switch
        {
            Key.Up or Key.Left => List?.FocusRow(Index - 1) ?? false,
            Key.Down or Key.Right => List?.FocusRow(Index + 1) ?? false,
            Key.Home => List?.FocusRow(0) ?? false,
            Key.End => List?.FocusRow(List.Count - 1) ?? false,
            _ => base.OnKey(key, shift),
        };

    protected override void OnClick()
    {
        base.OnClick();
        List?.Pick(this);
    }

    protected override void OnEnable() => List?.OnRowWoke(this);
}
