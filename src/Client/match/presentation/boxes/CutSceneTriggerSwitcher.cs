using Zel.Engine;

namespace Zel.Match;

/// <summary>Switches its object off on the wing that it is not made for; a camera's box goes by the camera's side too.</summary>
public sealed class CutSceneTriggerSwitcher : Component
{
    public enum Kind { None = -1, Reverse }

    public Kind FlagKind { get; init; } = Kind.None;

    /// <summary>The object is for the other wing.</summary>
    public bool IsSwitch { get; init; }

    protected override void OnStart()
    {
        if (FlagKind == Kind.None || World.Find<CutScene>() is not { theResult: { } chance } scene) return;
        var isSwapped = chance.reverseFlag != (Get<CameraTrigger>() is not null && scene.IsSideB);
        if (isSwapped != IsSwitch) Object.ActiveSelf = false;
    }
}
