namespace Zel;

/// <summary>The nation with the most footballers in a line-up, and how many they are.</summary>
public readonly record struct MaxNationality(int nationarityID, int num)
{
    /// <summary>Of equal groups the one counts whose first footballer comes last.</summary>
    public static MaxNationality Of(IEnumerable<int> nationalities)
    {
        var largest = new MaxNationality();
        foreach (var group in nationalities.GroupBy(nation => nation))
            if (group.Count() >= largest.num)
                largest = new(group.Key, group.Count());
        return largest;
    }
}
