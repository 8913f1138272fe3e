namespace Zel.Network;

/// <summary>
/// The slots of a knock-out: 0 to 7 are the first round, 8 to 11 the second, 12 and 13 the third, 14 the last. A smaller tournament uses
/// the first slots of each round.
/// </summary>
public static class BracketPlan
{
    public const int Slots = 15, StartingSlots = 8;

    public static int Partner(int slot) => slot ^ 1;

    /// <summary>The even slot of a pair.</summary>
    public static int Upper(int slot) => slot & ~1;

    /// <summary>Where the winner of a slot stands next.</summary>
    public static int Next(int slot) => StartingSlots + slot / 2;

    /// <summary>The upper of the two slots that lead to a later one.</summary>
    public static int Before(int slot) => 2 * (slot - StartingSlots);

    /// <summary>The round, counted from 1.</summary>
    public static int Phase(int slot) => slot < StartingSlots ? 1 : 1 + Phase(Before(slot));

    public static int Champion(int clubs) => 2 * StartingSlots - 2 * StartingSlots / clubs;

    public static int Clubs(this TournamentType type) => Enum.IsDefined(type) ? 1 << (int)type : 2;

    public static TournamentType TypeOf(int clubs) =>
        clubs is >= 2 and < 2 * StartingSlots ? (TournamentType)int.Log2(clubs) : TournamentType.Dual;
}
