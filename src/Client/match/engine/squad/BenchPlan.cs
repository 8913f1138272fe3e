namespace Zel.Match;

/// <summary>Who sits on the bench and who waits among the reserves. Borrowed helpers sit first and push substitutes off.</summary>
internal sealed class BenchPlan(UserData club, TeamData lineUp, IReadOnlyDictionary<long, OwnedFootballerData> footballers)
{
    private const int Bench = Team.SUB_PLAYER_NUM, Starters = Team.FIELD_PLAYER_NUM + 1;

    /// <summary>The five places of the bench, null where one is empty, and the reserves.</summary>
    public (Player?[] Bench, Player[] Reserves) For(TheGame? game) => game?.matchType switch
    {
        TheGame.MatchType.RepresentationGame => With(
            game.cup_helpers, CupScheduleDataManager.Get(game.cup_schedule_id).max_reserves, club.max_footballer_cnt - Starters - Bench),
        TheGame.MatchType.LegendMission => With(game.legend_helpers, int.MaxValue, club.max_footballer_cnt - Starters),
        _ => (Seat(lineUp.subPlayers.Select(Own)), [.. lineUp.reserves.Select(Own).OfType<Player>()]),
    };

    /// <param name="room">For how many of the club's own substitutes and reserves the competition has room.</param>
    /// <param name="cap">The most reserves there can be, if it is above 0.</param>
    private (Player?[], Player[]) With(IReadOnlyList<HelperFootballer> helpers, int room, int cap)
    {
        var borrowed = helpers.Select(PlayerFilling.Create).ToArray();
        var friends = Math.Min(borrowed.Length, Bench);
        room = Math.Clamp(room, 0, lineUp.subPlayers.Length + lineUp.reserves.Length);
        var seated = Math.Min(Bench - friends, room);
        var missing = Bench - Math.Min(footballers.Count - Starters, Bench);
        var count = Math.Clamp(room - seated + borrowed.Length - friends - missing, 0, cap > 0 ? cap : int.MaxValue);
        var others = lineUp.subPlayers.Skip(seated).Take(friends).Concat(lineUp.reserves).Select(Own).OfType<Player>();
        var bench = Seat([.. borrowed[..friends], .. lineUp.subPlayers[..seated].Select(Own)]);
        return (bench, [.. borrowed[friends..].Concat(others).Take(count)]);
    }

    private Player? Own(long id) => footballers.TryGetValue(id, out var record) ? PlayerFilling.Create(record) : null;

    private static Player?[] Seat(IEnumerable<Player?> players) => [.. players.Concat(new Player?[Bench]).Take(Bench)];
}
