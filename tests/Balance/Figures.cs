using Zel.Match;

namespace Zel.Balance;

internal static class Figures
{
    /// <summary>In percent.</summary>
    public static double Share<T>(this IReadOnlyCollection<T> all, Func<T, bool> which) => 100.0 * all.Count(which) / all.Count;

    public static bool IsGoal(this FinishPattern chance) =>
        chance.LevelOfSuccess == FinishPattern.Result.Goaled || chance.result_PK == FinishPattern.Result.Goaled;

    /// <summary>What a side gets for a match that it won by so many goals.</summary>
    public static int ToPoints(int difference) => difference > 0 ? 3 : difference == 0 ? 1 : 0;
}
