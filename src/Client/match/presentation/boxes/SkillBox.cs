using System.Collections;
using Zel.Engine;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player;

namespace Zel.Match;

/// <summary>A box that acts when the man of its layer used, in this chance, a skill of the category that it is made for.</summary>
public abstract class SkillBox : SceneBox
{
    private static readonly TableIndex<SkillID[]> baseSkills = new(
        () => SkillTypeDataManager.AllData,
        () => [.. SkillTypeDataManager.AllData.Where(row => row.is_base_skill > 0).Select(row => (SkillID)row.logic_skill_id).Distinct()]);

    /// <summary>The first skill of each category.</summary>
    public static IReadOnlyList<SkillID> BaseSkills => baseSkills.Value;

    /// <summary>The base skill of its category.</summary>
    public SkillID skillID { get; set; }

    /// <summary>The box is for the other man at a free kick.</summary>
    public bool secondFreeKicker { get; set; }

    /// <summary>It is for the side back's second sprint.</summary>
    public bool secondSprint { get; set; }

    /// <summary>It is for what the shooter did when he began the attack.</summary>
    public bool useInitiatorSkillOnShooterLayer { get; set; }

    /// <summary>It is for a further touch of the initiator or the last passer, from 0.</summary>
    public int exUsedSkillIndex { get; set; } = -1;

    /// <summary>It is only for shots that nothing stops.</summary>
    public bool useExclusiveShootSkill { get; set; }

    /// <summary>In a scene that runs alone it shows its skill whatever was used.</summary>
    public bool e_isDebug { get; set; }

    /// <summary>It shows what the man of its layer used, of whatever category; of the shooter's skills the one of a number.</summary>
    public bool e_isIgnoreSkillId { get; set; }
    public int e_usedSkillNum { get; set; } = 1;

    /// <summary>For a man with several moments: whether a skill that stood in for this base skill belongs to the box's moment.</summary>
    public Func<SkillID, bool> IsOfMoment { get; set; } = _ => true;

    /// <summary>An effect needs no name, so it also shows on layers for which the chance notes no category.</summary>
    protected virtual bool IsEffect => false;

    /// <summary>Whether this is the box for a skill that stood in for one of some base skills.</summary>
    public bool IsValidThisTrigger(SkillID currSkillId, params ReadOnlySpan<SkillID> baseSkillIds)
    {
        foreach (var first in baseSkillIds)
        {
            if (first == SkillID.NULL && !cutScene.isDebug) continue;
            if (!SkillTypeDataManager.IsBaseSkill((int)first) || RowOf(first, currSkillId) is { is_disp_name: 0 }) return true;
        }
        foreach (var first in baseSkillIds)
            if (first == skillID) return true;
        return false;
    }

    /// <summary>The row of a skill in the category of a base skill.</summary>
    protected static SkillTypeData? RowOf(SkillID baseSkill, SkillID skill) =>
        SkillTypeDataManager.GetDataByLogicSkillId((int)baseSkill)?.FirstOrDefault(row => row.logic_skill_id == (int)skill);

    protected abstract IEnumerator Show(SceneObject actor, SkillID skill);

    /// <summary>The last word on a skill that belongs to the box's category.</summary>
    protected virtual bool Takes(SceneObject actor, SkillID skill) => true;

    /// <summary>What the man used in this chance, if this is the box for it.</summary>
    protected SkillID? Find(SceneObject actor)
    {
        var chance = cutScene.theResult!;
        return BaseSkills.Contains(skillID) && (chance.IsExclusiveShootSkill || !useExclusiveShootSkill) ? Match(chance, actor) : null;
    }

    protected override IEnumerator Entered(SceneObject actor)
    {
        var chance = cutScene.theResult!;
        if (cutScene.isDebug && e_isDebug) yield return Show(actor, skillID);
        if (e_isIgnoreSkillId)
        {
            if (FinishPatternUtil.GetEmitSkill(chance, Object.Layer, e_usedSkillNum, exUsedSkillIndex) is { IsUsed: true } emitted)
                yield return Show(actor, emitted.Id);
        }
        else if (Find(actor) is { } skill && Takes(actor, skill))
        {
            yield return Show(actor, skill);
        }
    }

    private SkillID? Match(FinishPattern c, SceneObject actor) => Object.Layer switch
    {
        GameLayers.GoalKeeper => secondFreeKicker && !c.secondKickersShot ? null : First(c.keeperSkill),
        GameLayers.Initiator => First(secondSprint ? c.sideBackSecondSprint : Further(c.exInitiatorUsedSkills) ?? c.initiaterUsedSkill),
        GameLayers.InitiatorOpponent => First(c.initiaterOpponentSkill),
        GameLayers.LastPasser when Further(c.exLastPasserUsedSkills) is { } further => First(further),
        GameLayers.LastPasser => First(c.lastPasserSecondSkill, c.lastPasserUsedSkill),
        GameLayers.LastPasserOpponent => First(c.lastPasserOponentSkill),
        GameLayers.Shooter when !IsKicker(c, actor) => null,
        GameLayers.Shooter when useInitiatorSkillOnShooterLayer => First(c.initiaterUsedSkill),
        GameLayers.Shooter => First(c.shooterThirdSkill, c.shooterSecondSkill, c.shooterUsedSkill),
        GameLayers.ShooterOpponent => First(c.shooterOpponentSkill),
        GameLayers.AttackerA => IsEffect && c.otherAttackerAUsedSkill.IsUsed ? c.otherAttackerAUsedSkill.Id : null,
        GameLayers.DefenderA => First(c.sideBackSkillInCutInShotScene),
        _ => IsEffect ? skillID : null,
    };

    /// <summary>Two men at a free kick share a layer: the box is for the one who shoots.</summary>
    private bool IsKicker(FinishPattern chance, SceneObject actor) =>
        secondFreeKicker == chance.secondKickersShot && (actor == chance.secondFreeKicker?.Object) == chance.secondKickersShot;

    private UsedSkill? Further(UsedSkill[] skills) =>
        exUsedSkillIndex >= 0 && skills.Length > 0 ? skills.ElementAtOrDefault(exUsedSkillIndex) : null;

    /// <summary>The first of a man's skills that is of the box's category, if this is the box for it.</summary>
    private SkillID? First(params UsedSkill[] skills) =>
        Array.Find(skills, skill => skill.IsOf(skillID) && (!BaseSkills.Contains(skill.Base) || IsOfMoment(skill.Base)))
            is { IsUsed: true } used
        && (IsFromElsewhere(used) || IsValidThisTrigger(used.Id, Array.ConvertAll(skills, skill => skill.Base)))
            ? used.Id
            : null;

    /// <summary>Nobody names a skill that stood in for one of another category but the boxes of its own.</summary>
    private static bool IsFromElsewhere(UsedSkill used) => BaseSkills.Contains(used.Base) && RowOf(used.Base, used.Id) is null;
}
