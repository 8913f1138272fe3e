using Zel.Engine;

namespace Zel.Match;

/// <summary>The murmur of the stands, as long as the stadium beside it stands and effects may be heard.</summary>
internal sealed class StandNoise : Component
{
    private const string Small = "82_crowd_S", Big = "83_crowd_L";

    private int? sound;

    protected override void OnFrame()
    {
        // A jingle brings its own crowd.
        if (Get<MatchStadium>() is { stadium: not null } ground && Sound.EnableSe && !Sound.IsPlayJingle())
            sound ??= World.Audio.Play(ground.isBigStadium ? Big : Small, loop: true);
        else Stop();
    }

    protected override void OnDestroy() => Stop();

    private void Stop()
    {
        if (sound is { } playing) World.Audio.Stop(playing);
        sound = null;
    }
}
