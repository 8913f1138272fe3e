using System.Collections.Concurrent;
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

        var files = list.Folders
            .SelectMany(folder => folder.Value.Select(source =>
                (Target: $"resources/{folder.Key}/{source.Name}".Replace("/./", "/"), Source: source)));
        Parallel.ForEach(files, file =>
            Make(file.Target, [file.Source], path => File.WriteAllBytes(path, file.Source.Make())));
        var drawn = list.Bundles.Values.SelectMany(sources => sources).OfType<DrawnSource>().DistinctBy(source => source.Name);
        Parallel.ForEach(drawn, source => Make(PictureOf(source), [source], path => File.WriteAllBytes(path, source.Make())));
        Parallel.ForEach(list.Bundles, bundle =>
            Make($"bundles/{bundle.Key}{AssetBundle.Extension}", bundle.Value, path =>
            {
                using var file = File.Create(path);
                AssetBundle.Write(file, [.. bundle.Value.Select(source =>
                    (source.Name, source is DrawnSource ? File.ReadAllBytes(Path.Combine(output, PictureOf(source))) : source.Make()))]);
            }));

        foreach (var gone in before.Keys.Except(made.Keys)) File.Delete(Path.Combine(output, gone));
        File.WriteAllLines(record, made.OrderBy(file => file.Key, StringComparer.Ordinal).Select(file => $"{file.Key}\t{file.Value}"));
        return count;
    }

    private static string PictureOf(Source source) => $"pictures/{source.Name}";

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

    private static string State(IEnumerable<Source> sources)
    {
        var state = string.Join('\n', sources.Select(source => source.State()).Prepend(Program));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(state)), 0, 8);
    }
}
