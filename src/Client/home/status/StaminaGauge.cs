using System.Globalization;
using Zel.Engine;

namespace Zel.Home;

/// <summary>One stamina: how much there is, how much fits, and how long until it is full. It writes only what has changed.</summary>
public sealed class StaminaGauge : Component
{
    private static readonly TextStyle top = TextStyles.StatusValue with { Colour = Theme.Muted };

    private (int Points, int Max, int Seconds) shown = (-1, -1, -1);

    public required TextDrawing Value { get; init; }
    public required Meter Meter { get; init; }

    /// <summary>The time until it is full.</summary>
    public required TextDrawing Heal { get; init; }

    public void Show(int points, int max, int seconds)
    {
        if ((points, max) != (shown.Points, shown.Max))
        {
            Value.Parts = [new(points.ToString("D2", CultureInfo.InvariantCulture), TextStyles.StatusValue), new($"/{max:D2}", top)];
            Meter.Value = max > 0 ? (float)points / max : 0;
        }
        if (seconds != shown.Seconds)
        {
            var (hours, minutes) = (seconds / 3600, seconds / 60 % 60);
            Heal.Text = TextDataManager.Format("C_STATUSBAR_LABEL_HEAL_COST_VALUE", hours, minutes, seconds % 60);
            Heal.Tint = seconds < 1 ? Theme.Faint : Theme.Muted;
        }
        shown = (points, max, seconds);
    }
}
