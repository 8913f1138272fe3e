namespace Zel.DataBase;

/// <summary>What the registry needs of every table.</summary>
public interface IManagerBase
{
    string DatabaseName { get; }

    /// <summary>Version of the rows now held: 0 for an empty table and for one built from what ships with the game.</summary>
    int MasterVersion { get; }

    /// <summary>Why it could not be set up, and the row in which that shows.</summary>
    string Fault { get; }

    /// <summary>In the order of the table.</summary>
    IReadOnlyList<DataBasis> Rows { get; }

    bool Contains(int key);

    /// <summary>The key of the row at a place.</summary>
    string KeyAt(int place);

    /// <summary>Writes the table to its file on the device.</summary>
    void Save();

    /// <summary>
    /// Takes the table from its file; without a sound one nothing changes. Keys that only the shipped rows held before are still found.
    /// </summary>
    bool Load();

    void DeleteFile();

    void Clear();

    /// <summary>Builds the table from the copy that ships with the game.</summary>
    bool LocalSetup();

    /// <summary>Replaces the rows by those of a CSV text; a faulty one changes nothing.</summary>
    bool Setup(string text, int version);

    /// <summary>Derives again what the rows take from other tables.</summary>
    bool RepeatAfterSetup();
}
