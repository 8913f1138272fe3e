/*
 * Gathers what the club's page shows and then brings the page in. GetCurrentCupRanking fetches the
 * ranking, GetHelper follows with the helpers unless they are already there, and SetupMyPage fills
 * the view from both. The ranking is asked for at each visit, while the helpers are kept until
 * Forget clears them.
 */
using Zel.Footballers;
using Zel.Network;
using Zel.Social;
using static Zel.Competitions.RepresentationGameScene;

namespace Zel.Competitions;

/// <summary>The club in its group, as it stands at each visit, and the footballers who help it, fetched once for a round.</summary>
public sealed class CupMyPage(CupSeries series, RepresentationGameScene scene)
{
    /// <summary>
    /// Set once a reply is taken, even one without helpers. It does not remember the round, so
    /// Forget has to run before helpers of another round can be fetched.
    /// </summary>
    private bool isGetHelper;

    public CupMyPageView View { get; } = new();

    /// <summary>Null until it is fetched.</summary>
    public List<CupPlace>? Ranking { get; private set; }

    public List<CupHelper> helperList { get; private set; } = [];

    /// <summary>With the rank that the ranking gave, which is the newer one.</summary>
    public CupStanding Standing { get; private set; } = new();

    public CupStanding.MATCH_STATE matchState { get; private set; }

    private static UserData Club => GameStateManager.UserData.Value!;

    public void Forget() => (Ranking, helperList, isGetHelper, matchState) = (null, [], false, default);

    public void GetCurrentCupRanking()
    {
        var situation = series.Situation;
        // Without a current round nothing is fetched and the page does not come in.
        if (situation.Current is not { } round) return;
        series.GetCupRanking(scene.Guard, round, places =>
        {
            Ranking = CupPlace.WithOwn(places, new(Club, situation.Standing, situation.league_ranking));
            GetHelper(round);
        });
    }

    public void OnClickFriendPlayer() => View.ShowsHelpers = !View.ShowsHelpers;

    private void GetHelper(CupRound round)
    {
        // A round without a Day has no helpers to ask for, and the page opens with the list as it
        // is.
        if (isGetHelper || round.Day is null)
        {
            SetupMyPage(round);
            return;
        }
        scene.Guard.Fetch(done => new MessageGetHelpers(round.Id, round.Day.max_friends, done, null), Take, handle: reply =>
        {
            // These three replies count as an answer without helpers, so the page still opens.
            // When the cup is not open the state is fetched anew instead, and this page is not set
            // up.
            var hasNone = reply.IsPassedByDefault || reply.IsNotJoinedCup || reply.IsNotReachedPhase;
            if (hasNone) Take(reply);
            else if (reply.IsCupNotOpen) scene.GetCupState();
            return hasNone || reply.IsCupNotOpen;
        });

        void Take(MessageGetHelpers reply)
        {
            (helperList, isGetHelper) = (reply.CupHelperList ?? [], true);
            SetupMyPage(round);
        }
    }

    private void SetupMyPage(CupRound round)
    {
        // The order matters: the rank from the ranking replaces the older one before the match
        // state is worked out. With rank 12 in the situation and 9 in the ranking the page shows
        // 9, and the other figures stay.
        Standing = series.Situation.Standing;
        if (Ranking!.Find(place => place.Club.id == Club.id) is { } own) Standing = Standing with { Rank = own.Standing.Rank };
        matchState = Standing.MatchStateIn(round);
        scene.BringIn(State.MYPAGE);
        // Each visit begins with the ranking.
        View.ShowsHelpers = false;
        View.Show(round, Standing);
        CupRecordPanel.Fill(View.Ranking, round, Ranking, scene, CupPlace.FindBorder(Ranking, round));
        SetupFriend();
    }

    /// <summary>
    /// Calls itself after a greeting, so that the rows are rebuilt with the new state; keepPlace
    /// holds the list where it was.
    /// </summary>
    private void SetupFriend() => View.Helpers.Show(helperList, helper => CupHelperRow.Create(
        helper,
        () => scene.Push(() => FD_GreetingView.Open(helper.user!.id, _ => SetupFriend())),
        () => scene.Push(() => PlayerInformationWindow.Open(helper))), keepPlace: true);
}
