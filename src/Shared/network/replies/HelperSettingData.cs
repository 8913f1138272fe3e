/*
 * Stores five lenders in separate serialized fields, once for cups and once for legend missions,
 * and lets shared code handle both through IHelperSetting. Mode and Lenders hold nothing
 * themselves but read and write those fields. The derived classes add the user_id to the same
 * setting.
 */
namespace Zel.Network;

/// <summary>Whose footballers a club borrows for cups; 0 for an empty place.</summary>
[JsonSerializable]
public class SaveCupHelperSettingData : IHelperSetting
{
    /// <summary>1 for the clubs named here, 0 for any.</summary>
    public int manual_mode;
    public int cup_helper_user_id_1, cup_helper_user_id_2, cup_helper_user_id_3, cup_helper_user_id_4, cup_helper_user_id_5;

    public int Mode { get => manual_mode; set => manual_mode = value; }

    public int[] Lenders
    {
        // Makes a new array at each read, so changing one element of it alters no field; the whole
        // array has to be assigned back.
        get => [cup_helper_user_id_1, cup_helper_user_id_2, cup_helper_user_id_3, cup_helper_user_id_4, cup_helper_user_id_5];
        // All five values are read before a field is written, so a shorter array throws and leaves
        // the old lenders in place.
        set => (cup_helper_user_id_1, cup_helper_user_id_2, cup_helper_user_id_3, cup_helper_user_id_4, cup_helper_user_id_5) =
            (value[0], value[1], value[2], value[3], value[4]);
    }
}

[JsonSerializable]
public class CupHelperSettingData : SaveCupHelperSettingData
{
    public int user_id;
}

/// <summary>Whose footballers a club borrows for legend missions; 0 for an empty place.</summary>
[JsonSerializable]
public class SaveLegendHelperSettingData : IHelperSetting
{
    public int manual_mode;
    public int legend_helper_user_id_1, legend_helper_user_id_2, legend_helper_user_id_3, legend_helper_user_id_4, legend_helper_user_id_5;

    public int Mode { get => manual_mode; set => manual_mode = value; }

    public int[] Lenders
    {
        get =>
            [legend_helper_user_id_1, legend_helper_user_id_2, legend_helper_user_id_3, legend_helper_user_id_4, legend_helper_user_id_5];
        // Index 0 goes to the first place: [7, 0, 9, 0, 0] fills the first and third.
        set => (legend_helper_user_id_1, legend_helper_user_id_2, legend_helper_user_id_3,
            legend_helper_user_id_4, legend_helper_user_id_5) =
            (value[0], value[1], value[2], value[3], value[4]);
    }
}

[JsonSerializable]
public class LegendHelperSettingData : SaveLegendHelperSettingData
{
    public int user_id;
}
