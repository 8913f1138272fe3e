using System.Reflection;

namespace Zel.Workbench;

/// <summary>A way through the game from its title: a stretch that somebody wrote down, or the way to a level.</summary>
public sealed record Journey(string Name, Action<GameClient> Play, bool IsNewcomer = false, string At = ClockShift.Usual)
{
    private static readonly MethodInfo[] methods =
    [
        .. typeof(Journey).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)),
    ];

    public static IReadOnlyList<Journey> All { get; } =
    [
        .. from method in methods
           let mark = method.GetCustomAttribute<JourneyAttribute>()
           where mark != null
           orderby method.Name
           select new Journey(method.Name, method.CreateDelegate<Action<GameClient>>(), mark.IsNewcomer, mark.At)
           {
               IsPlayedOnce = mark.IsPlayedOnce,
           },
    ];

    public bool IsPlayedOnce { get; init; }

    /// <exception cref="ArgumentException">There is none; the message lists those that there are.</exception>
    public static Journey Named(string name) =>
        All.SingleOrDefault(journey => journey.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new ArgumentException($"There is no journey \"{name}\". There are: {string.Join(", ", All.Select(one => one.Name))}.");

    /// <summary>The way to a level: its entrance, or straight from the top page.</summary>
    public static Journey To(string level) => (
        from method in methods
        from mark in method.GetCustomAttributes<EntranceAttribute>()
        where mark.Level.Equals(level, StringComparison.OrdinalIgnoreCase)
        select new Journey(level, method.CreateDelegate<Action<GameClient>>(), mark.IsNewcomer)
    ).FirstOrDefault() ?? new(level, game => game.Enter(level));

    /// <returns>the game as the journey left it</returns>
    public GameClient Run(Bench bench, Venue venue)
    {
        var game = IsNewcomer ? bench.StartAsNewcomer(venue) : bench.StartGame(venue);
        Play(game);
        return game;
    }
}
