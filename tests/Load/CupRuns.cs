/*
 * Measures two costs of a full cup: asking for a ranking and closing a round. Run joins one
 * player, waits for the computer's clubs, and lets Fill build one real group and copy it in SQL up
 * to 200. It then times the ranking as a request over the network, and the closing as direct work
 * on the server's world. The limits count only together with the right sizes, so a fast answer
 * about too few clubs does not pass.
 */
using System.Diagnostics;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A ranking of twenty clubs takes under 20 ms, and 200 groups are closed in under a second.</summary>
internal static class CupRuns
{
    private const int Groups = 200, Size = 20, Rounds = 200, ForRanking = 20, ForClosing = 1000;

    public static async Task<bool> Run(Trial trial)
    {
        using var player = await trial.Join();
        var world = await trial.Server.World;
        // The computer's clubs appear while the server is already running. Seating has to wait
        // until there is one in every hometown.
        while (await world.Read((sql, _) => sql.Find<int>($"select count(distinct hometown_id) from clubs where is_computer = 1"))
            < HometownDataManager.Count)
        {
            // If the server has failed, the missing clubs will not come, and without this line the
            // loop would not end.
            if (trial.Server.Failure is { } failure) throw failure;
            await Task.Delay(50);
        }
        var round = CupKind.Day.Rounds.Last(round => round.Rules is { group_user_count: Size, max_rarities: 0, deck_cost: 0 });
        await world.Write((sql, moment) => Fill(new Work(sql, moment), round, player.UserId));

        var (times, reply) = await Trial.Time(Rounds, () => player.Ask(Command.GetCupRankUsers, query: $"&cup_schedule_id={round.Id}"));
        // Trial.Time returns its times sorted, so the entry at 100 of 200 is the median.
        var (median, places) = (times[Rounds / 2], reply.Data.Objects(Key.ranking).Count());
        Console.WriteLine($"a ranking of {places}: {median:F1} ms");

        var start = Stopwatch.GetTimestamp();
        var closed = await world.Write((sql, moment) =>
        {
            // The work is dated to the round's end, so the round can be closed without waiting for
            // that time.
            new Closing(round.Kind.Number, round.Id).Do(new Work(sql, moment.At(round.End)));
            return sql.Find<int>($"select count(distinct group_id) from cup_seats where is_closed");
        });
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine($"{closed} groups of {Size} closed: {time:F0} ms");
        return places == Size && median < ForRanking && closed == Groups && time < ForClosing;
    }

    /// <summary>Seats the player, and copies his group with all its matches for new clubs.</summary>
    private static bool Fill(Work work, CupRound round, int player)
    {
        work.Sql.Run($"update accounts set founded_at = {work.Time}");
        // The order matters: the team is saved before the club is seated, the seat must exist
        // before it can be found, and the opponent is looked for before the match is booked.
        Teams.Save(work, Teams.Find(work, player)!, TeamKind.Cup, round.Cup);
        new Seating(work, round).Welcome(Clubs.Get(work, player));
        var seat = Seats.Find(work, player, round)!;
        Fixtures.FindOpponent(work, seat);
        Fixtures.Book(work, seat, 1);
        // The numbers run from 1 to 199, which makes 200 groups with the real one. Club 37 becomes
        // 2037 in copy 2, and group 5 becomes 7. This needs a single group to start from, since a
        // neighbour's id would be taken by a copy, and club ids that do not meet when shifted by
        // thousands. The helper column n is dropped before the inserts, because "select *" must
        // match the tables column for column.
        work.Sql.RunScript(
            $"""
            create temp table numbers as
            with recursive counted (n) as (select 1 union all select n + 1 from counted where n < {Groups - 1}) select n from counted;
            create temp table more_clubs as select clubs.*, n from clubs, numbers where id in (select user_id from cup_seats);
            create temp table more_seats as select * from cup_seats, numbers;
            update more_clubs set id = id + 1000 * n, invitation_id = 'COPY' || rowid;
            update more_seats set user_id = user_id + 1000 * n, group_id = group_id + n;
            alter table more_clubs drop column n;
            alter table more_seats drop column n;
            insert into cup_groups select id + n, kind, round, place, strength from cup_groups, numbers;
            insert into clubs select * from more_clubs;
            insert into cup_seats select * from more_seats;
            insert into cup_matches
            select group_id + n, user_id + 1000 * n, opponent_id + 1000 * n, margin, played_at from cup_matches, numbers;
            """);
        return true;
    }
}
