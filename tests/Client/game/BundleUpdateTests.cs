/*
 * Checks that asset bundles are compared with a table of versions, downloaded, unpacked and kept
 * in the cache. The class is itself the HttpMessageHandler behind the loader, so SendAsync answers
 * from archives and notes each download in fetched. A test describes the wanted versions with
 * Table, places old files with Have, offers archives with Serve and then runs Check. Check notes
 * each outcome in reports as the result and the status code, such as "1 0" for success.
 */
using System.Formats.Tar;
using System.IO.Compression;
using System.Net;
using System.Text;

namespace Zel.Tests;

public sealed class BundleUpdateTests : HttpMessageHandler
{
    private const int Locale = 500, Item = 501, Cloth = 502, Locale2 = 503;

    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName + "/";
    private readonly GameStage stage = new();
    private readonly Dictionary<string, byte[]> archives = [];
    private readonly List<string> fetched = [], reports = [];
    /// <summary>
    /// SendAsync sets this, perhaps on another thread, and the loop in Check reads it.
    /// </summary>
    private volatile bool standsStill;

    public BundleUpdateTests()
    {
        // The folder has to be set before Load, so that the record starts without versions from
        // elsewhere.
        Utility.DataFolder = folder;
        BundleStore.Cache = Utility.GetCachePath();
        Directory.CreateDirectory(BundleStore.Cache);
        SaveDataManager.Load();
        AssetBundleLoader.Http = new(this);
    }

    [Fact]
    public void Only_what_is_missing_or_outdated_comes_and_what_was_withdrawn_goes()
    {
        // One row for each case: locale is missing, item is outdated with 1 against 2, cloth is
        // withdrawn by the version -1, and locale2 is up to date.
        Table((Locale, "locale", 3), (Item, "item", 2), (Cloth, "cloth", -1), (Locale2, "locale2", 4));
        Have(Item, "item", 1);
        Have(Cloth, "cloth", 1);
        Have(Locale2, "locale2", 4);
        Serve("locale", "item");
        Check();
        Assert.Equal(["1 0"], reports);
        Assert.Equal(["locale", "item"], fetched);
        Assert.Equal(("new locale", "new item", null, "old locale2"), (Read("locale"), Read("item"), Read("cloth"), Read("locale2")));

        // Reading the record again from disk proves that the versions were saved; otherwise the
        // next check would download both again.
        SaveDataManager.Load();
        Assert.Equal((3, 2), (SaveDataManager.Data.bundleversion_locale, SaveDataManager.Data.bundleversion_item));
        Check();
        Assert.Equal(["1 0", "1 0"], reports);
        Assert.Equal(2, fetched.Count);
    }

    [Fact]
    public void What_was_damaged_since_it_arrived_comes_again()
    {
        Table((Locale, "locale", 1), (Item, "item", 1));
        Serve("locale", "item");
        Check();
        // The text has the same eight characters' length as "new item", and the recorded version
        // still fits. Only a look at the content can reveal the damage.
        File.WriteAllText(BundleStore.Cache + "item.ast", "new itch");
        Check();
        Assert.Equal(["locale", "item", "item"], fetched);
        Assert.Equal(("new locale", "new item"), (Read("locale"), Read("item")));
    }

    [Fact]
    public void A_broken_archive_ends_the_check_which_later_goes_on_there()
    {
        Table((Locale, "locale", 1), (Item, "item", 2), (Cloth, "cloth", 1));
        Have(Item, "item", 1);
        Serve("locale", "item", "cloth");
        // A gzip stream ends with four bytes of CRC-32 and four of length. Only the first four are
        // replaced, so the data still unpacks and the length is right.
        var whole = archives["item"];
        // Its checksum is wrong.
        archives["item"] = [.. whole[..^8], 1, 2, 3, 4, .. whole[^4..]];
        Check();
        Assert.Equal(["0 20501"], reports);
        // The old item survives the failed update, and cloth, which comes later in the table,
        // isn't reached.
        Assert.Equal(("new locale", "old item", null), (Read("locale"), Read("item"), Read("cloth")));

        fetched.Clear();
        archives["item"] = whole;
        Check();
        // The locale was finished and saved before the failure, so it isn't fetched again.
        Assert.Equal(["item", "cloth"], fetched);
        Assert.Equal(["0 20501", "1 0"], reports);
    }

    [Fact]
    public void A_download_that_stands_still_is_given_up_once()
    {
        // Nothing is served, so SendAsync never answers the download, and Check returns as soon as
        // it stands still.
        Table((Locale, "locale", 1));
        Check();
        // After 15 seconds the loader must still be patient; after 25 it must have given up,
        // reported once and released the screen.
        stage.Wait(15);
        Assert.Empty(reports);
        stage.Wait(10);
        Assert.Equal(["0 21000"], reports);
        Assert.False(DialogManager.Instance.IsModal);
    }

    [Fact]
    public void Who_wants_no_download_gets_none_and_has_free_hands()
    {
        Table((Locale, "locale", 1));
        Serve("locale");
        Check(isWanted: false);
        // The callback isn't called after a refusal. The network access that Check added must be
        // released all the same, or the loop there would not end.
        Assert.Empty(reports);
        Assert.Empty(fetched);
        Assert.False(DialogManager.Instance.IsModal);
    }

