namespace Zel.Server;

/// <summary>Names a kind of deed. Worlds hold this name and the names of the deed's values, so they never change.</summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class DeedAttribute(string name) : Attribute
{
    public string Name => name;
}
