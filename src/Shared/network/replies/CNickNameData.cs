namespace Zel.Network;

/// <summary>A title that a club has earned.</summary>
[JsonSerializable]
public class CNickNameData
{
    public int id;
    public string nickname = "";
    public string created_at = "";
}
