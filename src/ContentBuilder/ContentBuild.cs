using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>
/// Makes the folder that the game reads from the sources in the content folder: "resources", which ship with the game, and "bundles",
/// which the server hands out. What did not change since the last time is left alone.
/// </summary>
public sealed class ContentBuild(string content, string output)
{
    /// <summary>Younger than all that it was made from, as long as the output is up to date.</summary>
    public const string RecordName = "made.txt";

    private static readonly string Program =
        $"{typeof(ContentBuild).Module.ModuleVersionId} {ModelFile.Mark} {ClipFile.Mark} {AssetBundle.Mark}";

    private readonly Conversion conversion = new(content);
    private readonly ConcurrentDictionary<string, string> made = new();

    /// <summary>Brings the output up to date and says how many files it made. Of several at once, the others wait for the first.</summary>
    public int Run()
    {
        Directory.CreateDirectory(output);
        using var turn = WaitForTurn();
        var record = Path.Combine(output, RecordName);
        var before = File.Exists(record)
            ? File.ReadLines(record).Select(line => line.Split('\t')).ToDictionary(words => words[0], words => words[1])
            : [];
        var list = ContentList.Read(content);
        var count = 0;

        void Make(string target, IReadOnlyCollection<Source> sources, Action<string> make)
        {
            var state = State(sources);
            made[target] = state;
            var path = Path.Combine(output, target);
            if (before.GetValueOrDefault(target) == state && File.Exists(path)) return;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            make(path);
            Interlocked.Increment(ref count);
        }

        var files = list.Folders.SelectMany(folder => folder.Value.Select(source => (Target: $"resources/{folder.Key}/{source.Name}", Source: source)));
        Parallel.ForEach(files, file =>
            Make(file.Target, [file.Source], path => File.WriteAllBytes(path, conversion.Convert(file.Source.Path))));
        Parallel.ForEach(list.Bundles, bundle =>
            Make($"bundles/{bundle.Key}{AssetBundle.Extension}", bundle.Value, path =>
            {
                using var file = File.Create(path);
                AssetBundle.Write(file, [.. bundle.Value.Select(source => (source.Name, conversion.Convert(source.Path)))]);
            }));

        foreach (var gone in before.Keys.Except(made.Keys)) File.Delete(Path.Combine(output, gone));
        File.WriteAllLines(record, made.OrderBy(file => file.Key, StringComparer.Ordinal).Select(file => $"{file.Key}\t{file.Value}"));
        return count;
    }

    private FileStream WaitForTurn()
    {
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(output, ".lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(20);
            }
        }
    }

    /// <summary>Changes with the names, sizes and times of the sources, and with the program that converts them.</summary>
    private string State(IReadOnlyCollection<Source> sources)
    {
        var state = new StringBuilder(Program);
        foreach (var source in sources)
        {
            state.Append(source.Name);
            foreach (var path in conversion.Needs(source.Path).Prepend(source.Path))
            {
                var file = new FileInfo(path);
                state.Append(CultureInfo.InvariantCulture, $" {file.Length} {file.LastWriteTimeUtc.Ticks}");
            }
        }
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(state.ToString())), 0, 8);
    }
}
