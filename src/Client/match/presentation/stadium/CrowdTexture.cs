using SkiaSharp;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The picture of the people in the stands: white cloth is dyed in the clubs' colours wherever a mask says so.</summary>
internal static class CrowdTexture
{
    // The rows of the picture in which the guests sit.
    private const int AwayFrom = 512, AwayTo = 768;

    public static Texture? Create(IResources resources, ClubColours clubs)
    {
        if (resources.Texture("Stadium/Textures/crowd") is not { } crowd) return null;
        if (resources.Texture("Stadium/Textures/crowd_mask") is not { } mask) return crowd;
        return Texture.From("crowd", crowd.Pixels.Info, () => Dye(crowd, mask, clubs));
    }

    private static SKBitmap Dye(Texture crowd, Texture mask, ClubColours clubs)
    {
        var picture = crowd.Pixels.Copy();
        crowd.Release();
        var people = picture.GetPixelSpan();
        var cloth = mask.Pixels.GetPixelSpan();
        for (var i = 0; i < people.Length; i += 4)
        {
            var isAway = i / picture.RowBytes is >= AwayFrom and < AwayTo;
            Dye(people.Slice(i, 3), cloth[i], isAway ? clubs.AwayFirst : clubs.HomeFirst);
            Dye(people.Slice(i, 3), cloth[i + 1], isAway ? clubs.AwaySecond : clubs.HomeSecond);
        }
        mask.Release();
        return picture;
    }

    private static void Dye(Span<byte> pixel, byte share, Colour colour)
    {
        if (share == 0) return;
        var much = share / 255f;
        pixel[0] = (byte)(pixel[0] * (1 - much * (1 - colour.R)));
        pixel[1] = (byte)(pixel[1] * (1 - much * (1 - colour.G)));
        pixel[2] = (byte)(pixel[2] * (1 - much * (1 - colour.B)));
    }
}
