using Zel.Engine;

namespace Zel.Legend;

/// <summary>Letters that steer the shows for those who build them, also on a stage where no game has started.</summary>
internal static class DevelopmentKeys
{
    public static bool WasTyped(this Component show, char letter) =>
        Settings.StartsForDevelopment && show.World.Input.Text.Contains(letter, StringComparison.OrdinalIgnoreCase);
}
