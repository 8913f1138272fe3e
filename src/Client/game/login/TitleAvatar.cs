namespace Zel;

/// <summary>A footballer of the title, as the campaign's bundle describes him.</summary>
[JsonSerializable]
internal sealed class TitleAvatar
{
    public int footballer_id;
    public int uniform_set_id;
    public int number;

    /// <summary>His own may be too serious for the day.</summary>
    public int mouth;

    /// <summary>The name of his movement.</summary>
    public string motion = "";
}
