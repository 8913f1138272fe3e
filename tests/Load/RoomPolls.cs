/*
 * Measures how quickly rooms are answered while many clients poll them at a steady pace. Gather
 * fills the rooms one after another, and every second room starts its tournament and is polled
 * with another command. All Poll loops then run at once against one shared stopwatch, and their
 * times are merged to find the 95th percentile.
 */
using System.Diagnostics;
using Zel.Network;

namespace Zel.Tests;

/// <summary>200 clients in 50 rooms, half of which play, ask as often as the game does; 95 in 100 are answered within 20 ms.</summary>
internal static class RoomPolls
{
    private const int Rooms = 50, Seats = 4, Wanted = 20;

    /// <summary>
    /// Polling lasts 36 s in all, and the first 6 s are not counted. At one poll every 3 s, 200
    /// clients give about 2,000 times.
    /// </summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(3), WarmUp = TimeSpan.FromSeconds(6), Length = TimeSpan.FromSeconds(30);

    public static async Task<bool> Run(Trial trial)
    {
        List<(LiveClub Club, Command Poll)> clients = [];
        for (var room = 0; room < Rooms; room++)
        {
            var clubs = await Gather(trial);
            // The first club created the room, so it is the one that starts the tournament.
            if (room % 2 == 1) await clubs[0].StartTournament();
            var poll = room % 2 == 1 ? Command.GetRealtimeMatchTournamentInfo : Command.GetRealtimeMatchRoomInfo;
            clients.AddRange(clubs.Select(club => (club, poll)));
        }
        var watch = Stopwatch.StartNew();
        // The starts are spread over one pause, so the polls do not arrive in bursts: client 100
        // of 200 begins after 1.5 s.
        var runs = await Task.WhenAll(
            clients.Select((client, place) => Poll(client.Club, client.Poll, Pause * place / clients.Count, watch)));
        var times = runs.SelectMany(run => run).Order().ToList();
        var slow = times[times.Count * 95 / 100];
        Console.WriteLine(
            $"{times.Count} polls: median {times[times.Count / 2]:F1} ms, 95th percentile {slow:F1} ms, longest {times[^1]:F1} ms");
        return slow < Wanted;
    }

    private static async Task<List<LiveClub>> Gather(Trial trial)
    {
        List<LiveClub> clubs = [];
        // The key is unknown until the first club has created the room; the other three enter with
        // it.
        for (var key = 0; clubs.Count < Seats;)
        {
            var club = new LiveClub(await trial.Join());
            await club.SignUp();
            if (clubs.Count == 0) key = (await club.Create(Seats)).Data.Int(Key.room_key);
            else await club.Enter(key);
            clubs.Add(club);
        }
        return clubs;
    }

    private static async Task<List<double>> Poll(LiveClub club, Command poll, TimeSpan first, Stopwatch watch)
    {
        List<double> times = [];
        await Task.Delay(first);
        for (; watch.Elapsed < WarmUp + Length; await Task.Delay(Pause))
        {
            var (time, _) = await Trial.Time(1, () => club.Ask(poll));
            // The clock is read after the answer, so a poll sent just before the warm-up ends and
            // answered after it still counts.
            if (watch.Elapsed > WarmUp) times.AddRange(time);
        }
        return times;
    }
}
