namespace Zel.Engine;

/// <summary>Sound by name. Every call may be made without a device; then nothing is heard.</summary>
public interface IAudio
{
    /// <summary>Makes a sound ready, so that it starts at once; false when it is missing.</summary>
    bool Load(string name) => true;

    /// <summary>Starts a sound and returns its number, 0 when it is missing.</summary>
    /// <param name="pitch">Its speed, too: at 2 it is an octave higher, and over in half the time.</param>
    int Play(string name, bool loop = false, float volume = 1, float pitch = 1);

    void Stop(int sound);

    bool IsPlaying(int sound);

    void SetVolume(int sound, float volume);

    /// <summary>Switches the ear: sounds go on, silently.</summary>
    bool IsMuted { get; set; }
}

public sealed class SilentAudio : IAudio
{
    public int Play(string name, bool loop = false, float volume = 1, float pitch = 1) => 0;
    public void Stop(int sound) { }
    public bool IsPlaying(int sound) => false;
    public void SetVolume(int sound, float volume) { }
    public bool IsMuted { get; set; }
}
