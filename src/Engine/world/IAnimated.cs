namespace Zel.Engine;

/// <summary>A component that moves by itself in the animation step of each frame.</summary>
public interface IAnimated
{
    bool IsWorking { get; }

    void Animate(float dt);
}
