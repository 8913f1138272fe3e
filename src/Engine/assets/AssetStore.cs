using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text;

namespace Zel.Engine;

/// <summary>
/// Finds things by name. As long as something is in use, asking for it again gives the same object, also through another store
/// of the same files, so that it is in memory and on the graphics card once.
/// </summary>
public abstract class AssetStore : IResources
{
    private static readonly ConcurrentDictionary<string, WeakReference<object>> InUse = new();

    /// <summary>Figures hold single clips: each keeps its file in use, or that would be read again after every collection.</summary>
    private static readonly ConditionalWeakTable<Clip, IReadOnlyList<Clip>> FileOf = [];

    /// <summary>Tells apart the files of different stores and of different times.</summary>
    protected abstract string Identity { get; }

    protected abstract byte[]? Read(string file);

    /// <summary>Its files can be read as long as the game runs.</summary>
    protected virtual bool IsLasting => false;

    /// <summary>A model or its movements were asked for and are not there.</summary>
    protected virtual void OnMissing(string file) { }

    public string? Text(string name) => First(name, "", ".txt", ".csv", ".json") is { } file ? Encoding.UTF8.GetString(file) : null;

    public Texture? Texture(string name)
    {
        return Share(name + ".png",
            () => IsLasting ? Engine.Texture.Decode(name, Read) : Read() is { } file ? Engine.Texture.Decode(name, file) : null);

        byte[]? Read() => First(name, ".png", ".webp", ".jpg");
    }

    public Model? Model(string name) => Share(name + ModelFile.Extension, () => Load(name + ModelFile.Extension, ModelFile.Read));

    public IReadOnlyList<Clip> Clips(string name) => Share(name + ClipFile.Extension, () =>
    {
        var clips = Load(name + ClipFile.Extension, ClipFile.Read);
        foreach (var clip in clips ?? []) FileOf.Add(clip, clips!);
        return clips;
    }) ?? [];

    public Stream? Open(string file) => Read(file) is { } bytes ? new MemoryStream(bytes, writable: false) : null;

    private byte[]? First(string name, params ReadOnlySpan<string> endings)
    {
        foreach (var ending in endings)
        {
            if (Read(name + ending) is { } file) return file;
        }
        return null;
    }

    private T? Load<T>(string file, Func<Stream, T> read) where T : class
    {
        try
        {
            if (Open(file) is { } stream) return read(stream);
            OnMissing(file);
            return null;
        }
        catch (Exception error) when (error is InvalidDataException or EndOfStreamException or ArgumentException)
        {
            Console.Error.WriteLine($"{file} can't be used: {error.Message}");
            return null;
        }
    }

    private T? Share<T>(string file, Func<T?> load) where T : class
    {
        var key = $"{Identity}|{file}";
        if (InUse.TryGetValue(key, out var reference) && reference.TryGetTarget(out var known)) return (T)known;
        if (load() is not { } loaded) return null;
        InUse[key] = new WeakReference<object>(loaded);
        return loaded;
    }
}
