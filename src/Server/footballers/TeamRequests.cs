using Zel.Network;

namespace Zel.Server;

/// <summary>Line-ups and who is in them.</summary>
internal static class TeamRequests
{
    /// <summary>A club's usual line-up or its deck for a cup, null when it has registered none.</summary>
    [Answers(Command.GetUserTeam, Reads = true)]
    public static void Get(Call call)
    {
        var (id, cup) = (call.Query(Key.user_id, call.UserId), call.Query(Key.cup_number));
        if (!Clubs.Exists(call, id)) throw new Refusal(StatusCode.USER_NOT_FOUND);
        AnswerTeam(call, id, Teams.Find(call, id, cup == 0 ? TeamKind.Usual : TeamKind.Cup, cup));
    }

    [Answers(Command.SaveUserTeam)]
    public static void Save(Call call)
    {
        var (team, cup) = (Read(call), call.Query(Key.cup_number));
        if (cup == 0)
        {
            Teams.Register(call, team, DeckLimit.OfMatch());
            return;
        }
        if (!Cups.TakesDeck(call, call.UserId, cup)) throw new Refusal(StatusCode.CANNOT_JOIN_REGISTRATION_CUP_MATCH);
        // The limits of the phase that runs or comes next, as the player's screen shows them.
        var phase = CupScheduleDataManager.MakeMatchList(cup).Where(phase => string.CompareOrdinal(call.NowText, phase.end_at) < 0)
            .MinBy(phase => phase.phase_number)!;
        Teams.Register(call, team, DeckLimit.OfCup(phase), TeamKind.Cup, cup);
    }

    [Answers(Command.GetLegendUserTeam, Reads = true)]
    public static void GetForLegends(Call call) =>
        AnswerTeam(call, call.UserId, Teams.Find(call, call.UserId, TeamKind.Legend) ?? Teams.Find(call, call.UserId));

    [Answers(Command.SaveLegendUserTeam)]
    public static void SaveForLegends(Call call)
    {
        if (LegendScheduleDataManager.GetOpeningData(call.Now) == null) throw new Refusal(StatusCode.LEGEND_NOT_PARTICIPATION);
        Teams.Register(call, Read(call), DeckLimit.OfMatch(), TeamKind.Legend);
    }

    /// <summary>Who those are that were made from barcodes, by id. Anybody may ask, since they play against other clubs.</summary>
    [Answers(Command.GetPitchwrights, Reads = true)]
    public static void GetPitchwrights(Call call)
    {
        var found = new JsonObject();
        foreach (var record in Footballers.Pitchwrights(call, call.QueryList(Key.ids) ?? []))
            found.Add(record.id.ToString(null, null), JsonHelper.ToJson(record));
        call.Answer(Key.pitchwrights, found);
    }

    public static void AnswerTeam(Call call, int userId, TeamData? team)
    {
        call.Answer(Key.user_team, team);
        call.Answer(Key.user_footballers, Footballers.All(call, userId));
        call.Answer(Key.formation_ids, Teams.Formations(call, userId));
    }

    private static TeamData Read(Call call)
    {
        var team = call.Body.As<TeamData>();
        team.user_id = call.UserId;
        return team;
    }
}
