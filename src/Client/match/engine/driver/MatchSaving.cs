/*
 * Sends the result of a played match and works through the replies until the second half can be
 * shown. Save picks the request by match type; its callback takes the reply into GameStateManager
 * and GameResult and ends in EndGameMatch. From there the trade notice is asked for, then the team
 * unless the save brought it, and TakeTeam shows the half. Each step is started by the callback of
 * the one before. isMatchSaved and team carry the progress over to another attempt.
 */
using Zel.Home;
using Zel.Network;

namespace Zel.Match;

/// <summary>
/// Has the result booked and brings the club up to date, before the second half is shown. When something fails, the next press
/// of the start button goes on where it stopped.
/// </summary>
internal sealed class MatchSaving(TheGame game)
{
    private readonly MatchReport report = new(game);

    /// <summary>The line-up that came with a combined save.</summary>
    private TeamData? team;

    private bool IsCombined => game.IsEnableOptimizeMatchAPI();

    public void Save()
    {
        // A booked match is not sent again; only the steps after the booking are repeated. A
        // league match in the tutorial skips the server altogether and is shown at once.
        if (game.isMatchSaved) SendTradeNotify();
        else if (game.matchType == TheGame.MatchType.OfficialLeague && TutorialManager.IsExec()) game.Show2ndHalf();
        else
        {
            MatchNews.Keep(game);
            // The club's places in the league come with the cups. They may change even if no answer does.
            GameStateManager.CupInfo.IsUpdate |= game.matchType == TheGame.MatchType.OfficialLeague;
            MakeRequest()?.Send();
        }
    }

    /// <summary>
    /// The guarded cases have to stand before the plain ones of the same type, which serve when the
    /// combined requests are off. Both share a callback that casts to the plain message, so a
    /// combined message must be of that type too.
    /// </summary>
    private Message? MakeRequest() => game.matchType switch
    {
        TheGame.MatchType.OfficialLeague when IsCombined => new MessageSaveAndCheckLeagueMatch(SaveLeagueMatchCallBack, report.GetLeague()),
        TheGame.MatchType.RepresentationGame when IsCombined => new MessageSaveAndCheckCupMatch(SaveCupMatchCallBack, report.GetCup()),
        TheGame.MatchType.NightRepresentationGame when IsCombined =>
            new MessageSaveAndCheckNightCupMatch(SaveNightCupMatchCallBack, report.GetNightCup()),
        TheGame.MatchType.TrainingMatch => new MessageSaveTrainingMatch(SaveTrainingMatchCallBack, report.GetTraining()),
        TheGame.MatchType.OfficialLeague => new MessageSaveLeagueMatch(SaveLeagueMatchCallBack, report.GetLeague()),
        TheGame.MatchType.FriendlyMatch => new MessageSaveFriendMatch(SaveFriendMatchCallBack, report.GetFriend()),
        TheGame.MatchType.RepresentationGame => new MessageSaveCupMatch(SaveCupMatchCallBack, report.GetCup()),
        TheGame.MatchType.NightRepresentationGame => new MessageSaveNightCupMatch(SaveNightCupMatchCallBack, report.GetNightCup()),
        TheGame.MatchType.LegendMission => new MessageSaveLegendMatch(SaveLegendMatchCallBack, report.GetLegend()),
        TheGame.MatchType.RealtimeMatch => new MessageSaveRealtimeMatch(SaveRealtimeMatchCallBack, report.GetRealtime()),
        _ => null,
    };

    private bool SaveTrainingMatchCallBack(Message message)
    {
        var reply = (MessageSaveTrainingMatch)message;
        if (!reply.IsSuccess) return Fail(reply);
        var states = GameStateManager.TrainingTeamState.Value!;
        states[reply.State!.tactical_training_id] = reply.State;
        // Reads the entry of each next training, so these must be in the states already; the
        // finished one is simply written.
        foreach (var next in reply.NextTraining!) states[next].status = TrainingTeamState.Status.Unlock;
        // A draw or a loss is saved as well but teaches no formation.
        if (GameResult.result == GameResult.Result.WIN) TakeFormation(reply.State.tactical_training_id);
        return TakeClub(reply);
    }

    private static void TakeFormation(int training)
    {
        // Set even when the formation was known before; just the list is kept free of duplicates.
        var formation = GameResult.newFormationId = TacticalTrainingDataManager.Get(training).formation_id;
        var known = GameStateManager.FomationData.Value!;
        if (!known.Contains(formation)) known.Add(formation);
    }

    private bool SaveLeagueMatchCallBack(Message message)
    {
        var reply = (MessageSaveLeagueMatch)message;
        if (!reply.IsSuccess) return Fail(reply);
        GameStateManager.LeagueMatchState.Value![reply.State!.league_id] = reply.State;
        // The newest match goes to the front of the history.
        GameStateManager.LeagueMatchHistory.Value!.Insert(0, reply.History!);
        return TakePrize(reply);
    }

    private bool SaveFriendMatchCallBack(Message message) =>
        message.IsSuccess ? TakeClub((MessageSaveFriendMatch)message) : Fail(message);

    private bool SaveCupMatchCallBack(Message message)
    {
        var reply = (MessageSaveCupMatch)message;
        // Three ways out: a success takes the prize, a closed cup goes on without booking but with
        // a credit, and anything else stops for another try.
        return reply.IsSuccess ? TakePrize(reply) : reply.IsNotOpen ? GoOnCredited() : Fail(reply);
    }

    private bool SaveNightCupMatchCallBack(Message message)
    {
        var reply = (MessageSaveNightCupMatch)message;
        return reply.IsSuccess ? TakePrize(reply) : reply.IsNotOpen ? GoOnCredited() : Fail(reply);
    }

