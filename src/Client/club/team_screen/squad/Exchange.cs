using Zel.Match;

namespace Zel.Club;

/// <summary>Two footballers of one side change places.</summary>
/// <param name="Dragged">Who was picked up.</param>
/// <param name="Target">On whom he was dropped.</param>
public readonly record struct Exchange(Player Dragged, Player Target)
{
    /// <summary>A keeper and a field player change places only off the pitch, and reserves have no order to change.</summary>
    public bool IsAllowed => Dragged != Target && Math.Min(Dragged.positionID, Target.positionID) is var first &&
        first < Team.RESERVER_INDEX && (Dragged is GoalKeeper == Target is GoalKeeper || first >= Team.SUB_PLAYER_INDEX);

    /// <summary>One of the two starts and the other does not.</summary>
    public bool ChangesTheEleven => Dragged.positionID < Team.SUB_PLAYER_INDEX != Target.positionID < Team.SUB_PLAYER_INDEX;

    private Team Side => Dragged.hisTeam!;

    public void Apply()
    {
        Swap();
        TakeRoles(Dragged);
        TakeRoles(Target);
    }

    /// <summary>Lets somebody look at the side as it would be, and leaves it as it was.</summary>
    /// <param name="recount">Works out the side's bonuses.</param>
    public void Try(Action recount, Action look)
    {
        var (captain, star, superSubs) = (Side.captainPlayerID, Side.starPlayerID, Side.superSubPlayerIDs.ToArray());
        Apply();
        recount();
        look();
        Swap();
        (Side.captainPlayerID, Side.starPlayerID) = (captain, star);
        Side.superSubPlayerIDs.Clear();
        Side.superSubPlayerIDs.AddRange(superSubs);
        recount();
    }

    private void Swap()
    {
        var slot = Dragged.positionID;
        Side.Put(Dragged, Target.positionID);
        Side.Put(Target, slot);
    }

    /// <summary>
    /// Captain and star player belong on the pitch, super substitutes on the bench. At half time only the band is at stake.
    /// </summary>
    private void TakeRoles(Player player)
    {
        var (id, starts) = (player.NumberInTheClub, player.positionID < Team.SUB_PLAYER_INDEX);
        if (!starts && Side.captainPlayerID == id) Side.captainPlayerID = null;
        if (Side.isHalf) return;
        if (!starts && Side.starPlayerID == id) Side.starPlayerID = null;
        if (!Side.IsSubFootballer(id)) Side.removeSuperSubList(id);
    }
}
