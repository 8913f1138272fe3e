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

    private static readonly Dictionary<string, FieldReference<int>>
        Born = Find(typeof(CommonFootballerData)), Learned = Find(typeof(OwnedFootballerData));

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

    private static string[] UsedBy(CommonFootballerData person) => person.position_id == FootballerPositionType.GK ? Keeping : Playing;

    private static Dictionary<string, FieldReference<int>> Find(Type record) =>
        Playing.Union(Keeping).ToDictionary(name => name, name => FieldReference.To<int>(record.GetField(name)!));
}
