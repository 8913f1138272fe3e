namespace Zel;

public enum OpponentType
{
    /// <summary>A computer-run club of the tables.</summary>
    NpcTeam = 1,
    UserTeam = 2,
    LegendTeam = 3,
}
