namespace Zel;

public static class WeightedDraw
{
    /// <summary>One of the rows, each as likely as its weight; null when all weights are 0.</summary>
    public static T? Draw<T>(this IReadOnlyCollection<T> rows, Func<T, int> weight, Random random) where T : class
    {
        var rest = random.Next(rows.Sum(weight));
        return rows.FirstOrDefault(row => (rest -= weight(row)) < 0);
    }
}
