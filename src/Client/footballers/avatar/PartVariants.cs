using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>For models that bring several heads, hairs or bodies along, of which one is worn.</summary>
internal static class PartVariants
{
    /// <summary>Keeps the wanted variant, or the default where there is none of that name; all others of the part go.</summary>
    /// <param name="idntName">Begins the names of all variants of the part.</param>
    public static MeshRenderer? SearchAndSetPart(
        IEnumerable<MeshRenderer> renderers, string idntName, string useName, string defaultName)
    {
        MeshRenderer[] variants = [.. renderers.Where(part => part.Object.Name.StartsWith(idntName, StringComparison.Ordinal))];
        var kept = Find(useName) ?? Find(defaultName);
        foreach (var other in variants.Where(part => part != kept))
        {
            other.Object.ActiveSelf = false;
            other.Object.Destroy();
        }
        return kept;

        MeshRenderer? Find(string name) => Array.Find(variants, part => part.Object.Name == name);
    }
}
