namespace Zel.PlayerAvatar;

/// <summary>The place in the body's list of materials for each type of player; -1 for none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PlayerMaterialIndexAttribute(params int[] indices) : Attribute
{
    public IReadOnlyList<int> Indices => indices;
}
