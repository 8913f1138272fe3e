/*
 * Checks how music, effects and jingles make way for each other, against a Player that only notes
 * what sounds. The constructor steps the world until the sounds are loaded and turns both switches
 * on, since Sound keeps its state statically. A test ends a sound by taking its name out of
 * Sounding. Sound notices this, and moves its fades on, in the next world.Step.
 */
using Zel.Engine;

namespace Zel.Tests;

public class SoundTests
{
    private readonly Player audio = new();
    private readonly World world;

    public SoundTests()
    {
        world = new(new() { Audio = audio, Catalogue = new(typeof(Sound).Assembly) });
        // This request comes before the sounds are loaded and must come to nothing: the list is
        // still empty after loading.
        Sound.PlayBgm("02_shiai_tyu");
        Sound.GetInstance().Run(Sound.SetupSound());
        while (!Sound.IsSoundLoad) world.Step(.02f);
        Sound.EnableBgm = Sound.EnableSe = true;
        Assert.Empty(audio.Sounding);
    }

    [Fact]
    public void A_jingle_silences_new_effects_until_it_ends()
    {
        Sound.PlaySe("13_button");
        Sound.PlaySe("13_button");
        // Twice at once would only be louder.
        Sound.PlayJingle("08_levelup");
        Sound.PlaySe("26_suuti");
        // The second button was dropped as a duplicate and "26_suuti" because the jingle was
        // sounding.
        Assert.Equal(["13_button", "08_levelup"], audio.Sounding);
        audio.Sounding.Remove("08_levelup");
        world.Step(.02f);
        Sound.PlaySe("26_suuti");
        // An unknown name is passed over without an exception.
        Sound.PlaySe("nothing like this");
        Assert.Equal(["13_button", "26_suuti"], audio.Sounding);
    }

    [Fact]
    public void New_music_replaces_the_old_and_the_switch_stops_it()
    {
        Sound.PlayBgm("04_tujyou");
        Sound.PlayBgm("05_syouri");
        Assert.Equal(["05_syouri"], audio.Sounding);
        Sound.EnableBgm = false;
        // Turning the switch back on doesn't bring the stopped music back.
        Sound.EnableBgm = true;
        Assert.Empty(audio.Sounding);
        Sound.PlayBgmOnce("06_haiboku");
        Assert.True(Sound.IsPlayBgm());
    }

    [Fact]
    public void Music_that_fades_makes_way_for_the_next_at_any_time()
    {
        Sound.PlayBgm("05_syouri");
        Sound.FadeBgm(.1f);
        world.Step(.05f);
        // Full volume is .7, so this shows a fade that has begun and not yet ended.
        Assert.InRange(audio.Volume, .1f, .6f);
        Sound.PlayBgm("04_tujyou");
        // These steps make .25 seconds, well past the fade of .1, which must end the old music and
        // spare the new.
        for (var i = 0; i < 5; i++) world.Step(.05f);
        Assert.Equal(["04_tujyou"], audio.Sounding);
        Sound.FadeBgm(.1f);
        for (var i = 0; i < 5; i++) world.Step(.05f);
        Assert.False(Sound.IsPlayBgm());
    }

    [Fact]
    public void Music_steps_back_for_as_long_as_a_fanfare_sounds_and_returns_slowly()
    {
        Sound.PlayBgm("04_tujyou");
        Sound.PlaySe("11_syoukaku");
        Sound.PlayJingle("08_levelup");
        world.Step(.02f);
        Assert.Equal(.1f, audio.Volume);
        audio.Sounding.Remove("08_levelup");
        // The effect alone still holds the music down, and music that starts meanwhile has to
        // begin just as quietly.
        Sound.PlayBgm("02_shiai_tyu");
        world.Step(.02f);
        Assert.Equal(.1f, audio.Volume);
        Sound.StopSe();
        world.Step(.02f);
        // One step raises the volume only a little; the 60 steps below, 1.2 seconds, are enough
        // for the way back to .7.
        Assert.InRange(audio.Volume, .1001f, .2f);
        for (var i = 0; i < 60; i++) world.Step(.02f);
        Assert.Equal(.7f, audio.Volume);
        // What dies away doesn't come back up.
        Sound.PlaySe("62_goal");
        world.Step(.02f);
        // The fade starts from the lowered .1. The end of the effect would normally raise the
        // volume, but must not do so during a fade.
        Sound.FadeBgm(1);
        Sound.StopSe();
        world.Step(.02f);
        Assert.InRange(audio.Volume, .01f, .0999f);
    }

    [Fact]
    public void The_switch_of_effects_stops_them_but_no_jingle()
    {
        Sound.PlaySe("13_button");
        Sound.PlaySe("13_button");
        Sound.PlayJingle("08_levelup");
        Sound.EnableSe = false;
        // With effects off a new jingle isn't started either, while the one already sounding goes
        // on.
        Sound.PlayJingle("62_goal");
        Assert.Equal(["08_levelup"], audio.Sounding);
        Sound.EnableSe = true;
    }

    private sealed class Player : IAudio
    {
        /// <summary>
        /// The list already has one entry, so the first sound gets the number 1 and 0 is never
        /// given out. A number is the index of its name.
        /// </summary>
        private readonly List<string> started = [""];

        public readonly List<string> Sounding = [];

        /// <summary>The music's.</summary>
        public float Volume { get; private set; }

        public bool IsMuted { get; set; }

        public int Play(string name, bool loop, float volume, float pitch)
        {
            Sounding.Add(name);
            started.Add(name);
            // Only music loops, so the volume of effects and jingles is not noted.
            if (loop) Volume = volume;
            return started.Count - 1;
        }

        /// <summary>
        /// Sounds are told apart by name only: of two with the same name the first in the list
        /// goes.
        /// </summary>
        public void Stop(int sound) => Sounding.Remove(started[sound]);

        public bool IsPlaying(int sound) => Sounding.Contains(started[sound]);

        public void SetVolume(int sound, float volume) => Volume = volume;
    }
}
