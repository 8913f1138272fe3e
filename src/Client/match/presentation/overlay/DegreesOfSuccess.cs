using System.Globalization;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The counter of a scene: by how much the attack is ahead.</summary>
public sealed class DegreesOfSuccess : Component
{
    private Tween? count;

    public Label label { get; } = new();

    /// <summary>The value that it last counted to.</summary>
    public int number { get; set; }

    public void UpdateTheNumber(int numberTo)
    {
        count?.Stop();
        count = Object.Count(number, numberTo, Theme.CountUpTime, ShowValueChanging, EaseType.OutCubic);
        number = numberTo;
    }

    public void ShowValueChanging(float newValue) => label.Text = ((int)newValue).ToString("+0;-0;0", CultureInfo.InvariantCulture);
}
