/*
 * Renders small hand-written tables through ContentTables and compares the text that comes out.
 * Each test writes its CSV into a temporary folder of its own, then calls Render for a chosen day.
 * The first round begins on 5 January 2026 and a round lasts 28 days, so the next ones begin on 2
 * February and 2 March; the expected dates and numbers count from there.
 */
using System.Text;
using Zel.DataBase;

namespace Zel.Tests;

public sealed class ContentTablesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly ContentTables tables;

    public ContentTablesTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "tables"));
        tables = new ContentTables(folder, new DateTime(2026, 1, 5), "http://server");
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Dates_follow_the_running_round_and_numbers_count_up()
    {
        Write("night_cup_schedules", "9,id,next_night_cup_schedule_id,name,start_at\n0,note\n1,4,5,\"a \"\"b\"\", c\",@D+25 18:00:00\n");

        Assert.Equal(
            "9,id,next_night_cup_schedule_id,name,start_at\n" +
            "1,4,5,\"a \"\"b\"\", c\",2026-01-30 18:00:00\n" +
            "1,8,9,\"a \"\"b\"\", c\",2026-02-27 18:00:00\n" +
            "1,12,13,\"a \"\"b\"\", c\",2026-03-27 18:00:00\n",
            tables.Render("night_cup_schedules", new DateTime(2026, 2, 2)));
    }

    [Fact]
    public void Offers_have_one_copy_dated_for_the_running_month()
    {
        Write("gacha_groups", "9,id,url,start_at,end_at\n1,7,@server/pages/x,@D+7 00:00:00,@D+14 00:00:00\n1,8,,@always,@never\n");
        const string expected = "9,id,url,start_at,end_at\n1,7,http://server/pages/x,{0} 00:00:00,{1} 00:00:00\n" +
            "1,8,,2000-01-01 00:00:00,2099-12-31 00:00:00\n";

        var lastMoment = new DateTime(2026, 2, 1, 23, 59, 59);
        // One second before the second round, dates still count from 5 January: +7 is the 12th and
        // +14 the 19th.
        Assert.Equal(string.Format(expected, "2026-01-12", "2026-01-19"), tables.Render("gacha_groups", lastMoment));
        Assert.Equal(string.Format(expected, "2026-02-09", "2026-02-16"), tables.Render("gacha_groups", new DateTime(2026, 2, 2)));
    }

    [Fact]
    public void Nothing_and_0_name_no_row_that_counts_up()
    {
        // Ids go up by 4, but a next id of 0 or blank stays as it is, since adding to it would
        // make it name a row.
        Write("night_cup_schedules", "9,id,next_night_cup_schedule_id\n1,3,0\n1,4,\n");
        Assert.Equal("9,id,next_night_cup_schedule_id\n1,3,0\n1,4,\n1,7,0\n1,8,\n",
            tables.Render("night_cup_schedules", new DateTime(2026, 1, 5)));
    }

    /// <summary>One ends lines as Windows does, and fills rows up to the widest, even those below the last.</summary>
    [Theory]
    [InlineData("gacha_groups", "9,id,name,end_at\r\n0,note,,\r\n1,4,\"a\r\nb\",@never\r\n,,,\r\n1,5,c,@never\r\n,,,\r\n,,,\r\n",
        "9,id,name,end_at\n1,4,\"a\nb\",2099-12-31 00:00:00\n1,5,c,2099-12-31 00:00:00\n")]
    [InlineData("vek_pc_footballer_bonuses", "9,id,footballer_id\r\n1,40001,7\r\n,,\r\n", "9,id,footballer_id\n1,40001,7\n")]
    public void Tables_may_come_from_a_spreadsheet(string name, string text, string expected)
    {
        Write(name, text);
        // No cell here depends on the day, so the earliest and the latest date must give the same
        // text.
        Assert.Equal(expected, tables.Render(name, DateTime.MinValue));
        Assert.Equal(expected, ContentTables.RenderShipped(name, text, DateTime.MaxValue));
    }

    [Fact]
    public void Tables_are_CSV_with_commas_in_UTF_8()
    {
        // The text holds U+FFFD itself, so that sign alone can't be taken as proof of a wrong
        // encoding. In Latin-1, Ú becomes a single byte that isn't valid UTF-8 before an r.
        const string Text = "9,id,name\n1,1,Úroš \uFFFD\n";
        // Encoding.UTF8 writes a byte order mark to the file, which must not show up in the
        // result.
        Assert.Equal(Text, Render(Text, Encoding.UTF8));
        Assert.Throws<InvalidDataException>(() => Render(Text, Encoding.Latin1));
        foreach (var text in (string[])["", Text.Replace(',', ';'), Text.Replace(',', '\t')])
            Assert.Throws<InvalidDataException>(() => Render(text, Encoding.UTF8));

        string Render(string text, Encoding encoding)
        {
            File.WriteAllText(Path.Combine(folder, "tables", "areas.csv"), text, encoding);
            return new ContentTables(folder, default, "").Render("areas", default);
        }
    }

    [Fact]
    public void A_mission_s_rewards_follow_their_task_or_their_mission()
    {
        // Reward ids go up by 92 a round. How far m_id goes up depends on m_type: by 84 for type
        // 1, a task, and by 4 for type 2, a mission.
        Write("master_event_mission_reward", "9,id,m_type,m_id\n1,1,1,84\n1,92,2,4\n");
        Assert.Equal("9,id,m_type,m_id\n1,1,1,84\n1,92,2,4\n1,93,1,168\n1,184,2,8\n",
            tables.Render("master_event_mission_reward", new DateTime(2026, 1, 5)));
    }

    [Fact]
    public void Only_the_month_s_footballers_have_their_bonus()
    {
        // The two digits before the last two tell the round: 20201 belongs to the second and 31201
        // to the twelfth, which begins on 9 November. 40001 has 00 there and is kept in both.
        Write("vek_pc_footballer_bonuses", "9,id\n1,20101\n1,20201\n1,31201\n1,40001\n");
        Assert.Equal("9,id\n1,20201\n1,40001\n", tables.Render("vek_pc_footballer_bonuses", new DateTime(2026, 2, 2)));
        Assert.Equal("9,id\n1,31201\n1,40001\n", tables.Render("vek_pc_footballer_bonuses", new DateTime(2026, 11, 9)));
    }

    [Fact]
    public void Campaign_codes_stay_on_the_server()
    {
        Write("campaigns", "9,id,serial\n1,a,KICKOFF\n");
        Assert.DoesNotContain("KICKOFF", tables.Render("campaigns", DateTime.MinValue));
        Assert.Contains("KICKOFF", tables.Render("campaigns", DateTime.MinValue, isForServer: true));
    }

    [Fact]
    public void An_edited_table_is_read_anew_and_the_old_one_goes_on()
    {
        const string Row = "9,id,end_at\n1,{0},{1} 00:00:00\n";
        Write("areas", string.Format(Row, 1, "@D+1"));
        var first = tables.Render("areas", new DateTime(2026, 1, 5));
        // While the file is untouched, even the object from Reread hands out the very same string.
        Assert.Same(first, tables.Reread().Render("areas", new DateTime(2026, 1, 5)));

        Write("areas", string.Format(Row, 2, "@D+1"));
        // Two quick writes could carry the same time stamp; a minute ahead makes sure that the
        // file looks changed.
        File.SetLastWriteTimeUtc(Path.Combine(folder, "tables", "areas.csv"), DateTime.UtcNow.AddMinutes(1));
        Assert.Equal(string.Format(Row, 2, "2026-02-03"), tables.Reread().Render("areas", new DateTime(2026, 2, 2)));
        // The earlier object keeps the row it read, even for a day it hasn't rendered before.
        Assert.Equal(string.Format(Row, 1, "2026-02-03"), tables.Render("areas", new DateTime(2026, 2, 2)));
    }

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, "tables", name + ".csv"), text);
}
