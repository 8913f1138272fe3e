using System.Numerics;
using static Zel.FootballerPositionType;

namespace Zel.Match;

/// <summary>What the tables say about the formations, ready to be asked by id and place (0 to 9, the back line first).</summary>
public static partial class Formation
{
    /// <summary>Where the substitutes stand.</summary>
    public static readonly Vector2[] subsPossition =
        [new(25.5f, -14.5f), new(19.5f, -14.5f), new(13.5f, -14.5f), new(7.5f, -14.5f), new(1.5f, -14.5f)];

    /// <summary>Position by the type of a place.</summary>
    private static readonly FootballerPositionType[] positions = [DF, DF, MF, MF, MF, MF, MF, FW, FW, FW, FW, FW, MF];

    private static readonly TableIndex<Dictionary<int, FormationData>> formations = new(
        () => FormationDataManager.AllData, () => FormationDataManager.AllData.ToDictionary(row => row.id));

    private static readonly TableIndex<ILookup<(int Formation, int Role), int>> roles = new(
        () => TeamTacticsDataManager.AllData,
        () => TeamTacticsDataManager.AllData.ToLookup(row => (row.formation_id, row.position_role_id), row => row.number));

    public static Vector2[] GetFormationVectors(int formationId) => formations.Value[formationId].position_vector;

    public static Vector2 GetFormationVector(int formationId, int slot) => GetFormationVectors(formationId)[slot];

    /// <summary>The kind of a place, a row of the position bonus table: its rate times 100 plus its type.</summary>
    public static int GetPositionBonusId(int formationId, int slot) => formations.Value[formationId].position_bonus[slot];

    public static FootballerPositionType GetPositionType(int formationId, int slot)
    {
        var bonusType = FieldPlayer.getBonusType(GetPositionBonusId(formationId, slot));
        return bonusType < positions.Length ? positions[bonusType] : throw new InvalidOperationException("wrong bonusType=" + bonusType);
    }

    /// <summary>The places that play a role, in the order of the table.</summary>
    public static int[] GetRole(int formationId, Team.Roles role) => [.. roles.Value[(formationId, (int)role)]];

    /// <summary>How many footballers stand in the last line.</summary>
    public static int GetLastLineNum(int formationId) => roles.Value[(formationId, (int)Team.Roles.LastLine)].Count();

    public static int GetFinishPriorityLength(int formationId) => formations.Value[formationId].finish_priority.Length;

    /// <summary>How much the formation leans to an attacking pattern, counted from 0.</summary>
    public static int GetFinishPattarnPriorityValue(int formationId, int number) => formations.Value[formationId].finish_priority[number];
}
