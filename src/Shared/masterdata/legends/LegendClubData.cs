/*
 * Carries the legend club that a match is played against: its eleven, its kits and its power.
 * LegendScheduleData.SetUpLegendClubData fills in the names, footballers and finished kits for a
 * visit, whereas a club described by separate kit ids needs SetUpUniform to build them. The power
 * stays 0 until GetLegendCorrection is called, which needs all eleven footballer ids in place.
 */
namespace Zel;

/// <summary>The legend club of a match.</summary>
public class LegendClubData
{
    public int id;
    public string name = "";
    public string description = "";
    public int level;
    public int emblem_id;
    /// <summary>
    /// For a visiting club these two are the schedule's own objects, so changing one in place would
    /// change the schedule's kit too.
    /// </summary>
    public UniformAvatarInfomation field_uniform = new();
    public UniformAvatarInfomation keeper_uniform = new();
    public int footballer_id1, footballer_id2, footballer_id3, footballer_id4, footballer_id5;
    public int footballer_id6, footballer_id7, footballer_id8, footballer_id9, footballer_id10;
    /// <summary>
    /// Kept out of GetFieldPlayers because the keeper is rated by LegendPower.OfKeeper, not as a
    /// field player.
    /// </summary>
    public int footballer_id_keeper;

    /// <summary>For a club that is dressed piece by piece; that of a visit brings its kits ready made.</summary>
    public PlayerAvatarType field_player_type;
    public int field_shirt_id, field_shirt_color_id, field_pants_id, field_pants_color_id, field_socks_id, field_socks_color_id;
    public int field_shoes_id, field_shoes_color_id, field_gloves_id, field_gloves_color_id, field_number_id;
    public PlayerAvatarType keeper_player_type;
    public int keeper_shirt_id, keeper_shirt_color_id, keeper_pants_id, keeper_pants_color_id, keeper_socks_id, keeper_socks_color_id;
    public int keeper_shoes_id, keeper_shoes_color_id, keeper_gloves_id, keeper_gloves_color_id, keeper_number_id;

    /// <summary>The power of its eleven as the tables have them.</summary>
    public int LegendPlayerPow;

    /// <summary>By their places on the pitch.</summary>
    public int[] GetFieldPlayers() =>
    [
        footballer_id1, footballer_id2, footballer_id3, footballer_id4, footballer_id5,
        footballer_id6, footballer_id7, footballer_id8, footballer_id9, footballer_id10,
    ];

    /// <summary>
    /// Builds both kits from the separate ids, which must be set first. It replaces whatever kits
    /// were there, so on a visiting club, whose separate ids are not filled in, it would discard
    /// the ready-made ones.
    /// </summary>
    public void SetUpUniform()
    {
        // A new object rather than an edit of the old one, which may be shared with a schedule.
        field_uniform = new()
        {
            player_type = field_player_type, shirt_id = field_shirt_id, shirt_color_id = field_shirt_color_id,
            pants_id = field_pants_id, pants_color_id = field_pants_color_id, socks_id = field_socks_id,
            socks_color_id = field_socks_color_id, shoes_id = field_shoes_id, shoes_color_id = field_shoes_color_id,
            gloves_id = field_gloves_id, gloves_color_id = field_gloves_color_id, number_id = field_number_id,
        };
        keeper_uniform = new()
        {
            player_type = keeper_player_type, shirt_id = keeper_shirt_id, shirt_color_id = keeper_shirt_color_id,
            pants_id = keeper_pants_id, pants_color_id = keeper_pants_color_id, socks_id = keeper_socks_id,
            socks_color_id = keeper_socks_color_id, shoes_id = keeper_shoes_id, shoes_color_id = keeper_shoes_color_id,
            gloves_id = keeper_gloves_id, gloves_color_id = keeper_gloves_color_id, number_id = keeper_number_id,
        };
    }

    /// <summary>Works out <see cref="LegendPlayerPow"/>.</summary>
    public void GetLegendCorrection() => LegendPlayerPow =
        GetFieldPlayers().Sum(id => LegendPower.OfFieldPlayer(PcFootballerDataManager.Get(id)).Sum())
        + LegendPower.OfKeeper(PcFootballerDataManager.Get(footballer_id_keeper)).Sum();
}
