using System.Security.Cryptography;
using System.Text;
using Zel.DataBase;

namespace Zel.Server;

/// <summary>
/// The game's tables: those that the server goes by itself, and what clients get of them. A table's version rises when what clients
/// get changes, and only then.
/// </summary>
internal sealed class MasterTables(
    ContentTables content, BundlePacker bundles, Database database, InstallationSettings installation, ILogger<MasterTables> log)
{
    /// <summary>Versions tell the moment of a change, so that a new server never gives numbers that clients know from an old one.</summary>
    private static readonly DateTimeOffset FirstVersion = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(10);

    /// <summary>Whoever takes a lot away need not read all that comes of it.</summary>
    private const int MostTold = 10;

    private readonly ReaderWriterLockSlim use = new();
    private readonly SemaphoreSlim turn = new(1);
    private readonly Dictionary<string, string> own = [];
    private readonly string key = Utility.GetKeyNetworkFromString(installation.textKeyNetwork);
    private ContentTables latest = content, sound = content;
    private ContentTables? refused;
    private DateTimeOffset checkedAt;

    /// <summary>What clients get now.</summary>
    public SentTables Sent { get; private set; } = new([], [], "");

    /// <summary>Looks now and then whether another round began or a table was edited. The first look loads them all.</summary>
    public async Task KeepUpToDate(DateTimeOffset moment)
    {
        if (IsFresh()) return;
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            if (IsFresh()) return;
            latest = latest.Reread();
            // What was refused is tried again when somebody edits it, and every day: clubs may have parted with what it lacks.
            var isTried = latest == refused && moment.Date == checkedAt.Date;
            // Meanwhile the last sound tables go on: another round may begin, and its cups need their dates.
            if (isTried || !await CanLoad(latest, moment).ConfigureAwait(false)) await CanLoad(sound, moment).ConfigureAwait(false);
            checkedAt = moment;
        }
        finally
        {
            turn.Release();
        }

        bool IsFresh() => (moment - checkedAt).Duration() < Interval && moment.Date == checkedAt.Date;
    }

    /// <summary>Keeps the server's own tables as they are until the result is disposed of, on the same thread.</summary>
    public IDisposable Use()
    {
        use.EnterReadLock();
        return new Usage(use);
    }

    /// <summary>False when a table was edited badly, with which no server starts.</summary>
    private async Task<bool> CanLoad(ContentTables tables, DateTimeOffset moment)
    {
        try
        {
            await Load(tables, moment).ConfigureAwait(false);
            return true;
        }
        catch (Exception error) when (checkedAt != default)
        {
            log.LogError(error, "A table was edited badly: the game goes on with the tables that it had");
            // Any other error may be over at the next look, as when a bundle is just being built.
            if (error is InvalidDataException) refused = tables;
            return false;
        }
    }

    private async Task Load(ContentTables tables, DateTimeOffset moment)
    {
        var names = ContentTables.Names.ToArray();
        var texts = RenderForClients(tables, names, moment.DateTime);
        LoadOwn(tables, moment.DateTime);
        sound = tables;
        if (texts.SequenceEqual(Sent.Texts.Values)) return;
        var versions = await database.Write(sql => names.Zip(texts, (name, text) => FindVersion(sql, name, text, moment)).ToArray())
            .ConfigureAwait(false);
        Sent = new(ToObject(names, versions.Cast<object>()), ToObject(names, texts), key);
    }

    private string[] RenderForClients(ContentTables tables, string[] names, DateTime now)
    {
        try
        {
            return [.. names.AsParallel().AsOrdered().Select(name => RenderForClients(tables, name, now))];
        }
        catch (AggregateException faults)
        {
            // Only it says which table it is.
            throw faults.InnerException!;
        }
    }

    private string RenderForClients(ContentTables tables, string name, DateTime now) =>
        name == BundleTable.Name ? BundleTable.FillVersions(tables.Render(name, now), bundles) : tables.Render(name, now);

    private static int FindVersion(Sql sql, string name, string text, DateTimeOffset moment)
    {
        if (FindKnownVersion(sql, name, text) is { } known) return known;
        var last = sql.Find<int>($"select version from masters where name = {name}");
        var version = Math.Max(last + 1, (int)(moment - FirstVersion).TotalSeconds);
        sql.Run($"insert or replace into masters (name, version, digest) values ({name}, {version}, {Digest(text)})");
        return version;
    }

    /// <summary>Null when clients last got another text.</summary>
    private static int? FindKnownVersion(Sql sql, string name, string text) =>
        sql.Find<int?>($"select version from masters where name = {name} and digest = {Digest(text)}");

    private static byte[] Digest(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    private void LoadOwn(ContentTables tables, DateTime now)
    {
        var changed = DataDefine.AllManager
            .Select(manager => (Manager: manager, Text: tables.Render(manager.DatabaseName, now, isForServer: true)))
            .Where(table => own.GetValueOrDefault(table.Manager.DatabaseName) != table.Text)
            .ToList();
        if (changed.Count == 0) return;
        use.EnterWriteLock();
        try
        {
            foreach (var (manager, text) in changed) Require(manager, manager.Setup(text, 0));
            // Rows of other tables may name one that is gone.
            if (own.Count > 0) foreach (var manager in DataDefine.AllManager) Require(manager, manager.RepeatAfterSetup());
            var faults = database.Read(sql => FindLostBelongings(sql, tables, now)).Concat(References.FindFaults()).Take(MostTold).ToList();
            if (faults.Count > 0) throw new InvalidDataException(string.Join("\n", faults));
            foreach (var (manager, text) in changed) own[manager.DatabaseName] = text;
        }
        catch when (own.Count > 0)
        {
            foreach (var (manager, _) in changed) manager.Setup(own[manager.DatabaseName], 0);
            foreach (var manager in DataDefine.AllManager) manager.RepeatAfterSetup();
            throw;
        }
        finally
        {
            use.ExitWriteLock();
        }
    }

    /// <summary>Clubs have only what was in the tables, so one that stayed as it was lacks nothing.</summary>
    private List<string> FindLostBelongings(Sql sql, ContentTables tables, DateTime now) => Belongings.FindFaults(
        sql, table => FindKnownVersion(sql, table.DatabaseName, tables.Render(table.DatabaseName, now)) == null);

    private static void Require(IManagerBase manager, bool isSound)
    {
        if (!isSound) throw new InvalidDataException($"the table {manager.DatabaseName} is faulty: {manager.Fault}");
    }

    private static JsonObject ToObject(IEnumerable<string> names, IEnumerable<object> values)
    {
        var tree = new JsonObject();
        foreach (var (name, value) in names.Zip(values)) tree.Add(name, value);
        return tree;
    }

    private sealed class Usage(ReaderWriterLockSlim use) : IDisposable
    {
        public void Dispose() => use.ExitReadLock();
    }
}
