using Zel.Competitions;

namespace Zel.Home;

/// <summary>What a club can do next: play in a cup or sign up for one, else play in the league, which never closes.</summary>
internal static class NextMatch
{
    public static GameScene Find(DateTime now)
    {
        if (CanPlay(CupSeries.Day, now)) return GameScene.RepresentationGame;
        if (CanPlay(CupSeries.Night, now)) return GameScene.NightRepresentationGame;
        return CupNotices.TakesSignUps() ? GameScene.RepresentationGame : GameScene.League;
    }

    private static bool CanPlay(CupSeries series, DateTime now) =>
        series.Situation is { Current: { } round, Standing: { IsEntered: true, IsWalkover: false } standing }
        && round.Row.isOpening(now) && standing.MatchStateIn(round) != CupStanding.MATCH_STATE.MATCH_OVER;
}
