namespace Zel;

/// <summary>Writes the match log to files, which the shipped game doesn't do.</summary>
public static class TextOut
{
    public static void write(string text, string fn) { }

    public static void read(string fn) { }

    /// <summary>Whether a table of that name lies in the documents.</summary>
    public static bool FileExist(string fn) => File.Exists(Path.Combine(Utility.GetDocumentPath(), fn + ".csv"));
}
