using Zel.Match;

namespace Zel.Balance;

/// <summary>A match that was played.</summary>
internal sealed record Match(Team Home, Team Away, MatchScore Score, FinishPattern[] Chances)
{
    public const int Leagues = 20;

    /// <summary>By how many goals the home side won.</summary>
    public int Difference => Score.PlayerTeam.Goals.Count - Score.OpposingTeam.Goals.Count;

    public int Goals => Score.PlayerTeam.Goals.Count + Score.OpposingTeam.Goals.Count;

    /// <summary>The match as each side saw it, with its points.</summary>
    public IEnumerable<(Team Side, Team Other, int Points)> Views =>
        [(Home, Away, Figures.ToPoints(Difference)), (Away, Home, Figures.ToPoints(-Difference))];

    /// <summary>By how many percent the home side is the stronger.</summary>
    public double Lead
    {
        get
        {
            var (home, away) = ((double)Home.total_Parameter, (double)Away.total_Parameter);
            return home > away ? 100 * (home / away - 1) : -100 * (away / home - 1);
        }
    }

    public static Match Play(Team home, Team away, Random random)
    {
        var play = new MatchPlay(home, away, random);
        return new Match(home, away, play.Score, [.. play.PlayHalf(is2ndHalf: false), .. play.PlayHalf(is2ndHalf: true)]);
    }

    /// <summary>Plays many matches, each with luck of its own, so that they come out the same every time.</summary>
    public static Match[] PlayAll(int count, Func<int, Random, Match> play)
    {
        var matches = new Match[count];
        Parallel.For(0, count, number => matches[number] = play(number, new Random(number)));
        return matches;
    }

    /// <summary>Two sides of equally good men in any formations.</summary>
    public static Match PlayEquals(int number, Random random)
    {
        var league = 1 + number % Leagues;
        return Play(Squads.GetStrangers(league, random), Squads.GetStrangers(league, random), random);
    }
}
