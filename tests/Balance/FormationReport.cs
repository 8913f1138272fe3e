/*
 * Lets each formation meet each, itself included, count times, and prints its average points with
 * its best and worst rivals. The match number alone settles pairing and league, so the matches can
 * run in any order.
 */
using Zel.Match;

namespace Zel.Balance;

internal static class FormationReport
{
    public static void Print(int count)
    {
        var formations = (int)FormationDataManager.Count;
        var matches = Match.PlayAll(formations * formations * count, (number, random) =>
        {
            var league = 1 + number % Match.Leagues;
            // With 10 formations and a count of 20, match 467 belongs to pairing 23: formation 3
            // at home to formation 4.
            var (home, away) = (1 + number / count / formations, 1 + number / count % formations);
            return Match.Play(Squads.GetStrangers(league, random, home), Squads.GetStrangers(league, random, away), random);
        });
        // A formation against itself would collect the points of both sides, which says nothing
        // about its worth.
        var views = matches.Where(match => match.Home.SelectedFormationID != match.Away.SelectedFormationID)
            .SelectMany(match => match.Views).ToLookup(view => view.Side.SelectedFormationID);
        Console.WriteLine("formation               points a match   best against         worst against");
        foreach (var formation in Enumerable.Range(1, formations))
        {
            // Grouping by name makes formations that share a name one rival.
            var others = views[formation].GroupBy(view => GetName(view.Other.SelectedFormationID))
                .Select(some => (Name: some.Key, Points: some.Average(view => view.Points)))
                .OrderByDescending(other => other.Points).ToArray();
            Console.WriteLine(
                $"{formation,2} {GetName(formation),-24}{views[formation].Average(view => view.Points),8:F2}" +
                $"   {others[0].Points,5:F2} {others[0].Name,-15}{others[^1].Points,5:F2} {others[^1].Name}");
        }
    }

    private static string GetName(int formation) => FormationDataManager.Get(formation).name;
}
