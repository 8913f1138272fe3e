namespace Zel.Tests;

/// <summary>What a <see cref="Regular"/> does at one go, with all requests that the game sends for it.</summary>
/// <param name="Weight">How often he does it, compared with his other habits.</param>
internal sealed record Habit(int Weight, Func<Regular, Task> Do)
{
    private static readonly Habit[] weighted =
    [
        .. new[] { ScreenHabits.All, MatchHabits.All, ClubHabits.All, ItemHabits.All, SocialHabits.All }
            .SelectMany(habits => habits).SelectMany(habit => Enumerable.Repeat(habit, habit.Weight)),
    ];

    public static Habit Pick(Regular regular) => regular.Pick(weighted);
}
