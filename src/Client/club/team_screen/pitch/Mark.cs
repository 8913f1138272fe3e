using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>What a small plate beside a footballer says: a dark sign or letter on a colour.</summary>
/// <param name="Sign">An icon, or a single letter.</param>
public sealed record Mark(string Sign, Colour Colour)
{
    public static readonly Mark Captain = new("C", Theme.Accent), Star = new("star-filled", Theme.Accent), SuperSub = new("S", Theme.Info);
    public static readonly Mark Helper = new("users", Theme.FriendPoints);
    public static readonly Mark Tired = new("chevron-down", Theme.Warning), Exhausted = new("arrow-down", Theme.DangerText);

    /// <summary>By <see cref="BONUS_TYPE"/>.</summary>
    public static readonly Mark[] Bonuses =
    [
        Of("calendar", "00F1DD"), Of("stars", "FFFFFF"), Of("confetti", "ED8F34"),
        new("trophy", Theme.Muted), new("eye-off", Theme.Muted), new("bolt", Theme.Muted),
    ];

    /// <summary>The five groups of a cup's conditions.</summary>
    public static readonly Mark[] CupGroups =
        [Of("arrow-up", "DC0C35"), Of("bolt", "E4E742"), Of("target", "44D950"), Of("shield", "1D6DFF"), Of("heart", "E13BFF")];

    private static readonly (CoachRole Role, Mark Mark)[] roles =
        [(CoachRole.Captain, Captain), (CoachRole.Star, Star), (CoachRole.SuperSub, SuperSub)];

    public static IEnumerable<Mark> OfRoles(Player player) =>
        from pair in roles where player.GetRoles().HasFlag(pair.Role) select pair.Mark;

    /// <summary>Null for one who still runs.</summary>
    public static Mark? OfEnergy(Player player) => player.GetSpeedStatus() switch
    {
        Player.SpeedStatus.Walk => Tired,
        Player.SpeedStatus.Decline => Exhausted,
        _ => null,
    };

    private static Mark Of(string sign, string colour) => new(sign, Colour.Hex(colour));
}

/// <summary>Marks side by side.</summary>
public sealed class MarkRow : Drawing
{
    private const float Gap = 2, DarkGround = .42f;

    public float Side { get; init; } = 18;

    /// <summary>How far a dark edge stands out. Without one, red fades into the pitch for those who see it like green.</summary>
    public float Rim { get; init; }

    public IReadOnlyList<Mark> Marks
    {
        get;
        set
        {
            if (field.SequenceEqual(value)) return;
            field = value;
            Size = value.Count == 0 ? Vector2.Zero : new(value.Count * (Side + Gap) - Gap, Side);
            Repaint();
        }
    } = [];

    public override float Bleed => Rim;

    public override bool SnapsToPixels => true;

    public override void Paint(SKCanvas canvas)
    {
        foreach (var (sign, colour) in Marks)
        {
            if (Rim > 0) PaintPlate(canvas, Theme.WellOn3D, Rim);
            PaintPlate(canvas, colour, 0);
            var ink = .3f * colour.R + .6f * colour.G + .1f * colour.B < DarkGround ? Theme.Text : Theme.OnAccent;
            if (sign.Length == 1) canvas.DrawCentred(sign, TextStyles.Position with { Size = Side * .75f, Colour = ink }, new(Side / 2));
            else canvas.DrawIcon(sign, SKRect.Inflate(new(0, 0, Side, Side), -Side / 8, -Side / 8), ink, pen: 2.8f);
            canvas.Translate(Side + Gap, 0);
        }
    }

    private void PaintPlate(SKCanvas canvas, Colour colour, float rim)
    {
        using var fill = Slant.Paint(colour);
        var (plate, radius) = (SKRect.Inflate(new(0, 0, Side, Side), rim, rim), Theme.PlateRadius + rim);
        canvas.DrawRoundRect(plate, radius, radius, fill);
    }
}
