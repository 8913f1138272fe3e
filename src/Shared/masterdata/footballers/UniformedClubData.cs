/*
 * Turns the flat kit columns of a club row into two uniform objects, one for field players and one
 * for the keeper. The field_ and keeper_ columns mirror each other, and AfterSetup copies each set
 * into its own object. Read the uniforms only after AfterSetup; before it they hold nothing from
 * the row.
 */
namespace Zel;

/// <summary>A club of the tables with its two kits.</summary>
public abstract class UniformedClubData : DataBasis
{
    public int id;
    public string name = "";
    public string description = "";
    public int emblem_id;

    public PlayerAvatarType field_player_type;
    public int field_shirt_id, field_shirt_color_id;
    public int field_pants_id, field_pants_color_id;
    public int field_socks_id, field_socks_color_id;
    public int field_shoes_id, field_shoes_color_id;
    public int field_gloves_id, field_gloves_color_id;
    public int field_number_id;

    public PlayerAvatarType keeper_player_type;
    public int keeper_shirt_id, keeper_shirt_color_id;
    public int keeper_pants_id, keeper_pants_color_id;
    public int keeper_socks_id, keeper_socks_color_id;
    public int keeper_shoes_id, keeper_shoes_color_id;
    public int keeper_gloves_id, keeper_gloves_color_id;
    public int keeper_number_id;

    /// <summary>
    /// Derived from the columns, not a column itself, hence NonSerialized; the initial object keeps
    /// it from being null before AfterSetup.
    /// </summary>
    [NonSerialized] public UniformAvatarInfomation field_uniform = new();
    [NonSerialized] public UniformAvatarInfomation keeper_uniform = new();

    /// <summary>
    /// Replaces both uniforms instead of filling the old ones, so a reference taken earlier keeps
    /// the former values. A new kit column needs a line in the matching initializer, or the uniform
    /// keeps its default.
    /// </summary>
    public override void AfterSetup()
    {
        field_uniform = new UniformAvatarInfomation
        {
            player_type = field_player_type,
            shirt_id = field_shirt_id,
            shirt_color_id = field_shirt_color_id,
            pants_id = field_pants_id,
            pants_color_id = field_pants_color_id,
            socks_id = field_socks_id,
            socks_color_id = field_socks_color_id,
            shoes_id = field_shoes_id,
            shoes_color_id = field_shoes_color_id,
            gloves_id = field_gloves_id,
            gloves_color_id = field_gloves_color_id,
            number_id = field_number_id,
        };
        // Same fields as above, but each must come from a keeper_ column.
        keeper_uniform = new UniformAvatarInfomation
        {
            player_type = keeper_player_type,
            shirt_id = keeper_shirt_id,
            shirt_color_id = keeper_shirt_color_id,
            pants_id = keeper_pants_id,
            pants_color_id = keeper_pants_color_id,
            socks_id = keeper_socks_id,
            socks_color_id = keeper_socks_color_id,
            shoes_id = keeper_shoes_id,
            shoes_color_id = keeper_shoes_color_id,
            gloves_id = keeper_gloves_id,
            gloves_color_id = keeper_gloves_color_id,
            number_id = keeper_number_id,
        };
    }
}
