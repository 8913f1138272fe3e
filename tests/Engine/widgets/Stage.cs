using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>A world with one interface camera of 960 x 640 units, and the hands of a player.</summary>
public sealed class Stage
{
    public const float Frame = 1f / 60;

    public World World { get; } = new(new());

    public Stage(params SceneObject[] pieces)
    {
        World.Failed += (path, error) => throw new InvalidOperationException(path, error);
        var camera = new Camera { IsOrthographic = true, TakesTouches = true };
        World.Add(new("Camera") { LocalPosition = new(0, 0, -500), Components = { camera } });
        foreach (var piece in pieces) World.Add(piece);
        Wait();
    }

    public void Wait(int frames = 1)
    {
        for (var i = 0; i < frames; i++) World.Step(Frame);
    }

    public void WaitSeconds(float seconds) => Wait((int)MathF.Ceiling(seconds / Frame));

    /// <summary>Points at a place in units, seen from the middle of the screen.</summary>
    public void Point(float x, float y)
    {
        World.Input.Pointer = new(480 + x, 320 + y);
        Wait();
    }

    public void Click(float x, float y)
    {
        Point(x, y);
        World.Input.Press();
        Wait();
        World.Input.Release();
        Wait();
    }

    public void Click(Component piece) => Click(piece.Object.Position.X, piece.Object.Position.Y);

    /// <summary>Pulls in even steps, one a frame, and holds on for some frames before letting go.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10, int hold = 10)
    {
        Point(from.X, from.Y);
        World.Input.Press();
        Wait();
        for (var i = 1; i <= frames; i++)
        {
            var at = Vector2.Lerp(from, to, (float)i / frames);
            Point(at.X, at.Y);
        }
        Wait(hold);
        World.Input.Release();
        Wait();
    }

    public void Press(Key key, bool shift = false)
    {
        World.Input.PressKey(key, shift);
        Wait();
    }

    public void Type(string text)
    {
        World.Input.Type(text);
        Wait();
    }
}
