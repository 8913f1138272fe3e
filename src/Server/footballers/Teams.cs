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

    /// <summary>The formations of the first training and of all that were mastered.</summary>
    public static List<int> Formations(Work work, int userId) =>
        [.. Trainings.Mastered(work, userId).Prepend(Work.Constant("INIT_TACTICAL_TRAINING_ID"))
            .Select(id => TacticalTrainingDataManager.Get(id).formation_id).Distinct().Order()];

    /// <summary>A team that a club may play with: its own footballers, each once, and a keeper in goal.</summary>
    public static void Check(Work work, TeamData team)
    {
        var footballers = Footballers.Meet(work, team.user_id);
        long[] places = [.. team.fieldPlayers, team.goalKeeper, .. team.subPlayers];
        var placed = places.Where(id => id != 0).ToList();
        long?[] chosen = [team.captain_user_footballer_id, team.star_player_user_footballer_id];
        var isSound = team.fieldPlayers.All(id => id != 0)
            && placed.Distinct().Count() == placed.Count
            && placed.TrueForAll(footballers.ContainsKey)
            && footballers.TryGetValue(team.goalKeeper, out var keeper) && keeper.IsGk()
            && chosen.All(id => id == null || placed.Contains(id.Value))
            && Formations(work, team.user_id).Contains(team.formation_id);
        if (!isSound) throw new Refusal(StatusCode.INCONSISTENT);
    }
}
