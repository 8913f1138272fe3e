using System.Globalization;
using Zel.Engine;

namespace Zel.Development;

/// <summary>Shows the local time in the label on its object.</summary>
public sealed class Clock : Component
{
    protected override void OnFrame() => Get<Label>()!.Text = World.LocalNow.ToString("HH : mm : ss", CultureInfo.InvariantCulture);
}
