namespace Zel.Workbench.Journeys;

internal static class HomeJourney
{
    /// <summary>On a Saturday a campaign and a legend are on, and a cup begins in the evening.</summary>
    [Journey(At = "Saturday 12:00")]
    private static void Arrival(GameClient game)
    {
        game.Arrive();
        game.Rest();
        for (var notice = 1; !game.IsFree || game.IsCovered; notice++)
        {
            game.Expect(notice < 20, "an end of the notices");
            game.Picture("notice");
            game.CloseNotice();
            game.Rest();
        }
        game.Picture("top page");
    }
}
