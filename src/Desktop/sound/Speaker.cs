using System.Runtime.InteropServices;
using Raylib_cs;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// Plays sounds on a thread of its own, so that neither has to wait for the other: loading a level never makes the music stumble.
/// Without a device nothing sounds, and the game goes on.
/// </summary>
internal sealed unsafe partial class Speaker : IAudio, IDisposable
{
    private const string Folder = "Audio/", Ending = ".ogg";
    private const int Pause = 8, BufferFrames = 4096;

    /// <summary>How far a volume moves in a round: a jump clicks, and so does a sound that breaks off.</summary>
    private const float Glide = .07f;

    /// <summary>How many milliseconds late a sound may end, and how many the device may take to close.</summary>
    private const int LongestDelay = 10_000, LongestEnd = 1_000;

    /// <summary>
    /// The size in bytes up to which a file is unpacked whole. A stream that doesn't loop stops when its end is read, up to two buffers
    /// before that is heard: nothing was left of the ball's touch. What is larger has faded by then, and takes long to unpack.
    /// </summary>
    private const int LargestWhole = 30_000;

    private sealed class Voice
    {
        public required string Name;
        public required bool Loops;
        public required float Volume, Pitch;

        /// <summary>The volume that it has reached.</summary>
        public required float Heard;
        public bool IsEnding, HasBegun;
        public int TimeLeft;
        public Raylib_cs.Sound Whole;

        /// <summary>What the music reads on in; null when the sound was unpacked whole.</summary>
        public byte[]? File;
        public Music Music;
    }

    private readonly IResources resources;
    private readonly Dictionary<string, bool> known = [];
    private readonly Dictionary<int, Voice> voices = [];                // locked by both threads
    private readonly List<(int Number, Voice Voice)> round = [];
    private readonly Thread thread;
    private int last;
    private volatile bool isEnding, isSilent, isMuted;

    public Speaker(IResources resources)
    {
        this.resources = resources;
        thread = new(Work) { IsBackground = true, Name = "Sound" };
        thread.Start();
    }

    public bool IsMuted
    {
        get => isMuted;
        set => isMuted = value;
    }

    public bool Load(string name)
    {
        if (known.TryGetValue(name, out var exists)) return exists;
        using var file = resources.Open(Folder + name + Ending);
        return known[name] = file is not null;
    }

    public int Play(string name, bool loop = false, float volume = 1, float pitch = 1)
    {
        if (isSilent || !Load(name)) return 0;
        lock (voices) voices[++last] = new() { Name = name, Loops = loop, Volume = volume, Heard = volume, Pitch = pitch };
        return last;
    }

    public void Stop(int sound)
    {
        lock (voices)
            if (voices.TryGetValue(sound, out var voice))
                voice.IsEnding = true;
    }

    public bool IsPlaying(int sound)
    {
        lock (voices) return voices.TryGetValue(sound, out var voice) && !voice.IsEnding;
    }

    public void SetVolume(int sound, float volume)
    {
        lock (voices)
            if (voices.TryGetValue(sound, out var voice))
                voice.Volume = volume;
    }

    public void Dispose()
    {
        lock (voices)
            foreach (var voice in voices.Values)
                voice.IsEnding = true;
        isEnding = true;
        // The device never closes when the system's sound service was started anew meanwhile.
        thread.Join(LongestEnd);
    }

    private void Work()
    {
        if (!Open())
        {
            isSilent = true;
            lock (voices) voices.Clear();
            Console.WriteLine("No sound: there is no device to play it on.");
            return;
        }
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        while (!isEnding || round.Count > 0)
        {
            round.Clear();
            Raylib.SetMasterVolume(isMuted ? 0 : 1);
            lock (voices)
                foreach (var (number, voice) in voices)
                    round.Add((number, voice));
            foreach (var (number, voice) in round)
            {
                if (Continue(voice)) continue;
                if (voice.File is not null) Raylib.UnloadMusicStream(voice.Music);
                else if (voice.HasBegun) Raylib.UnloadSound(voice.Whole);
                lock (voices) voices.Remove(number);
            }
            Thread.Sleep(Pause);
        }
        Raylib.CloseAudioDevice();
    }

    /// <summary>Starts a voice or feeds it; false when it has ended.</summary>
    private bool Continue(Voice voice)
    {
        if (!voice.HasBegun && (voice.IsEnding || !(voice.HasBegun = Begin(voice)))) return false;
        voice.Heard += Math.Clamp((voice.IsEnding ? 0 : voice.Volume) - voice.Heard, -Glide, Glide);
        if (voice.IsEnding && voice.Heard <= 0) return false;
        // On a device that has gone no sound comes to its end, and all would pile up. A clock would go on while the computer sleeps.
        if (!voice.Loops && (voice.TimeLeft -= Pause) <= 0) return false;
        if (voice.File is null)
        {
            Raylib.SetSoundVolume(voice.Whole, voice.Heard);
            return Raylib.IsSoundPlaying(voice.Whole);
        }
        Raylib.SetMusicVolume(voice.Music, voice.Heard);
        Raylib.UpdateMusicStream(voice.Music);
        return Raylib.IsMusicStreamPlaying(voice.Music);
    }

    private bool Begin(Voice voice)
    {
        using var file = resources.Open(Folder + voice.Name + Ending);
        if (file is null) return false;
        // The library reads on in it while music plays, so it may not move.
        var bytes = GC.AllocateUninitializedArray<byte>((int)file.Length, pinned: true);
        file.ReadExactly(bytes);
        // The library repeats nothing that was unpacked whole.
        return bytes.Length <= LargestWhole && !voice.Loops ? BeginWhole(voice, bytes) : BeginMusic(voice, bytes);
    }

    private static bool BeginWhole(Voice voice, byte[] file)
    {
        var wave = Raylib.LoadWaveFromMemory(Ending, file);
        var whole = voice.Whole = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        if (!Raylib.IsSoundValid(whole)) return false;
        voice.TimeLeft = (int)(whole.FrameCount * 1000L / whole.Stream.SampleRate) + LongestDelay;
        Raylib.SetSoundVolume(whole, voice.Heard);
        Raylib.SetSoundPitch(whole, voice.Pitch);
        Raylib.PlaySound(whole);
        return true;
    }

    private static bool BeginMusic(Voice voice, byte[] file)
    {
        using var kind = Ending.ToUtf8Buffer();
        var music = Raylib.LoadMusicStreamFromMemory(kind.AsPointer(), (byte*)Marshal.UnsafeAddrOfPinnedArrayElement(file, 0), file.Length);
        if (!Raylib.IsMusicValid(music)) return false;
        music.Looping = voice.Loops;
        (voice.Music, voice.File) = (music, file);
        voice.TimeLeft = (int)(Raylib.GetMusicTimeLength(music) * 1000) + LongestDelay;
        Raylib.SetMusicPitch(music, voice.Pitch);
        Raylib.PlayMusicStream(music);
        return true;
    }

    private static bool Open()
    {
        KeepQuiet();
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady();
    }

    /// <summary>Keeps the system's sound library from writing a page about a missing device.</summary>
    private static void KeepQuiet()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another library plays the sounds then.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }
}
