namespace Zel.Match;

/// <summary>The nation with the most footballers in a line-up, and how many they are.</summary>
public readonly record struct MaxNationality(int nationarityID, int num)
{
    /// <summary>Of equal groups the one counts whose first footballer comes last.</summary>
    public static MaxNationality Of(params ReadOnlySpan<int> nationalities)
    {
        var largest = new MaxNationality();
        for (var i = 0; i < nationalities.Length; i++)
        {
            var nation = nationalities[i];
            if (nationalities.IndexOf(nation) < i) continue;
            var count = nationalities.Count(nation);
            if (count >= largest.num) largest = new(nation, count);
        }
        return largest;
    }
}
