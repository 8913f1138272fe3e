/*
 * Steps a saved shot through its scene with a keeper's skill forced into the result, and waits for
 * a board that names it.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.Match.Player.SkillID;

namespace Zel.Tests;

public class NamedSaveTests
{
    /// <summary>Too rare to turn up among watched chances: against some attacks one kind of save stands in for another.</summary>
    [Theory]
    [InlineData("LtoC_GrounderCross", SuperSaving)]
    [InlineData("LtoC_Decoy", FinalWall)]
    public void A_save_is_named_that_stood_in_for_one_of_another_kind(string scene, Player.SkillID skill)
    {
        var (world, named) = (new World(new() { Resources = GameContent.Resources, Catalogue = new(typeof(Theme).Assembly) }), false);
        GameLayers.SetUp(world.Layers);
        Take.Read("saved")!.Open(world, scene);
        // Gives up after twelve seconds at 60 frames each.
        for (var frame = 0; frame < 60 * 12 && !named; frame++)
        {
            world.Step(1f / 60);
            // Written again in each frame, because the result exists only once the scene is there.
            world.Find<CutScene>()?.theResult?.keeperSkill = new(skill, PunchingSave, FinishPatternUtil.BASE_INTENSITY_RATIO);
            named = world.FindAll<ShowingParameterKai>().Any(board => board.showingSkill == skill);
        }
        Assert.True(named);
    }
}
