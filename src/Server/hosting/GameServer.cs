using System.Data.Common;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.HttpOverrides;
using Zel.DataBase;
using Zel.Network;

namespace Zel.Server;

/// <summary>The running server: it listens at once, and answers as soon as the tables are loaded.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>While a file of this name lies in the data folder, players are told to come back later.</summary>
    private const string Closed = "maintenance";

    private static readonly TimeSpan roomPause = TimeSpan.FromSeconds(2);

    private readonly WebApplication app;
    private readonly ServerOptions options;
    private readonly TimeProvider systemClock;
    private readonly BundlePacker bundles;
    private readonly InstallationSettings installation;
    private readonly WorldFile worldFile;
    private readonly FileStream ownership;
    private readonly TaskCompletionSource<Timekeeper> world = new();
    private readonly TaskCompletionSource<Gate> gate = new();
    private readonly TaskCompletionSource<Pages> pages = new();
    private readonly TaskCompletionSource full = new();
    private readonly CancellationTokenSource ending = new();
    private Task opening = Task.CompletedTask;
    private Database? database;
    private WorldClock? clock;

    private GameServer(string[] arguments, TimeProvider? clock)
    {
        // An empty one knows the command line alone: no environment, and no settings in the folder where it was started, to be watched.
        // That folder may even be gone.
        var builder = WebApplication.CreateEmptyBuilder(new() { Args = arguments, ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddRoutingCore();
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddConsole(console => console.LogToStandardErrorThreshold = LogLevel.Trace);
        // It warns of a late heartbeat whenever the computer is busy, which harms nobody.
        builder.Logging.AddFilter("Microsoft.AspNetCore.Server.Kestrel", LogLevel.Error);
        // What keeps the server from starting is told once, in plain words.
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.WebHost.UseKestrelCore().UseSockets(sockets => sockets.MaxReadBufferSize = 2 * Gate.LargestBody);
        options = new ServerOptions(builder.Configuration);
        if (options.Attached) builder.Services.AddSingleton<IHostLifetime, AttachedLifetime>();
        var connections = new Crowd(options.Connections);
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.RequestHeadersTimeout = Line.Patience;
            kestrel.Limits.MinRequestBodyDataRate = new(Gate.LargestBody / Line.Patience.TotalSeconds, Line.Patience);
            kestrel.ConfigureEndpointDefaults(endpoint => endpoint.Use(next => async connection =>
            {
                var line = new Line(connection);
                if (!await connections.Admit(line, FindCaller(connection), () => next(connection)).ConfigureAwait(false)) line.Close();
            }));
        });
        bundles = new BundlePacker(ContentFolder.FindBundles(options.Content));
        systemClock = clock ?? new ServerClock(options.Ahead);
        worldFile = new WorldFile(options.Data);
        try
        {
            MakeFolder(options.Data);
            ownership = ServerLock.Take(options.Data);
            worldFile.Check();
            HasClubs = worldFile.HasClubs();
            installation = InstallationSettings.LoadOrCreate(options.Data);
        }
        catch (Exception error)
        {
            ownership?.Dispose();
            if (DiskTrouble.IsInUse(error)) throw new IOException($"another one is at work in {options.Data}.", error);
            if (StorageTrouble.Explain(error, options.Data) is { } trouble) throw trouble;
            throw;
        }
        app = builder.Build();
        if (options.Urls == null) app.Urls.Add(FindAddress(InstallationSettings.ReadAddress(installation.Host)?.Port ?? 0));
    }

    /// <summary>Where clients find this server, ending in a slash.</summary>
    public string Address => installation.Host;

    /// <summary>Whether a player had founded a club here when the server started.</summary>
    public bool HasClubs { get; }

    /// <summary>The world, once it is open.</summary>
    internal Task<Timekeeper> World => world.Task;

    /// <summary>Why it could not go on; null if it could.</summary>
    internal Exception? Failure { get; private set; }

    /// <exception cref="IOException">Another server runs on the same folder, or at the same address.</exception>
    /// <exception cref="StorageException">The data folder can't be used, or one of its files is damaged.</exception>
    public static async Task<GameServer> Start(string[] arguments, TimeProvider? clock = null)
    {
        var server = new GameServer(arguments, clock);
        try
        {
            await server.Start().ConfigureAwait(false);
            return server;
        }
        catch (IOException error) when (error.InnerException is AddressInUseException && server.options.Urls == null)
        {
            // Somebody took the port just after it was found free: the next look finds it taken.
            await server.DisposeAsync().ConfigureAwait(false);
            return await Start(arguments, clock).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            await server.DisposeAsync().ConfigureAwait(false);
            if (StorageTrouble.Explain(error, server.options.Data) is { } trouble) throw trouble;
            throw;
        }
    }

    /// <returns>false when the server ended because it could not go on</returns>
    /// <exception cref="StorageException">It could not because of a file, which somebody can put right.</exception>
    public async Task<bool> WaitForEnd()
    {
        await app.WaitForShutdownAsync().ConfigureAwait(false);
        if (Failure is StorageException trouble) throw trouble;
        if (Failure is InvalidDataException or IOException or UnauthorizedAccessException)
            throw new FaultyTablesException(Failure.Message, options.Content);
        return Failure == null;
    }

    public async ValueTask DisposeAsync()
    {
        // A world that is still opening needs the application's services.
        await ending.CancelAsync().ConfigureAwait(false);
        await opening.ConfigureAwait(false);
        await app.DisposeAsync().ConfigureAwait(false);
        ending.Dispose();
        database?.Dispose();
        await ownership.DisposeAsync().ConfigureAwait(false);
    }

    private async Task Start()
    {
        Map();
        await Listen().ConfigureAwait(false);
        var address = (options.Address?.AbsoluteUri ?? app.Urls.First()).TrimEnd('/') + "/";
        var forPages = Handler.FindAll(installation).Where(path => path.Value.Mark.IsForPages).Select(path => path.Key).ToList();
        if (address != Address || !forPages.SequenceEqual(installation.WebEventPaths))
        {
            (installation.Host, installation.WebEventPaths) = (address, forPages);
            installation.Save(options.Data);
        }
        if (options.Attached) _ = Task.Run(FollowInput);
        opening = Task.Run(Open);
    }

    private async Task Listen()
    {
        try
        {
            await app.StartAsync().ConfigureAwait(false);
        }
        catch (Exception error) when (options.Urls is not null && error is IOException or SocketException or FormatException)
        {
            var reason = error.InnerException is AddressInUseException ? "another program listens there" : error.Message;
            throw new IOException($"it can't listen at {options.Urls}: {reason}. Choose another address with --urls.", error);
        }
    }

    /// <summary>A new one is for this user alone. One that was there may be of use to others too.</summary>
    private static void MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>A proxy's connections are for many: see <see cref="HearProxy"/>.</summary>
    private IPAddress? FindCaller(ConnectionContext connection) =>
        connection.RemoteEndPoint is IPEndPoint { Address: var address } && !(options.IsBehindProxy && IPAddress.IsLoopback(address))
            ? address
            : null;

    /// <summary>Takes callers for who they are, and limits the requests that each has under way in place of his connections.</summary>
    private void HearProxy()
    {
        var callers = new Crowd(options.Connections);
        // By default it believes only a proxy on this computer.
        app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
        app.Use(async (context, next) =>
        {
            if (!await callers.Admit(Line.Of(context), context.Connection.RemoteIpAddress, () => next(context)).ConfigureAwait(false))
                context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
        });
    }

    private void Map()
    {
        app.Use(async (context, next) =>
        {
            Line.Of(context).Note();
            await next(context).ConfigureAwait(false);
            Line.Of(context).Note();
        });
        if (options.IsBehindProxy) HearProxy();
        var files = new ContentFiles(options.Content, bundles, installation);
        app.MapGet("/" + SettingsFile.Path, files.SendSettings);
        app.MapMethods("/assetbundles/{device}/{folder}/{name}.tar", ["GET", "HEAD"], files.SendBundle);
        app.MapGet(Banners.Path, new Banners(options.Content, World).Send);
        app.MapGet("/pages/{name}", async (HttpContext context, string name) =>
        {
            if (Path.HasExtension(name)) await files.SendPageFile(context, name).ConfigureAwait(false);
            else await (await pages.Task.ConfigureAwait(false)).Send(context, name).ConfigureAwait(false);
        });
        app.Map("/" + Gate.Path + "{path}", context => Answer(context, (string)context.GetRouteValue("path")!));
        // Clients that have no list of servers yet ask here.
        app.Map("/config/GetApplicationStatus_0360.php", context => Answer(context, Command.GetApplicationStatus.GetUrl()));
    }

    private async Task Answer(HttpContext context, string path)
    {
        await Task.WhenAny(gate.Task, full.Task).ConfigureAwait(false);
        if (gate.Task.IsCompleted) await (await gate.Task.ConfigureAwait(false)).Answer(context, path).ConfigureAwait(false);
        else await Gate.Send(context, systemClock.GetLocalNow(), StatusCode.DISK_FULL, [], []).ConfigureAwait(false);
    }

    /// <summary>Opens the world, fills it if it is new, and keeps a copy of it day by day.</summary>
    private async Task Open()
    {
        try
        {
            KeepCopy();
            await WhileThereIsRoom(OpenWorld).ConfigureAwait(false);
            await WhileThereIsRoom(() => new Population(database!, clock!).Grow(ending.Token)).ConfigureAwait(false);
            using var hours = new PeriodicTimer(TimeSpan.FromHours(1));
            while (await hours.WaitForNextTickAsync(ending.Token).ConfigureAwait(false)) KeepCopy();
        }
        catch (OperationCanceledException) when (ending.IsCancellationRequested)
        {
        }
        catch (Exception error)
        {
            world.TrySetException(error);
            gate.TrySetException(error);
            pages.TrySetException(error);
            // What the disk lacks is said in plain words, and no trace of the code helps with it.
            app.Logger.LogCritical(error is StorageException ? null : error, "The server can't open its world: {Error}", error.Message);
            Failure = error;
            await app.StopAsync().ConfigureAwait(false);
        }
    }

    /// <summary>Loads what the first request needs.</summary>
    private async Task OpenWorld()
    {
        database?.Dispose();
        database = new Database(worldFile.Path);
        clock = await database.Write(sql => WorldClock.Open(sql, systemClock)).ConfigureAwait(false);
        ClientState.Current = new ServerState(clock);
        var age = options.Seasoned == null ? 0 : SeasonedClub.WorldDays;
        var firstDay = await database.Write(sql => WorldFacts.SettleFirstDay(new Work(sql, clock.Now), age)).ConfigureAwait(false);
        var content = new ContentTables(options.Content, firstDay, Address.TrimEnd('/'));
        var logs = app.Services.GetRequiredService<ILoggerFactory>();
        var tables = new MasterTables(content, bundles, database, installation, logs.CreateLogger<MasterTables>());
        await tables.KeepUpToDate(clock.GetLocalNow()).ConfigureAwait(false);
        if (options.Seasoned is { } device) await SeasonedClub.Prepare(database, clock, device, options.Seed).ConfigureAwait(false);
        var opened = new Timekeeper(database, tables, clock, logs.CreateLogger<Timekeeper>());
        world.SetResult(opened);
        pages.SetResult(new Pages(options.Content, opened) { Installation = installation });
        gate.SetResult(new Gate(installation, opened, tables, logs.CreateLogger<Gate>())
        {
            IsClosed = () => File.Exists(Path.Combine(options.Data, Closed)),
        });
    }

    /// <summary>When the disk is full, players are told, and the work begins anew until there is room.</summary>
    private async Task WhileThereIsRoom(Func<Task> work)
    {
        while (true)
        {
            try
            {
                await work().ConfigureAwait(false);
                return;
            }
            catch (DiskFullException error)
            {
                if (full.TrySetResult()) app.Logger.LogError("{Error}", error.Message);
                await Task.Delay(roomPause, ending.Token).ConfigureAwait(false);
            }
        }
    }

    /// <summary>A full disk is no reason to keep players out.</summary>
    private void KeepCopy()
    {
        try
        {
            worldFile.KeepCopy();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or DbException)
        {
            var reason = StorageTrouble.Explain(error, options.Data) ?? error;
            app.Logger.LogError("No copy of the world could be made: {Error}", reason.Message);
        }
    }

    /// <summary>The port that the installation had, or any other when somebody else listens there now.</summary>
    private static string FindAddress(int port)
    {
        try
        {
            using var probe = new TcpListener(IPAddress.Loopback, port);
            probe.Start();
        }
        catch (SocketException)
        {
            port = 0;
        }
        return $"http://{IPAddress.Loopback}:{port}";
    }

    /// <summary>Whoever started the server can put its clock forward with a line, and reads it back when that is done.</summary>
    private async Task FollowInput()
    {
        while (await Console.In.ReadLineAsync().ConfigureAwait(false) is { } line)
        {
            if (systemClock is not ServerClock clock || !TimeSpan.TryParse(line, CultureInfo.InvariantCulture, out var ahead)) continue;
            clock.Ahead = ahead;
            Console.WriteLine(line);
        }
        await app.StopAsync().ConfigureAwait(false);
    }
}
