using static Zel.Match.FieldPlayer;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>Which defender stands where depends on how many of them form the last line.</summary>
internal static class LastLines
{
    private const int Smallest = 2;

    /// <summary>The defender whom a table names, null when it names none.</summary>
    /// <param name="places">Several defenders for each last line of two, three and four.</param>
    public static Player? GetByLastLine(this Team team, int[][] places, int number)
    {
        var line = team.roleIndex[(int)Roles.LastLine].Length - Smallest;
        return line >= 0 && line < places.Length && number < places[line].Length ? team.fieldPlayers[places[line][number]] : null;
    }

    /// <summary>The same, or somebody else of the last line.</summary>
    public static Player SelectByLastLine(this FinishPattern chance, int[][] places, int number) =>
        chance.DefendingTeam.GetByLastLine(places, number) ??
        chance.selectOtherPlayer(Roles.LastLine, parameterIDs.Defense, isOpponent: true);
}
