/*
 * Shows a friendly's two clubs and its cost, and prepares the match when the player kicks off.
 * GoToLockerRoom checks the cost and fetches the opponent's team, FetchPitchwrights adds the
 * makers of its barcode footballers, and GotoGame sets up the match and loads the next level. Each
 * step starts only from the reply to the one before.
 */
using Zel.Match;
using Zel.Network;

namespace Zel.Social;

/// <summary>Both clubs of a friendly and what it costs; from here the way leads to the line-up.</summary>
public sealed class FM_CompetitionView : GameWindow
{
    /// <summary>
    /// Private because a window needs its layout before it is opened, and Open keeps to that order.
    /// </summary>
    private FM_CompetitionView(UserData opponent) => opposingUser = opponent;

    public UserData opposingUser { get; }

    public FriendMatchData friendMatchData { get; } = FriendMatchDataManager.Get(1);

    public int Cost => MatchKind.CostOf(TheGame.MatchType.FriendlyMatch, friendMatchData.match_point_cost);

    /// <param name="isListed">Any other club is shown with titles only while the legend missions are on.</param>
    public static void Open(UserData opponent, bool isListed = true)
    {
        var window = new FM_CompetitionView(opponent);
        CompetitionLayout.Create(window, hasTitles: isListed || FriendRules.Constant("LEGEND_ONOFF") == 1);
        window.OpendWindow();
    }

    public void GoToLockerRoom() => Push(() =>
    {
        // Only a true result lets the requests start.
        if (CostProcess.StartProcess(CostProcess.CostType.Match, Cost, test: true, null))
            Guard.Fetch(done => new MessageGetUserTeam(done, opposingUser.id, null), FetchPitchwrights);
    });

    private void FetchPitchwrights(MessageGetUserTeam team)
    {
        var squad = team.OwnedFootballers!;
        // Only footballers of the barcode type are asked for; if the squad has none, the request
        // goes out with an empty list.
        int[] ids = [.. squad.Values.Where(man => man.footballer_type == OwnedFootballerType.Barcode).Select(man => man.footballer_id)];
        Guard.Fetch(
            done => new MessageGetPitchwrights(done, ids, null),
            reply => GotoGame(new(opposingUser, team.TeamData!, squad, [.. reply.Pitchwrights!.Values])));
    }

    private void GotoGame(OpponentData opponent)
    {
        var rules = friendMatchData;
        // Not reset here, since the level is about to be left.
        isPushButton = true;
        opponent.AfterSetup();
        // The match and the opposing team must both be in place before the level is loaded at the
        // end.
        TheGame.Instantiate(new()
        {
            matchType = TheGame.MatchType.FriendlyMatch,
            gameCost = Cost,
            isHomeGame = true,
            stadiumID = ClubLevelDataManager.Get(GameStateManager.UserData.Value!.level).stadium_id,
            award_win_exp = rules.award_win_exp,
            award_draw_exp = rules.award_draw_exp,
            award_lose_exp = rules.award_lose_exp,
        });
        OpposingTeamManager.InstantiateOpposingTeam(opponent);
        GameResult.opponentEmblemID = opposingUser.emblem_id;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }
}
