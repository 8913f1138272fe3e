using Zel.Engine;

namespace Zel;

/// <summary>Marks what lives across scenes but not beyond the session, such as a match under way.</summary>
public interface IEndsWithSession
{
    SceneObject Object { get; }

    void End() => Object.Destroy();
}
