using System.Globalization;
using Zel.Match;

namespace Zel.Club;

/// <summary>The super substitutes of each line-up are known to this device alone.</summary>
internal static class SuperSubs
{
    private const int Slots = 3;

    /// <summary>Names those who still sit on the bench, and forgets the others.</summary>
    public static void Restore(Team team, TeamMode mode)
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            if (Preferences.Current.GetString(KeyOf(mode, slot)) is not { Length: > 0 } stored) continue;
            if (long.TryParse(stored, CultureInfo.InvariantCulture, out var id) && team.IsSubFootballer(id)) team.addSuperSubList(id);
            else Preferences.Current.DeleteKey(KeyOf(mode, slot));
        }
    }

    public static void Store(Team team, TeamMode mode)
    {
        var ids = team.superSubPlayerIDs;
        for (var slot = 0; slot < Slots; slot++)
            Preferences.Current.SetString(KeyOf(mode, slot), slot < ids.Count ? ids[slot].ToString(CultureInfo.InvariantCulture) : "");
        Preferences.Current.Save();
    }

    private static string KeyOf(TeamMode mode, int slot) => $"{mode.Prefix}SUPERSUBPLAYER_{slot}";
}
