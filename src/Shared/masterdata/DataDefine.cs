namespace Zel.DataBase;

/// <summary>Where tables lie and which there are.</summary>
public static class DataDefine
{
    public const string RESOURCE_NAME = "DataBase/{0}.csv";
    public const string SAVE_NAME = "{0}.db";
    public const int LOCAL_MASTER_VERASION = 0;

    /// <summary>Reads a text that ships with the game, null when there is none.</summary>
    public static Func<string, string?> ReadResource { get; set; } = _ => null;
}
