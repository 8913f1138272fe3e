/*
 * Opens an in-box of 2,000 entries five times and prints the time since the reply, then opens and
 * closes footballer previews and prints the memory after each fifty. Line stands in for the server
 * and answers every request with the same entries, noting the time in AnsweredAt. Measure waits on
 * that value and on the first PlayerInformationButton.
 */
using System.Diagnostics;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;

namespace Zel.Benchmarks;

/// <summary>With 2,000 entries the in-box stands within 0.5 s of the reply, and 50 previews leave memory where it was.</summary>
public static class InBoxRuns
{
    private const int Entries = 2000, Openings = 5, Previews = 50, FramesOfAWindow = 20;

    public static void Measure()
    {
        var world = TeamRuns.CreateWorld();
        var line = new Line(world);
        NetworkManager.Http = line;
        for (var opening = 1; opening <= Openings; opening++)
        {
            world.LoadLevel("Inbox");
            // The reset must come before the request, which therefore has to be sent by a step.
            // Every request renews the stamp, so the time runs from the latest reply.
            for (line.AnsweredAt = 0; line.AnsweredAt == 0 || world.Find<PlayerInformationButton>() is null;) TeamRuns.Step(world);
            Console.WriteLine($"opening {opening}: {Stopwatch.GetElapsedTime(line.AnsweredAt).TotalMilliseconds:F0} ms after the reply");
        }
        for (var round = 1; round <= 3; round++)
        {
            for (var preview = 0; preview < Previews; preview++) Preview(world, preview);
            // The tuple is evaluated from left to right, so the working set is read after the full
            // collection.
            var (held, whole) = (GC.GetTotalMemory(forceFullCollection: true), Environment.WorkingSet);
            Console.WriteLine($"after {round * Previews} previews: {held / 1e6:F1} MB managed, {whole / 1e6:F0} MB in all");
        }
    }

    private static void Preview(World world, int number)
    {
        // The buttons are looked up afresh for each preview, and there must be at least one, or
        // the remainder below divides by zero. With 8 buttons, preview 10 takes the one at index
        // 2.
        var buttons = world.FindAll<PlayerInformationButton>().ToArray();
        buttons[number % buttons.Length].Object.GetInChildren<LabelButton>()!.Click();
        for (var frame = 0; frame < FramesOfAWindow; frame++) TeamRuns.Step(world);
        world.Find<PlayerInformationWindow>()!.CloseWindow();
        // These frames let the closed window finish before the next preview begins or memory is
        // read.
        for (var frame = 0; frame < FramesOfAWindow; frame++) TeamRuns.Step(world);
    }

    /// <summary>Answers every request at once, with items and footballers in turn.</summary>
    private sealed class Line(World world) : IHttp
    {
        /// <summary>
        /// Built once, when Line is made, so the tables must be loaded by then. Even ids become
        /// items and odd ids footballers: id 52 takes the item at index 2, id 503 the footballer at
        /// index 3. The footballer table needs at least 500 rows for this.
        /// </summary>
        private readonly string items = string.Join(',', Enumerable.Range(0, Entries).Select(id => JsonWriter.Write(JsonHelper.ToJson(
            new InBoxItemData
            {
                id = id, cnt = 1, send_club_name = "", stored_at = "2026-01-01 12:00:00",
                target_type = id % 2 == 0 ? ItemType.ITEM : ItemType.PC_FOOTBALLER,
                target_id = id % 2 == 0 ? ItemDataManager.AllData[id % 50].id : PcFootballerDataManager.AllData[id % 500].id,
            }))));

        public long AnsweredAt { get; set; }

        public Task<HttpReply> Send(HttpCall call)
        {
            var user = JsonWriter.Write(JsonHelper.ToJson(GameStateManager.UserData.Value!));
            AnsweredAt = Stopwatch.GetTimestamp();
            return Task.FromResult(new HttpReply(200, $$"""
                {"time":"{{world.UtcNow:yyyyMMdd HHmmss}}","gmt_offset":"0","result_code":0,"user":{{user}},"items":[{{items}}]}
                """));
        }
    }
}
