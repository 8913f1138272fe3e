namespace Zel.Tests;

/// <summary>Sides of real clubs, as matches use them.</summary>
public static class Squads
{
    static Squads() => GameContent.Load();

    /// <summary>A computer-run club in any formation.</summary>
    public static Team OfNpcClub(int club, int formation, int league = 1, TheGame.MatchType kind = TheGame.MatchType.OfficialLeague) =>
        LineUp.LoadOpposingTeam(
            new Team
            {
                npcTeamSource = NpcClubDataManager.Get(club),
                teamName = NpcClubDataManager.Get(club).name,
                userOrNPC = OpponentType.NpcTeam,
                SelectedFormationID = formation,
                CoachSystem = new CoachSystem(kind),
            },
            league);
}
