/*
 * Builds teams from the game's tables of computer-run clubs. GetClub takes a club with the
 * formation of its league match, while GetStrangers makes up a club from men drawn one by one from
 * a league. Both end in LineUp, which loads them in the same way. The men to draw from are
 * gathered once, by league and position, and shared by all calls.
 */
using Zel.Match;

namespace Zel.Balance;

/// <summary>Sides to play with.</summary>
internal static class Squads
{
    /// <summary>
    /// Built at the first draw, as it reads the loaded tables. A man in several clubs of a league
    /// counts once for it, or he would be drawn more often than others.
    /// </summary>
    private static readonly Lazy<ILookup<(int League, FootballerPositionType), int>> men = new(() => LeagueNpcMatchDataManager.AllData
        .SelectMany(match => GetFootballers(NpcClubDataManager.Get(match.npc_club_id)).Select(id => (match.league_id, id)))
        .Distinct()
        .ToLookup(man => (man.league_id, NpcFootballerDataManager.Get(man.id).position_id), man => man.id));

    /// <summary>A club as it plays in its league.</summary>
    public static Team GetClub(LeagueNpcMatchData match) => LineUp(NpcClubDataManager.Get(match.npc_club_id), match.formation_id);

    /// <summary>Men of a league who never met, each in a place that he can play.</summary>
    /// <param name="formation">0 for any.</param>
    public static Team GetStrangers(int league, Random random, int formation = 0)
    {
        // The upper bound of Next is exclusive, hence the 1 more. This relies on formations being
        // numbered from 1 without gaps.
        if (formation == 0) formation = random.Next(1, (int)FormationDataManager.Count + 1);
        // The order matters: chosen[0] is for place 0 of the formation and becomes footballer 1 of
        // the club, and so on up to chosen[9].
        var chosen = Enumerable.Range(0, Team.FIELD_PLAYER_NUM)
            .Select(place => Choose(league, Formation.GetPositionType(formation, place), random)).ToArray();
        return LineUp(
            new NpcClubData
            {
                name = FormationDataManager.Get(formation).name,
                npc_footballer_id1 = chosen[0],
                npc_footballer_id2 = chosen[1],
                npc_footballer_id3 = chosen[2],
                npc_footballer_id4 = chosen[3],
                npc_footballer_id5 = chosen[4],
                npc_footballer_id6 = chosen[5],
                npc_footballer_id7 = chosen[6],
                npc_footballer_id8 = chosen[7],
                npc_footballer_id9 = chosen[8],
                npc_footballer_id10 = chosen[9],
                npc_footballer_id_keeper = Choose(league, FootballerPositionType.GK, random),
            },
            formation);
    }

    /// <summary>Low leagues have few men; one may play twice.</summary>
    private static int Choose(int league, FootballerPositionType position, Random random)
    {
        var all = men.Value[(league, position)];
        // If the league has nobody for the position, the lookup gives an empty group and ElementAt
        // throws.
        return all.ElementAt(random.Next(all.Count()));
    }

    /// <summary>
    /// The level is 1 for every side, so two sides from different leagues are loaded with the same
    /// one.
    /// </summary>
    private static Team LineUp(NpcClubData club, int formation) => Zel.Match.LineUp.LoadOpposingTeam(
        new Team
        {
            npcTeamSource = club,
            teamName = club.name,
            userOrNPC = OpponentType.NpcTeam,
            SelectedFormationID = formation,
            CoachSystem = new CoachSystem(TheGame.MatchType.OfficialLeague),
        },
        leagueLevel: 1);

    /// <summary>
    /// The keeper belongs here too, since GetStrangers draws its keepers from the lookup made of
    /// these.
    /// </summary>
    private static int[] GetFootballers(NpcClubData club) =>
    [
        club.npc_footballer_id_keeper,
        club.npc_footballer_id1, club.npc_footballer_id2, club.npc_footballer_id3, club.npc_footballer_id4, club.npc_footballer_id5,
        club.npc_footballer_id6, club.npc_footballer_id7, club.npc_footballer_id8, club.npc_footballer_id9, club.npc_footballer_id10,
    ];
}
