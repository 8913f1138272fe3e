namespace Zel.Match;

public static partial class FinishPatternUtil
{
    /// <summary>What somebody brought to use in a chance, by the layer on which cut scenes put him.</summary>
    /// <param name="skill_num">Which of the shooter's three skills, from 1.</param>
    /// <param name="ex_skill_index">One of the skills that a last passer uses besides, from 0; none below.</param>
    public static FinishPattern.UsedSkill GetEmitSkill(FinishPattern result, int layer, int skill_num = 1, int ex_skill_index = -1) =>
        (layer, skill_num) switch
        {
            (GameLayers.GoalKeeper, _) => result.keeperSkill,
            (GameLayers.Initiator, _) => result.initiaterUsedSkill,
            (GameLayers.InitiatorOpponent, _) => result.initiaterOpponentSkill,
            (GameLayers.LastPasser, _) when ex_skill_index >= 0 => result.exLastPasserUsedSkills.ElementAtOrDefault(ex_skill_index),
            (GameLayers.LastPasser, _) => result.lastPasserUsedSkill,
            (GameLayers.LastPasserOpponent, _) => result.lastPasserOponentSkill,
            (GameLayers.Shooter, 1) => result.shooterUsedSkill,
            (GameLayers.Shooter, 2) => result.shooterSecondSkill,
            (GameLayers.Shooter, 3) => result.shooterThirdSkill,
            (GameLayers.ShooterOpponent, _) => result.shooterOpponentSkill,
            (GameLayers.AttackerA, _) => result.otherAttackerAUsedSkill,
            (GameLayers.DefenderA, _) => result.otherDefenderAUsedSkill,
            _ => default,
        };
}
