using Zel.Engine;

namespace Zel.Match;

/// <summary>Removes its object when the scene starts, unless it belongs to the chance that is shown.</summary>
public abstract class ObjectSuicide : Component
{
    protected abstract bool Lives(CutScene scene, FinishPattern chance);

    protected override void OnStart()
    {
        if (World.Find<CutScene>() is { theResult: { } chance } scene && !Lives(scene, chance)) Object.Destroy();
    }
}

/// <summary>Belongs to one wing.</summary>
public sealed class ObjectSuicide_byReverseFlag : ObjectSuicide
{
    public bool ReverseFlagBeToLive { get; init; }

    protected override bool Lives(CutScene scene, FinishPattern chance) => chance.reverseFlag == ReverseFlagBeToLive;
}

/// <summary>Belongs to all outcomes but one, or with <see cref="ReverseTheFlag"/> to that one alone.</summary>
public sealed class ObjectSuicide_bySuccess : ObjectSuicide
{
    public FinishPattern.Result successToDie { get; init; }
    public bool ReverseTheFlag { get; init; }

    protected override bool Lives(CutScene scene, FinishPattern chance) => (chance.LevelOfSuccess == successToDie) == ReverseTheFlag;
}

/// <summary>Belongs to the second side of the camera; the other wing swaps the sides.</summary>
public sealed class ObjectSuicide_2ndAndNonRev : ObjectSuicide
{
    protected override bool Lives(CutScene scene, FinishPattern chance) => scene.IsSideB != chance.reverseFlag;
}

/// <summary>Belongs to the first side of the camera, or with <see cref="isRevrese"/> to the second.</summary>
public sealed class ObjectSuicide_complicateSwitchCam : ObjectSuicide
{
    public bool isRevrese { get; init; }

    protected override bool Lives(CutScene scene, FinishPattern chance) => (scene.IsSideB != chance.reverseFlag) == isRevrese;
}

/// <summary>Belongs to every shot.</summary>
public sealed class ObjectSuicide_byShot : Component;
