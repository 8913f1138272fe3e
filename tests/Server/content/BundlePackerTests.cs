/*
 * Checks how BundlePacker turns a bundle file into a gzip-compressed tar with a version. Each test
 * has a fresh temporary folder; the packer is given only its bundles subfolder, while Write works
 * from the outer folder and Dispose deletes it all.
 */
using System.Formats.Tar;
using System.IO.Compression;
using Zel.Server;

namespace Zel.Tests;

public sealed class BundlePackerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly BundlePacker packer;

    public BundlePackerTests() => packer = new BundlePacker(Directory.CreateDirectory(Path.Combine(folder, "bundles")).FullName);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void An_archive_holds_the_bundle_under_its_name()
    {
        Write("bundles/cloth.bundle", "shirts");
        using var tar = new TarReader(new GZipStream(new MemoryStream(packer.Get("cloth")!.Content), CompressionMode.Decompress));
        var entry = tar.GetNextEntry()!;
        Assert.Equal("cloth.bundle", entry.Name);
        Assert.Equal("shirts", new StreamReader(entry.DataStream!).ReadToEnd());
        Assert.Null(tar.GetNextEntry());
    }

    [Fact]
    public void A_changed_bundle_gets_another_version()
    {
        Write("bundles/cloth.bundle", "shirts");
        var before = packer.Get("cloth")!.Version;
        Write("bundles/cloth.bundle", "shirts and socks");
        // Moved ahead so that the two writes differ in time even on a file system with a coarse
        // clock.
        File.SetLastWriteTimeUtc(Path.Combine(folder, "bundles/cloth.bundle"), DateTime.UtcNow.AddSeconds(1));
        Assert.True(before > 0);
        Assert.NotEqual(before, packer.Get("cloth")!.Version);
    }

    [Theory]
    [InlineData("unknown")]
    [InlineData("../secret")]
    [InlineData("")]
    public void Other_names_give_nothing(string name)
    {
        // Lies one folder above the packer's, just where "../secret" would lead.
        Write("secret.bundle", "keys");
        Assert.Null(packer.Get(name));
    }

    private void Write(string file, string text) => File.WriteAllText(Path.Combine(folder, file), text);
}
