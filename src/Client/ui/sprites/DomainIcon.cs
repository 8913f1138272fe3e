using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Shows the signs of a domain and of its division, among sprites that are named after them.</summary>
public sealed class DomainIcon : Component
{
    private const float FrontZ = -.1f;

    public SceneObject[] domains { get; init; } = [];

    public SceneObject[] divisions { get; init; } = [];

    /// <summary>Shows the signs of a domain; 0 or less hides all.</summary>
    public void SetIcon(int id)
    {
        var domain = id > 0 ? DomainDataManager.Get(id) : null;
        Show(domains, domain?.image_id);
        Show(divisions, domain is null ? null : DivisionDataManager.Get(domain.division_id).image_id);
    }

    private static void Show(SceneObject[] sprites, string? wanted)
    {
        foreach (var sprite in sprites)
        {
            var isWanted = sprite.Name == wanted;
            sprite.LocalScale = isWanted ? Vector3.One : Vector3.Zero;
            sprite.LocalPosition = sprite.LocalPosition with { Z = isWanted ? FrontZ : 0 };
        }
    }
}
