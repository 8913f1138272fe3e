/*
 * Checks that the post about a match names the scorers in whichever text is drawn, and that its
 * preview is cut.
 */
using Zel.Match;

namespace Zel.Tests;

public class MatchFeedTests
{
    [Fact]
    public void A_post_names_every_scorer_once_whichever_text_is_drawn()
    {
        GameContent.Load();
        // The score is static, so goals of other tests are cleared first and these afterwards.
        GameResult.ResetThemAll();
        GameResult.Score.PlayerTeam.Goals.AddRange([new("Ann", 1, 5), new("Bea", 2, 9), new("Ann", 1, 80)]);
        var random = new Random(1);
        var posts = Enumerable.Range(0, 50).Select(_ => MatchFeed.Write(new() { club_name = "Bay" }, random)).ToHashSet();
        GameResult.ResetThemAll();

        Assert.All(posts, post => Assert.Contains("Ann (2), Bea (1)", post, StringComparison.Ordinal));
        Assert.InRange(posts.Count, 2, 12);
    }

    /// <summary>
    /// Up to 110 characters stay whole; at 111 the cut text measures 112 with its mark included.
    /// </summary>
    [Theory]
    [InlineData(110, 110)]
    [InlineData(111, 112)]
    public void A_long_post_is_cut_in_the_question(int length, int shown) =>
        Assert.Equal(shown, MatchFeed.Preview(new('a', length)).Length);
}
