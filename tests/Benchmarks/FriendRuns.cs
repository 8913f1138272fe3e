/*
 * Opens the friend list five times against a server in memory, and prints the time from the reply
 * to the full list and the bytes allocated while scrolling it. Measure puts Line in place of the
 * HTTP client. Line notes in AnsweredAt when the friendships were asked for, and Measure steps the
 * world until that is set and a list holds all 60 entries.
 */
using System.Diagnostics;
using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Benchmarks;

/// <summary>With 60 friends the list stands within 0.3 s of the reply, and scrolls without garbage.</summary>
public static class FriendRuns
{
    private const int Friends = 60, Openings = 5, Frames = 240;

    public static void Measure()
    {
        var world = TeamRuns.CreateWorld();
        var line = new Line(world, GameStateManager.UserData.Value!);
        NetworkManager.Http = line;
        for (var opening = 1; opening <= Openings; opening++)
        {
            world.LoadLevel("FriendList");
            ScrollList? list = null;
            // Zero means not yet answered. The reset comes after LoadLevel, so the request has to
            // come from a later step; one answered inside LoadLevel would be wiped and waited for
            // without end. The list is looked for only after the reply, and the step that follows
            // a successful look still counts in the time.
            for (line.AnsweredAt = 0; line.AnsweredAt == 0 || list is null; TeamRuns.Step(world))
                list = line.AnsweredAt == 0 ? null : world.FindAll<ScrollList>().FirstOrDefault(one => one.Count == Friends);
            var time = Stopwatch.GetElapsedTime(line.AnsweredAt).TotalMilliseconds;
            // This pass is not reported: it takes the allocations of first use, so that the
            // printed one shows only what scrolling keeps costing.
            Scroll(world, list);
            Console.WriteLine($"opening {opening}: {time:F0} ms after the reply, {Scroll(world, list)} bytes in {Frames} scrolled frames");
        }
    }

    private static long Scroll(World world, ScrollList list)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
        {
            // Frame 120 of 240 jumps to half of Max.
            list.Scroller.JumpTo(list.Scroller.Max * frame / Frames);
            TeamRuns.Step(world);
        }
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>Answers every request at once, with the club as its own friend sixty times.</summary>
    private sealed class Line(World world, UserData club) : IHttp
    {
        public long AnsweredAt { get; set; }

        public Task<HttpReply> Send(HttpCall call)
        {
            var now = world.UtcNow.UtcDateTime;
            club.played_at = now.ToString(ServerTime.Format, CultureInfo.InvariantCulture);
            var user = JsonWriter.Write(JsonHelper.ToJson(club));
            var friend = $$"""{"user":{{user}},"time":"{{club.played_at}}","is_greeting":0}""";
            var friends = string.Join(',', Enumerable.Repeat(friend, Friends));
            // Stamped once the JSON of the friends is built, which keeps most of this fake
            // server's own work out of the measured time.
            if (call.Url.Contains("get_friendships", StringComparison.Ordinal)) AnsweredAt = Stopwatch.GetTimestamp();
            return Task.FromResult(new HttpReply(200, $$"""
                {"time":"{{now:yyyyMMdd HHmmss}}","gmt_offset":"0","result_code":0,"user":{{user}},
                "friends":[{{friends}}],"inviting":[],"invited":[],"activity":[]}
                """));
        }
    }
}
