namespace Zel.Engine;

/// <summary>Finding things. Searches skip what was destroyed and, unless asked, what is switched off.</summary>
public sealed partial class World
{
    private readonly List<Camera> cameras = [];
    private readonly WorkingList<Renderer> renderers = new();
    private readonly WorkingList<IAnimated> animations = new();

    /// <summary>Rises when a group that clips or fades comes, goes, or moves in the tree.</summary>
    internal int GroupsVersion { get; private set; } = 1;

    internal void GroupsChanged() => GroupsVersion++;

    /// <summary>All cameras, in the order they were created.</summary>
    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>The same for whoever walks through them every frame: no garbage.</summary>
    internal List<Camera> CameraList => cameras;

    /// <summary>The front most camera that sees a layer.</summary>
    internal Camera? ViewerOf(int layer, bool takesTouches = false)
    {
        Camera? viewer = null;
        foreach (var camera in cameras)
            if (camera.IsWorking && camera.Sees(layer) && (camera.TakesTouches || !takesTouches) && !(viewer?.Depth > camera.Depth))
                viewer = camera;
        return viewer;
    }

    internal void RenderersChanged() => renderers.Sleep();

    /// <summary>All that can be seen now, in the order they were created.</summary>
    public IReadOnlyList<Renderer> Renderers => renderers.Items;

    /// <summary>The first active object of a name, or at the end of a path such as "Bar/Return Button".</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var head = slash < 0 ? path : path[..slash];
        foreach (var found in Objects())
            if (found.Name == head && (slash < 0 ? found : found.Child(path[(slash + 1)..])) is { IsActive: true } end)
                return end;
        return null;
    }

    public SceneObject? FindByTag(string tag) => Objects().FirstOrDefault(o => o.Tag == tag);

    public T? Find<T>(bool includeInactive = false) where T : class => FindAll<T>(includeInactive).FirstOrDefault();

    public IEnumerable<T> FindAll<T>(bool includeInactive = false) where T : class =>
        Objects(includeInactive).SelectMany(o => o.GetAll<T>());

    private IEnumerable<SceneObject> Objects(bool includeInactive = false) => RootList.ToArray().SelectMany(r => r.Tree(includeInactive));

    private void Animate(float dt)
    {
        foreach (var animation in animations.Items)
            if (animation.IsWorking)
                animation.Animate(dt);
    }
}
