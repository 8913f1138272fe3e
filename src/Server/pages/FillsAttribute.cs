namespace Zel.Server;

/// <summary>
/// Marks a method that fills in a part of a page. In the page it stands as a comment: <c>&lt;!--@NAME ARGUMENT--&gt;</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class FillsAttribute(string name) : Attribute
{
    public string Name => name;
}
