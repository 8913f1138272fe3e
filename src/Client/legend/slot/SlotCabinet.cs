/*
 * Paints the machine's still parts from back to front, so that the body hides the inner ends of
 * the lever's mount, the foot and the ball's ring. Its constants and Sockets count y upwards from
 * the reel's middle, for SkillSlotLayout to place signs and lamps by; Paint negates them, as the
 * canvas counts downwards. A change to one of them thus moves the painting and the objects on it
 * together.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using static Zel.Legend.LegendArt;

namespace Zel.Legend;

/// <summary>The body of the slot machine, around the middle of its reel: sign, window, sockets for the lamps, tray and foot.</summary>
internal sealed class SlotCabinet : Drawing
{
    public const float Half = 208, SignY = 176, TrayY = -178;

    /// <summary>
    /// Leaves room for the furthest parts: the mount reaches 266 of 270 sideways, the ring 288 of
    /// 300 upwards.
    /// </summary>
    public SlotCabinet() => Size = new(540, 600);

    /// <summary>Clockwise round the window, y up.</summary>
    public static IReadOnlyList<Vector2> Sockets { get; } =
    [
        .. Enumerable.Range(0, 7).Select(i => new Vector2(-184 + i * 368f / 7, 108)),
        .. Enumerable.Range(0, 5).Select(i => new Vector2(184, 108 - i * 216f / 5)),
        .. Enumerable.Range(0, 7).Select(i => new Vector2(184 - i * 368f / 7, -108)),
        .. Enumerable.Range(0, 5).Select(i => new Vector2(-184, -108 + i * 216f / 5)),
    ];

    public override object? Key => typeof(SlotCabinet);

    public override void Paint(SKCanvas canvas)
    {
        canvas.Translate(Size.X / 2, Size.Y / 2);
        canvas.Box(new(Half - 10, -34, Half + 58, 62), 14, Downwards(-34, 62, Gold, Brass, Colour.Mix(Brass, Night, .6f)));
        canvas.Box(new(-Half - 22, 232, Half + 22, 272), 10, Downwards(232, 272, Dusk(.5f), Dusk(.14f)));
        canvas.Disc(0, -232, 56, Downwards(-288, -200, Gold, Brass));
        canvas.Disc(0, -232, 50, Slant.Paint(Night));
        // The sparks' path in SkillSlotLayout repeats these edges with y turned round, so both
        // must change together.
        var body = new SKRect(-Half, -228, Half, 240);
        canvas.Box(body, 30, Downwards(body.Top, body.Bottom, Colour.Mix(Deep, Violet, .3f), Dusk(.75f), Dusk(.36f)));
        canvas.Box(body, 30, Pen(Brass, 4));
        canvas.Box(SKRect.Inflate(body, -6, -6), 25, Pen(Colour.White with { A = .16f }, 2));
        using (var sign = Slant.Paint(Night)) canvas.DrawSlanted(new(-156, -SignY - 34, 156, -SignY + 34), Theme.WindowRadius, sign);

        canvas.Box(new(-198, -122, 198, 122), 16, Slant.Paint(Dusk(.2f)));
        // Each side of Sockets leaves its last corner to the next, which gives 7 + 5 + 7 + 5 = 24
        // without a double.
        foreach (var socket in Sockets)
            canvas.Disc(socket.X, -socket.Y, 6.5f, Outwards(new(socket.X - 2, -socket.Y - 2), 9, Gold, Brass, Night));
        var window = SKRect.Inflate(default, SkillSlotCamera.Window.X / 2, SkillSlotCamera.Window.Y / 2);
        // The second box is 5 smaller on every side, which leaves a gold frame of that width.
        canvas.Box(SKRect.Inflate(window, 8, 8), 12, Downwards(window.Top, window.Bottom, Gold, Brass));
        canvas.Box(SKRect.Inflate(window, 3, 3), 8, Downwards(window.Top, window.Bottom, Night, Dusk(.5f), Night));

        var tray = new SKRect(-184, -TrayY - 34, 184, -TrayY + 34);
        canvas.Box(tray, 12, Downwards(tray.Top, tray.Bottom, Night, Dusk(.18f)));
        canvas.Box(tray, 12, Pen(Violet with { A = .35f }, 2));
    }
}
