/*
 * Checks that AssetStore keeps a file's clips while one of them is in use. OneFile writes its
 * bytes anew for each read, so a second read would give another Clip object and fail the
 * comparison.
 */
using System.Runtime.CompilerServices;
using Zel.Engine;

namespace Zel.Tests;

public class AssetStoreTests
{
    [Fact]
    public void Clips_are_not_read_again_while_one_of_them_is_in_use()
    {
        var store = new OneFile();
        var inUse = FirstClip(store);
        // Clears away what is held only weakly; inUse is used again below, so its clip stays.
        GC.Collect();
        Assert.Same(inUse, FirstClip(store));
    }

    /// <summary>Apart, so that nothing holds the list.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static Clip FirstClip(AssetStore store) => store.Clips("motion")[0];

    private sealed class OneFile : AssetStore
    {
        protected override string Identity => nameof(AssetStoreTests);

        protected override byte[] Read(string file)
        {
            using var stream = new MemoryStream();
            ClipFile.Write(stream, [Figures.Tilt("nod", 0, 10)]);
            return stream.ToArray();
        }
    }
}
