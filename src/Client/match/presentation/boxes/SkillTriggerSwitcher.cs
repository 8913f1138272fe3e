/*
 * Goes through its list once, when it is created, and destroys each named box or rewrites the
 * skill that the box answers to.
 */
using Zel.Engine;

namespace Zel.Match;

/// <summary>Removes boxes, or makes them wait for another skill, before any of them starts.</summary>
public sealed class SkillTriggerSwitcher : Component
{
    public sealed record Element(SceneObject? triggerBox, bool isDestroy = false, Player.SkillID replaceSkillId = Player.SkillID.NULL);

    public List<Element?> triggerElements { get; init; } = [];

    protected override void OnCreate()
    {
        foreach (var element in triggerElements)
        {
            if (element?.triggerBox is not { } box) continue;
            // Destruction wins over a replacement. Without either, the box keeps the skill it has,
            // since NULL stands for no replacement.
            if (element.isDestroy) box.Destroy();
            else if (element.replaceSkillId == Player.SkillID.NULL) continue;
            else if (box.Get<SkillBox>() is { } shows) shows.skillID = element.replaceSkillId;
            else box.Get<ConditionBox>()?.skillFlag = element.replaceSkillId;
        }
    }
}
