/*
 * Runs a server process on a temporary copy of the game content and checks which art bundles a
 * client writes, keeps and deletes. The constructor prepares the bundle folder first and only then
 * starts the server. The test stops that server, changes the bundles on disk and starts another on
 * the same folder, with a new client on the same device folder. Write times of the cached files,
 * taken before and after, tell what came anew.
 */
using Zel.Engine;

namespace Zel.Tests;

/// <summary>How the art comes from a real server, and what becomes of it when the server has another.</summary>
public sealed class BundleJourney : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly string content, bundles;
    private ServerProcess server;

    public BundleJourney()
    {
        GameContent.Load();
        content = ServerContent.Copy(folder);
        bundles = Path.Combine(content, "bundles");
        Directory.CreateDirectory(bundles);
        // The stadium bundles stay behind, so the count that the first sign-in must reach is that
        // of the copied files.
        foreach (var file in Directory.GetFiles(GameContent.Bundles).Where(file => !file.Contains("stadium")))
            File.Copy(file, Path.Combine(bundles, Path.GetFileName(file)));
        server = Start();
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
        Directory.Delete(device, recursive: true);
    }

    [Fact]
    public void Only_what_is_new_comes_when_the_player_wants_it_and_what_is_gone_goes()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        Assert.Equal(Directory.GetFiles(bundles).Length, Written().Count);

        server.Dispose();
        File.Delete(PathOf("campaign"));
        // The name stays and the content becomes that of another bundle, so the client has to
        // notice a change that no list of names would show.
        File.Copy(PathOf("item"), PathOf("gacha"), overwrite: true);
        server = Start();
        // Taken before the new client starts, so that neither its start nor the refusal below can
        // touch a file unseen.
        var before = Written();
        // Pictures are missing on purpose.
        game = new GameClient(server.Installation, device, venue: new() { IsInspected = false });
        game.Press("C_LOGIN_BUTTON_START");
        game.Press("C_COMMON_BUTTON_NO");
        game.WaitForTitle();
        Assert.Equal(before, Written());

        game.SignIn();
        var after = Written();
        Assert.Equal(["campaign.ast"], before.Keys.Except(after.Keys));
        // Looking up before[name] would throw for a name that was not there earlier, so this also
        // proves that no bundle was added.
        Assert.Equal(["gacha.ast"], after.Keys.Where(name => after[name] != before[name]));

        GameStateManager.GotoLogin();
        game.WaitForTitle();
        game.Press("C_LOGIN_BUTTON_START");
        // Everything is current by now, so the same button leads straight into the game, where it
        // led to a question before.
        game.WaitFor("the club, without a question", () => GameStateManager.IsInGame);
    }

    private ServerProcess Start() => new(folder, "--urls", "http://127.0.0.1:0", "--content", content);

    private string PathOf(string bundle) => Path.Combine(bundles, bundle + AssetBundle.Extension);

    /// <summary>The bundles on the device, and when each was written.</summary>
    private static Dictionary<string, DateTime> Written() =>
        Directory.GetFiles(BundleStore.Cache, "*.ast").ToDictionary(file => Path.GetFileName(file), File.GetLastWriteTimeUtc);
}
