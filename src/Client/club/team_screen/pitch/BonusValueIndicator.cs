/*
 * Writes a signed bonus and swings its tint between the class colour and a lighter one. Show sets
 * the text and both colours, and OnFrame then mixes them anew from the world's time.
 */
using System.Globalization;
using Zel.Engine;

namespace Zel.Club;

/// <summary>A footballer's bonus, which shimmers in the colour of its class.</summary>
public sealed class BonusValueIndicator : Component
{
    public const float SparklingInterval = 8;

    private const float Shine = .35f;

    public required TextDrawing bonusText { get; init; }
    public Colour mainColor { get; private set; }
    public Colour subColor { get; private set; }

    /// <summary>No bonus shows nothing.</summary>
    public void Show(int bonus, int bonusClass)
    {
        // The sign is always written: 5 becomes "+5" and -3 becomes "-3".
        bonusText.Text = bonus == 0 ? "" : bonus.ToString("+0;-0", CultureInfo.InvariantCulture);
        bonusText.Tint = mainColor = Theme.BonusClass(bonusClass);
        subColor = Colour.Mix(mainColor, Colour.White, Shine);
    }

    /// <summary>
    /// The negative half of the sine is cut to 0, so in each cycle of about 0.79 seconds (2π / 8)
    /// the text glows for one half and rests in its main colour for the other.
    /// </summary>
    protected override void OnFrame() =>
        bonusText.Tint = Colour.Mix(mainColor, subColor, Math.Max(0, (float)Math.Sin(World.Time * SparklingInterval)));
}
