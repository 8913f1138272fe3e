/*
 * Builds the rows for chances that come over a wing, each written for one side and mirrored for
 * the other. WingAttacks runs once, when the list All is filled; the conditions in its lines and
 * the Closing step run later, against the scene that is played. Lines of one slot are read in
 * order: a later one replaces an earlier one if it has no condition or its condition holds. So the
 * general line comes first and the special ones after it.
 */
using static Zel.Match.CutScene.Commentary;
using static Zel.Match.Role;
using static Zel.Match.Team.Roles;
using Pattern = Zel.Match.Formation.FinishPattern;
using Stage = Zel.Match.FinishPattern.AttackingProcess;

namespace Zel.Match;

/// <summary>Attacks that come over a wing.</summary>
public static partial class SceneScripts
{
    /// <summary>
    /// Shared by the plain cross and the one with a back pass. A cross from the left begins with
    /// CROSS_1 and CROSS_2; an intercepted one from the right with INTERCEPTED and CROSS_3. The
    /// condition reads theResult, so the scene must have its result before lines are chosen.
    /// </summary>
    private static SceneScript.Line[] CrossBegins =>
    [
        new(Initiate, "CROSS_1"), new(Initiate, "INTERCEPTED", scene => scene.theResult!.isIntercepted),
        new(Receive1stPass, "CROSS_2"), new(Receive1stPass, "CROSS_3", IsMirrored),
    ];

