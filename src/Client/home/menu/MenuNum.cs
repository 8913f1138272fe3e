using Zel.Engine;

namespace Zel.Home;

/// <summary>How many things wait behind an item of the menu.</summary>
public sealed class MenuNum : Component
{
    public const int MAX_VALUE = 999;

    private readonly BadgeFace badge = new() { Enabled = false };

    public void SetNumber(int num)
    {
        num = Math.Clamp(num, 0, MAX_VALUE);
        badge.Enabled = num > 0;
        if (num > 0 && badge.Count != num) badge.Count = num;
    }

    protected override void OnCreate() => Object.Add(badge);
}
