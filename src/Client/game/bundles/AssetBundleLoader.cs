using System.Collections;
using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>
/// Brings the bundles on this device up to the versions that the table names, and asks the player before it downloads. What has
/// arrived stays: the next check goes on where this one stopped.
/// </summary>
public sealed class AssetBundleLoader : Component
{
    private const string Template = "Game/AssetBundleLoader";
    private const string Archive = ".tar";
    private const int Withdrawn = -1, Failed = 0, Complete = 1;
    private const float BytesPerMegabyte = 1 << 20;

    /// <summary>In megabytes: nobody should be asked to download "0 MB".</summary>
    private const float LeastShown = .01f;

    private readonly AssetBundleLoaderView view;
    private string error = "";

    internal AssetBundleLoader(AssetBundleLoaderView view) => this.view = view;

    /// <summary>Hears 1 when all bundles are there, or 0 with what went wrong.</summary>
    public delegate void SetupCallback(int result, string error);

    public static AssetBundleLoader Instance =>
        Singleton<AssetBundleLoader>.Instance ?? World.Current.Create(Template).Get<AssetBundleLoader>()!;

    /// <summary>The sizes are asked for all at once. A server doesn't let one household take up many connections.</summary>
    public static HttpClient Http { get; set; } =
        new(new SocketsHttpHandler { MaxConnectionsPerServer = 1 }) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>
    /// Why the last check failed: 20000 and the bundle's id, 21000 when nothing came any more, 103 when the disk took no more; 0 when it
    /// did not fail.
    /// </summary>
    public int statusCode { get; private set; }

    /// <summary>The share that has arrived, from 0 to 1.</summary>
    public float Progress => view.Meter.Progress;

    private static TimeSpan WAIT_LIMIT => TimeSpan.FromMilliseconds(GameConstantDataManager.Get("TIMEOUT_READ_WRITE").intValue);

    /// <summary>Opens a bundle that was downloaded; nothing when it is missing or broken. Whoever opens it closes it.</summary>
    public static AssetBundle? LoadAssetBundleFromLocal(string name) => BundleStore.Open(name);

    /// <summary>Names come from a table: one that leads out of the folder of bundles is none.</summary>
    public static bool IsExistFile(string name) => Path.GetFileName(name) == name && File.Exists(PathOf(name));

    /// <summary>Where the archives lie, ending in a slash.</summary>
    public static string GetURL()
    {
        var server = Settings.Instance.Current;
        var device = Settings.CLIENT_TYPE == Settings.DEVICE_TYPE.ANDROID ? "android/" : "ios/";
        return server.CONTENT_SERVER_URL + device + server.ASSET_FOLDER;
    }

    public static string GetDownloadFileName(AssetBundleData row) =>
        Settings.Instance.ForDevelopment ? row.dev_download_file : row.manage_download_file;

    public static int GetVersionId(AssetBundleData row) => Settings.Instance.ForDevelopment ? row.dev_version : row.manage_version;

    /// <summary>
    /// Checks every bundle of the table. The caller has raised the busy mark and lowers it when he is called; when the player declines
    /// the download he is not called, and the mark is lowered here.
    /// </summary>
    public void CheckAssetBundles(SetupCallback callback) => Run(Check(callback));

    protected override void OnCreate()
    {
        if (Singleton<AssetBundleLoader>.Claim(this)) view.Panel.ActiveSelf = false;
    }

    private static string PathOf(string name) => Path.Combine(BundleStore.Cache, name + BundleStore.Extension);

    private static string AddressOf(AssetBundleData row) => GetURL() + GetDownloadFileName(row) + Archive;

    private static bool IsOutdated(AssetBundleData row) => GetVersionId(row) is not Withdrawn and var version
        && (!IsExistFile(row.file_name) || SaveDataManager.Data.GetBundleVersion(row.id, row) != version);