    /// <summary>
    /// Some rows bend the numbering on purpose. LtoC_CutInDribble names Initiate twice to get keys
    /// 1 and 2; the second wins as written, and the last line brings key 1 back for the mirrored
    /// side. LtoC_CutInShot cuts off the first numbered line with [1..], because 1_L and 1_R stand
    /// in for it, while Receive1stPass keeps key 2. LtoL_SideBackAttack numbers up to 3 and goes on
    /// by hand, as its fourth key also differs by side. Changing the slots given to Numbered
    /// changes these keys too.
    /// </summary>
    private static SceneScript[] WingAttacks() =>
    [
        new("LtoC_Cross")
        {
            // A direct shot takes CROSS_10, CROSS_11 and CROSS_12 where another takes CROSS_5,
            // CROSS_6 and CROSS_8; a save is CROSS_7 for both. AttackerC is the chance's
            // anotherSideStriker if it names one, else a CenterMF, and he matters beyond the
            // background: for a direct shot GoToNearPost exchanges him with the shooter. Being
            // direct and being intercepted are independent, hence the third variant that joins
            // both.
            Patterns = [Pattern.LtoC_Cross, Pattern.RtoC_Cross],
            Defenders = flankDefence,
            Attackers = new(
                three, By(AttackerA, RightSide), By(AttackerB, LeftSide),
                By(AttackerC, CenterMF) with { Named = c => c.anotherSideStriker }),
            Lines =
            [
                .. CrossBegins, new(LastPass, "CROSS_9"), new(ReceiveLastPass, "CROSS_5"), new(ReceiveLastPass, "CROSS_10", IsDirect),
                new(Shot, "CROSS_6"), new(Shot, "CROSS_11", IsDirect), new(ShotFailed, "CROSS_8"), new(ShotFailed, "CROSS_12", IsDirect),
                new(ShotSaved, "CROSS_7"),
            ],
            Counter = Stage.Start,
            Variants = ["direct", "intercepted", "direct,intercepted"],
            Closing = GoToNearPost,
        },
        new("LtoC_Cross_backpass")
        {
            Patterns = [Pattern.LtoC_Cross_backpass, Pattern.RtoC_Cross_backpass],
            Defenders = flankDefence,
            Attackers = wideAttack,
            Lines =
            [
                .. CrossBegins, new(LastPass, "CROSS_BACKPASS_5"), new(ReceiveLastPass, "CROSS_BACKPASS_6"), new(Shot, "CROSS_BACKPASS_7"),
                new(ShotSaved, "CROSS_BACKPASS_8"), new(ShotFailed, "CROSS_BACKPASS_9"),
            ],
            Counter = Stage.Start,
            Variants = ["intercepted"],
        },
        new("LtoC_CutInDribble")
        {
            Patterns = [Pattern.LtoC_CutInDribble, Pattern.RtoC_CutInDribble],
            Defenders = dribbleDefence,
            Attackers = dribbleAttack,
            Lines =
            [
                .. Numbered("CUTINDRIBBLE", Initiate, Initiate, LastPass, ReceiveLastPass, Shot, ShotSaved, ShotCleared),
                new(Initiate, "CUTINDRIBBLE_1", IsMirrored),
            ],
            Counter = Stage.LastPass,
        },
        new("LtoC_CutInShot")
        {
            Patterns = [Pattern.LtoC_CutInShot, Pattern.RtoC_CutInShot],
            Defenders = new(
                opponents, Named(DefenderA, c => c.sideBackInCutInShotScene), Named(DefenderB, c => c.defenderBinCutScene),
                By(DefenderC, LeftDF) with { Mirrored = RightDF, Named = c => c.defenderCinCutScene }),
            Attackers = wideAttack,
            Lines =
            [
                new(Initiate, "CUTIN_SHOT_1_L"), new(Initiate, "CUTIN_SHOT_1_R", IsMirrored),
                .. Numbered(
                    "CUTIN_SHOT", Initiate, Receive1stPass, LastPass, LastPassCut, ReceiveLastPass, Shot, ShotSaved, ShotCleared)[1..],
            ],
        },
        new("LtoC_Decoy")
        {
            Patterns = [Pattern.LtoC_Decoy, Pattern.RtoC_Decoy],
            Defenders = anyDefence,
            Attackers = new(three, Any(AttackerA), Any(AttackerB)),
            Lines = Numbered("DECOY", Initiate, Receive1stPass, LastPass, LastPassCut, ReceiveLastPass, ShotCleared, ShotSaved),
            Counter = Stage.Start,
        },
        new("LtoC_EarlyCross")
        {
            Patterns = [Pattern.LtoC_EarlyCross, Pattern.RtoC_EarlyCross],
            Defenders = flankDefence,
            Attackers = wideAttack,
            Lines =
            [
                new(Initiate, "EARLYCROSS_1"), new(Initiate, "EARLYCROSS_2", IsMirrored), new(LastPass, "EARLYCROSS_3"),
                new(LastPassCut, "EARLYCROSS_4"), new(ReceiveLastPass, "EARLYCROSS_5"), new(Shot, "EARLYCROSS_6"),
                new(Shot, "EARLYCROSS_9", IsDirect), new(ShotSaved, "EARLYCROSS_7"), new(ShotFailed, "EARLYCROSS_8"),
            ],
            Counter = Stage.Attacking,
            Variants = ["direct"],
        },
        new("LtoC_GrounderCross")
        {
            Patterns = [Pattern.LtoC_GrounderCross, Pattern.RtoC_GrounderCross],
            Defenders = new(opponents, Named(DefenderA, c => c.otherDefenderA), Any(DefenderB), Any(DefenderC)),
            Attackers = new(two, Any(AttackerA), Any(AttackerB), Any(AttackerC)),
            Lines = Numbered("GROUND_CROSS", Initiate, Receive1stPass, LastPass, LastPassCut, Shot, ShotFailed, ShotSaved),
            Counter = Stage.Start,
        },
        new("LtoC_TikiTaka")
        {
            Patterns = [Pattern.LtoC_TikiTaka, Pattern.RtoC_TikiTaka],
            Defenders = new(opponents, By(DefenderA, RightDF), By(DefenderB, DeffensiveMF)),
            Attackers = new(three, By(AttackerA, LeftSide), By(AttackerB, RightSide)),
            Lines = Numbered("TIKITAKA", Initiate, Receive1stPass, Intercept, Get2ndBall, LastPass, ReceiveLastPass, ShotFailed, ShotSaved),
        },
        new("LtoC_Volley")
        {
            Patterns = [Pattern.LtoC_Volley, Pattern.RtoC_Volley],
            Defenders = anyDefence,
            Attackers = new(three, Any(AttackerA), Any(AttackerB)),
            Lines = Numbered("REVERSAL_VOLLEY", Initiate, Receive1stPass, LastPass, ShotFailed, Shot, ShotSaved),
            Counter = Stage.Start,
        },
        new("LtoL_OneTwoThree")
        {
            Patterns = [Pattern.LtoL_OneTwoThree, Pattern.RtoR_OneTwoThree],
            Defenders = new(opponents, By(DefenderA, LeftDF) with { Mirrored = RightDF }),
            Attackers = new(two, By(AttackerA, CenterMF), By(AttackerB, RightFW) with { Mirrored = LeftFW }),
            Lines = Numbered("ONE_TWO_THREE", Initiate, Receive1stPass, LastPass, LastPassCut, Shot, ShotFailed, ShotSaved),
        },
        new("LtoL_ShortPass")
        {
            Patterns = [Pattern.LtoL_ShortPass, Pattern.RtoR_ShortPass],
            Defenders = flankDefence,
            Attackers = wideAttack,
            Lines =
            [
                .. Numbered("SHORTPASS", Initiate, Receive1stPass, LastPass, LastPassCut, ReceiveLastPass, Shot, ShotSaved, ShotCleared),
                new(Fauled, "FAULED"),
            ],
            Endings = [.. neverStopped, FinishPattern.Result.ShotFailed, FinishPattern.Result.Fauled],
            Variants = ["cutin"],
        },
        new("LtoL_SideBackAttack")
        {
            Patterns = [Pattern.LtoL_SideBackAttack, Pattern.RtoR_SideBackAttack],
            Defenders = new(
                opponents, Named(DefenderA, c => c.sideBackInCutInShotScene), By(DefenderB, LastLine), By(DefenderC, DeffensiveMF)),
            Attackers = wideAttack,
            Lines =
            [
                .. Numbered("SIDEBACK_ATTACK", Initiate, Receive1stPass, LastPass),
                new(LastPassCut, "SIDEBACK_ATTACK_4_L"), new(LastPassCut, "SIDEBACK_ATTACK_4_R", IsMirrored),
                new(ReceiveLastPass, "SIDEBACK_ATTACK_5"), new(Shot, "SIDEBACK_ATTACK_6"), new(ShotSaved, "SIDEBACK_ATTACK_7"),
                new(ShotCleared, "SIDEBACK_ATTACK_8"),
            ],
        },
        new("LtoR_FarSideVolley")
        {
            Patterns = [Pattern.LtoR_FarSideVolley, Pattern.RtoL_FarSideVolley],
            Defenders = new(opponents, Named(DefenderA, c => c.otherDefenderA), Any(DefenderB), Any(DefenderC)),
            Attackers = new(three, Named(AttackerA, c => c.otherAttackerA), Any(AttackerB), Any(AttackerC)),
            Lines = Numbered("FARSIDE_VOLLEY", Initiate, Receive1stPass, LastPass, LastPassCut, Fauled, Shot, ShotFailed, ShotSaved),
            Counter = Stage.Start,
        },
    ];

    /// <summary>Who meets a cross with his foot runs to the near post, and his marker with him.</summary>
    private static void GoToNearPost(CutScene scene)
    {
        // Runs as a Closing, after the men are placed, so the parts are already filled. Other
        // shots keep the cast as it was chosen.
        if (!IsDirect(scene)) return;
        // The parts change hands here, not the script: whoever holds the part Shooter afterwards
        // does what is written for it.
        scene.Exchange(Shooter, AttackerC);
        // flankDefence casts DefenderC, so he is there to exchange. Without this step the shooter
        // would be parted from his marker.
        scene.Exchange(ShooterOpponent, DefenderC);
    }
}
