/*
 * Plays the clubs of each league against each other and prints goals, draws and how far the best
 * club stands above the last. Points come from Match.Views, so a club's average covers its matches
 * on both sides.
 */
using Zel.Match;

namespace Zel.Balance;

internal static class LeagueReport
{
    public static void Print(int count)
    {
        Console.WriteLine("league   clubs   goals  drawn   points of the best and the last club   the best's strength");
        foreach (var league in Enumerable.Range(1, Match.Leagues))
        {
            var clubs = LeagueNpcMatchDataManager.MakeList(league);
            var matches = Match.PlayAll(clubs.Length * clubs.Length * count, (number, random) =>
            {
                // With 10 clubs and a count of 4, match 257 belongs to pairing 64: clubs[6] at
                // home to clubs[4].
                var (home, away) = (clubs[number / count / clubs.Length], clubs[number / count % clubs.Length]);
                return Match.Play(Squads.GetClub(home), Squads.GetClub(away), random);
            });
            // The pairings include each club against itself; these matches stay out of the table,
            // but count for goals and draws.
            var table = matches.Where(match => match.Home.npcTeamSource != match.Away.npcTeamSource)
                .SelectMany(match => match.Views)
                .GroupBy(view => view.Side.npcTeamSource)
                .Select(views => (Club: views.First().Side, Points: views.Average(view => view.Points)))
                .OrderByDescending(club => club.Points).ToArray();
            var (best, last) = (table[0], table[^1]);
            var (goals, drawn) = (matches.Average(match => match.Goals), matches.Share(match => match.Difference == 0));
            // The strength is set against the league's mean, the best club included: 5500 against
            // 5000 gives +10.0.
            Console.WriteLine(
                $"{league,4}{clubs.Length,9}{goals,8:F2}{drawn,7:F1}" +
                $"   {best.Points:F2} {best.Club.teamName,-24}{last.Points:F2} {last.Club.teamName,-24}" +
                $"{100.0 * best.Club.total_Parameter / table.Average(club => club.Club.total_Parameter) - 100,+5:F1} %");
        }
    }
}
