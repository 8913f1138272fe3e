using System.Diagnostics;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>Fifty regulars do whatever there is to do: no error, and 95 of 100 requests are answered within 50 ms.</summary>
internal static class MixRuns
{
    private const int Players = 50, Wanted = 50;

    private static readonly TimeSpan Length = TimeSpan.FromSeconds(15), Pause = TimeSpan.FromSeconds(2);

    /// <summary>The evenings on which they play, counted from a Monday, so that each cup and legend has its turn.</summary>
    private static readonly TimeSpan[] Evenings = [.. new[] { 0, 4, 5 }.Select(day => new TimeSpan(day, 19, 0, 0))];

    /// <summary>With the pauses that players make, and then without any, to see how much there is in reserve.</summary>
    public static async Task<bool> Run()
    {
        var stage = new ServerStage();
        await stage.InitializeAsync();
        try
        {
            var regulars = await Gather(stage);
            var (calm, hasty) = (new Traffic(), new Traffic());
            var (isFaultless, slow) = await Play(stage, regulars, calm, Pause, week: 5);
            var (isFaultlessInHaste, _) = await Play(stage, regulars, hasty, TimeSpan.Zero, week: 6);
            // A footballer can't rise beyond his top yet: no table has the stones for it.
            var missed = Handler.FindAll(regulars[0].Player.Installation).Keys.Except(calm.Served.Concat(hasty.Served))
                .Except([Command.MessageReceiveUserBoxItemWithExceedLimit.GetUrl()]);
            Console.WriteLine($"Never served: {string.Join(", ", missed.DefaultIfEmpty("none"))}");
            return isFaultless && isFaultlessInHaste && slow <= Wanted;
        }
        finally
        {
            await stage.DisposeAsync();
        }
    }

    private static async Task<List<Regular>> Gather(ServerStage stage)
    {
        MoveTo(stage, Evenings[0], week: 4);
        await stage.WaitForClubs();
        var regulars = new List<Regular>();
        while (regulars.Count < Players)
        {
            var player = stage.NewPlayer();
            await stage.Change(work => Regular.Found(work, player.Uuid));
            regulars.Add(new(player, new Random(regulars.Count)) { Company = regulars });
        }
        await stage.Change(KeepFit);
        return regulars;
    }

    private static async Task<(bool IsFaultless, double Slow)> Play(
        ServerStage stage, List<Regular> regulars, Traffic traffic, TimeSpan pause, int week)
    {
        var (length, processor) = (TimeSpan.Zero, Environment.CpuUsage.TotalTime);
        foreach (var regular in regulars) regular.Watch(traffic);
        foreach (var evening in Evenings)
        {
            MoveTo(stage, evening, week);
            var watch = Stopwatch.StartNew();
            await Task.WhenAll(regulars.Select(regular => Task.Run(async () =>
            {
                // Nobody comes on the stroke of the hour.
                await Task.Delay(pause * regular.Roll(100) / 50);
                await Rush.SignIn(regular.Player);
                while (watch.Elapsed < Length)
                {
                    await regular.DoSomething(traffic);
                    await Task.Delay(pause * regular.Roll(100) / 50);
                }
            })));
            length += watch.Elapsed;
        }
        Console.WriteLine($"\n{Players} players, {pause.TotalSeconds} s between what they do");
        var report = traffic.Report(length);
        Console.WriteLine($"server and players together kept {(Environment.CpuUsage.TotalTime - processor) / length:F1} cores busy");
        return report;
    }

    private static void MoveTo(ServerStage stage, TimeSpan evening, int week)
    {
        var today = DateTime.Today;
        stage.Clock.Ahead = today.AddDays((7 * week) - (((int)today.DayOfWeek + 6) % 7)) + evening - DateTime.Now;
    }

    /// <summary>Nobody gets tired, poor or short of anything, or most of what they want would soon be refused.</summary>
    private static void KeepFit(Work work) => work.Sql.RunScript(
        """
        update trainings set supporter_cnt = 99999;
        update legend_circles set slot_flg = 1;
        create trigger keep_fit after update on clubs when new.is_computer = 0 and new.match_full_at + new.training_full_at > 0 begin
            update clubs set match_full_at = 0, training_full_at = 0, legend_full_at = 0,
                game_point = 200000, money_android = 2000, greeting_point = 2000
            where id = new.id;
        end;
        create trigger keep_stocked after delete on items begin
            insert into items values (old.user_id, old.item_id, 9);
        end;
        """);
}
