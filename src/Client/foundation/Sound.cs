using System.Collections;
using Zel.Engine;

namespace Zel;

/// <summary>
/// The game's sounds on three channels: one piece of music, any number of effects, and one jingle, which silences new effects
/// while it lasts.
/// </summary>
public sealed class Sound : Component
{
    public const string Template = "Sound/SoundManager";

    private const int None = -1;
    private const float MusicVolume = .7f, MusicUnderFanfare = .1f, Variety = .05f;

    /// <summary>How much louder the music gets in a second when it returns.</summary>
    private const float ReturnPace = .6f;

    private readonly List<int> effects = [], fanfares = [];

    /// <summary>Its own: a match must not go differently because it is heard.</summary>
    private readonly Random dice = new(1);

    /// <summary>The frame in which each effect began last, by its id.</summary>
    private readonly Dictionary<int, int> beginnings = [];
    private int music, jingle;

    /// <summary>How loud the music is, and how much that changes in a second.</summary>
    private float loudness, pace;

    /// <summary>Whether music may play. Switching it on again starts nothing.</summary>
    public static bool EnableBgm
    {
        get;
        set
        {
            field = value;
            if (!value) player?.EndMusic();
        }
    } = true;

    /// <summary>Whether effects and new jingles may play.</summary>
    public static bool EnableSe
    {
        get;
        set
        {
            field = value;
            if (!value) player?.EndEffects();
        }
    } = true;

    /// <summary>All sounds are ready.</summary>
    public static bool IsSoundLoad => player?.isLoaded ?? false;

    /// <summary>
    /// Whether the manager's own ear is on. A scene that brings an ear of its own switches it off meanwhile; all is heard
    /// either way.
    /// </summary>
    public static bool AudioListner
    {
        get => GetInstance().m_isAutoAudioListner;
        set => GetInstance().m_isAutoAudioListner = value;
    }

    /// <summary>The names of the music, in the order of its ids; an empty one leaves a gap.</summary>
    public IReadOnlyList<string> bgmnameList { get; init; } = [];

    /// <summary>The names of effects and jingles, in the order of their ids.</summary>
    public IReadOnlyList<string> senameList { get; init; } = [];

    /// <summary>Effects that are heard again and again, and so never twice at quite the same pitch.</summary>
    public IReadOnlyList<string> VariedEffects { get; init; } = [];

    /// <summary>What has a tune of its own. The music goes on under it, but far softer.</summary>
    public IReadOnlyList<string> Fanfares { get; init; } = [];

    /// <summary>What is loaded so far, id for id.</summary>
    public string?[] bgmList { get; private set; } = [];

    public string?[] seList { get; private set; } = [];

    /// <summary>What was started last on each channel, -1 for nothing.</summary>
    public int curBgmId { get; private set; } = None;

    public int curSeId { get; private set; } = None;

    public int curJingleId { get; private set; } = None;

    private static Sound? player => Singleton<Sound>.Instance;
    private bool isLoaded, m_isAutoAudioListner = true;

    public static Sound GetInstance() => player ?? World.Current.Create(Template).Get<Sound>()!;

    public static void PlayBgm(string name) => PlayBgm(SearchId(name, GetInstance().bgmList));

    public static void PlayBgm(int id) => GetInstance().StartMusic(id, loop: true);

    public static void PlayBgmOnce(string name) => PlayBgmOnce(SearchId(name, GetInstance().bgmList));

    public static void PlayBgmOnce(int id) => GetInstance().StartMusic(id, loop: false);

    public static void StopBgm() => GetInstance().EndMusic();

    /// <summary>Lets the music die away. The next can begin at any time, at its full volume.</summary>
    public static void FadeBgm(float seconds) => GetInstance().FadeMusic(seconds);

    public static bool IsPlayBgm() => GetInstance() is var sound && sound.World.Audio.IsPlaying(sound.music);

    public static void PlaySe(string name, float volume = 1, float pitch = 1) =>
        GetInstance().StartEffect(FindEffect(name), volume, pitch);

    public static void PlaySe(int id) => GetInstance().StartEffect(id);

    public static void StopSe() => GetInstance().EndEffects();

    public static bool IsPlaySe() => GetInstance() is var sound && sound.effects.Exists(sound.World.Audio.IsPlaying);

