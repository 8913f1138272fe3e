namespace Zel;

/// <summary>One text of the game in every language that the table holds.</summary>
public class TextData : DataBasis
{
    public string idnt = "";
    [NonSerialized] public string?[] labels = [];
}
