namespace Zel.Engine;

/// <summary>Remembers the nearest enabled component of a type on an object or above it, until the tree changes.</summary>
internal struct NearestAbove<T> where T : Component
{
    private T? found;
    private int version;

    public T? Of(SceneObject place)
    {
        if (place.World is not { } world) return null;
        if (version == world.GroupsVersion) return found;
        version = world.GroupsVersion;
        found = null;
        for (var o = place; o is not null && found is null; o = o.Parent)
            if (o.Get<T>() is { Enabled: true } component)
                found = component;
        return found;
    }
}
