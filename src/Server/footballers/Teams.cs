using Zel.Network;

namespace Zel.Server;

/// <summary>Line-ups, and the formations that clubs know.</summary>
internal static class Teams
{
    /// <param name="number">The cup that a deck is for.</param>
    public static TeamData? Find(Work work, int userId, TeamKind kind = TeamKind.Usual, int number = 0)
    {
        var team = work.Sql.Find<TeamData>($"select * from teams where user_id = {userId} and kind = {kind} and number = {number}");
        team?.AfterSetup();
        return team;
    }

    public static void Save(Work work, TeamData team, TeamKind kind = TeamKind.Usual, int number = 0) =>
        work.Sql.Save("teams", team, (nameof(kind), kind), (nameof(number), number));

    /// <summary>The cups that a club has registered a deck for.</summary>
    public static List<int> CupsOf(Work work, int userId) =>
        work.Sql.All<int>($"select number from teams where user_id = {userId} and kind = {TeamKind.Cup}");

    /// <summary>Empties the place of an untied footballer on the usual bench. Decks that name him are of past cups, and go.</summary>
    public static void Strike(Work work, OwnedFootballerData footballer)
    {
        var (club, id) = (footballer.user_id, footballer.id);
        foreach (var cup in CupsOf(work, club).Where(cup => Find(work, club, TeamKind.Cup, cup)!.Contains(id)))
            work.Sql.Run($"delete from teams where user_id = {club} and kind = {TeamKind.Cup} and number = {cup}");
        if (Find(work, club) is { } team && team.LeaveBench(id)) Save(work, team);
    }

    /// <summary>
    /// Seats the best of those who are free on the empty places of the usual bench. On the team screen men change places only with men,
    /// so a player could never fill them himself.
    /// </summary>
    public static void FillBench(Work work, int userId)
    {
        if (Find(work, userId) is not { } team || !team.subPlayers.Contains(0)) return;
        var free = Footballers.Meet(work, userId).Values.Where(man => man.trade <= 0 && !team.Contains(man.id))
            .OrderByDescending(man => man.GetTotal());
        if (team.JoinBench(free.Select(man => man.id))) Save(work, team);
    }

    /// <summary>Seats a club's first signing where the first lesson looks for the man to bring on.</summary>
    public static void Introduce(Work work, OwnedFootballerData newcomer)
    {
        var team = Find(work, newcomer.user_id)!;
        ref var seat = ref team.subPlayers[LessonSwap.PlaceOnBench];
        var free = Array.FindIndex(team.subPlayers, id => id == 0 || id == newcomer.id);
        if (free >= 0) team.subPlayers[free] = seat;
        seat = newcomer.id;
        team.WorkToParam();
        Save(work, team);
    }

    /// <summary>The formations of the first training and of all that were mastered.</summary>
    public static List<int> Formations(Work work, int userId) =>
        [.. Trainings.Mastered(work, userId).Prepend(Work.Constant("INIT_TACTICAL_TRAINING_ID"))
            .Select(id => TacticalTrainingDataManager.Get(id).formation_id).Distinct().Order()];

    /// <summary>Saves a line-up that a player has sent, if it is a possible one and keeps to the limits of its competition.</summary>
    public static void Register(Work work, TeamData team, DeckLimit limit, TeamKind kind = TeamKind.Usual, int number = 0)
    {
        var footballers = Footballers.Meet(work, team.user_id);
        var before = Find(work, team.user_id, kind, number) ?? Find(work, team.user_id);
        var cup = kind == TeamKind.Cup ? number : 0;
        if (!IsSound(team, footballers, before) || !Formations(work, team.user_id).Contains(team.formation_id)
            || DeckRules.FindBroken(limit, Deck.Of(team, footballers, cup), match_mode: false) != null)
            throw new Refusal(StatusCode.INCONSISTENT);
        Save(work, team, kind, number);
    }

    /// <summary>
    /// Own footballers, each once; a keeper in goal and none on the field; roles for starters; no newcomer who is on offer.
    /// </summary>
    private static bool IsSound(TeamData team, Dictionary<long, OwnedFootballerData> footballers, TeamData? before)
    {
        long[] starters = [team.goalKeeper, .. team.fieldPlayers], placed = [.. starters, .. team.subPlayers.Where(id => id != 0)];
        long?[] chosen = [team.captain_user_footballer_id, team.star_player_user_footballer_id];
        return placed.Distinct().Count() == placed.Length
            && placed.All(footballers.ContainsKey)
            && starters.All(id => footballers[id].IsGk() == (id == team.goalKeeper))
            && chosen.All(id => id == null || starters.Contains(id.Value))
            && placed.All(id => footballers[id].trade <= 0 || before?.Contains(id) == true);
    }

    /// <summary>Once, for the clubs of worlds in which places on the bench stayed empty.</summary>
    [Deed("fill benches")]
    internal sealed record FillBenches : IDeed
    {
        public void Do(Work work)
        {
            foreach (var club in work.Sql.All<int>($"select id from clubs where is_computer = 0")) FillBench(work, club);
        }
    }
}
