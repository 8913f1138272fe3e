/*
 * Looks up the symbol and the two colours of a dialog's plate by appearance type, in a table built
 * once and shared by all callers. A type without a row yields null, so a new appearance type has
 * no plate until it gets a row.
 */
using Zel.Engine;
using static Zel.SystemDialog;

namespace Zel;

/// <summary>Sign and colour of a dialog's plate.</summary>
internal sealed record DialogLook(string Symbol, Colour Plate, Colour Sign)
{
    /// <summary>
    /// Must stay above the table: static fields are initialised in written order, so further down
    /// the rows would copy an unset colour.
    /// </summary>
    private static readonly Colour reward = Theme.Rarity(7);

    /// <summary>
    /// A second row for the same type would silently replace the first.
    /// </summary>
    private static readonly Dictionary<AppearanceType, DialogLook> looks = new()
    {
        [AppearanceType.Error] = Danger("alert-triangle"),
        [AppearanceType.Warning] = Danger("alert-triangle"),
        [AppearanceType.Confirm] = Dark("help", Theme.Accent),
        [AppearanceType.Infomation] = Dark("info-circle", Theme.Info),
        [AppearanceType.Help] = Dark("help", Theme.Info),
        [AppearanceType.Tips] = Dark("message-circle", Theme.Info),
        [AppearanceType.Tutorial] = Dark("speakerphone", Theme.Accent),
        [AppearanceType.LoginBonus] = Dark("calendar", reward),
        [AppearanceType.FootballerLevelUp] = Dark("stars", reward),
        [AppearanceType.ClubLevelUp] = Dark("shield", reward),
        [AppearanceType.FormationGet] = Dark("soccer-field", reward),
        [AppearanceType.LeagueUp] = Dark("trophy", reward),
        [AppearanceType.Present] = Dark("gift", reward),
        [AppearanceType.NationalityBonus] = Dark("flag", Theme.Accent),
        [AppearanceType.ItemGacha] = Dark("confetti", reward),
        [AppearanceType.ExLevelUp] = Dark("crown", reward),
        [AppearanceType.Legend] = Dark("crown", Theme.LegendStamina),
    };

    /// <summary>Null for a dialog without a plate.</summary>
    public static DialogLook? Of(AppearanceType type) => looks.GetValueOrDefault(type);

    /// <summary>
    /// The row picks the plate's colour: LeagueUp gives a trophy in Theme.OnAccent on the reward
    /// colour.
    /// </summary>
    private static DialogLook Dark(string symbol, Colour plate) => new(symbol, plate, Theme.OnAccent);

    /// <summary>
    /// Both colours are fixed, so Error and Warning look alike.
    /// </summary>
    private static DialogLook Danger(string symbol) => new(symbol, Theme.Danger, Colour.White);
}
