using Zel.Engine;

namespace Zel.Development;

/// <summary>Takes its object away when it has been seen for some seconds.</summary>
public sealed class ShowingMessage(float timer) : Component
{
    private float passed;

    protected override void OnFrame()
    {
        passed += World.Delta;
        if (passed >= timer) Object.Destroy();
    }
}
