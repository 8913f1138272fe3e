/*
 * Checks that a wait brings up the window with a tip when the match is in its first half, and in
 * its second half the plain window with an empty text.
 */
using Zel.Engine;

namespace Zel.Tests;

public sealed class TipsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_wait_brings_a_tip_but_not_in_the_second_half_of_a_match(bool is2ndHalf)
    {
        var stage = new GameStage();
        TipsDataManager.Instance.Reset();
        stage.World.Add(new("Match") { Components = { new HalfOfAMatch(is2ndHalf) } });
        var tips = stage.World.Add(TipsLayout.Create(delay: 0)).GetInChildren<Tips>()!;
        stage.Wait();
        Assert.Equal((is2ndHalf, !is2ndHalf), (tips.planeWindow.IsActive, tips.tipsWindow.IsActive));
        Assert.Equal(is2ndHalf, tips.tipsText.Text.Length == 0);
    }

    /// <summary>
    /// Gives Tips the half through ITwoHalves, without a real match.
    /// </summary>
    private sealed class HalfOfAMatch(bool isSecond) : Component, ITwoHalves
    {
        public bool is2ndHalf => isSecond;
    }
}
