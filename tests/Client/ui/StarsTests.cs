/*
 * Watches the stars' key leave its resting value while they come and return to it, by time or
 * within one frame of a press, after which the version has to stand still.
 */
namespace Zel.Tests;

public class StarsTests
{
    private readonly GameStage stage = new();
    private readonly Stars stars = new() { Rarity = 5 };

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Come_one_by_one_until_all_are_there_or_the_player_clicks(bool clicks)
    {
        var rest = stars.Key;
        stage.World.Add(new("Stars") { Components = { stars } });
        stage.Wait(.1f);
        Assert.NotEqual(rest, stars.Key);
        if (clicks) stage.World.Input.Press();
        stage.Wait(clicks ? GameStage.Frame : .4f);
        Assert.Equal(rest, stars.Key);
        var version = stars.Version;
        stage.Wait(.5f);
        Assert.Equal(version, stars.Version);
    }
}
