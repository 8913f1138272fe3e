namespace Zel;

/// <summary>The legend club of a match.</summary>
public class LegendClubData
{
    public int id;
    public string name = "";
    public string description = "";
    public int level;
    public int emblem_id;
    public UniformAvatarInfomation field_uniform = new();
    public UniformAvatarInfomation keeper_uniform = new();
    public int footballer_id1, footballer_id2, footballer_id3, footballer_id4, footballer_id5;
    public int footballer_id6, footballer_id7, footballer_id8, footballer_id9, footballer_id10;
    public int footballer_id_keeper;
}
