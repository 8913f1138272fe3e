using Zel.Home;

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

        // The game stays open for two nights, on a page and at home. Wherever the player goes on to, the day begins at home.
        game.Enter("FriendList");
        game.Leap(TimeSpan.FromDays(1));
        GoToLeague();
        game.WaitFor("the second stamp", () => GameStateManager.UserContinuousLoginBonusData?.day_num == 2);
        game.ReadNotices(() => game.Picture("the next morning"));
        DrawsJourney.ExpectAgreement(game);
        game.Picture("during the cup");
        game.Leap(TimeSpan.FromDays(1));
        GoToLeague();
        game.WaitFor("the third stamp", () => GameStateManager.UserContinuousLoginBonusData?.day_num == 3);
        game.ReadNotices();
        GoToLeague();
        game.WaitFor("the league", () => game.World.Level == "League");

        game = game.ComeBack(TimeSpan.FromDays(2));
        game.Arrive();
        game.ReadNotices(() => game.Picture("after a missed day"));
        game.Expect(GameStateManager.UserContinuousLoginBonusData?.day_num == 1, "a new card after a missed day");

        void GoToLeague() => game.Click<MenuItem>(item => item.Scene == GameScene.League);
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
