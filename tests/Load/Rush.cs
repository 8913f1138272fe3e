/*
 * Measures how many complete sign-ins a minute the server can serve. Run joins all players first,
 * then gives each a task that repeats SignIn until the time is up. The tasks share two concurrent
 * bags, one for times and one for errors, which are read after all tasks have ended. A single
 * error fails the run, whatever the rate.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Zel.Network;

namespace Zel.Tests;

/// <summary>Many players who sign in again and again, as fast as the server lets them.</summary>
internal static class Rush
{
    private const int Wanted = 1000;

    /// <summary>
    /// Sent one after another in this order. With the three requests that SignIn makes first, one
    /// sign-in comes to 15.
    /// </summary>
    private static readonly (Command Command, string Query)[] Chain =
    [
        (Command.GetUser, ""), (Command.GetUserTeam, ""), (Command.GetUserTeam, ""), (Command.GetPitchwrights, "&ids="),
        (Command.GetTacticalTrainingStates, ""), (Command.GetLeagueMatchStats, ""), (Command.GetNightCupInfo, ""), (Command.GetCupInfo, ""),
        (Command.GetLegendInfo, ""), (Command.GetUserItemStacks, ""), (Command.TradeNotify, ""), (Command.GetContinuousLoginBonuses, ""),
    ];

    /// <summary>False when the server was too slow or made a mistake.</summary>
    public static async Task<bool> Run(Trial trial, int clients, TimeSpan duration)
    {
        // Joining founds clubs, so it is done before the stopwatch starts.
        var players = new List<Player>();
        while (players.Count < clients) players.Add(await trial.Join());

        var (times, errors, watch) = (new ConcurrentBag<double>(), new ConcurrentBag<string>(), Stopwatch.StartNew());
        await Task.WhenAll(players.Select(player => Task.Run(async () =>
        {
            // The time is checked between sign-ins, so the last ones run over. The rate therefore
            // uses the time that really passed: 1,500 sign-ins in 90 s are 1,000 a minute.
            while (watch.Elapsed < duration)
            {
                var begin = watch.Elapsed;
                if (await SignIn(player) is { } error) errors.Add(error);
                times.Add((watch.Elapsed - begin).TotalMilliseconds);
            }
        })));

        var (sorted, rate) = (times.Order().ToArray(), times.Count / watch.Elapsed.TotalMinutes);
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"""
            {clients} clients: {rate:F0} sign-ins a minute of {Chain.Length + 3} requests each, {errors.Count} errors
            half within {sorted[sorted.Length / 2]:F0} ms, 99 of 100 within {sorted[sorted.Length * 99 / 100]:F0} ms
            """));
        // Under load the same error can come thousands of times, so each text is printed once and
        // at most ten of them.
        foreach (var error in errors.Distinct().Take(10)) Console.WriteLine(error);
        return errors.IsEmpty && rate >= Wanted;
    }

    /// <summary>
    /// Returns null when all went well, otherwise the first request that failed, counted from 1:
    /// index 3 is reported as request 4, the first of the chain. The remaining requests are still
    /// sent after a failure.
    /// </summary>
    public static async Task<string?> SignIn(Player player)
    {
        var replies = new List<Reply>
        {
            await player.Ask(Command.GetApplicationStatus), await player.Ask(Command.GetMasterVersions), await player.SignIn(),
        };
        foreach (var (command, query) in Chain) replies.Add(await player.Ask(command, query: query));
        var failed = replies.FindIndex(reply => reply.Code != StatusCode.Success);
        return failed < 0 ? null : $"request {failed + 1} was answered with {replies[failed].Code}";
    }
}
