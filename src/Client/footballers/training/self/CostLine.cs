/*
 * Shows two icons, each with a number to its right, which stay empty until Show is called. The
 * numbers come from MinigameStart.PriceOf and not straight from the terms.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>What a game takes in stamina and money, around its object.</summary>
public sealed class CostLine : Composite
{
    private const float IconSide = 20, TextGap = 13, StaminaX = -60, MoneyX = 8;

    private readonly Label stamina = TextLine.Left("", TextStyles.ValueSmall, 40), money = TextLine.Left("", TextStyles.ValueSmall, 60);

    public void Show(MinigameTerms terms)
    {
        // The credit for a broken-off game is taken off at this moment, so a later change of
        // credit needs another Show.
        var price = MinigameStart.PriceOf(terms);
        (stamina.Text, money.Text) = (Write(price.Stamina), Write(price.Money));
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        At(StaminaX, 0, new Icon { Symbol = "bolt", Size = new(IconSide), Tint = Theme.TrainingStamina }),
        At(StaminaX + TextGap, 0, stamina),
        At(MoneyX, 0, new Icon { Symbol = "coin-filled", Size = new(IconSide), Tint = Theme.ClubMoney }),
        At(MoneyX + TextGap, 0, money),
    ];

    /// <summary>
    /// Costs are written as losses: 1200 becomes "-1,200", while 0 stays "0" without a sign.
    /// </summary>
    private static string Write(int cost) => (-cost).ToString("N0", CultureInfo.InvariantCulture);
}
