namespace Zel.Server;

/// <summary>What line-ups need to know of the cups.</summary>
internal static class Cups
{
    /// <summary>Whether a club may register its deck: until a cup for its level begins. It may change it until the cup is over.</summary>
    public static bool TakesDeck(Work work, int userId, int cup)
    {
        var rounds = CupKind.Day.RoundsOf(cup);
        return rounds.Any(round => round.NeedsDeck) && !IsOver(work, cup)
            && ((!rounds[0].HasBegun(work) && rounds[0].Admits(Clubs.Get(work, userId).level))
                || Teams.Find(work, userId, TeamKind.Cup, cup) != null);
    }

    public static bool IsOver(Work work, int cup) => CupKind.Day.RoundsOf(cup).All(round => round.HasEnded(work));
}
