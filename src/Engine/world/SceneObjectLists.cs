using System.Collections;

namespace Zel.Engine;

/// <summary>The components of an object, in the order they were added.</summary>
public sealed class ComponentList(SceneObject owner, List<Component> components) : IEnumerable<Component>
{
    public int Count => components.Count;

    public Component this[int index] => components[index];

    public void Add(Component component) => owner.Add(component);

    /// <summary>Adds several at once, for layouts with parts that differ.</summary>
    public void Add(IEnumerable<Component> several)
    {
        foreach (var component in several) owner.Add(component);
    }

    public List<Component>.Enumerator GetEnumerator() => components.GetEnumerator();

    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => components.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => components.GetEnumerator();
}

/// <summary>The children of an object, in order.</summary>
public sealed class ChildList(SceneObject owner, List<SceneObject> children) : IEnumerable<SceneObject>
{
    public int Count => children.Count;

    public SceneObject this[int index] => children[index];

    public void Add(SceneObject child) => child.SetParent(owner);

    /// <summary>Adds several at once, so that a layout can write rows as a loop or a query.</summary>
    public void Add(IEnumerable<SceneObject> several)
    {
        foreach (var child in several) Add(child);
    }

    public List<SceneObject>.Enumerator GetEnumerator() => children.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => children.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();
}
