using System.Numerics;

namespace Zel;

/// <summary>Ten places on the pitch and how attacks from them end.</summary>
public class FormationData : DataBasis
{
    /// <summary>Number of attacking patterns that a formation ranks.</summary>
    public const int FINISH_PRIORITY_LENGTH = 35;

    public int id;
    public string name = "";
    public int position_bonus_1, position_bonus_2, position_bonus_3, position_bonus_4, position_bonus_5;
    public int position_bonus_6, position_bonus_7, position_bonus_8, position_bonus_9, position_bonus_10;

    /// <summary>The formation this one is a variant of; a main formation names itself.</summary>
    public int parent_id;
    public float position_x_1, position_y_1, position_x_2, position_y_2, position_x_3, position_y_3, position_x_4, position_y_4;
    public float position_x_5, position_y_5, position_x_6, position_y_6, position_x_7, position_y_7, position_x_8, position_y_8;
    public float position_x_9, position_y_9, position_x_10, position_y_10;

    /// <summary>The kind of each place, a row of the position bonus table.</summary>
    [NonSerialized] public int[] position_bonus = [];
    [NonSerialized] public Vector2[] position_vector = [];
    [NonSerialized] public int[] finish_priority = [];

    public override void AfterSetup()
    {
        position_bonus =
        [
            position_bonus_1, position_bonus_2, position_bonus_3, position_bonus_4, position_bonus_5,
            position_bonus_6, position_bonus_7, position_bonus_8, position_bonus_9, position_bonus_10,
        ];
        position_vector =
        [
            new(position_x_1, position_y_1), new(position_x_2, position_y_2), new(position_x_3, position_y_3),
            new(position_x_4, position_y_4), new(position_x_5, position_y_5), new(position_x_6, position_y_6),
            new(position_x_7, position_y_7), new(position_x_8, position_y_8), new(position_x_9, position_y_9),
            new(position_x_10, position_y_10),
        ];
        finish_priority = new int[FINISH_PRIORITY_LENGTH];
        foreach (var row in FinishPriorityDataManager.AllData.Where(row => row.formation_id == id))
        {
            finish_priority[row.finish_priority_no - 1] = row.value;
        }
    }
}
