/*
 * Fills the Team that the caller passes in and returns the same object. Load takes the playing
 * club's line-up with its bench and reserves, while LoadOpposingTeam takes starters from whichever
 * source OpposingTeamManager has set on the team. Both end in Place, which creates keeper and
 * field players, then sets roles and tactical points. SelectedFormationID must be set before Place
 * runs; for computer and legend clubs OpposingTeamManager has done so already.
 */
namespace Zel.Match;

/// <summary>Lines sides up, with everything that counts in a match but no bodies.</summary>
public static class LineUp
{
    /// <summary>The playing club's side.</summary>
    /// <param name="game">The match that it is for, which may bring helpers or ask for a formation.</param>
    public static Team Load(
        Team team, UserData club, TeamData lineUp, IReadOnlyDictionary<long, OwnedFootballerData> footballers, TheGame? game = null)
    {
        (team.teamName, team.emblermID) = (club.club_name, club.emblem_id);
        team.originalFormationID = team.SelectedFormationID = lineUp.formation_id;
        // Training overrides only the selected formation; originalFormationID keeps the club's
        // own.
        if (game?.matchType == TheGame.MatchType.TrainingMatch)
        {
            team.SelectedFormationID = TacticalTrainingDataManager.Get(game.trainingMatch_id).formation_id;
            team.formationIdList = [team.SelectedFormationID];
        }
        (team.captainPlayerID, team.starPlayerID) =
            (IfStarter(lineUp.captain_user_footballer_id), IfStarter(lineUp.star_player_user_footballer_id));
        var (bench, reserves) = new BenchPlan(club, lineUp, footballers).For(game);
        team.reserves = new Player?[reserves.Length];
        // The bench always has five entries, nulls included, so the first reserve gets
        // SUB_PLAYER_INDEX + 5 even when seats are empty.
        foreach (var (place, player) in bench.Concat(reserves).Index())
            if (player != null) team.Put(player, Team.SUB_PLAYER_INDEX + place);
        // A starter missing from footballers throws here, whereas BenchPlan turns a missing
        // substitute into null.
        return Place(team, lineUp.goalKeeper, lineUp.fieldPlayers, (player, id) => player.Fill(footballers[id]));

        // Gives null for a captain or star player who is not among the starters.
        long? IfStarter(long? id) => id == lineUp.goalKeeper || lineUp.fieldPlayers.Contains(id ?? -1) ? id : null;
    }

    /// <summary>An opposing side, whose club was noted before.</summary>
    /// <param name="leagueLevel">The league of the playing club.</param>
    public static Team LoadOpposingTeam(Team team, int leagueLevel)
    {
        if (team.npcTeamSource is { } npc)
        {
            return Place(team, npc.npc_footballer_id_keeper, npc.GetFieldPlayers(),
                (player, id) => player.Fill(NpcFootballerDataManager.Get(id), leagueLevel));
        }
        if (team.legendSource is { } legend)
        {
            return Place(team, legend.footballer_id_keeper, legend.GetFieldPlayers(),
                (player, id) => player.Fill(PcFootballerDataManager.Get(id), ClientState.Current.Legend!, player.positionID, leagueLevel));
        }
        var club = team.teamSource ?? throw new InvalidOperationException(team.teamName + " has no club to take footballers from");
        team.SelectedFormationID = club.user_team!.formation_id;
        return Place(team, club.user_team.goalKeeper, club.user_team.fieldPlayers,
            (player, id) => player.Fill(club.userFootballers.GetValueOrDefault(id) ?? GetStandIn(id)));
    }

    private static Team Place<TId>(Team team, TId keeper, TId[] fieldPlayers, Action<Player, TId> fill)
    {
        // Keeper and first field player both get slot 0, so only their type tells Put them apart.
        Add(new GoalKeeper(), 0, keeper);
        foreach (var (slot, id) in fieldPlayers.Index()) Add(new FieldPlayer(), slot, id);
        team.DefineTheRole(team.SelectedFormationID);
        team.GiveTactialPoints();
        return team;

        void Add(Player player, int slot, TId id)
        {
            // Put must precede fill, since the legend's fill reads player.positionID.
            team.Put(player, slot);
            fill(player, id);
        }
    }

    /// <summary>Somebody who can do nothing, for a footballer whom the other club no longer has.</summary>
    private static OwnedFootballerData GetStandIn(long id)
    {
        var footballer = new OwnedFootballerData(id, 0, OwnedFootballerType.Pc, 1) { level = 1 };
        footballer.SetupOtherTeam(null);
        footballer.dynamicData = new DynamicFootballerData();
        return footballer;
    }
}
