/*
 * Fetches the server's web pages over HTTP and checks that they exist, are filled in, and suit the
 * reader who asks. Two tests of the news skip HTTP: through ListCampaigns they build the list of
 * campaigns for a moment of their choice, inside the work that the stage gives them. The survey
 * test also goes through a player's requests, because the answers are sent there and not to the
 * page.
 */
using System.Net;
using System.Text.RegularExpressions;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed partial class PageTests(ServerStage server)
{
    [Fact]
    public async Task Every_page_that_tables_settings_and_pages_name_is_there_and_filled_in()
    {
        using var http = new HttpClient { BaseAddress = new(server.Address) };
        using var player = server.NewPlayer();
        var tables = await player.Ask(Command.GetMasters);
        var settings = await http.GetStringAsync(SettingsFile.Path);
        // Page names are searched in the text of all tables together with the settings, so a new
        // mention in either is checked without a change here.
        var names = Address().Matches(JsonWriter.Write(tables.Json) + settings).Select(found => found.Groups[1].Value).ToHashSet();
        var waiting = new Queue<string>(names);
        while (waiting.TryDequeue(out var name))
        {
            var page = await http.GetStringAsync("pages/" + name);
            // A page must have a title, no placeholder left over and no plural after a single
            // legend.
            Assert.True(page.Contains("<title>") && !page.Contains("<!--@") && !page.Contains(" 1 legends"), name);
            var links = Link().Matches(page).Select(found => found.Groups[1].Value.Split('/')[^1]);
            // Add returns true only for a name not seen before. Each page is thus fetched once,
            // and the loop ends even though pages link to each other.
            foreach (var link in links.Where(names.Add)) waiting.Enqueue(link);
        }
        Assert.True(names.IsSupersetOf(["news", "ranking", "cup_varrow", "cup_prizes_3", "survey"]));
        Assert.NotEmpty(await http.GetStringAsync("pages/zel.css"));
        // Endings, other folders, capitals and files that are no pages must all lead to 404.
        foreach (var wrong in new[] { "nothing", "cup_varrow.html.html", "..%2Ftables%2Fitems.csv", "NEWS", "news.html", "README.md" })
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync("pages/" + wrong)).StatusCode);
    }

    [Fact]
    public async Task The_rankings_mark_the_club_of_who_reads_them()
    {
        using var player = await server.NewClub();
        using var http = new HttpClient { BaseAddress = new(server.Address) };
        var club = await player.GetClub();
        var page = await http.GetStringAsync("pages/ranking?invitation_id=" + club.invitation_id);
        // The part before the name cannot run past the end of a row, so the club's name has to
        // stand in the marked row itself. It is encoded as in the page.
        Assert.Matches($"<tr class=\"own\">((?!</tr>).)*{WebUtility.HtmlEncode(club.club_name)}", page);
        Assert.DoesNotContain("class=\"own\"", await http.GetStringAsync("pages/ranking"));
    }

    /// <summary>
    /// The offset is the reader's distance in seconds. With -50400, or 14 hours back, 18:00 on
    /// Friday becomes 04:00; with 32400, or 9 hours ahead, it becomes 03:00 on Saturday.
    /// </summary>
    [Theory]
    [InlineData("night_cup_calendar", "", "Friday, [^/]*</b></td><td>18:00 to 23:59<")]
    [InlineData("night_cup_calendar", "?offset=-50400", "Friday, [^/]*</b></td><td>04:00 to 09:59<")]
    [InlineData("night_cup_calendar", "?offset=32400", "Saturday, [^/]*</b></td><td>03:00 to 08:59<")]
    [InlineData("cup_varrow", "?offset=-50400", "Sunday, [^/]*</b></td><td>16:00 to Monday, 09:59<")]
    [InlineData("login_bonus", "", "begins at 04:00\\.")]
    [InlineData("login_bonus", "?offset=-50400", "begins at 14:00 for you: ")]
    public async Task Pages_tell_days_and_hours_by_the_readers_clock(string page, string query, string told)
    {
        using var http = new HttpClient { BaseAddress = new(server.Address) };
        Assert.Matches(told, await http.GetStringAsync("pages/" + page + query));
    }

    /// <summary>It is announced from the morning on.</summary>
    [Theory]
    [InlineData("12:00:00", false)]
    [InlineData("19:00:00", true)]
    public Task The_news_call_a_night_cup_running_from_its_evening_on(string time, bool isRunning) => server.Change(work =>
    {
        var notice = CampaginSchedulesDataManager.AllData
            .First(campaign => campaign.campaign_type == Work.Constant("CAMPAIGN_TYPE_VIEW_NIGHT_CUP"));
        // Takes the day on which the notice starts and puts the given time on it. Splitting at the
        // row ends lets the next line look at the row of this campaign alone.
        var rows = ListCampaigns(work, ServerTime.ToDevice(notice.start_at).Date + TimeSpan.Parse(time)).Split("</tr>");
        Assert.Equal(isRunning, rows.Single(row => row.Contains(notice.description)).Contains(">Now<"));
    });

    [Fact]
    public Task The_news_know_next_weeks_campaigns_also_on_the_last_day_of_the_months_table() => server.Change(work =>
    {
        // The moment is the start of this campaign, and the list must already name one that runs
        // from Monday to Thursday after it.
        var lastDay = CampaginSchedulesDataManager.AllData.First(campaign => campaign.text == "Every fourth Sunday").start_at;
        Assert.Contains("Monday to Thursday", ListCampaigns(work, ServerTime.ToDevice(lastDay)));
    });

    /// <summary>No row of the tables is like these at present.</summary>
    [Fact]
    public async Task Pages_pass_over_awards_that_name_nothing()
    {
        using var http = new HttpClient { BaseAddress = new(server.Address) };
        var (code, bonus) = (CampaignDataManager.Get("welcome"), LoginBonusItemDataManager.MakeItemList(11)[0]);
        var live = RealtimeMatchCampaignSchedulesDataManager.AllData[^1];
        // The rows are changed in place in the loaded tables, which others read too, so the usual
        // values are kept and put back even if a check fails.
        var usual = (code.item_id, bonus.item_id, live.goal_award_item_id);
        try
        {
            (code.item_id, bonus.item_id, live.goal_award_item_id) = (0, 0, 0);
            Assert.Contains(code.name, await http.GetStringAsync("pages/news"));
            Assert.Contains("Monday", await http.GetStringAsync("pages/login_bonus"));
            Assert.Contains(live.campaign_name, await http.GetStringAsync("pages/live_campaigns"));
        }
        finally
        {
            (code.item_id, bonus.item_id, live.goal_award_item_id) = usual;
        }
    }

    [Fact]
    public async Task Answers_to_the_questions_bring_one_present()
    {
        using var player = await server.NewClub();
        using var http = new HttpClient { BaseAddress = new(server.Address) };
        // The key depends on the event's name and the salt of this installation, and the page has
        // to show the same one.
        var key = WebEventKey.Calculate("answer_survey", player.Installation.WebEventSalt);
        Assert.Contains(WebUtility.HtmlEncode(key), await http.GetStringAsync("pages/survey"));
        Assert.Equal(["answer_survey"], player.Installation.WebEventPaths);
        var before = (await player.GetClub()).user_box_cnt;
        // Both rounds expect one present more than before: the second answer is accepted but
        // brings nothing further.
        for (var i = 0; i < 2; i++)
        {
            var reply = await player.Ask("answer_survey", new() { ["answers"] = new JsonObject { ["best"] = "Matches" } });
            Assert.Equal(before + 1, reply.Data.Object(Key.user).Get<int>(nameof(UserData.user_box_cnt)));
        }
        // The answers have to be an object; plain text is refused.
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await player.Ask("answer_survey", new() { ["answers"] = "none" })).Code);
    }

    /// <summary>
    /// The time difference is zero and the reader empty, so the list is told by the server's device
    /// time for nobody in particular.
    /// </summary>
    private static string ListCampaigns(Work work, DateTime now) => WeekParts.Campaigns(
        new PageWork(work.Sql, work.Moment.At(now)) { Installation = new(), Reader = "", TimeDifference = default }, "");

    /// <summary>
    /// The name must not be followed by a dot, so /pages/cup_varrow gives cup_varrow while
    /// /pages/zel.css gives nothing.
    /// </summary>
    [GeneratedRegex(@"/pages/([a-z0-9_]+)\b(?!\.)")]
    private static partial Regex Address();

    /// <summary>
    /// Targets with a dot are left out, which keeps style sheets and addresses of other sites from
    /// being followed as pages.
    /// </summary>
    [GeneratedRegex("href=\"([^\".]+)\"")]
    private static partial Regex Link();
}
