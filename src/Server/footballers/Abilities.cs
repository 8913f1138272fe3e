using Zel.Network;

namespace Zel.Server;

/// <summary>The abilities of footballers by name, of the record that holds them.</summary>
internal static class Abilities
{
    private static readonly string[] Playing =
    [
        nameof(DynamicFootballerData.kick), nameof(DynamicFootballerData.heading), nameof(DynamicFootballerData.speed),
        nameof(DynamicFootballerData.toughness), nameof(DynamicFootballerData.finish), nameof(DynamicFootballerData.assist),
        nameof(DynamicFootballerData.control), nameof(DynamicFootballerData.defense), nameof(DynamicFootballerData.stamina),
    ];

    private static readonly string[] Keeping =
    [
        nameof(DynamicFootballerData.jump), nameof(DynamicFootballerData.saving), nameof(DynamicFootballerData.defense),
        nameof(DynamicFootballerData.toughness), nameof(DynamicFootballerData.stamina),
    ];

    /// <summary>What a footballer made from a barcode can reach in an ability.</summary>
    private const int UsualTop = 99;

    private static readonly Dictionary<string, FieldReference<int>>
        Born = Find(typeof(CommonFootballerData)), Learned = Find(typeof(OwnedFootballerData)),
        Assigned = Find(typeof(AssignBonusPointsParameter));

    /// <summary>What a footballer is worth on his position before he learned anything.</summary>
    public static int PowerOf(CommonFootballerData person) => UsedBy(person).Sum(ability => Born[ability](person));

    /// <summary>Lets a footballer learn, above all what he is good at already.</summary>
    public static void Learn(OwnedFootballerData footballer, PcFootballerData person, int points, Random dice)
    {
        for (var abilities = UsedBy(person); points > 0 && abilities.Draw(Inclination, dice) is { } ability; points--)
            Learned[ability](footballer)++;

        int Inclination(string ability) =>
            Born[ability](person) + Learned[ability](footballer) < person.max_param ? Born[ability](person) : 0;
    }

    /// <summary>Spreads a footballer's points as his club wishes. False when he has too few, or can't learn that or so much.</summary>
    public static bool Assign(OwnedFootballerData footballer, AssignBonusPointsParameter wish)
    {
        var (person, top) = (footballer.commonData!, (footballer.commonData as PcFootballerData)?.max_param ?? UsualTop);
        string[] own = footballer.IsGk() ? Keeping : [.. Playing, nameof(OwnedFootballerData.strategy)];
        foreach (var ability in Assigned.Keys)
        {
            var points = Assigned[ability](wish);
            if (points == 0) continue;
            if (points < 0 || points > footballer.bonus_point || !own.Contains(ability)) return false;
            footballer.bonus_point -= points;
            if ((Learned[ability](footballer) += points) + Born[ability](person) > top) return false;
        }
        return true;
    }

    private static string[] UsedBy(CommonFootballerData person) => person.position_id == FootballerPositionType.GK ? Keeping : Playing;

    private static Dictionary<string, FieldReference<int>> Find(Type record) =>
        Playing.Union(Keeping).Append(nameof(OwnedFootballerData.strategy))
            .ToDictionary(name => name, name => FieldReference.To<int>(record.GetField(name)!));
}
