using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// Lets presses and releases count where they happened, however far the pointer has come since. A frame knows only one place of the
/// pointer, so what happened elsewhere waits for the next.
/// </summary>
internal sealed class PointerFeed(InputState state)
{
    /// <summary>A click's own trembling, in pixels: it keeps no click waiting.</summary>
    private const float Tremble = 4;

    private readonly Queue<(bool IsPress, Vector2 Place)> waiting = [];

    private bool IsFrameFree => state is { IsPressed: false, IsReleased: false };

    public void Press(Vector2 place) => waiting.Enqueue((true, place));

    public void Release(Vector2 place) => waiting.Enqueue((false, place));

    /// <summary>Nothing that is held is dropped anywhere.</summary>
    public void Lose()
    {
        waiting.Clear();
        state.Lose();
    }

    /// <summary>To be called at each look.</summary>
    /// <param name="pointer">Where it is now.</param>
    public void HandOn(Vector2 pointer)
    {
        while (waiting.TryPeek(out var next) && (IsFrameFree || EndsClick(next)))
        {
            waiting.Dequeue();
            if (IsFrameFree) state.Pointer = next.Place;
            if (next.IsPress) state.Press();
            else state.Release();
        }
        if (IsFrameFree) state.Pointer = pointer;
    }

    private bool EndsClick((bool IsPress, Vector2 Place) next) =>
        !next.IsPress && !state.IsReleased && Vector2.Distance(next.Place, state.Pointer) < Tremble;
}
