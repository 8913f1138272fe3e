namespace Zel;

public static class WeightedDraw
{
    /// <summary>One of the rows, each as likely as its weight; null when all weights are 0.</summary>
    public static T? Draw<T>(this IReadOnlyCollection<T> rows, Func<T, int> weight, Random random) where T : class
    {
        var rest = random.Next(rows.Sum(weight));
        return rows.FirstOrDefault(row => (rest -= weight(row)) < 0);
    }

    /// <summary>The place of one of the weights; the first when all are 0.</summary>
    public static int DrawPlace(this int[] weights, Random random)
    {
        var rest = random.Next(weights.Sum());
        return Math.Max(Array.FindIndex(weights, weight => (rest -= weight) < 0), 0);
    }
}
