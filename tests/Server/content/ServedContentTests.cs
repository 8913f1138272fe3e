/*
 * Runs whole servers on a private copy of the content folder and checks what clients get from it:
 * table versions, tables, bundles, pages and the settings file. The copy lies inside the temporary
 * data folder, so servers that a test starts one after another share stored data and settings.
 * Tests edit the copied files, then either start a server anew or move a ShiftedClock ahead by 15
 * seconds, after which a running server is expected to have looked at them again. Loaded tables
 * are held by static managers, which outlive a server, so some tests end by loading the usual
 * tables again.
 */
using System.Formats.Tar;
using System.IO.Compression;
using Zel.DataBase;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>
/// Test classes of one collection do not run at the same time, which matters here because the
/// static table managers are shared by the whole process.
/// </summary>
[Collection(ServerCollection.Name)]
public sealed class ServedContentTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly string content;

    /// <summary>For servers that need the same address each time: the usual one may be another's meanwhile.</summary>
    private readonly string listens = $"http://127.0.0.1:{CrowdTests.FindPort()}";

    /// <summary>With content of its own, which a test can change.</summary>
    public ServedContentTests()
    {
        content = Path.Combine(folder, "content");
        foreach (var name in new[] { "tables", "texts" })
        {
            Directory.CreateDirectory(Path.Combine(content, name));
            foreach (var file in Directory.GetFiles(Path.Combine(Source, name)))
                File.Copy(file, Path.Combine(content, name, Path.GetFileName(file)));
        }
        File.Copy(Path.Combine(Source, "servers.json"), Path.Combine(content, "servers.json"));
        Directory.CreateDirectory(Path.Combine(content, "bundles"));
        File.WriteAllText(Path.Combine(content, "bundles", "cloth.bundle"), "shirts");
        Directory.CreateDirectory(Path.Combine(content, "pages"));
        File.WriteAllText(Path.Combine(content, "pages", "news.html"), "<h1>News</h1>");
    }

    /// <summary>
    /// Climbs from the folder of the test binaries until one holds Zel.slnx, so the build's output
    /// path does not matter. Without such a folder above, the climb ends in null and Path.Combine
    /// throws.
    /// </summary>
    private static string Source
    {
        get
        {
            var folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Zel.slnx"))) folder = Path.GetDirectoryName(folder)!;
            return Path.Combine(folder, "content");
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Each ReadVersions runs a server of its own on the same data folder, so the second reading
    /// equals the first only if versions outlast a server.
    /// </summary>
    [Fact]
    public async Task Versions_rise_only_when_what_is_sent_changes()
    {
        var first = await ReadVersions();
        Assert.Equal(ContentTables.Names.Order(), first.Keys.Order());
        Assert.Equal(first, await ReadVersions());

        // A row that begins with 1 is sent and one that begins with 0 is not. Hence tips gets a
        // new version below and areas keeps its old one, though both files changed.
        File.AppendAllText(Path.Combine(content, "tables", "tips.csv"), "1,999,0,Bring a coat.\n");
        File.AppendAllText(Path.Combine(content, "tables", "areas.csv"), "0,A remark of the authors\n");
        File.WriteAllText(Path.Combine(content, "bundles", "cloth.bundle"), "shirts and socks");
        var second = await ReadVersions();
        Assert.Equal(["assetbundles", "tips"], first.Keys.Where(name => first[name] != second[name]).Order());
        // Versions may stand still but not fall, including those of the tables that were not
        // edited.
        Assert.All(first, table => Assert.True(second[table.Key] >= table.Value));
    }

    /// <summary>
    /// Each edit replaces Sound by Faulty in one table, and Complaint is what must follow "the
    /// table " in the error. The complaint may name another table than the edited one, since
    /// references are checked across tables: taking away item 1 is reported for shop_item_contents,
    /// which still sells it. The edits are met twice, first by servers that start on them and then
    /// by one that is already running.
    /// </summary>
    [Fact]
    public async Task A_table_with_a_fault_is_refused_and_the_old_ones_stay()
    {
        (string Table, string Sound, string Faulty, string Complaint)[] edits =
        [
            ("campaign_schedules", "@D+0 06:00:00", "13.12.2026 23:59", "campaign_schedules"),
            ("cup_schedules", "@D+0 06:00:00", "@D+O 06:00:00", "cup_schedules is faulty: "),
            ("legend_schedules", "@D+0 06:00:00", "", "legend_schedules"),
            ("legend_schedules", ",6001,", ",600001,", "legend_schedules"),
            ("cup_awards", "1,1,1,1,1,0,7,", "1,1,1,1,1,0,70000,", "cup_awards is faulty: items lacks 70000 (row 1)"),
            ("cup_awards", "1,1,1,1,1,0,7,", "1,1,1,1,1,70000,0,", "cup_awards is faulty: pc_footballers lacks 70000 (row 1)"),
            ("master_exchange_schedules", ",100,1,1,", ",100,1,1000000,", "master_exchange_schedules"),
            // The shop sells it.
            ("items", "1,1,Training drink", "0,1,Training drink", "shop_item_contents"),
            ("shop_items", ",", ";", "shop_items is not saved as CSV with commas"),
            ("npc_clubs", "\n1,2,", "\n0,2,", "training_npc_matches is faulty: npc_clubs lacks the npc_club_id 2"),
            ("league_awards", "1,2,1,0,1,", "1,2,1,0,70000,", "league_awards is faulty: items lacks the item_id 70000 (row 2)"),
            ("login_bonuses_items", ",10004096,", ",10700000,", "login_bonuses_items is faulty: items lacks the item_id 10700000"),
            ("item_combine", ",0,1,12,1,0,", ",0,1,70000,1,0,", "item_combine is faulty: its prize must exist (row 1)"),
            ("emblems", "1,2,20002,", "0,2,20002,", "items is faulty: an emblem needs a row in emblems (row 20002)"),
            ("cup_schedules", "1,3,1,1,3,", "0,3,1,1,3,", "cup_schedules is faulty: a cup has the rounds 1 to 4"),
            ("cup_schedules", "1,4,1,1,4,", "1,4,1,1,5,", "cup_schedules is faulty: a cup has the rounds 1 to 4"),
            ("legend_circles", ",91,71,251,", ",91,151,251,", "legend_circles is faulty: its skills need balls (row 1, 25)"),
            ("master_realtime_match_regulations", "\n1,6,", "\n1,8,",
                "master_realtime_match_regulations is faulty: a rule needs rows in master_realtime_bet_items (row 8)"),
            ("tactical_trainings", "\n1,24,", "\n1,25,",
                "tactical_trainings is faulty: a training needs rows in training_npc_matches (row 25)"),
        ];
        foreach (var edit in edits)
        {
            await Edit(edit, async () =>
            {
                // Start itself succeeds on a faulty table; the failure comes out when World is
                // awaited.
                await using var faulty = await Start();
                var error = await Assert.ThrowsAsync<InvalidDataException>(() => faulty.World);
                Assert.Contains($"the table {edit.Complaint}", error.Message);
            });
        }

        // The second round uses one server that started on sound tables. It must go on serving
        // those through every edit, so its versions are compared with the first answer each time.
        var clock = new ShiftedClock();
        await using var server = await GameServer.Start(["--data", folder, "--content", content], clock);
        using var player = new Player(server.Address, InstallationSettings.Load(folder));
        var first = (await player.Ask(Command.GetMasterVersions)).Data.Map("versions");
        foreach (var edit in edits)
        {
            await Edit(edit, async () =>
            {
                clock.Ahead += TimeSpan.FromSeconds(15);
                var versions = (await player.Ask(Command.GetMasterVersions)).Data.Map("versions");
                Assert.True(first.SequenceEqual(versions), $"{edit.Table} with {edit.Faulty}");
                // Looks past the versions into the loaded rows: the edit of items would have taken
                // this very row away.
                Assert.Equal("Training drink", ItemDataManager.Get(1).name);
            });
        }

        // Meets one edit at a time and writes the sound text back afterwards, so faults do not add
        // up. The check for Sound comes first because Replace would silently change nothing if the
        // shipped table no longer held that text. Replace changes every occurrence, which for
        // shop_items turns all commas into semicolons.
        async Task Edit((string Table, string Sound, string Faulty, string Complaint) edit, Func<Task> meet)
        {
            var file = Path.Combine(content, "tables", edit.Table + ".csv");
            var text = await File.ReadAllTextAsync(file);
            Assert.Contains(edit.Sound, text);
            await File.WriteAllTextAsync(file, text.Replace(edit.Sound, edit.Faulty));
            await meet();
            await File.WriteAllTextAsync(file, text);
        }
    }

    /// <summary>Whoever mends the table after weeks finds every date as if it had been sound all the time.</summary>
    [Theory]
    [InlineData("tips", ",", ";")]
    [InlineData("league_awards", "1,2,1,0,1,", "1,2,1,0,70000,")]
    public async Task The_calendar_goes_on_while_a_table_is_faulty(string table, string sound, string faulty)
    {
        var file = Path.Combine(content, "tables", table + ".csv");
        var text = await File.ReadAllTextAsync(file);
        var clock = new ShiftedClock();
        await using var server = await GameServer.Start(["--data", folder, "--content", content], clock);
        using var player = new Player(server.Address, InstallationSettings.Load(folder));
        var first = await Look(TimeSpan.Zero);
        await File.WriteAllTextAsync(file, text.Replace(sound, faulty));
        Assert.Equal(first, await Look(TimeSpan.FromSeconds(15)));

        // The table is still faulty here, yet all four schedules must have got new versions after
        // 70 days.
        var later = await Look(TimeSpan.FromDays(70));
        foreach (var calendar in (string[])["continuous_login_bonus_schedules", "cup_schedules", "night_cup_schedules", "legend_schedules"])
            Assert.NotEqual(first[calendar], later[calendar]);
        // The versions alone could change without usable dates, so a bonus card must also be open
        // at the shifted time.
        Assert.Contains(ContinuousLoginBonusScheduleDataManager.AllData, card => card.isOpening(clock.GetLocalNow().DateTime));

        // Mending must change no version: the dates worked out during the fault have to be those
        // that the sound table gives.
        await File.WriteAllTextAsync(file, text);
        Assert.Equal(later, await Look(TimeSpan.FromSeconds(15)));
        // The tests that follow go by the tables of today.
        await Look(-clock.Ahead);

        // Pauses add up, so the clock is 70 days and 15 seconds ahead at the later looks. A
        // negative pause of the whole sum brings it back to the present.
        async Task<JsonObject> Look(TimeSpan pause)
        {
            clock.Ahead += pause;
            return (await player.Ask(Command.GetMasterVersions)).Data.Map("versions");
        }
    }

    /// <summary>Whoever starts the game right after an edit has its pictures built while the server looks.</summary>
    [Fact]
    public async Task A_table_that_is_edited_while_a_bundle_is_built_is_taken_at_the_next_look()
    {
        var clock = new ShiftedClock();
        await using var server = await GameServer.Start(["--data", folder, "--content", content], clock);
        using var player = new Player(server.Address, InstallationSettings.Load(folder));
        var first = await Look();
        File.AppendAllText(Path.Combine(content, "texts", "text_resources.csv"), "1,COAT,Bring a coat.\n");
        // File.Create empties the bundle and holds it open without sharing, so the server cannot
        // read it during this look and the text table must keep its version. The handle is closed
        // at the end of this statement, and the next look has to take the edit that was passed
        // over.
        using (File.Create(Path.Combine(content, "bundles", "cloth.bundle"))) Assert.Equal(first, await Look());
        Assert.NotEqual(first, await Look());

        async Task<object?> Look()
        {
            clock.Ahead += TimeSpan.FromSeconds(15);
            return (await player.Ask(Command.GetMasterVersions)).Data.Map("versions")["text_resources"];
        }
    }

    [Fact]
    public async Task Rows_about_what_was_taken_away_may_be_left_over()
    {
        // Turns the mark of one row in each of three tables from 1 to 0, while rows elsewhere that
        // refer to them stay. For example, training 24 goes but its rows in training_npc_matches
        // are left over, which is allowed; a training without such rows is not.
        await StartWith("1", "0");
        // The tests that follow go by all tables as they were.
        await StartWith("0", "1");

        async Task StartWith(string mark, string other)
        {
            foreach (var (table, row) in new[] { ("shop_items", 5), ("formations", 24), ("tactical_trainings", 24) })
            {
                var file = Path.Combine(content, "tables", table + ".csv");
                var text = await File.ReadAllTextAsync(file);
                Assert.Contains($"\n{mark},{row},", text);
                await File.WriteAllTextAsync(file, text.Replace($"\n{mark},{row},", $"\n{other},{row},"));
            }
            // Awaiting World is the check itself, as it throws when the tables are refused.
            await using var server = await Start();
            await server.World;
        }
    }

    /// <summary>Only those that clubs never had may go.</summary>
    [Fact]
    public async Task Rows_that_clubs_have_stay_in_the_tables()
    {
        // Must be an id that none of the seven tables below has.
        const int Gone = 70000;
        string[] tables = ["items", "pc_footballers", "skills", "formations", "tactical_trainings", "emblems", "hometowns"];
        // The block ends this server before the next one opens the same data folder.
        await using (var server = await Start())
        {
            using var player = new Player(server.Address, InstallationSettings.Load(folder));
            await player.Arrive();
            // Writes straight to the storage, since no request would give a club rows that the
            // tables lack. The footballers' row covers two tables, pc_footballers and skills, and
            // the clubs' row three: tactical_trainings, emblems and hometowns.
            await (await server.World).Write((sql, _) =>
            {
                // As if the tables had lost these rows since.
                sql.Run($"insert into items (user_id, item_id, cnt) values ({player.UserId}, {Gone}, 1)");
                sql.Run($"update footballers set footballer_id = {Gone}, skill_id1 = {Gone} where user_id = {player.UserId}");
                sql.Run($"update teams set formation_id = {Gone} where user_id = {player.UserId}");
                sql.Run($"update clubs set tactical_training_id = {Gone}, emblem_id = {Gone} where id = {player.UserId}");
                sql.Run($"update clubs set hometown_id = {Gone} where id = {player.UserId}");
                return sql.Run($"delete from masters");
            });
        }
        await using var faulty = await Start();
        var error = await Assert.ThrowsAsync<InvalidDataException>(() => faulty.World);
        // All seven faults come in one error, a line for each table, in the order of the list
        // above.
        Assert.Equal(tables.Select(table => $"the table {table} is faulty: it lacks {Gone}, which clubs have"), error.Message.Split('\n'));
    }

    [Fact]
    public async Task Tables_are_the_same_in_plain_in_enciphered_and_in_compressed_form()
    {
        await using var server = await Start();
        using var player = new Player(server.Address, InstallationSettings.Load(folder));
        var plain = (await player.Ask(Command.GetMasters)).Data.Map("masters");
        Assert.DoesNotContain("KICKOFF", (string)plain["campaigns"]!);
        var hidden = (await player.Send("/api/v1/get_hidden_masters", null, "")).Data.Get<string>("masters");
        var key = Utility.GetKeyNetworkFromString(InstallationSettings.Load(folder).textKeyNetwork);
        // The text is decrypted first and decompressed second, so the server must compress before
        // it enciphers. The key comes from the settings that the server left in the data folder.
        Assert.Equal(JsonWriter.Write(plain), MasterDataUtility.Decompress(MasterDataUtility.Decrypt(hidden, key)));

        // HttpClient does not unpack replies by default, so asking for gzip by hand brings the raw
        // bytes. The GZipStream below then fails if the server answered uncompressed.
        using var http = new HttpClient { DefaultRequestHeaders = { { "Accept-Encoding", "gzip" } } };
        await using var packed = await http.GetStreamAsync($"{server.Address}api/v1/get_hidden_masters");
        using var text = new StreamReader(new GZipStream(packed, CompressionMode.Decompress));
        Assert.Equal(hidden, new Payload((JsonObject)JsonReader.Read(await text.ReadToEndAsync())!).Get<string>("masters"));
    }

    [Fact]
    public async Task Clients_find_servers_bundles_and_pages()
    {
        await using var server = await Start();
        using var http = new HttpClient { BaseAddress = new Uri(server.Address) };
        var regions = SettingsFile.Read(await http.GetStringAsync(SettingsFile.Path));
        var settings = regions[SettingsFile.DefaultName].SERVERS[SettingsFile.DefaultName];
        Assert.Equal(server.Address, settings.GAME_SERVER_URL);
        Assert.Equal("<h1>News</h1>", await http.GetStringAsync("pages/news"));
        // The escaped slash keeps the client from resolving the two dots itself, so the server has
        // to deal with them. The file named here lies just above the pages folder.
        Assert.Equal(System.Net.HttpStatusCode.NotFound, (await http.GetAsync("pages/..%2Fservers.json")).StatusCode);

        // Put together from the settings just read, as a client would do it. The name ends in
        // .tar, but the bytes are gzip around a tar.
        var address = $"{settings.CONTENT_SERVER_URL}android/{settings.ASSET_FOLDER}cloth.tar";
        var archive = await http.GetByteArrayAsync(address);
        var head = await http.SendAsync(new HttpRequestMessage(HttpMethod.Head, address));
        // A HEAD reply has no body, so its stated length is compared with that of the archive
        // fetched before.
        Assert.Equal(archive.Length, head.Content.Headers.ContentLength);
        using var tar = new TarReader(new GZipStream(new MemoryStream(archive), CompressionMode.Decompress));
        Assert.Equal("cloth.bundle", tar.GetNextEntry()!.Name);
    }

    /// <summary>Whoever has both can tell a friend's from his own.</summary>
    [Theory]
    [InlineData("http://127.0.0.1", false)]
    [InlineData("http://192.0.2.7", true)]
    public async Task A_shared_server_is_named_after_its_computer(string address, bool isShared)
    {
        // The server listens on the loopback in both cases and only the address that it tells
        // differs. The settings are therefore fetched through the listening address, as nothing
        // need answer at the other.
        await using var server = await Start("--urls", listens, "--address", address);
        using var http = new HttpClient();
        var regions = SettingsFile.Read(await http.GetStringAsync($"{listens}/{SettingsFile.Path}"));
        Assert.All(regions.Values.SelectMany(region => region.SERVERS.Values), settings =>
            Assert.Equal(isShared ? Environment.MachineName : "Lastlight", settings.GAME_SERVER_NAME));
    }

    [Fact]
    public async Task An_address_that_leads_nowhere_is_refused_and_mended_where_an_earlier_server_took_it()
    {
        // A port without a scheme, a bare host and an empty text are refused by Start itself,
        // before there is any server to ask.
        foreach (var address in (string[])["192.168.1.20:8080", "zel.example:8080", "zel.example", ""])
            await Assert.ThrowsAsync<InvalidDataException>(() => Start("--address", address));

        var taken = InstallationSettings.LoadOrCreate(folder);
        taken.Host = "zel.example:8080/";
        taken.Save(folder);
        // Makes sure that the saved host really counts as damage, so that the start below has
        // something to mend.
        Assert.Throws<DamagedFileException>(() => InstallationSettings.Load(folder));
        await using var server = await Start();
        var mended = InstallationSettings.Load(folder);
        // The secrets are with his friends.
        Assert.Equal((server.Address, taken.textKeyNetwork), (mended.Host, mended.textKeyNetwork));
    }

    [Fact]
    public async Task What_other_programs_are_told_by_the_environment_is_not_for_this_server()
    {
        string[] told = ["URLS", "ASPNETCORE_URLS", "ADDRESS"];
        try
        {
            // These are loopback addresses too, but not the usual one, so the beginning of the
            // server's address shows whether a variable was followed.
            foreach (var name in told) Environment.SetEnvironmentVariable(name, "http://127.0.0.7:0");
            await using var server = await Start();
            Assert.StartsWith("http://127.0.0.1:", server.Address);
        }
        finally
        {
            // Variables belong to the whole process, so they are removed even when the test fails;
            // null deletes them.
            foreach (var name in told) Environment.SetEnvironmentVariable(name, null);
        }
    }

    [Fact]
    public async Task Whoever_starts_a_server_with_a_faulty_table_reads_which_it_is()
    {
        await File.AppendAllTextAsync(Path.Combine(content, "tables", "cup_schedules.csv"), "1,none\n");
        await using var server = await Start();
        // The same kind of fault that World throws as InvalidDataException arrives here as a
        // StorageException, whose message must name both the table and the content folder.
        var trouble = await Assert.ThrowsAnyAsync<StorageException>(server.WaitForEnd);
        Assert.Contains(" The table cup_schedules ", trouble.Message);
        Assert.Contains(content, trouble.Message);
    }

    /// <summary>
    /// Further options follow the two folders. Callers dispose the server before they start another
    /// on the same data folder.
    /// </summary>
    private Task<GameServer> Start(params string[] options) =>
        GameServer.Start(["--data", folder, "--content", content, .. options]);

    /// <summary>
    /// Runs a server just for this one question, at the fixed address, and ends it before
    /// returning, so that the next call can listen there again.
    /// </summary>
    private async Task<Dictionary<string, int>> ReadVersions()
    {
        await using var server = await Start("--urls", listens);
        using var player = new Player(server.Address, InstallationSettings.Load(folder));
        var versions = (await player.Ask(Command.GetMasterVersions)).Data.Map("versions");
        return versions.ToDictionary(table => table.Key, table => Convert.ToInt32(table.Value, null));
    }
}
