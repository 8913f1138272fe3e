namespace Zel.Match;

/// <summary>The formations of a match, and what came on top for those that the club has mastered.</summary>
public sealed class FormationPrize
{
    public int useFormationId_in1stHalf, useFormationId_in2ndHalf;
    public int supporters, money, exp;
}
