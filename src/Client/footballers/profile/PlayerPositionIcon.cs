using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Shows a position on the plate of its object, lit while its footballer is held.</summary>
public sealed class PlayerPositionIcon : Component
{
    // From forward to goalkeeper.
    private static readonly (string Usual, string Drag)[] icons =
    [
        ("uiTeamForward", "uiTeamForwardDrag"),
        ("uiTeamFieldMidfielder", "uiTeamFieldMidfielderdDrag"),
        ("uiTeamPositionDefense", "uiTeamPositionDefenseDrag"),
        ("GKButton", "uiTeamGoalKeeperDrag"),
    ];

    /// <summary>The name of a position's picture, or of the one that stands out; nothing for no position.</summary>
    public static string? GetIconPath(int _position, bool _drag) =>
        _position < 1 || _position > icons.Length ? null
        : "GUI/Position/" + (_drag ? icons[_position - 1].Drag : icons[_position - 1].Usual);

    /// <summary>1 for a forward up to 4 for a keeper; anything else leaves the plate as it is.</summary>
    public void SetIcon(int position)
    {
        if (position >= 1 && position <= icons.Length) Plate.Position = ((FootballerPositionType)position).ToString();
        Show();
    }

    public void SetDrag(bool isDrag)
    {
        Plate.IsSelected = isDrag;
        Show();
    }

    public void Show() => Plate.Enabled = true;

    public void Hide() => Plate.Enabled = false;

    private PositionPlate Plate => Get<PositionPlate>()!;
}
