using System.Globalization;
using Zel.Match;

namespace Zel.Club;

/// <summary>The super substitutes of each line-up are known to this device alone.</summary>
internal static class SuperSubs
{
    private const int Slots = 3;

    /// <summary>
    /// Names those who sit on the bench, and forgets whoever left it for good. Who only made room for a borrowed man is named next time.
    /// </summary>
    /// <param name="lineUp">The side as the screen found it, without borrowed men.</param>
    public static void Restore(Team team, TeamMode mode, TeamData lineUp)
    {
        // Cups without sign-ups are played by the usual side: the deck has a bench of its own.
        long[] bench = [.. lineUp.subPlayers, .. mode.Stored()?.subPlayers ?? []];
        for (var slot = 0; slot < Slots; slot++)
        {
            if (Preferences.Current.GetString(KeyOf(mode, slot)) is not { Length: > 0 } stored) continue;
            if (!long.TryParse(stored, CultureInfo.InvariantCulture, out var id) || !bench.Contains(id))
                Preferences.Current.DeleteKey(KeyOf(mode, slot));
            else if (team.IsSubFootballer(id)) team.addSuperSubList(id);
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
