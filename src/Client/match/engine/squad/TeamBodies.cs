using Zel.Engine;

namespace Zel.Match;

/// <summary>What a side does together when its footballers have bodies.</summary>
public static class TeamBodies
{
    public static void ShowPlayers(this Team team) => SetVisible(team, true);

    public static void HidePlayers(this Team team) => SetVisible(team, false);

    /// <summary>Puts those on the pitch on a layer.</summary>
    public static void ChangePlayersLayer(this Team team, string layer)
    {
        foreach (var player in team.Starters) player.Object.ChangeLayerTo(layer);
    }

    private static void SetVisible(Team team, bool visible)
    {
        foreach (var player in team.Starters.Concat(team.subPlayers).OfType<Player>())
            foreach (var mesh in player.Object.GetAllInChildren<MeshRenderer>())
                mesh.Enabled = visible;
    }
}
