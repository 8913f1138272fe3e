using Zel.Engine;

namespace Zel.Match;

/// <summary>The murmur of the stands, as long as the stadium beside it stands and effects may be heard.</summary>
internal sealed class StandNoise : Component
{
    private const string Small = "82_crowd_S", Big = "83_crowd_L", Chant = "84_chant_L";
    private const float ChantVolume = .6f, FadeTime = 2;

    private int? sound, chant;
    private float volume;

    /// <summary>The home side is ahead: on a large ground its supporters sing their song through, over the murmur.</summary>
    public bool IsSinging
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) volume = 0;
            else Stop(ref chant);
        }
    }

    private MatchStadium Ground => Get<MatchStadium>()!;

    protected override void OnFrame()
    {
        // A jingle brings its own crowd.
        if (Ground.stadium is null || !Sound.EnableSe || Sound.IsPlayJingle())
        {
            Stop();
            return;
        }
        sound ??= World.Audio.Play(Ground.isBigStadium ? Big : Small, loop: true);
        if (!IsSinging || !Ground.isBigStadium) return;
        chant ??= World.Audio.Play(Chant, volume: 0);
        volume = Math.Min(volume + ChantVolume * World.Delta / FadeTime, ChantVolume);
        World.Audio.SetVolume(chant.Value, volume);
    }

    protected override void OnDestroy() => Stop();

    private void Stop()
    {
        Stop(ref sound);
        Stop(ref chant);
    }

    private void Stop(ref int? sound)
    {
        if (sound is { } playing) World.Audio.Stop(playing);
        sound = null;
    }
}
