using Zel.Engine;

namespace Zel;

/// <summary>
/// The look of the game as values: colours by role, measures in canvas units (960 x 640, wider on wide windows), times in
/// seconds. Screens take what they need from here and from <see cref="TextStyles"/>, and name no colour and no font.
/// </summary>
public static class Theme
{
    // Surfaces, from the deepest to the nearest.
    public static readonly Colour Background = Colour.Hex("081416");
    public static readonly Colour Well = Colour.Hex("0B1C1F");
    public static readonly Colour Surface = Colour.Hex("0F2226");
    public static readonly Colour Panel = Colour.Hex("15292D");
    public static readonly Colour Window = Colour.Hex("1A3237");
    public static readonly Colour Raised = Colour.Hex("1F383D");
    public static readonly Colour Control = Colour.Hex("2C484E");
    public static readonly Colour ControlEdge = Colour.Hex("12262A");
    public static readonly Colour Line = Colour.Hex("2A4145");

    public static readonly Colour Text = Colour.Hex("F3F6EE");
    public static readonly Colour Muted = Colour.Hex("A3B8B4");
    /// <summary>Only for what is switched off.</summary>
    public static readonly Colour Faint = Colour.Hex("728D8A");

    /// <summary>Only for the main action, the current choice and one hero value of a screen.</summary>
    public static readonly Colour Accent = Colour.Hex("FFDB1F");
    public static readonly Colour AccentEdge = Colour.Hex("B89700");
    public static readonly Colour OnAccent = Colour.Hex("141A10");

    public static readonly Colour Success = Colour.Hex("4BDB90");
    public static readonly Colour Warning = Colour.Hex("FFA14A");
    public static readonly Colour Info = Colour.Hex("52B8FF");
    public static readonly Colour Danger = Colour.Hex("D8304A");
    public static readonly Colour DangerEdge = Colour.Hex("8E1F2D");
    public static readonly Colour DangerText = Colour.Hex("FF7A86");

    /// <summary>Over everything behind a window.</summary>
    public static readonly Colour Mask = Colour.Hex("050E10AD");
    /// <summary>Behind values that stand on the 3D scene.</summary>
    public static readonly Colour WellOn3D = Well with { A = .8f };

    // The pitch of the team screen.
    public static readonly Colour Grass = Colour.Hex("35995A");
    public static readonly Colour GrassMown = Colour.Hex("2B8550");
    public static readonly Colour Chalk = Colour.Hex("F2F6F0");
    public static readonly Colour TableEdge = Colour.Hex("24434A");

    public static readonly Colour ClubMoney = Colour.Hex("F4B942");
    public static readonly Colour ZelPoints = Colour.Hex("52D6FF");
    public static readonly Colour FriendPoints = Colour.Hex("FF86B6");
    public static readonly Colour InvitationPoints = Colour.Hex("9BE15D");

    public static readonly Colour TrainingStamina = Colour.Hex("52B8FF");
    public static readonly Colour MatchStamina = Colour.Hex("4BDB90");
    public static readonly Colour LegendStamina = Colour.Hex("B693FF");

    private static readonly Colour[] rarities = Read("9AABA9", "63C47E", "45B6EC", "8790FF", "D678FF", "FF7F4D", "FFE9A8");
    private static readonly Colour[] bonusClasses = Read("A3B8B4", "FFDB1F", "FFA14A", "FF6D5E");
    private static readonly Dictionary<string, Colour> positions = new()
    {
        ["GK"] = Colour.Hex("FFC04A"),
        ["DF"] = Colour.Hex("6CC6F5"),
        ["MF"] = Colour.Hex("74E0A6"),
        ["FW"] = Colour.Hex("FF8E86"),
    };

    /// <summary>What can be read on a colour that isn't the theme's own, such as a club's.</summary>
    public static Colour TextOn(Colour ground) => Brightness(ground) > .5f ? OnAccent : Text;

    /// <summary>From 0 to 1, as eyes see it.</summary>
    public static float Brightness(Colour colour) => .3f * colour.R + .59f * colour.G + .11f * colour.B;

    /// <summary>The colour of a rarity from 1 to 7.</summary>
    public static Colour Rarity(int rarity) => rarities[Math.Clamp(rarity, 1, rarities.Length) - 1];

    /// <summary>The colour of a bonus of class 0 to 3.</summary>
    public static Colour BonusClass(int bonusClass) => bonusClasses[Math.Clamp(bonusClass, 0, bonusClasses.Length - 1)];

    /// <summary>The colour of "GK", "DF", "MF" or "FW".</summary>
    public static Colour Position(string letters) => positions.GetValueOrDefault(letters, Muted);

    public const float Margin = 40;
    /// <summary>The margin on the 960 wide canvas.</summary>
    public const float MarginNarrow = 24;
    public const float PanelGap = 12;
    public const float PanelPadding = 24;
    public const float RowPadding = 16;
    public const float RowGap = 4;

    public const float StatusBarHeight = 52;
    public const float MenuBarHeight = 80;
    public const float ButtonHeight = 48;
    public const float ButtonHeightInRow = 40;
    public const float ButtonHeightInDialog = 52;
    public const float TabHeight = 44;
    public const float RowHeight = 68;
    public const float InputHeight = 46;
    public const float BadgeHeight = 24;
    public const float MeterHeight = 6;
    public const float MeterHeightInTable = 4;
    public const float MeterHeightOfLevel = 8;
    public const float ScrollBarWidth = 6;
    public const float DialogWidth = 568;
    /// <summary>The least side of anything that can be pressed.</summary>
    public const float HitMinimum = 40;

    public const float PlateRadius = 3;
    public const float ControlRadius = 4;
    public const float RowRadius = 5;
    public const float PanelRadius = 6;
    public const float WindowRadius = 8;

    public const float LineWidth = 2;
    /// <summary>The opacity of what is shown but can't be chosen.</summary>
    public const float UnavailableAlpha = .6f;

    public const float PressTime = .08f;
    public const float HoverTime = .12f;
    public const float PanelInTime = .22f;
    public const float PanelOutTime = .12f;
    /// <summary>How far from the right a panel comes in.</summary>
    public const float PanelShift = 24;
    public const float WindowInTime = .18f;
    public const float WindowOutTime = .12f;
    public const float WindowScaleFrom = .96f;
    public const float MaskTime = .15f;
    public const float TabTime = .18f;
    public const float CountUpTime = .45f;
    public const float MeterTime = .35f;
    public const float StarTime = .08f;
    public const float BusyRoundTime = .9f;

    private static Colour[] Read(params string[] colours) => [.. colours.Select(Colour.Hex)];
}
