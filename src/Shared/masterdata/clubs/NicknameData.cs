namespace Zel;

/// <summary>A piece of a title earned in legend missions.</summary>
public class NicknameData : DataBasis
{
    public int id;
    public int nickname_type;
    public string text = "";
}
