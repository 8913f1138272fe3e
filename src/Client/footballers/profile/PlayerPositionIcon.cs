namespace Zel.Footballers;

/// <summary>The pictures of the positions on the pitch.</summary>
public static class PlayerPositionIcon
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
}
