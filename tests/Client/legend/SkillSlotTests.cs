/*
 * Plays the skill slot and the legend's appearance in a stepped world and checks when they stop
 * and when they take input. The reel is pulled twice, once to spin and once to stop, and is then
 * watched frame by frame until the fade begins. Frame rate, direction, skipping and an empty place
 * are varied, since none of them may change the drawn skill or the pause.
 */
using Zel.Engine;
using Zel.Legend;

namespace Zel.Tests;

public class SkillSlotTests
{
    [Theory]
    [InlineData(30, false)]
    [InlineData(30, true)]
    [InlineData(144, false)]
    [InlineData(144, true)]
    [InlineData(60, false, 0)]
    [InlineData(60, true, 1)]
    public void The_reel_stands_on_the_drawn_skill_for_half_a_second_before_the_fade(
        int framesASecond, bool isSkipped, int placeWithoutSkill = -1)
    {
        var world = new GameStage().World;
        // The default of -1 excludes nothing, so all three places are drawn; otherwise the empty
        // place is left out, as it has no skill to stop on.
        foreach (var drawn in Enumerable.Range(0, 3).Except([placeWithoutSkill]))
        {
            world.LoadLevel("Skill slot");
            Step(.2f);
            var scene = world.Find<SkillSlotScene>()!;
            var (skills, reel) = (scene.Rehearsal!.Value.Circle.GetSkills(), scene.m_skillSlot.Reel);
            if (placeWithoutSkill >= 0) skills[placeWithoutSkill] = 0;
            scene.m_skillSlot.setSkillList(skills, skills[drawn]);
            reel.m_isDirFlag = drawn != 1;
            scene.OnPull();
            // Spins 1.5, 1.63 or 1.76 seconds, so that the stop is asked for at different
            // positions of the reel.
            Step(1.5f + drawn * .13f);
            Assert.True(reel.IsMoving);
            scene.OnPull();
            if (isSkipped) reel.skipProduction();

            var stood = 0f;
            for (var frame = 0; !scene.m_mainSlotGUI.IsFading; frame++, world.Step(1f / framesASecond))
            {
                // Starts again from 0 whenever the reel moves, so only the last unbroken stand
                // before the fade is measured.
                stood = reel.IsMoving ? 0 : stood + 1f / framesASecond;
                Assert.InRange(frame, 0, 3 * framesASecond);
            }
            Assert.InRange(stood, .5f, .7f);
            Assert.Equal((skills[drawn], 0), (scene.m_skillSlot.Centre.id, reel.GetY(reel.m_centerIndex)));
        }

        void Step(float seconds)
        {
            for (var frame = 0; frame < seconds * framesASecond; frame++) world.Step(1f / framesASecond);
        }
    }

    [Fact]
    public void The_appearance_takes_no_key_before_its_words_have_landed()
    {
        var (stage, ends) = (new GameStage(), 0);
        CLegendAppearanceScene.Show(LegendScheduleDataManager.AllData.First(visit => visit.manager_flg != 0), () => ends++);
        // Escape after 6 seconds does nothing, the one 1.2 seconds later ends the scene, and a
        // third must not end it again.
        foreach (var (seconds, expected) in ((float, int)[])[(6, 0), (1.2f, 1), (1, 1)])
        {
            stage.Wait(seconds);
            stage.Press(Key.Escape);
            Assert.Equal(expected, ends);
        }
        Assert.Empty(stage.Errors);
    }
}
