using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The trophy for a cup, a night cup or a tournament, handed over outside any match.</summary>
public static class VictoryCeremony
{
    /// <summary>
    /// Shows the ceremony, which leads back to the competition. That finds <see cref="GameResult.isVictory"/> set, and clears it.
    /// </summary>
    public static void Start(TheGame.MatchType competition, int stadiumID = 1)
    {
        var game = new TheGame { matchType = competition, stadiumID = stadiumID };
        TheGame.Instantiate(game);
        game.Run(Celebrate(game));
    }

    /// <summary>
    /// Gives the match driver the club's usual eleven, one man a frame. Whom the club no longer has is left out; the others stay
    /// until the driver's end.
    /// </summary>
    public static IEnumerator LoadPlayerTeam(TheGame game)
    {
        var (club, lineUp) = (GameStateManager.UserData.Value!, GameStateManager.TeamData.Value!);
        var team = new Team { teamName = club.club_name, emblermID = club.emblem_id };
        team.originalFormationID = team.SelectedFormationID = lineUp.formation_id;
        game.World.Add(new SceneObject(Team.PlayerTeam) { Components = { team } });
        foreach (var (place, id) in lineUp.fieldPlayers.Prepend(lineUp.goalKeeper).Index())
        {
            if (!GameStateManager.OwnedFootballerData.Value!.TryGetValue(id, out var record)) continue;
            Player man = place == 0 ? new GoalKeeper() : new FieldPlayer();
            team.Put(man, Math.Max(place - 1, 0));
            man.Fill(record);
            man.Dress(Kits.Of(club));
            man.ReadyForCutScene();
            yield return null;
        }
        game.playerTeam = team;
    }

    private static IEnumerator Celebrate(TheGame game)
    {
        // The busy mark keeps the player from leaving with half a side.
        DialogManager.Instance.AddNetworkAccess();
        yield return LoadPlayerTeam(game);
        DialogManager.Instance.SubNetworkAccess();
        GameResult.isVictory = true;
        MemoryUtility.SetDeviceSleep(false);
        game.World.LoadLevel(SceneNames.Trophy);
    }
}
