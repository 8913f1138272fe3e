/*
 * Lays out empty folders in a temporary place and checks where GameFiles looks, both from a
 * project's build folder and from a published game. Only names and places matter, so nothing in
 * them has any content.
 */
using Zel.Desktop;

namespace Zel.Tests;

public sealed class GameFilesTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void A_build_finds_the_server_and_the_content_of_its_project()
    {
        var program = Directory.CreateDirectory(At("Desktop/src/Desktop/bin/Debug/net/os/")).FullName;
        File.WriteAllText(At("Desktop/src/Desktop/Desktop.csproj"), "");
        var files = new GameFiles(program);
        // The server is sought under the same Debug/net/os as the program that runs.
        Assert.Equal(At("Desktop/src/Server/bin/Debug/net/os/zel-server.dll"), Path.GetFullPath(files.Server));
        Assert.Equal(At("Desktop/artifacts/content/bundles"), files.Bundles);
    }

    [Fact]
    public void A_published_game_names_each_part_that_is_missing()
    {
        string[] parts =
        [
            "content/resources", "content/bundles", "fonts", "server/zel-server.dll",
            "content/tables", "content/texts", "content/pages", "content/banners", "content/servers.json",
        ];
        var files = new GameFiles(root);
        // The order matters: Check names the first part it misses, and each round adds just that
        // one. A folder will do even where a file is meant.
        foreach (var part in parts)
        {
            Assert.Contains($"{At(part)} is missing", Assert.Throws<FileNotFoundException>(files.Check).Message);
            Directory.CreateDirectory(At(part));
        }
        files.Check();
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    private string At(string path) => Path.GetFullPath(Path.Combine(root, path));
}
