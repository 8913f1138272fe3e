namespace Zel.Workbench;

/// <summary>Something on the screen that a player should not see.</summary>
/// <param name="Where">the path of the object, with its words if it has any</param>
public sealed record Fault(string Where, string Reason)
{
    public override string ToString() => $"{Where} {Reason}";
}
