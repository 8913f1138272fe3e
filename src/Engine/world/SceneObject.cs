namespace Zel.Engine;

/// <summary>
/// A named thing with a place in the world, components and children. A tree is written as one expression:
/// <code>
/// new SceneObject("Bar")
/// {
///     LocalPosition = new(0, -280, 50),
///     Components = { new Panel { Size = new(960, 80) } },
///     Children = { new SceneObject("Return Button") { Components = { new Button { ... } } } },
/// }
/// </code>
/// It comes to life when it is added to a world, a living parent or a level.
/// </summary>
public sealed partial class SceneObject
{
    private readonly List<Component> components = [];
    private readonly List<SceneObject> children = [];
    private bool active = true;

    public SceneObject(string name = "Object")
    {
        Name = name;
        Components = new(this, components);
        Children = new(this, children);
    }

    public string Name { get; set; }

    /// <summary>A word by which objects of one sort are found ("Goal Keeper"); empty for none.</summary>
    public string Tag { get; set; } = "";

    /// <summary>Which cameras see the object and which colliders it meets: a number of the <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public World? World { get; private set; }

    public SceneObject? Parent { get; private set; }

    public ComponentList Components { get; }

    public ChildList Children { get; }

    /// <summary>True from the moment the object is ordered to go; it leaves the tree at the end of the frame.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Stays when another level is loaded; holds for roots and, through them, for their children.</summary>
    public bool KeepAcrossLevels { get; set; }

    /// <summary>The object's own switch. See <see cref="IsActive"/> for the state that counts.</summary>
    public bool ActiveSelf
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            if (World is not null) RefreshState();
        }
    }

    /// <summary>
    /// Keeps its own switches when a whole tree above it is switched: the list of a drop-down must not open with its panel.
    /// </summary>
    public bool IsSwitchedAlone { get; set; }

    /// <summary>Switched on together with all its ancestors.</summary>
    public bool IsActive => active && !IsDestroyed && World is not null && (Parent?.IsActive ?? true);

    /// <summary>Names from the root to this object, as reports show it.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Switches this object and every descendant.</summary>
    public void SetActiveRecursively(bool value)
    {
        foreach (var child in children.ToArray())
            if (!child.IsSwitchedAlone)
                child.SetActiveRecursively(value);
        ActiveSelf = value;
    }

    public void SetLayerRecursively(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerRecursively(layer);
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        if (component.Object is not null)
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to {component.Object.Path}.");
        component.Object = this;
        components.Add(component);
        if (IsActive)
        {
            component.Create();
            component.RefreshState();
        }
        return component;
    }

    /// <summary>The first component of the type, null when there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>() where T : class => components.OfType<T>();

    /// <summary>The first component of the type in this object's tree, parents first.</summary>
    public T? GetInChildren<T>(bool includeInactive = true) where T : class
    {
        if (!includeInactive && !ActiveSelf) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (!child.IsDestroyed && child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public IEnumerable<T> GetAllInChildren<T>(bool includeInactive = true) where T : class =>
        Tree(includeInactive).SelectMany(o => o.GetAll<T>());

    /// <summary>The first component of the type on this object or an ancestor.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>The child of that name; "Bar/Return Button" goes down the tree.</summary>
    public SceneObject? Child(string path)
    {
        var slash = path.IndexOf('/');
        var head = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in children)
            if (!child.IsDestroyed && head.SequenceEqual(child.Name))
                return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        return null;
    }

    /// <summary>This object and all below it, parents first.</summary>
    public IEnumerable<SceneObject> Tree(bool includeInactive = true)
    {
        if (IsDestroyed || (!includeInactive && !ActiveSelf)) yield break;
        yield return this;
        foreach (var child in children.ToArray())
            foreach (var found in child.Tree(includeInactive))
                yield return found;
    }

    /// <summary>Moves the object below another one (null: to the top), keeping its local place or its place in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        if (parent == Parent) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Path} can't be put below itself.");
        var (position, rotation, scale) = (Position, Rotation, Scale);
        var world = World;
        (Parent?.children ?? world?.RootList)?.Remove(this);
        Parent = parent;
        (parent?.children ?? world?.RootList)?.Add(this);
        PlaceChanged();
        world?.GroupsChanged();
        if (keepWorldPlace)
        {
            Position = position;
            Rotation = rotation;
            Scale = scale;
        }
        if (world is null && parent?.World is { } entered) Enter(entered);
        else if (world is not null) RefreshState();
    }

    /// <summary>
    /// Calls a public method by its name on each component that has it, with the value if it takes one. It is reported as an error if none
    /// has it.
    /// </summary>
    public void Send(string method, object? value = null)
    {
        var isHeard = false;
        for (var i = 0; i < components.Count; i++) isHeard |= components[i].TrySend(method, value);
        if (!isHeard) World?.Report(this, new MissingMethodException(Name, method));
    }

    /// <summary>Orders the object and all below it to go; they count as gone at once and leave at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        foreach (var child in children.ToArray()) child.Destroy();
        IsDestroyed = true;
        if (World is null) (Parent?.children)?.Remove(this);
        else World.Bury(this);
    }

    /// <summary>Destroys and removes at once.</summary>
    public void DestroyNow()
    {
        Destroy();
        World?.RemoveNow(this);
    }

    public override string ToString() => Path;

    internal void Remove(Component component)
    {
        component.Destroy();
        components.Remove(component);
    }

    /// <summary>Brings the tree to life: every component is created, parents before children, in the order written.</summary>
    internal void Enter(World world)
    {
        SetWorld(world);
        if (Parent is null) world.RootList.Add(this);
        RefreshState();
    }

    /// <summary>Creates what became active for the first time, then tells the components whose state changed.</summary>
    internal void RefreshState()
    {
        if (IsActive) CreateComponents();
        NotifyComponents();
    }

    internal void Leave()
    {
        foreach (var child in children.ToArray()) child.Leave();
        foreach (var component in components.ToArray()) component.Destroy();
        (Parent?.children ?? World?.RootList)?.Remove(this);
    }

    private void SetWorld(World world)
    {
        World = world;
        foreach (var child in children) child.SetWorld(world);
    }

    private void CreateComponents()
    {
        // By index: a component may add others while it is created.
        for (var i = 0; i < components.Count; i++) components[i].Create();
        for (var i = 0; i < children.Count; i++)
            if (children[i].active && !children[i].IsDestroyed)
                children[i].CreateComponents();
    }

    private void NotifyComponents()
    {
        for (var i = 0; i < components.Count; i++) components[i].RefreshState();
        for (var i = 0; i < children.Count; i++) children[i].NotifyComponents();
    }
}
