using Zel.Engine;

namespace Zel.Match;

/// <summary>Lets the shooter and attacker C begin on each other's markers, and their opponents too, for some kinds of cross.</summary>
public abstract class ChangeRole : Component
{
    protected abstract bool Exchanges(CutScene scene);

    protected override void OnStart()
    {
        if (!Exchanges(World.Find<CutScene>()!) || World.Find(CutScene.MarkersName) is not { } markers) return;
        foreach (var (first, second) in new[] { (Role.Shooter, Role.AttackerC), (Role.ShooterOpponent, Role.DefenderC) })
            if (markers.Child(first.ToString()) is { } one && markers.Child(second.ToString()) is { } other)
                (one.Position, other.Position) = (other.Position, one.Position);
    }
}

/// <summary>A cross that is hit first time is met at the near post.</summary>
public sealed class ChangeRole_LtoC_Cross : ChangeRole
{
    protected override bool Exchanges(CutScene scene) => scene.shotType == FinishPattern.ShotType.DirectShot;
}

/// <summary>A ball that is pulled back is always for the man from midfield.</summary>
public sealed class ChangeRole_LtoC_Cross_backpass : ChangeRole
{
    protected override bool Exchanges(CutScene scene) => true;
}
