/*
 * Checks that saved files come back unchanged and that damaged ones are refused. Save and Load
 * wrap the callback-based file functions and work on one file in a temporary folder, which is made
 * anew for each test. Further tests call the encrypted container directly.
 */
using System.Text;

namespace Zel.Tests;

public sealed class ClientFileTests : IDisposable
{
    private const string Name = "game.sav";

    private readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_saved_is_loaded(bool encrypt)
    {
        Assert.True(Save("first", encrypt));
        // Saving again must replace the first content, and the folder must then hold a single
        // file, with no leftover from writing.
        Assert.True(Save("second", encrypt));

        Assert.Equal("second", Load(encrypt));
        Assert.Equal(!encrypt, File.ReadAllText(folder.File(Name)).Contains("second"));
        Assert.Single(Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void Declined_or_failed_saving_leaves_the_old_file()
    {
        Save("first");

        // Whether the callback declines or throws, saving returns false and the earlier content
        // stays loadable.
        Assert.False(Utility.EasySave(folder.Path, Name, true, _ => false));
        Assert.False(Utility.EasySave(folder.Path, Name, true, _ => throw new InvalidOperationException()));
        Assert.Equal("first", Load());
    }

    [Fact]
    public void A_missing_file_is_not_asked_for()
    {
        Assert.False(Utility.EasyLoad(folder.Path, Name, true, _ => throw new InvalidOperationException()));
        // Deleting a file that is not there counts as success.
        Assert.True(Utility.EasyDeleteFile(folder.Path, Name));
    }

    [Fact]
    public void Damage_anywhere_is_found()
    {
        Save("some payload");
        var whole = File.ReadAllBytes(folder.File(Name));
        // One copy per byte of the file, with that byte inverted, so no position may go unchecked.
        var damaged = Enumerable.Range(0, whole.Length).Select(i => whole.Select((b, at) => at == i ? (byte)~b : b).ToArray());

        // Also covers a file cut by one byte, cut to ten, lengthened by one, and empty.
        Assert.All([.. damaged, whole[..^1], whole[..10], [.. whole, 0], []], bytes =>
        {
            File.WriteAllBytes(folder.File(Name), bytes);
            Assert.Null(Load());
        });
    }

    /// <summary>Made by an independent program: files must stay readable whatever the code becomes.</summary>
    [Fact]
    public void The_format_is_fixed()
    {
        var container =
            Convert.FromBase64String("REFUQQEAAAAwAAAAAQIDBAUGBwj0N76ZmAdDt7dQ2cC5HKZMOwqpCBLl8wEurw7UX4+ATPHZ4Juy9x4oNjh6vhKfghQ=");

        Assert.Equal("Zel", Encoding.UTF8.GetString(EncryptedContainer.Decrypt(container, "pässphrase")));
        // A wrong passphrase must raise an error, not return garbage.
        Assert.Throws<InvalidDataException>(() => EncryptedContainer.Decrypt(container, "another"));
    }

    [Fact]
    public void An_empty_payload_has_its_container() => Assert.Equal(68, EncryptedContainer.Encrypt([], "x").Length);

    private bool Save(string text, bool encrypt = true) => Utility.EasySave(folder.Path, Name, encrypt, stream =>
    {
        stream.Write(Encoding.UTF8.GetBytes(text));
        return true;
    });

    private string? Load(bool decode = true)
    {
        string? text = null;
        var isLoaded = Utility.EasyLoad(folder.Path, Name, decode, stream =>
        {
            text = new StreamReader(stream).ReadToEnd();
            return true;
        });
        // The callback must have read text exactly when loading reports success, so damaged
        // content may not reach it.
        Assert.Equal(isLoaded, text != null);
        return text;
    }
}
