using Zel.Engine;

namespace Zel;

/// <summary>Tells in the label on its object when this version was built, in seconds since 1970.</summary>
public sealed class VekBuildTimestampLabel : Component
{
    public const string TIMESTAMP = "1742210013";

    protected override void OnCreate() => Get<Label>()!.Text = TIMESTAMP;
}
