/*
 * Describes a kit as pairs of design and colour ids plus a number design. UniformItemSet fills it
 * in, setting the player type from the shirt and then letting each piece write itself.
 */
namespace Zel;

/// <summary>How a kit looks: design and colour of each piece, and the design of the shirt numbers.</summary>
[JsonSerializable]
public class UniformAvatarInfomation
{
    /// <summary>
    /// Left at FieldPlayer, which is 0, unless a constructor argument, a copy or an item set
    /// changes it.
    /// </summary>
    public PlayerAvatarType player_type;
    public int shirt_id, shirt_color_id;
    public int pants_id, pants_color_id;
    public int socks_id, socks_color_id;
    public int shoes_id, shoes_color_id;
    public int gloves_id, gloves_color_id;
    public int number_id;

    public UniformAvatarInfomation()
    {
    }

    public UniformAvatarInfomation(PlayerAvatarType type) => player_type = type;

    /// <summary>
    /// Writes into the existing object, including the player type, so a goalkeeper's look copied
    /// onto a field player's turns that one into a goalkeeper's.
    /// </summary>
    public void CopyFrom(UniformAvatarInfomation src)
    {
        player_type = src.player_type;
        (shirt_id, shirt_color_id) = (src.shirt_id, src.shirt_color_id);
        (pants_id, pants_color_id) = (src.pants_id, src.pants_color_id);
        (socks_id, socks_color_id) = (src.socks_id, src.socks_color_id);
        (shoes_id, shoes_color_id) = (src.shoes_id, src.shoes_color_id);
        (gloves_id, gloves_color_id) = (src.gloves_id, src.gloves_color_id);
        number_id = src.number_id;
    }

    public UniformAvatarInfomation Clone() => (UniformAvatarInfomation)MemberwiseClone();
}
