/*
 * Turns a finished chance into the ids that a LegendInfo collects. Note is the entry: GetFinish
 * names the way the user scored, if he did, and GetSkills gathers the skill slots of his side,
 * attacking or defending. The chance is only read, so its outcome and its skills must be settled
 * before Note is called.
 */
using static Zel.Match.FinishPattern;
using static Zel.Match.TheGame;

namespace Zel.Match;

/// <summary>Notes what a legend mission may have asked for: how the user scored, and which skills his side used.</summary>
public static class LegendMissionAtMatch
{
    /// <summary>
    /// Read for goals from open play and set pieces, once GetFinish has ruled out penalties and
    /// kicked crosses. Cross and EarlyCross therefore stand here for the headed finish. A kind
    /// without an entry throws KeyNotFoundException as soon as the user scores with it, so a new
    /// AttackKind that can end in a goal needs a line here.
    /// </summary>
    private static readonly Dictionary<AttackKind, ConstLegendMissionFinishIDNo> finishes = new()
    {
        [AttackKind.Cross] = ConstLegendMissionFinishIDNo.Cross_Head,
        [AttackKind.EarlyCross] = ConstLegendMissionFinishIDNo.EarlyCross_Head,
        [AttackKind.ShortPass] = ConstLegendMissionFinishIDNo.ShortPass,
        [AttackKind.Counter] = ConstLegendMissionFinishIDNo.Counter,
        [AttackKind.Through] = ConstLegendMissionFinishIDNo.Through,
        [AttackKind.OneTwo] = ConstLegendMissionFinishIDNo.OneTwo,
        [AttackKind.PostPlay] = ConstLegendMissionFinishIDNo.C_PostPlay,
        [AttackKind.Dribble] = ConstLegendMissionFinishIDNo.Dribble,
        [AttackKind.MiddleShot] = ConstLegendMissionFinishIDNo.Middleshoot,
        [AttackKind.CornerKick] = ConstLegendMissionFinishIDNo.CornerKick,
        [AttackKind.SidePostPlay] = ConstLegendMissionFinishIDNo.LR_PostPlay,
        [AttackKind.CutInShot] = ConstLegendMissionFinishIDNo.CutInShot,
        [AttackKind.SideBackAttack] = ConstLegendMissionFinishIDNo.SideBackAttack,
        [AttackKind.TwoTopCounter] = ConstLegendMissionFinishIDNo.TwoTopCounter,
        [AttackKind.TikiTaka] = ConstLegendMissionFinishIDNo.TikiTaka,
        [AttackKind.OneTwoThree] = ConstLegendMissionFinishIDNo.OneTwoThree,
        [AttackKind.FarSideVolley] = ConstLegendMissionFinishIDNo.FarSideVolley,
        [AttackKind.GrounderCross] = ConstLegendMissionFinishIDNo.GrounderCross,
        [AttackKind.Volley] = ConstLegendMissionFinishIDNo.Volley,
        [AttackKind.Decoy] = ConstLegendMissionFinishIDNo.Decoy,
        [AttackKind.FreeKick] = ConstLegendMissionFinishIDNo.FreeKick,
        [AttackKind.CrossBackpass] = ConstLegendMissionFinishIDNo.Cross_backpass,
        [AttackKind.CutInDribble] = ConstLegendMissionFinishIDNo.CutInDribble,
        [AttackKind.ShortRangeFreeKick] = ConstLegendMissionFinishIDNo.ShortRangeFK,
    };

    public static void Note(LegendInfo record, FinishPattern chance)
    {
        // No id is added when the other side attacks or when GetFinish returns null.
        if (chance.IsUserAttacking && GetFinish(chance) is { } finish) record.finish_pattern_ids.Add((int)finish);
        // Runs for goals and misses alike, and also when the user defends. Empty slots are
        // filtered out, but repeats are not: a skill used in two slots is added twice.
        record.skill_ids.AddRange(GetSkills(chance).Where(skill => skill.IsUsed).Select(skill => (int)skill.Id));
    }

    /// <summary>
    /// The order of the arms matters. A converted penalty comes first and counts even if
    /// LevelOfSuccess is not Goaled. Next, everything that was no goal gives null, so the table is
    /// not asked about it. A goal from Cross with DirectShot then becomes Cross_Kick, while any
    /// other shot from Cross falls through to the table and gives Cross_Head.
    /// </summary>
    private static ConstLegendMissionFinishIDNo? GetFinish(FinishPattern chance) => (chance.Kind, chance.whichTypeOfShot) switch
    {
        _ when chance.result_PK == Result.Goaled => ConstLegendMissionFinishIDNo.PenaltyKick,
        _ when chance.LevelOfSuccess != Result.Goaled => null,
        (AttackKind.Cross, ShotType.DirectShot) => ConstLegendMissionFinishIDNo.Cross_Kick,
        (AttackKind.EarlyCross, ShotType.DirectShot) => ConstLegendMissionFinishIDNo.EarlyCross_Kick,
        _ => finishes[chance.Kind],
    };

    /// <summary>The skills of the user's side.</summary>
    private static UsedSkill[] GetSkills(FinishPattern chance) => chance.IsUserAttacking
        ?
        [
            chance.initiaterUsedSkill, chance.lastPasserUsedSkill, chance.lastPasserSecondSkill, chance.shooterUsedSkill,
            chance.shooterSecondSkill, chance.shooterThirdSkill, chance.sideBackSecondSprint,
            .. chance.exInitiatorUsedSkills, .. chance.exLastPasserUsedSkills,
        ]
        :
        [
            chance.initiaterOpponentSkill, chance.lastPasserOponentSkill, chance.shooterOpponentSkill, chance.keeperSkill,
            chance.sideBackSkillInCutInShotScene,
        ];
}
