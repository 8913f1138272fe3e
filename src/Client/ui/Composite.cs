using Zel.Engine;

namespace Zel;

/// <summary>A piece that is made of others. It puts them below its object, on its layer, when it is created.</summary>
public abstract class Composite : Component
{
    protected abstract IEnumerable<SceneObject> Build();

    protected override void OnCreate()
    {
        foreach (var part in Build())
        {
            part.SetLayerRecursively(Object.Layer);
            Object.Children.Add(part);
        }
    }
}