    [Fact]
    public void A_withdrawn_bundle_takes_no_other_file_with_it()
    {
        File.WriteAllText(folder + "mine.ast", "");
        // The relative path leads out of the cache to mine.ast. As a withdrawn bundle it would be
        // deleted, if the name were followed.
        Table((Locale, Path.GetRelativePath(BundleStore.Cache, folder) + "/mine", -1));
        Check();
        Assert.Equal(["1 0"], reports);
        Assert.True(File.Exists(folder + "mine.ast"));
    }

    [Theory]
    [InlineData("../locale.bundle", TarEntryType.RegularFile)]
    [InlineData("locale.bundle", TarEntryType.SymbolicLink)]
    [InlineData("other.bundle", TarEntryType.RegularFile)]
    public void An_archive_leaves_nothing_but_its_bundle(string name, TarEntryType type)
    {
        var before = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        // The entry names a place outside, is a link, or isn't the expected bundle; each must be
        // refused.
        Assert.False(TarFileExtractor.GZipExtract(Pack(name, type), "http://x/locale.tar", BundleStore.Cache, "locale.ast"));
        // Here the archive is in order, but the target name leads out of the cache.
        Assert.False(TarFileExtractor.GZipExtract(Pack("locale.bundle"), "http://x/locale.tar", BundleStore.Cache, "../locale.ast"));
        // Comparing the whole folder also catches partly written files.
        Assert.Equal(before, Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var name = Path.GetFileNameWithoutExtension(request.RequestUri!.AbsolutePath);
        Assert.EndsWith($"assetbundles/android/prod/{name}.tar", request.RequestUri.AbsoluteUri, StringComparison.Ordinal);
        var archive = archives.GetValueOrDefault(name);
        // Other requests are answered too but not noted, so fetched counts downloads only.
        if (request.Method == HttpMethod.Get)
        {
            fetched.Add(name);
            // This assigns as well as tests: each download sets the flag anew. Without an archive
            // the answer waits until the loader cancels.
            if (standsStill = archive == null) await Task.Delay(Timeout.Infinite, cancel);
        }
        return new(HttpStatusCode.OK) { Content = new ByteArrayContent(archive ?? []) };
    }

    /// <summary>
    /// HttpMessageHandler.Dispose leads here, so this is also the test's own clean-up. The table
    /// and the cache path are static and are reset for other tests.
    /// </summary>
    protected override void Dispose(bool disposing)
    {
        AssetBundleDataManager.Instance.LocalSetup();
        BundleStore.Cache = "";
        Directory.Delete(folder, recursive: true);
        base.Dispose(disposing);
    }

    private static void Table(params (int Id, string Name, int Version)[] rows)
    {
        // The name fills two columns, so that the bundle's file and its download are called the
        // same: (501, "item", 2) becomes "1,501,item,item,2".
        var lines = rows.Select(row => $"1,{row.Id},{row.Name},{row.Name},{row.Version}\n");
        AssetBundleDataManager.Instance.Setup("9,id,file_name,manage_download_file,manage_version\n" + string.Concat(lines), 1);
    }

    private static void Have(int id, string name, int version)
    {
        File.WriteAllText(BundleStore.Cache + name + ".ast", "old " + name);
        // The version is noted in the loaded record only, not saved to disk.
        SaveDataManager.Data.UpdateBundleVersion(id, version, new() { file_name = name });
    }

    private static string? Read(string name) =>
        File.Exists(BundleStore.Cache + name + ".ast") ? File.ReadAllText(BundleStore.Cache + name + ".ast") : null;

    private static byte[] Pack(string name, TarEntryType type = TarEntryType.RegularFile)
    {
        using var archive = new MemoryStream();
        // The inner block closes the tar and with it the gzip stream, which writes its end only
        // then. ToArray before that would return a cut-off archive.
        using (var tar = new TarWriter(new GZipStream(archive, CompressionLevel.Fastest)))
        {
            var entry = new UstarTarEntry(type, name);
            // A link carries a target instead of data. For a file the text follows from the name:
            // "item.bundle" holds "new item".
            if (type == TarEntryType.SymbolicLink) entry.LinkName = "/etc/hostname";
            else entry.DataStream = new MemoryStream(Encoding.UTF8.GetBytes("new " + Path.GetFileNameWithoutExtension(name)));
            tar.WriteEntry(entry);
        }
        return archive.ToArray();
    }

    private void Serve(params string[] names)
    {
        foreach (var name in names) archives[name] = Pack(name + ".bundle");
    }

    /// <summary>Runs a check as the sign-in does, until it ends or stands still, and answers the question whether to download.</summary>
    private void Check(bool isWanted = true)
    {
        // This access is given back in the callback, and the loop below takes it as the sign that
        // the check is still running.
        DialogManager.Instance.AddNetworkAccess();
        AssetBundleLoader.Instance.CheckAssetBundles((result, _) =>
        {
            reports.Add($"{result} {AssetBundleLoader.Instance.statusCode}");
            DialogManager.Instance.SubNetworkAccess();
        });
        MessagePopup? question;
        do
        {
            stage.Wait();
            // Requests and files take time of their own.
            Thread.Sleep(5);
            question = stage.World.Find<MessagePopup>();
            // A round that found a question is always followed by another unless a download stands
            // still, so the answer can take effect.
            if (isWanted) question?.OnClickOK();
            else question?.OnClickNO();
        }
        while (!standsStill && (DialogManager.Instance.IsNetworkAccess || question != null));
    }
}
