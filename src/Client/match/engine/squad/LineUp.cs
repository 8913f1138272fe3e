namespace Zel.Match;

/// <summary>Lines sides up for a match, with everything that counts there but no bodies.</summary>
public static class LineUp
{
    /// <summary>The playing club's side.</summary>
    public static Team Load(Team team, UserData club, TeamData lineUp, IReadOnlyDictionary<long, OwnedFootballerData> footballers)
    {
        (team.teamName, team.emblermID) = (club.club_name, club.emblem_id);
        team.originalFormationID = team.SelectedFormationID = lineUp.formation_id;
        (team.captainPlayerID, team.starPlayerID) = (lineUp.captain_user_footballer_id, lineUp.star_player_user_footballer_id);
        for (var place = 0; place < Team.SUB_PLAYER_NUM; place++)
        {
            if (!footballers.TryGetValue(lineUp.subPlayers[place], out var record)) continue;
            Player substitute = record.IsGk() ? new GoalKeeper().Fill(record) : new FieldPlayer().Fill(record);
            (substitute.positionID, substitute.hisTeam) = (Team.SUB_PLAYER_INDEX + place, team);
            team.subPlayers[place] = substitute;
        }
        return Place(team,
            new GoalKeeper().Fill(footballers[lineUp.goalKeeper]),
            lineUp.fieldPlayers.Select(id => new FieldPlayer().Fill(footballers[id])));
    }

    /// <summary>An opposing side, whose club was noted before.</summary>
    /// <param name="leagueLevel">The league of the playing club.</param>
    public static Team LoadOpposingTeam(Team team, int leagueLevel)
    {
        if (team.npcTeamSource is { } npc)
        {
            return Place(team,
                new GoalKeeper().Fill(NpcFootballerDataManager.Get(npc.npc_footballer_id_keeper), leagueLevel),
                GetFieldPlayers(npc).Select(id => new FieldPlayer().Fill(NpcFootballerDataManager.Get(id), leagueLevel)));
        }
        var club = team.teamSource ?? throw new InvalidOperationException(team.teamName + " has no club to take footballers from");
        team.SelectedFormationID = club.user_team!.formation_id;
        return Place(team,
            new GoalKeeper().Fill(club.userFootballers[club.user_team.goalKeeper]),
            club.user_team.fieldPlayers.Select(id => new FieldPlayer().Fill(club.userFootballers.GetValueOrDefault(id) ?? GetStandIn(id))));
    }

    private static Team Place(Team team, GoalKeeper keeper, IEnumerable<FieldPlayer> fieldPlayers)
    {
        team.goalKeeper = keeper;
        keeper.hisTeam = team;
        foreach (var (slot, player) in fieldPlayers.Index())
        {
            (player.positionID, player.hisTeam) = (slot, team);
            team.fieldPlayers[slot] = player;
        }
        team.DefineTheRole(team.SelectedFormationID);
        team.GiveTactialPoints();
        return team;
    }

    private static int[] GetFieldPlayers(NpcClubData club) =>
    [
        club.npc_footballer_id1, club.npc_footballer_id2, club.npc_footballer_id3, club.npc_footballer_id4, club.npc_footballer_id5,
        club.npc_footballer_id6, club.npc_footballer_id7, club.npc_footballer_id8, club.npc_footballer_id9, club.npc_footballer_id10,
    ];

    /// <summary>Somebody who can do nothing, for a footballer whom the other club no longer has.</summary>
    private static OwnedFootballerData GetStandIn(long id)
    {
        var footballer = new OwnedFootballerData(id, 0, OwnedFootballerType.Pc, 1) { level = 1 };
        footballer.SetupOtherTeam(null);
        footballer.dynamicData = new DynamicFootballerData();
        return footballer;
    }
}
