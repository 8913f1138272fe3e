/*
 * Sends table text through compression and encryption and back, and feeds hand-made byte streams,
 * whole and broken, to the LZF decoder.
 */
using System.Text;

namespace Zel.Tests;

public class MasterDataUtilityTests
{
    [Fact]
    public void Tables_come_through_compressed_and_enciphered()
    {
        // Repeating lines and a run of 1000 equal letters give the compressor matches to find; the
        // ë makes characters and bytes differ in number.
        var table = string.Concat(Enumerable.Range(0, 3000).Select(id => $"1,{id},Zël {id % 7}\n")) + new string('x', 1000);
        var packed = MasterDataUtility.Encrypt(MasterDataUtility.Compress(table), "key");
        Assert.True(packed.Length < table.Length);
        Assert.Equal(table, MasterDataUtility.Decompress(MasterDataUtility.Decrypt(packed, "key")));
        Assert.Equal("", MasterDataUtility.Decompress(MasterDataUtility.Compress("")));
    }

    [Fact]
    public void A_stream_from_elsewhere_unfolds()
    {
        // "ab", then five bytes from two back, then "!".
        Assert.Equal("abababa!", Encoding.ASCII.GetString(Lzf.Decompress([1, (byte)'a', (byte)'b', 3 << 5, 1, 0, (byte)'!'])));
        // A control byte of 1 announces two literal bytes, but one follows.
        Assert.Throws<InvalidDataException>(() => Lzf.Decompress([1, (byte)'a']));
        // The copy reaches ten bytes back where one has been written.
        Assert.Throws<InvalidDataException>(() => Lzf.Decompress([0, (byte)'a', 1 << 5, 9]));
    }
}
