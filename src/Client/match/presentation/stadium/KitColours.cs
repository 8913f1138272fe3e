using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>The two main colours of each colour that a kit can be bought in, as its cloth is painted.</summary>
public static class KitColours
{
    private const int ChestBand = 5, CentreStripe = 6, KeeperChestBand = 2;

    /// <summary>Stripes, hoops, halves, quarters, checks and the diagonal: both colours lie under the number, and strike the eye.</summary>
    private static readonly int[] patterns = [1, 2, 3, 8, 11, 14], keeperPatterns = [3, 4];

    /// <summary>How much brighter or darker than the shirt a number has to be.</summary>
    private const float LeastContrast = .2f;

    /// <summary>How far apart two colours have to be for everybody to tell the teams by them.</summary>
    private const float LeastDifference = .175f;

    private static readonly (Colour First, Colour Second)[] all =
    [
        .. new[]
        {
            "d6212f f6f3ee", "1c46d8 f3f5f2", "178a4c f3f5f2", "ffd21f 1c46d8", "f3f5f2 1b2a52",
            "1b1d22 f3f5f2", "6a2fb0 f3f5f2", "ff7a1a 1c1c22", "35c8b4 f3f5f2", "f583b0 1c1c22",
            "16275a 7ec8f2", "8f979d d7263d", "d6a62c 1c1c22", "f3f5f2 d6212f", "f3f5f2 178a4c",
            "f3f5f2 1b1d22", "f3f5f2 ff7a1a", "f3f5f2 6a2fb0", "d6212f 1b1d22", "d6212f 16275a",
            "d6212f ffd21f", "1c46d8 d6212f", "1c46d8 1b1d22", "1c46d8 ffd21f", "178a4c ffd21f",
            "178a4c 1b1d22", "ffd21f 178a4c", "ffd21f 1b1d22", "ffd21f d6212f", "1b1d22 ffd21f",
            "7ec8f2 7b1e3a", "7b1e3a d6a62c", "14502f d6a62c", "10727a f0781e", "a8d52b 1c1c22",
            "e0c896 7b1e3a", "a6b8d4 1b2a52", "6b4226 f3e9cf", "b9a3e3 6a3fa0", "ff6f59 1b2a52",
        }.Select(pair => (Colour.Hex(pair[..6]), Colour.Hex(pair[7..]))),
    ];

    /// <summary>The colours of a colour's number; those of the nearest one for a number that nobody sells.</summary>
    public static (Colour First, Colour Second) Of(int colour) => all[Math.Clamp(colour, 0, all.Length - 1)];

    /// <summary>Whether somebody could take field players in these shirts for one team.</summary>
    public static bool AreAlike(UniformAvatarInfomation one, UniformAvatarInfomation other)
    {
        if (one.shirt_color_id == other.shirt_color_id) return true;
        var ((a, b), (c, d)) = (Seen(one), Seen(other));
        return (AreNear(a, c) && AreNear(b, d)) || (AreNear(a, d) && AreNear(b, c));

        static (Colour, Colour) Seen(UniformAvatarInfomation kit)
        {
            var (first, second) = Of(kit.shirt_color_id);
            return (first, patterns.Contains(kit.shirt_id) ? second : first);
        }
    }

    /// <summary>The colour of a team that must not look like this one: black, or white where this one is nearly black itself.</summary>
    public static ColorType AwayFrom(UniformAvatarInfomation kit) =>
        AreNear(Of(kit.shirt_color_id).First, Of((int)ColorType.Black).First) ? ColorType.White : ColorType.Black;

    /// <summary>The colour of the numbers on a kit: the one that its club has chosen, or else black, where that can be read.</summary>
    public static Colour OfNumber(UniformAvatarInfomation kit, string? chosen)
    {
        var colour = (Colour.Read(chosen) ?? Colour.Black) with { A = 1 };
        // No club has chosen one for the kit into which it changes.
        var isChosen = chosen is { Length: > 0 } && kit.shirt_id != AvatarDefine.AWAY_UNIFORM_FIELD_SHIRT;
        var shirt = UnderNumber(kit);
        if (isChosen || !IsLost(colour, shirt)) return colour;
        var readable = Theme.TextOn(shirt);
        var isPatterned = (kit.player_type == PlayerAvatarType.GoalKeeper ? keeperPatterns : patterns).Contains(kit.shirt_id);
        return isPatterned && IsLost(readable, Of(kit.shirt_color_id).Second) ? Theme.Danger : readable;
    }

    /// <summary>Compares how bright and how blue they are: whoever takes red for green sees no more of a colour.</summary>
    private static bool AreNear(Colour one, Colour other)
    {
        var brighter = Theme.Brightness(one) - Theme.Brightness(other);
        var bluer = (one.B - other.B - brighter) / 2;
        return float.Hypot(brighter, bluer) < LeastDifference;
    }

    private static bool IsLost(Colour number, Colour shirt) =>
        MathF.Abs(Theme.Brightness(shirt) - Theme.Brightness(number)) < LeastContrast;

    /// <summary>What the number on the back lies on. Some shirts have a band of their second colour there.</summary>
    private static Colour UnderNumber(UniformAvatarInfomation kit)
    {
        var (first, second) = Of(kit.shirt_color_id);
        var isBand = kit.player_type == PlayerAvatarType.GoalKeeper
            ? kit.shirt_id == KeeperChestBand
            : kit.shirt_id is ChestBand or CentreStripe;
        return isBand ? second : first;
    }
}