    private IEnumerator Check(SetupCallback callback)
    {
        (statusCode, error) = (0, "");
        yield return Task.Run(BundleStore.DropDamaged);
        var rows = AssetBundleDataManager.AllDataToArray();
        var size = Measure(rows.Where(IsOutdated).Select(AddressOf));
        yield return size;
        if (size.Result > 0)
        {
            // While the mark is up, nothing else can be touched.
            DialogManager.Instance.SubNetworkAccess();
            // The question may stand there all night.
            MemoryUtility.SetDeviceSleep(true);
            bool? answer = null;
            Ask(size.Result, isWanted =>
            {
                if (isWanted) DialogManager.Instance.AddNetworkAccess();
                MemoryUtility.SetDeviceSleep(!isWanted);
                answer = isWanted;
            });
            yield return Wait.Until(() => answer != null);
            if (answer == false) yield break;
        }

        for (var index = 0; index < rows.Length && statusCode == 0; index++)
        {
            var row = rows[index];
            var isOutdated = IsOutdated(row);
            if (isOutdated) yield return Download(row, index, rows.Length);
            else if (GetVersionId(row) == Withdrawn && IsExistFile(row.file_name)) File.Delete(PathOf(row.file_name));
            if (statusCode != 0) continue;
            SaveDataManager.Data.UpdateBundleVersion(row.id, GetVersionId(row), row);
            if (isOutdated) SaveDataManager.Save();
        }
        view.Panel.ActiveSelf = false;
        callback(statusCode == 0 ? Complete : Failed, error);
    }

    private static void Ask(long bytes, Action<bool> answer) => PopupManager.Instance.ShowMessage(
        MessagePopup.POPUP_TYPE.YES_NO,
        TextDataManager.Change("C_TITLE_MSG_DOWNLOAD"),
        TextDataManager.Format(
            "C_KEY_MSG_DOWNLOAD", Math.Max(bytes / BytesPerMegabyte, LeastShown).ToString("0.##", CultureInfo.InvariantCulture)),
        () => answer(true),
        () => answer(false));

    /// <summary>How many bytes there are to download, as far as the server tells.</summary>
    private static async Task<long> Measure(IEnumerable<string> addresses)
    {
        var patience = WAIT_LIMIT;
        var sizes = addresses.Select(address => Task.Run(async () =>
        {
            try
            {
                using var limit = new CancellationTokenSource(patience);
                using var request = new HttpRequestMessage(HttpMethod.Head, address);
                using var response = await Http.SendAsync(request, limit.Token).ConfigureAwait(false);
                return response.Content.Headers.ContentLength ?? 0;
            }
            catch (Exception e)
                when (e is HttpRequestException or OperationCanceledException or InvalidOperationException or FormatException)
            {
                Debug.LogWarning($"{address} has no size e={e.Message}");
                return 0;
            }
        }));
        return (await Task.WhenAll(sizes).ConfigureAwait(false)).Sum();
    }

    /// <summary>Fetches one archive and unpacks it. It is given up when nothing has come for a while.</summary>
    private IEnumerator Download(AssetBundleData row, int index, int count)
    {
        view.Panel.ActiveSelf = true;
        // The meter says more than the busy mark.
        DialogManager.Instance.SetObjectMarkNetworkAccessActive(false);
        var address = AddressOf(row);
        using var transfer = new Transfer(Http, address);
        var (waitTime, seen) = (WAIT_LIMIT.TotalSeconds, 0L);
        while (!transfer.Body.IsCompleted)
        {
            if (transfer.Received != seen) (waitTime, seen) = (WAIT_LIMIT.TotalSeconds, transfer.Received);
            else if ((waitTime -= World.Delta) <= 0)
            {
                statusCode = (int)StatusCode.AssetBundleDownLoadTimeOutError;
                yield break;
            }
            view.Meter.Progress = (index + transfer.Progress) / count;
            yield return null;
        }
        error = transfer.Body.Exception?.InnerException?.Message ?? "";
        if (transfer.Body.IsCompletedSuccessfully)
        {
            var name = row.file_name + BundleStore.Extension;
            var install = Task.Run(() =>
            {
                if (!TarFileExtractor.GZipExtract(transfer.Body.Result, address, BundleStore.Cache, name)) return false;
                BundleStore.SealDownload(row.file_name);
                return true;
            });
            yield return install;
            if (install.Exception?.InnerException is StorageException trouble)
            {
                (statusCode, error) = ((int)StatusCode.DISK_FULL, trouble.Message);
                yield break;
            }
            if (install.Result) yield break;
        }
        statusCode = (int)StatusCode.AssetBundleDownLoadError + row.id;
    }
}
