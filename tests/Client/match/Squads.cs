using Zel.Match;

namespace Zel.Tests;

/// <summary>Sides as matches use them.</summary>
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

    /// <summary>A footballer of the catalogue, fresh in some club.</summary>
    public static OwnedFootballerData Own(long id, int footballer)
    {
        var owned = new OwnedFootballerData(id, 0, OwnedFootballerType.Pc, footballer) { level = 1 };
        owned.SetupOtherTeam(null);
        return owned;
    }

    /// <summary>
    /// A 4-4-2 of equals, each from a nation of his own, with the owned ids 1 to 10 on the field, 11 in goal and 12 to 16 on the
    /// bench; the last of them is a keeper.
    /// </summary>
    public static Team OfEquals()
    {
        var team = new Team { goalKeeper = new GoalKeeper(), originalFormationID = 1, SelectedFormationID = 1 };
        for (var slot = 0; slot < Team.FIELD_PLAYER_NUM; slot++) team.fieldPlayers[slot] = new FieldPlayer { positionID = slot };
        for (var place = 0; place < Team.SUB_PLAYER_NUM; place++)
        {
            Player substitute = place == 4 ? new GoalKeeper() : new FieldPlayer { formationID = 1 };
            substitute.positionID = Team.SUB_PLAYER_INDEX + place;
            team.subPlayers[place] = substitute;
        }
        foreach (var (index, player) in team.fieldPlayers.Append<Player>(team.goalKeeper).Concat(team.subPlayers).Index())
        {
            player!.SetAbilities([.. Enumerable.Repeat(60, 12)]);
            (player.NumberInTheClub, player.nationalityID, player.ParentFootballerID) = (index + 1, 100 + index, 1000 + index);
            (player.hisTeam, player.rarityCount) = (team, 1);
        }
        team.DefineTheRole(1);
        team.GiveTactialPoints();
        return team;
    }
}
