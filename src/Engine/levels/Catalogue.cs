using System.Reflection;

namespace Zel.Engine;

/// <summary>Marks a static method without parameters that returns the root objects of a level.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class LevelAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>It can be opened alone, without a server or a signed-in club: a bench for one piece, or a scene of a match.</summary>
    public bool IsStage { get; init; }
}

/// <summary>Marks a static method without parameters that returns a new copy of a named object.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>The levels and templates of the game, found by name without regard to case.</summary>
public sealed class Catalogue
{
    private readonly Dictionary<string, Func<IEnumerable<SceneObject>>> levels = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Func<SceneObject>> templates = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> stages = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Collects the marked methods of some assemblies.</summary>
    public Catalogue(params Assembly[] assemblies)
    {
        // Looking for marks is slow, so only methods that could carry one are asked.
        var methods = assemblies.SelectMany(a => a.GetTypes())
            .SelectMany(t => t.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(m => m.ReturnType.IsAssignableTo(typeof(IEnumerable<SceneObject>)) || m.ReturnType == typeof(SceneObject));
        foreach (var method in methods)
        {
            foreach (var level in method.GetCustomAttributes<LevelAttribute>())
            {
                levels.Add(level.Name, method.CreateDelegate<Func<IEnumerable<SceneObject>>>());
                if (level.IsStage) stages.Add(level.Name);
            }
            foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
                templates.Add(template.Name, method.CreateDelegate<Func<SceneObject>>());
        }
    }

    public IEnumerable<string> LevelNames => levels.Keys.Order(StringComparer.OrdinalIgnoreCase);

    public bool IsStage(string level) => stages.Contains(level);

    public bool HasLevel(string name) => levels.ContainsKey(name);

    public bool HasTemplate(string name) => templates.ContainsKey(name);

    public void AddLevel(string name, Func<IEnumerable<SceneObject>> build) => levels[name] = build;

    public void AddTemplate(string name, Func<SceneObject> build) => templates[name] = build;

    internal IEnumerable<SceneObject> Level(string name) => levels[name]();

    /// <summary>A new copy that is in no world yet, null when there is no such template.</summary>
    public SceneObject? Template(string name)
    {
        if (!templates.TryGetValue(name, out var build)) return null;
        var copy = build();
        copy.Name = name[(name.LastIndexOf('/') + 1)..] + "(Clone)";
        return copy;
    }
}
