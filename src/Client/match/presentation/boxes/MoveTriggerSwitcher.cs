using Zel.Engine;

namespace Zel.Match;

/// <summary>Lets a scene take a branch of boxes in place of its usual ones when a man used a certain skill.</summary>
public sealed class MoveTriggerSwitcher : Component
{
    public List<SceneObject?> eRootMoveTriggers { get; init; } = [];
    public List<SceneObject?> eBrunchMoveTriggers { get; init; } = [];

    /// <summary>A scene that runs alone takes the branch.</summary>
    public bool eDebugOn { get; init; }

    /// <summary>The layer of the man, and which of the shooter's skills counts.</summary>
    public int e_playerType { get; init; }
    public int e_skillNum { get; init; } = 1;
    public Player.SkillID e_skillId { get; init; }

    public void SwitchMoveTrigger()
    {
        foreach (var box in eBrunchMoveTriggers) box?.ActiveSelf = true;
        foreach (var box in eRootMoveTriggers) box?.ActiveSelf = false;
    }

    protected override void OnStart()
    {
        if (World.Find<CutScene>() is not { theResult: { } chance } scene) return;
        var emitted = FinishPatternUtil.GetEmitSkill(chance, e_playerType, e_skillNum).Id;
        if (scene.isDebug ? eDebugOn : FinishPatternUtil.IsEqualSkillCategory(emitted, e_skillId)) SwitchMoveTrigger();
    }
}
