using System.Collections;

namespace Zel.Match;

/// <summary>A box that belongs to some outcomes, shots or skills only, and may wait until the scene has come far enough.</summary>
public abstract class ConditionBox : SceneBox
{
    public bool ignoreLevelOfSuccess { get; set; } = true;
    public FinishPattern.Result levelOfSuccess { get; set; }

    /// <summary>The box is for every outcome but that one.</summary>
    public bool reverseTheFlag { get; set; }

    public bool ignoreShotType { get; set; } = true;
    public FinishPattern.ShotType shotType { get; set; }
    public bool excludeSelectedShotType { get; set; }

    /// <summary>The box is for chances in which a skill of the category of <see cref="skillFlag"/> was used.</summary>
    public bool userSkillFlag { get; set; }
    public Player.SkillID skillFlag { get; set; }
    public bool reverseSkillFlag { get; set; }

    /// <summary>The skill counts only when the last passer scored with it.</summary>
    public bool needCheckCutInShot { get; set; }

    /// <summary>The box waits for <see cref="whenStart"/>.</summary>
    public bool useFlag { get; set; }
    public CutScene.Progress whenStart { get; set; }
    public bool canStart { get; set; }

    /// <summary>The box brings the scene to <see cref="changeTo"/>.</summary>
    public bool changeFlag { get; set; }
    public CutScene.Progress changeTo { get; set; }

    public bool CheckSkillFlag()
    {
        var c = cutScene.theResult!;
        FinishPattern.UsedSkill[] used =
        [
            c.initiaterUsedSkill, c.initiaterOpponentSkill, c.lastPasserUsedSkill, c.lastPasserSecondSkill, c.lastPasserOponentSkill,
            c.shooterUsedSkill, c.shooterSecondSkill, c.shooterThirdSkill, c.shooterOpponentSkill,
        ];
        if (cutScene.isDebug) return used.Any(skill => skill.Id == skillFlag) != reverseSkillFlag;
        if (!SkillBox.BaseSkills.Contains(skillFlag)) return false;
        return (used.Any(skill => skill.IsOf(skillFlag)) && (c.isCutInShot || !needCheckCutInShot)) != reverseSkillFlag;
    }

    /// <summary>Ends one frame after the scene has reached the level, and leaves <see cref="canStart"/> set.</summary>
    public IEnumerator WaitForGoSign()
    {
        while (!canStart)
        {
            canStart = cutScene.progress == whenStart;
            yield return null;
        }
    }

    /// <summary>Whether the box belongs to the chance that is shown.</summary>
    protected bool Fits() =>
        (ignoreLevelOfSuccess || (cutScene.levelOfSuccess == levelOfSuccess) != reverseTheFlag)
        && (ignoreShotType || (cutScene.shotType == shotType) != excludeSelectedShotType)
        && (!userSkillFlag || CheckSkillFlag());
}
