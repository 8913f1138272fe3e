using Zel.Engine;

namespace Zel.Match;

/// <summary>The trophy for a cup, a night cup or a tournament, handed over outside any match.</summary>
public static class VictoryCeremony
{
    /// <summary>
    /// Shows the ceremony, which leads back to the competition. That finds <see cref="GameResult.isVictory"/> set, and clears it.
    /// </summary>
    /// <param name="lineUp">Who celebrates; the club's usual side without one.</param>
    public static void Start(TheGame.MatchType competition, int stadiumID = 1, TeamData? lineUp = null)
    {
        var club = GameStateManager.UserData.Value!;
        var team = new Team();
        World.Current.Add(new SceneObject("Player Team") { Components = { team } });
        LineUp.Load(team, club, lineUp ?? GameStateManager.TeamData.Value!, GameStateManager.OwnedFootballerData.Value!);
        foreach (var man in team.Starters)
        {
            man.Dress(Kits.Of(club));
            man.ReadyForCutScene();
        }
        TheGame.Instantiate(new TheGame { matchType = competition, stadiumID = stadiumID, playerTeam = team });
        GameResult.isVictory = true;
        MemoryUtility.SetDeviceSleep(false);
        World.Current.LoadLevel(SceneNames.Trophy);
    }
}
