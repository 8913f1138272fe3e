/*
 * Notes one past draw for each of the club's first 34 footballers, at invented moments.
 */
namespace Zel.Server;

/// <summary>The seasoned club has drawn before: more than a page of its squad came that way.</summary>
internal static class SeasonedDraws
{
    private const int Drawn = 34, SecondsADay = 24 * 60 * 60;

    [Seasoning(Order = 1)]
    private static void Remember(Work work, Club club)
    {
        var draws = GachaGroupDataManager.AllData.Where(
            draw => draw.Category is GachaCategory.PREMIUM or GachaCategory.FRIEND or GachaCategory.BRONZE)
            .ToArray();
        foreach (var (number, man) in Footballers.All(work, club.id).Take(Drawn).Index())
        {
            // Number 0 lies 35 steps back and number 33 two, so the notes run from old to new. The
            // 1357 seconds beyond a day shift the time of day as well.
            var (then, person) =
                (work.At(work.Time - (Drawn - number + 1) * (SecondsADay + 1357L)), PcFootballerDataManager.Get(man.footballer_id));
            // When no list holds the man, the first draw stands in, so there must be one.
            var draw = draws.FirstOrDefault(one => GachaDataManager.MakeList(one.id).Any(row => row.pc_footballer_id == person.id))
                ?? draws[0];
            var price = new GachaPrice(draw, then.Now);
            DrawHistories.Note(then, club, price, price.Payment == GachaPayment.Ticket ? price.Item : draw.price, [person]);
        }
    }
}
