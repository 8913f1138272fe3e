namespace Zel;

/// <summary>The beginning of a session.</summary>
[JsonSerializable]
public class LoginData
{
    public string session_id = "";
    public int user_id;
    public int domain_id;
}
