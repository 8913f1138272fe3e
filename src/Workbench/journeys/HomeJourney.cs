namespace Zel.Workbench.Journeys;

internal static class HomeJourney
{
    /// <summary>On a Saturday a campaign and a legend are on, and a cup begins in the evening.</summary>
    [Journey(At = "Saturday 12:00")]
    private static void Arrival(GameClient game)
    {
        game.Arrive();
        game.ReadNotices(() => game.Picture("notice"));
        game.Picture("top page");

        // The game stays open over night.
        game.Enter("FriendList");
        game.Leap(TimeSpan.FromDays(1));
        game.Enter("Top");
        game.WaitFor("the second stamp", () => GameStateManager.UserContinuousLoginBonusData?.day_num == 2);
        game.ReadNotices(() => game.Picture("the next morning"));
        DrawsJourney.ExpectAgreement(game);
        game.Picture("during the cup");

        game = game.ComeBack(TimeSpan.FromDays(2));
        game.Arrive();
        game.ReadNotices(() => game.Picture("after a missed day"));
        game.Expect(GameStateManager.UserContinuousLoginBonusData?.day_num == 1, "a new card after a missed day");
    }

    [Journey]
    private static void Pages(GameClient game)
    {
        game.Open("Top");
        foreach (var page in new[] { "news", "rankings", "notices", "bonus" })
        {
            game.Press($"C_TOP_BUTTON_{page.ToUpperInvariant()}");
            game.Picture(page);
            game.Press("C_COMMON_BUTTON_CLOSE");
        }
    }
}
