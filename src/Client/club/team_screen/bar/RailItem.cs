using Zel.Engine;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>A sign with a word on the rail: a button, or something that is on or off, which a lamp and the word say.</summary>
public sealed class RailItem(TeamManager screen, string symbol, string text) : TeamPiece(screen)
{
    public const float Height = 68, Width = 100;

    private readonly Icon icon = new() { Symbol = symbol, Size = new(26) };
    private readonly Label word = TextLine.Centre("", TextStyles.Menu, 72);
    private readonly Plate lamp = new() { Size = new(28, 4), Radius = 1, Tint = Theme.Success };
    private readonly IconButtonFace face = new() { Kind = IconButtonKind.InRow };
    private LabelButton? button;

    public Action? Clicked { get; init; }

    /// <summary>Null for what has no lamp.</summary>
    public Func<bool>? IsOn { get; init; }

    /// <summary>Has nothing to say about the opponent.</summary>
    public bool IsForOwnSide { get; init; }

    /// <summary>Its button opens this drop-down.</summary>
    public BonusFilterButton? Filter { get; init; }

    public SceneObject Create()
    {
        var item = new SceneObject(text)
        {
            Components = { this }, Children = { At(0, 0, -1, icon), At(0, 0, -1, word), At(0, 0, -1, lamp) },
        };
        if ((Filter == null ? Clicked : Filter.OnClick_Filter) is { } click)
            item.Children.Add(At(0, 0, face, button = new() { Clicked = click }));
        if (Filter == null) return item;
        item.Add(Filter);
        icon.Object.Children.Add(At(0, 9, -1, Filter.Display));
        return item;
    }

    /// <summary>The word stands under the sign on the rail, and beside it in a line.</summary>
    public void Arrange(bool isUpright)
    {
        button?.Size = isUpright ? new(72, Height - 8) : new(Width - 4, Theme.HitMinimum);
        icon.Size = new(isUpright ? 26 : 20);
        icon.Object.LocalPosition = isUpright ? new(0, 11, -1) : new(-34, 0, -1);
        Filter?.Display.Object.LocalPosition = new(isUpright ? 13 : 7, 9, -1);
        word.drawAlign = isUpright ? Label.Align.Center : Label.Align.Left;
        word.Object.LocalPosition = isUpright ? new(0, -15, -1) : new(18, 0, -1);
        lamp.Object.LocalPosition = isUpright ? new(0, -28, -1) : new(-4, -12, -1);
    }

    protected override void Show()
    {
        var isOn = IsOn?.Invoke();
        word.Text = isOn == false && button == null
            ? TextDataManager.Format("C_TEAM_RAIL_OFF", TextDataManager.Change(text))
            : TextDataManager.Change(text);
        icon.Tint = word.textColor = isOn == false ? Theme.Muted : Theme.Text;
        lamp.Enabled = isOn == true;
        Object.ActiveSelf = !IsForOwnSide || !teamManager.IsScouting;
    }
}
