namespace Zel;

/// <summary>The look of a kit: design and colour of each piece.</summary>
[JsonSerializable]
public class UniformAvatarInfomation
{
    public PlayerAvatarType player_type;
    public int shirt_id, shirt_color_id;
    public int pants_id, pants_color_id;
    public int socks_id, socks_color_id;
    public int shoes_id, shoes_color_id;
    public int gloves_id, gloves_color_id;
    public int number_id;

    public UniformAvatarInfomation Clone() => (UniformAvatarInfomation)MemberwiseClone();
}
