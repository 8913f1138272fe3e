using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Stands in for the speaker, and knows what it was asked for. A sound is over at once unless it repeats.</summary>
public sealed class Ear : IAudio
{
    private readonly Dictionary<int, string> loops = [];
    private int last;

    /// <summary>All that was started, in its order.</summary>
    public List<string> Heard { get; } = [];

    public IReadOnlyCollection<string> Sounding => loops.Values;

    public bool IsMuted { get; set; }

    public int Play(string name, bool loop = false, float volume = 1, float pitch = 1)
    {
        Heard.Add(name);
        last++;
        if (loop) loops[last] = name;
        return last;
    }

    public void Stop(int sound) => loops.Remove(sound);

    public bool IsPlaying(int sound) => loops.ContainsKey(sound);

    public void SetVolume(int sound, float volume)
    {
    }
}
