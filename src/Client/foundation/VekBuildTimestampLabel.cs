using Zel.Engine;

namespace Zel;

/// <summary>Writes the time stamp of this version, which no build changes, into the label on its object.</summary>
public sealed class VekBuildTimestampLabel : Component
{
    public const string TIMESTAMP = "1742210013";

    protected override void OnCreate() => Get<Label>()!.Text = TIMESTAMP;
}
