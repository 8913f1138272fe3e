using Zel.Network;

namespace Zel.Server;

/// <summary>What a client asks whenever its player comes to the live tournaments.</summary>
internal static class LiveRequests
{
    [Answers(Command.GetRealtimeMatchUserTeam)]
    public static void Greet(Call call)
    {
        RefuseWhileClosed();
        LiveMatch.BreakOff(call);
        var club = Clubs.Get(call, call.UserId);
        var reply = new ResponseGetRealtimeMatchUserTeam
        {
            user = club.Clone(),
            user_team = Teams.Find(call, club.id, TeamKind.Live),
            user_footballers = Footballers.All(call, club.id),
            formation_ids = Teams.Formations(call, club.id),
            rt_bet_cnt = (int)Items.Count(call, club, LiveRules.Coin),
            rt_reward_cnt = (int)Items.Count(call, club, LiveRules.Ticket),
        };
        LiveCampaigns.Tell(call, club.id, reply);
        call.AnswerAll(reply);
    }

    /// <summary>Nothing is left to do: a result counts from the moment in which it is saved.</summary>
    [Answers(Command.ReflectTournamentResults, Reads = true)]
    public static void Reflect(Call call) => call.Code = StatusCode.Success;

    public static void RefuseWhileClosed()
    {
        if (Work.Constant("REALTIME_MATCH_ENABLE") == 0) throw new Refusal(StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE);
    }
}
