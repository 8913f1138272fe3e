/*
 * Fills the place of one picture on a page, at once if the game has it, otherwise when its
 * download is done. A picture that can't be had leaves the place empty.
 */
using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A picture of a page: one of the game's own ("game:item/NAME"), or one that is fetched from the web.</summary>
internal sealed class PagePicture : Component
{
    private const string Own = "game:";

    public required string Address { get; init; }

    public required Vector2 Size { get; init; }

    protected override void OnCreate()
    {
        // "game:item/NAME" gives the bundle "item" and the name "NAME"; an own address without
        // exactly one slash shows nothing.
        if (!Address.StartsWith(Own, StringComparison.Ordinal)) Run(Fetch());
        else if (Address[Own.Length..].Split('/') is [var bundle, var name]) Show(Pictures.Load(bundle, name));
    }

    private IEnumerator Fetch()
    {
        var file = Task.Run(async () =>
        {
            var picture = Texture.Decode(Address, await PageRequester.Http.GetByteArrayAsync(new Uri(Address)).ConfigureAwait(false));
            // Asked for inside the task, so that any work behind the pixels is done before the
            // routine goes on.
            _ = picture?.Pixels;
            return picture;
        });
        yield return file;
        if (file.IsCompletedSuccessfully) Show(file.Result);
    }

    private void Show(Texture? texture)
    {
        if (texture != null) Object.Add(new Picture { Texture = texture, Size = Size });
    }
}