    public static void PlayJingle(string name) => PlayJingle(FindEffect(name));

    public static void PlayJingle(int id) => GetInstance().StartJingle(id);

    public static void StopJingle() => GetInstance().EndJingle();

    public static bool IsPlayJingle() => GetInstance() is var sound && sound.World.Audio.IsPlaying(sound.jingle);

    /// <summary>The place of a sound in a list, -1 when it is not there.</summary>
    public static int SearchId(string name, string?[] clips) => Array.IndexOf(clips, name);

    /// <summary>Loads all sounds, one each frame.</summary>
    public static IEnumerator SetupSound()
    {
        var sound = GetInstance();
        yield return sound.Load(sound.bgmnameList, sound.bgmList = new string?[sound.bgmnameList.Count]);
        yield return sound.Load(sound.senameList, sound.seList = new string?[sound.senameList.Count]);
        sound.isLoaded = true;
    }

    protected override void OnCreate() => Singleton<Sound>.Claim(this);

    protected override void OnFrame()
    {
        if (curJingleId != None && !World.Audio.IsPlaying(jingle)) curJingleId = None;
        MoveVolume();
    }

    private static int FindEffect(string name)
    {
        var sound = GetInstance();
        if (!sound.senameList.Contains(name)) Debug.LogError($"There is no effect \"{name}\".");
        return SearchId(name, sound.seList);
    }

    private IEnumerator Load(IReadOnlyList<string> names, string?[] clips)
    {
        for (var i = 0; i < clips.Length; i++)
        {
            if (names[i].Length > 0 && World.Audio.Load(names[i])) clips[i] = names[i];
            yield return null;
        }
    }

    private void StartMusic(int id, bool loop)
    {
        if (id == None || !EnableBgm || bgmList[id] is not { } name) return;
        curBgmId = id;
        World.Audio.Stop(music);
        (loudness, pace) = (LoudestMusic(), ReturnPace);
        music = World.Audio.Play(name, loop, loudness);
    }

    private void StartEffect(int id, float volume = 1, float pitch = 1)
    {
        if (id == None || !EnableSe || curJingleId != None || seList[id] is not { } name) return;
        // Asked for twice at once, by two loads or by a button in a button, it would only be louder.
        if (beginnings.TryGetValue(id, out var frame) && World.Frame - frame <= 1) return;
        (curSeId, beginnings[id]) = (id, World.Frame);
        effects.RemoveAll(sound => !World.Audio.IsPlaying(sound));
        if (VariedEffects.Contains(name)) pitch *= 1 + Variety * (2 * dice.NextSingle() - 1);
        effects.Add(Start(name, volume, pitch));
    }

    private void StartJingle(int id)
    {
        if (id == None || !EnableSe || seList[id] is not { } name) return;
        curJingleId = id;
        World.Audio.Stop(jingle);
        jingle = Start(name);
    }

    private int Start(string name, float volume = 1, float pitch = 1)
    {
        var sound = World.Audio.Play(name, loop: false, volume, pitch);
        if (!Fanfares.Contains(name)) return sound;
        fanfares.Add(sound);
        // The next frame may be a new scene's first, which takes long to draw.
        MoveVolume();
        return sound;
    }

    private float LoudestMusic()
    {
        if (fanfares.Count > 0) fanfares.RemoveAll(sound => !World.Audio.IsPlaying(sound));
        return fanfares.Count > 0 ? MusicUnderFanfare : MusicVolume;
    }

    /// <summary>Music steps back at once, and returns slowly. What dies away never comes back up.</summary>
    private void MoveVolume()
    {
        var next = Math.Clamp(loudness + pace * World.Delta, 0, LoudestMusic());
        if (next == loudness) return;
        World.Audio.SetVolume(music, loudness = next);
        if (next == 0) EndMusic();
    }

    private void EndMusic() => World.Audio.Stop(music);

    private void FadeMusic(float seconds) => pace = -loudness / seconds;

    private void EndEffects()
    {
        foreach (var sound in effects) World.Audio.Stop(sound);
        effects.Clear();
        beginnings.Clear();
    }

    private void EndJingle()
    {
        World.Audio.Stop(jingle);
        curJingleId = None;
    }
}
