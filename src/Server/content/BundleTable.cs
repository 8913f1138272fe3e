namespace Zel.Server;

/// <summary>The table of bundles, which tells clients what to download.</summary>
internal static class BundleTable
{
    public const string Name = "assetbundles";

    /// <summary>Marks a bundle that clients shall forget.</summary>
    private const string Withdrawn = "-1";

    /// <summary>Marks one whose version clients can't remember: they take what they have.</summary>
    private const string Unversioned = "0";

    /// <summary>Writes the versions of the bundles that there are into the table.</summary>
    public static string FillVersions(string text, BundlePacker bundles)
    {
        var cells = CsvReader.Analyze(text) ?? throw new InvalidDataException($"{Name} is no table");
        var columns = Enumerable.Range(0, cells.GetLength(1)).ToArray();
        var versions = columns.Where(column => cells[0, column]!.EndsWith("_version", StringComparison.Ordinal)).ToArray();
        foreach (var line in Enumerable.Range(1, cells.GetLength(0) - 1))
        {
            foreach (var column in versions)
            {
                var archive = bundles.Get(cells[line, column - 1]!);
                if (archive == null) cells[line, column] = Withdrawn;
                else if (cells[line, column] != Unversioned) cells[line, column] = archive.Version.ToString(null, null);
            }
        }
        var lines = Enumerable.Range(0, cells.GetLength(0)).Select(line => string.Join(',', columns.Select(column => cells[line, column])));
        return string.Join('\n', lines) + '\n';
    }
}
