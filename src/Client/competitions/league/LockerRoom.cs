using Zel.Engine;
using Zel.Match;

namespace Zel.Competitions;

/// <summary>A bare way to the line-up against the league's next player: it checks no stamina and tells the match no terms.</summary>
public sealed class LockerRoom(LeagueManager league) : Component
{
    public void GoToLockerRoom()
    {
        if (league.OpposingUser is not { } opponent) return;
        TheGame.Instantiate(new() { matchType = TheGame.MatchType.OfficialLeague });
        OpposingTeamManager.InstantiateOpposingTeam(opponent);
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }
}
