namespace Zel.Match;

/// <summary>Captain, star player and super substitutes.</summary>
public sealed partial class Team
{
    public Player? GetCaptain() => Starters.FirstOrDefault(IsCaptain);

    /// <summary>Whether the captain plays in a slot of the field.</summary>
    public bool isChangerCaptian(int slot) => slot < FIELD_PLAYER_NUM && IsCaptain(fieldPlayers[slot]);

    /// <summary>Finds the line that plays for the captain.</summary>
    /// <param name="dragged">Set when this footballer is about to change places with the <paramref name="other"/>.</param>
    public void setCaptainCategory(Player? dragged = null, Player? other = null)
    {
        if (captainPlayerID == 0) captainPlayerID = null;
        var (captain, partner) = IsCaptain(dragged) ? (dragged, other) : (other, dragged);
        if (IsCaptain(captain) && partner != null)
        {
            // Whoever moves him to the bench takes the band off him later.
            if (partner.positionID >= FIELD_PLAYER_NUM) return;
            if (captain is FieldPlayer player)
            {
                captainPositionCategory = Formation.GetPositionType(player.formationID, partner.positionID);
                return;
            }
        }
        var slot = Array.FindIndex(fieldPlayers, IsCaptain);
        captainPositionCategory =
            slot >= 0 ? Formation.GetPositionType(SelectedFormationID, slot) :
            IsCaptain(goalKeeper) && CoachSystem.isUseCaptainBonus ? FootballerPositionType.GK :
            FootballerPositionType.Non;
    }

    public void setGkCoachBonus() => goalKeeper.gkCoachSysBonus = setGkCoachBonus(goalKeeper, 0);

    /// <summary>What the team would give a keeper in a slot; he gains in goal only.</summary>
    public int setGkCoachBonus(GoalKeeper keeper, int slot)
    {
        if (slot != 0) return 0;
        var id = keeper.NumberInTheClub;
        return CoachSystem.GetTeamPoints(
            CoachSystem.GetPartnerPoints(keeper.nationalityID), IsCaptain(keeper), starPlayerID == id, isHalf && isSuperSubList(id));
    }

    /// <summary>Gives everybody what his place and the team are worth to him.</summary>
    public void GiveTactialPoints()
    {
        setCaptainCategory();
        CoachSystem.checkNationalityBonus(GetMaxNationalityNum());
        foreach (var player in fieldPlayers) player.formationID = SelectedFormationID;
        UpdatePitchPlayers();
    }

    public bool addSuperSubList(Player player) => IsOnBench(player.positionID) && addSuperSubList(player.NumberInTheClub);

    /// <summary>Says no to one who is listed already; with three listed it says yes and leaves the list as it is.</summary>
    public bool addSuperSubList(long id)
    {
        if (isSuperSubList(id)) return false;
        if (superSubPlayerIDs.Count < MaxSuperSubs) superSubPlayerIDs.Add(id);
        return true;
    }

    public bool removeSuperSubList(long id) => superSubPlayerIDs.Remove(id);

    public bool isSuperSubList(long id) => superSubPlayerIDs.Contains(id);

    private bool IsCaptain(Player? player) => player != null && player.NumberInTheClub == captainPlayerID;

    private static bool IsOnBench(int slot) => slot is >= SUB_PLAYER_INDEX and < RESERVER_INDEX;
}
