namespace Zel.Server;

/// <summary>A season's end moves a player up only when he next signs in: a game that is open goes on in the league it knows.</summary>
internal static class Promotions
{
    public static void Promise(Work work, int userId, int league) =>
        work.Sql.Run($"insert or replace into promotions (user_id, league_id) values ({userId}, {league})");

    /// <summary>A club that has left the league by its points meanwhile does not go up twice.</summary>
    public static void Grant(Work work, int userId)
    {
        if (work.Sql.Find<int?>($"delete from promotions where user_id = {userId} returning league_id") is not { } league) return;
        var club = Clubs.Get(work, userId);
        if (club.league_id != league) return;
        League.Promote(work, club);
        Emblems.Send(work, club);
        Clubs.Save(work, club);
    }
}
