namespace Zel.DataBase;

/// <summary>What the registry needs of every table.</summary>
public interface IManagerBase
{
    string DatabaseName { get; }

    /// <summary>Version of the rows now held: 0 for an empty table and for one built from what ships with the game.</summary>
    int MasterVersion { get; }

    void Clear();

    bool LocalSetup();

    bool Setup(string text, int version);

    /// <summary>Derives again what the rows take from other tables.</summary>
    bool RepeatAfterSetup();
}