    private bool SaveLegendMatchCallBack(Message message)
    {
        var reply = (MessageSaveLegendMatch)message;
        // Legend matches bring no formation prize or team, so this goes to TakeClub directly and
        // the team is fetched later.
        return reply.IsSuccess ? TakeClub(reply) : reply.IsNotOpen ? GoOnCredited() : Fail(reply);
    }

    private bool SaveRealtimeMatchCallBack(Message message)
    {
        var reply = (MessageSaveRealtimeMatch)message;
        if (reply.IsSuccess) return TakeClub(reply.Response!.user, reply.Response.OwnedFootballers());
        // No credit here, unlike the cups and legend matches.
        if (reply.ResultCode == MessageSaveRealtimeMatch.Result.ErrorCupNotOpen) return GoOnUnbooked();
        // The room session is kept after a connection failure, so another try can still name it.
        // Any other error that gets here drops it, the missing tournament below included.
        if (reply.ErrorType != ErrorType.Connect) GameStateManager.RealtimeMatchRoomSessionId = null;
        if (reply.ResultCode != MessageSaveRealtimeMatch.Result.ErrorTournamentNotFound) return Fail(reply);
        GameResult.isCupNotOpen = true;
        // Called without the message, so the club is not marked as in doubt as Fail might do. The
        // match stays unsaved and the second half is not shown; the dialog leads away from the
        // team screen.
        game.GiveUpStart();
        DialogManager.Instance.CallDefaultFailureDialog(
            TextDataManager.Change("C_REALTIME_MATCH_TOURNAMENT_BROKEN_MESSAGE"), (_, _) => game.TeamScreen?.Return());
        return true;
    }

    private bool TakePrize<T>(PrizedMatchSaveMessage<T> reply) where T : SendParameter
    {
        var prize = GameResult.formationPrize;
        (prize.supporters, prize.money, prize.exp) = (reply.BonusSupporters, reply.BonusGamePoint, reply.BonusExperience);
        // Has to be kept before TakeClub, which sends the next request; CallEndGameMatch looks at
        // it to decide whether the team must be fetched.
        team = reply.TeamData;
        return TakeClub(reply);
    }

    private bool TakeClub<T>(MatchSaveMessage<T> reply) where T : SendParameter => TakeClub(reply.UserData!, reply.OwnedFootballers!);

    /// <summary>Keeps what was and takes over what is now; the board of beginner missions remembers what the match cleared.</summary>
    private bool TakeClub(UserData user, Dictionary<long, OwnedFootballerData> footballers)
    {
        (GameResult.oldUserData, GameResult.newUserData) = (GameStateManager.UserData.Value, user);
        (GameResult.oldOwnedFootballerData, GameResult.newOwnedFootballerData) = (GameStateManager.OwnedFootballerData.Value!, footballers);
        // The old user and footballers were put into GameResult above; after these updates they
        // could no longer be read from GameStateManager.
        GameStateManager.AdoptUser(user);
        GameStateManager.OwnedFootballerData.UpdateData(footballers);
        MatchNews.Keep(game);
        return EndGameMatch();
    }

    /// <summary>The competition has closed meanwhile. The match does not count, but it can be seen to its end.</summary>
    private bool GoOnUnbooked()
    {
        // Ends like a booked match, so isMatchSaved is set and the closed competition is not asked
        // again.
        GameResult.isCupNotOpen = true;
        return EndGameMatch();
    }

    /// <summary>The same for all but live matches, whose next one costs less for it.</summary>
    private bool GoOnCredited()
    {
        // Noted once per match, because GoOnUnbooked marks it as saved and a further press no
        // longer reaches the save callbacks.
        GameStateManager.BrokenMatches.Add(new() { kind = MatchKind.Get(game.matchType)!.Id, credit = game.gameCost });
        return GoOnUnbooked();
    }

    private bool EndGameMatch()
    {
        // Set before the notice is sent: if that or the team request fails, the next press resumes
        // at the notice instead of booking the match twice.
        game.isMatchSaved = true;
        SendTradeNotify();
        return true;
    }

    private void SendTradeNotify() => new MessageTradeNotify(CallEndGameMatch, 0).Send();

    private bool CallEndGameMatch(Message message)
    {
        if (!message.IsSuccess) return Fail(message);
        GameStateManager.SetTradeIcon(((MessageTradeNotify)message).IsTradeIcon);
        // Without a team from the save, one more round trip is needed before the half can be
        // shown.
        if (team != null) return TakeTeam(team);
        new MessageGetUserTeam(CallGetUserTeam, null).Send();
        return true;
    }

    private bool CallGetUserTeam(Message message)
    {
        if (!message.IsSuccess) return Fail(message);
        var reply = (MessageGetUserTeam)message;
        // The footballers are renewed before the team that came with them is set up.
        GameStateManager.OwnedFootballerDataReSetup(reply.OwnedFootballers!);
        return TakeTeam(reply.TeamData!);
    }

    private bool TakeTeam(TeamData fresh)
    {
        fresh.AfterSetup();
        GameStateManager.TeamData.UpdateData(fresh);
        // Comes last, when user, footballers and team are all up to date.
        game.Show2ndHalf();
        return true;
    }

    /// <summary>
    /// Frees the start button and marks the club as in doubt unless the server refused. After a
    /// connection failure the team screen is also limited to the start. Where the next press goes
    /// on depends on isMatchSaved alone.
    /// </summary>
    private bool Fail(Message message)
    {
        game.GiveUpStart(message);
        if (message.ErrorType == ErrorType.Connect) game.TeamScreen?.LimitToStart();
        return false;
    }
}
