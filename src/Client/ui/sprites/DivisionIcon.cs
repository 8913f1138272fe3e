using Zel.Engine;

namespace Zel;

/// <summary>The badge of a division, around its object. It shows none until it is told which.</summary>
public sealed class DivisionIcon : Component
{
    private static readonly float[] sides = [17, 20, 25];

    private readonly Picture badge = new() { Enabled = false };

    public enum IconSize
    {
        ICON_17,
        ICON_20,
        ICON_25,
    }

    public IconSize iconSize { get; init; }

    /// <summary>0 for none.</summary>
    public int DivisionId { get; private set; }

    public void HiddenIcon() => VisibleIcon(0);

    public void VisibleIcon(int divisionId)
    {
        DivisionId = divisionId;
        var picture = DivisionDataManager.Find(divisionId) is { } division ? Pictures.Load(division.Icon) : null;
        (badge.Texture, badge.Enabled, badge.Size) = (picture, picture is not null, new(sides[(int)iconSize]));
    }

    protected override void OnCreate() => Object.Add(badge);
}
