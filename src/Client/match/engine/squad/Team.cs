using Zel.Engine;

namespace Zel.Match;

/// <summary>
/// A side: who plays where, who is captain, star player and super substitute, and what the formation asks of each place.
/// The places in goal and on the field are empty only until the side is lined up.
/// </summary>
public sealed partial class Team : Component, IEndsWithSession
{
    /// <summary>The object of the playing club's side.</summary>
    public const string PlayerTeam = "Player Team";

    public const int FIELD_PLAYER_NUM = 10, SUB_PLAYER_NUM = 5;

    /// <summary>The first place on the bench and the first of the reserves.</summary>
    public const int SUB_PLAYER_INDEX = 10, RESERVER_INDEX = 15;

    private const int MaxSuperSubs = 3;
    private static readonly int[] everybody = [.. Enumerable.Range(0, FIELD_PLAYER_NUM)];

    public string teamName = "";
    public int emblermID;

    /// <summary>The formations that the club may choose.</summary>
    public List<int> formationIdList = [];

    /// <summary>The club of an opposing side, of whichever kind it is.</summary>
    public OpponentType userOrNPC;
    public OpponentData? teamSource;
    public NpcClubData? npcTeamSource;
    public LegendClubData? legendSource;

    public readonly FieldPlayer[] fieldPlayers = new FieldPlayer[FIELD_PLAYER_NUM];
    public GoalKeeper goalKeeper = null!;
    public readonly Player?[] subPlayers = new Player?[SUB_PLAYER_NUM];
    public Player?[] reserves = [];

    /// <summary>The formation stored with the line-up, and the one played.</summary>
    public int originalFormationID, SelectedFormationID;

    /// <summary>The places of each of the <see cref="Roles"/>.</summary>
    public int[][] roleIndex = [.. Enumerable.Repeat<int[]>([], (int)Roles.All + 1)];

    /// <summary>The sum of all abilities with bonuses, and of the bonuses.</summary>
    public int total_Parameter, total_Bonus;

    public long? captainPlayerID, starPlayerID;

    /// <summary>The line that plays for the captain.</summary>
    public FootballerPositionType captainPositionCategory;
    public readonly List<long> superSubPlayerIDs = [];

    /// <summary>What the side earned by a cup's conditions, null for a group of conditions that it misses.</summary>
    public List<CupConditionBonusData?> cupConditionBonus = [];

    /// <summary>Half time has come: from now on super substitutes count.</summary>
    public bool isHalf;

    /// <summary>The totals were worked out anew.</summary>
    public event Action<Team>? TotalChanged;

    /// <summary>Not the playing club's own side.</summary>
    public bool IsOpponent => userOrNPC != 0;

    /// <summary>The match that the side is lined up for decides what counts in it.</summary>
    public CoachSystem CoachSystem { get => field ??= new CoachSystem(Object?.World?.Find<TheGame>()?.matchType); set; }

    /// <summary>The keeper and the field players who are there.</summary>
    public IEnumerable<Player> Starters => fieldPlayers.Prepend<Player>(goalKeeper).Where(player => player != null);

    /// <summary>The starters and the substitutes.</summary>
    public IEnumerable<Player> Members => Starters.Concat(subPlayers.OfType<Player>());

    /// <summary>Puts a footballer into a slot; a keeper's slot 0 is the goal.</summary>
    public void Put(Player player, int slot)
    {
        (player.positionID, player.hisTeam) = (slot, this);
        if (slot >= RESERVER_INDEX) reserves[slot - RESERVER_INDEX] = player;
        else if (slot >= SUB_PLAYER_INDEX) subPlayers[slot - SUB_PLAYER_INDEX] = player;
        else if (player is GoalKeeper keeper) goalKeeper = keeper;
        else fieldPlayers[slot] = (FieldPlayer)player;
    }

    /// <summary>Takes over the places of a formation's roles.</summary>
    public void DefineTheRole(int formationId) =>
        roleIndex = [.. Enumerable.Range(0, (int)Roles.All).Select(role => Formation.GetRole(formationId, (Roles)role)), everybody];

    /// <summary>Works out anew what everybody on the pitch gains.</summary>
    public void UpdatePitchPlayers()
    {
        setGkCoachBonus();
        foreach (var player in fieldPlayers) player.Positioning();
    }

    /// <summary>The back line depends on its keeper.</summary>
    public void UpdateDefenseLines()
    {
        foreach (var slot in roleIndex[(int)Roles.LastLine]) fieldPlayers[slot].Positioning();
    }

    public void UpdateTheTotal()
    {
        var placed = fieldPlayers.Where(player => player != null).ToArray();
        total_Parameter = (goalKeeper?.Total ?? 0) + placed.Sum(player => player.Total);
        total_Bonus = (goalKeeper?.bonusTotal ?? 0) + placed.Sum(player => player.bonusTotal);
        TotalChanged?.Invoke(this);
    }

    /// <summary>The match is over: the side goes with all who belong to it.</summary>
    public void ResetTeamAndPlayers()
    {
        foreach (var player in Starters.Concat(subPlayers).Concat(reserves)) player?.Object?.Destroy();
        Object?.Destroy();
    }

    void IEndsWithSession.End() => ResetTeamAndPlayers();

    protected override void OnCreate() => Object.KeepAcrossLevels = true;
}
