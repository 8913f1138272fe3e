using Zel.Engine;

namespace Zel.Home;

/// <summary>A short show on the board of missions. What it has brought stays until its owner takes it away.</summary>
public abstract class MissionEffect : Component
{
    private StepMachine? running;

    /// <summary>Always takes 0.</summary>
    public delegate void Callback(int result);

    /// <summary>False while it runs already.</summary>
    public bool StartAction(Callback callback)
    {
        if (running is { IsDone: false }) return false;
        running = Compose().Do(() => callback(0));
        running.Play(this);
        return true;
    }

    protected abstract StepMachine Compose();

    /// <summary>Shows a piece on its way along x.</summary>
    protected static void Slide(SceneObject piece, float from, float to, float share) =>
        (piece.ActiveSelf, piece.LocalPosition) = (true, piece.LocalPosition with { X = float.Lerp(from, to, Math.Min(share, 1)) });
}
