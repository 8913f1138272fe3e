using Zel.Engine;

namespace Zel.Match;

/// <summary>Announces the opponent of the next match: an object "Opposing Team" that knows its club, to be lined up later.</summary>
public static class OpposingTeamManager
{
    public const string Name = "Opposing Team";

    /// <summary>The club of another user.</summary>
    public static SceneObject InstantiateOpposingTeam(OpponentData oppData) => Instantiate(new Team
    {
        userOrNPC = OpponentType.UserTeam,
        teamSource = oppData,
        teamName = oppData.user!.club_name,
        emblermID = oppData.user.emblem_id,
        captainPlayerID = oppData.user_team!.captain_user_footballer_id,
        starPlayerID = oppData.user_team.star_player_user_footballer_id,
    });

    /// <summary>A club run by the computer.</summary>
    public static SceneObject InstantiateNPCTeam(NpcClubData npcData, int formation_id) => Instantiate(new Team
    {
        userOrNPC = OpponentType.NpcTeam,
        npcTeamSource = npcData,
        teamName = npcData.name,
        emblermID = npcData.emblem_id,
        SelectedFormationID = formation_id,
    });

    /// <summary>The club of a legend mission, led by the legend himself.</summary>
    public static SceneObject InstantiateLegendTeam(LegendClubData legendData, int formation_id)
    {
        var legend = LegendScheduleDataManager.GetData(ClientState.Current.Legend!.legend_schedule_id)!.captain_id;
        return Instantiate(new Team
        {
            userOrNPC = OpponentType.LegendTeam,
            legendSource = legendData,
            teamName = legendData.name,
            emblermID = legendData.emblem_id,
            SelectedFormationID = formation_id,
            captainPlayerID = legend,
            starPlayerID = legend,
        });
    }

    private static SceneObject Instantiate(Team team) => World.Current.Add(new SceneObject(Name) { Components = { team } });
}
