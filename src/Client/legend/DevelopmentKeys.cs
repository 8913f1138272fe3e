using Zel.Engine;

namespace Zel.Legend;

/// <summary>Letters that steer the shows for those who build them.</summary>
internal static class DevelopmentKeys
{
    public static bool WasTyped(this Component show, char letter) =>
        ClientState.Current.ForDevelopment && show.World.Input.Text.Contains(letter, StringComparison.OrdinalIgnoreCase);
}
