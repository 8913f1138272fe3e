/*
 * Builds the rows for corners, fouls, free kicks and the penalty. A foul takes two rows that share
 * a pattern: the foul itself, of the default kind Attack, names in FreeKick the SetPiece row that
 * comes after it, as FoulNearPenaltyArea does with ShortFreeKick. The penalty instead borrows the
 * patterns of the short pass, and its Opening takes the shooter and the level of success from the
 * penalty's own values, so theResult must be set before the men are placed.
 */
using static Zel.Match.CutScene.Commentary;
using static Zel.Match.Role;
using Pattern = Zel.Match.Formation.FinishPattern;
using Stage = Zel.Match.FinishPattern.AttackingProcess;

namespace Zel.Match;

/// <summary>Corners, fouls and what comes of them.</summary>
public static partial class SceneScripts
{
    /// <summary>
    /// In the free kicks some attacker parts go to defenders: AttackerB in the long one, AttackerB
    /// and AttackerC in the short one. The attackers' casting leaves those parts out, so that no
    /// part is cast from both sides.
    /// </summary>
    private static SceneScript[] SetPieces() =>
    [
        new("R_CornerKick")
        {
            // The left corner is the mirrored one, so CORNER_2 replaces CORNER_1 for it. The line
            // with the condition has to come second.
            Patterns = [Pattern.R_CornerKick, Pattern.L_CornerKick],
            Defenders = anyDefence,
            Attackers = new(three, Any(AttackerA), Any(AttackerB), Any(AttackerC)),
            Lines =
            [
                new(LastPass, "CORNER_1"), new(LastPass, "CORNER_2", IsMirrored), new(ReceiveLastPass, "CORNER_3"), new(Shot, "CORNER_4"),
                new(ShotSaved, "CORNER_5"), new(ShotCleared, "CORNER_6"),
            ],
            Counter = Stage.Attacking,
        },
        new("Foul")
        {
            Patterns = [Pattern.L_FreeKick],
            Lines = Numbered("FOUL", Initiate, Fauled),
            Counter = Stage.Start,
            FreeKick = SceneNames.LongFreeKick,
            Endings = neverStopped,
        },
        new("FoulNearPenaltyArea")
        {
            Patterns = [Pattern.ShortRangeFK],
            Defenders = centreDefence,
            Attackers = forwards,
            Lines = Numbered("FOUL_NEAR", Initiate, Fauled),
            Counter = Stage.Start,
            FreeKick = SceneNames.ShortFreeKick,
            Endings = neverStopped,
        },
        new(SceneNames.LongFreeKick)
        {
            Kind = SceneKind.SetPiece,
            Patterns = [Pattern.L_FreeKick],
            Defenders = new(opponents, [.. anyDefence.Extras, Any(AttackerB)]),
            Attackers = new(three, Any(AttackerA), Any(AttackerC)),
            Lines = Numbered("FREEKICK", Initiate, Shot, ShotSaved),
            Counter = Stage.Receiving,
            Endings = neverStopped,
        },
        new(SceneNames.ShortFreeKick)
        {
            Kind = SceneKind.SetPiece,
            Patterns = [Pattern.ShortRangeFK],
            Defenders = new(opponents, [.. anyDefence.Extras, Any(AttackerB), Any(AttackerC)]),
            Attackers = new(three, Any(AttackerA), Named(SecondKicker, c => c.secondFreeKicker)),
            Lines = Numbered("SHORTRANGE_FK", Initiate, Receive1stPass, LastPass, Shot, ShotCleared, ShotSaved),
            Counter = Stage.Receiving,
            Endings = neverStopped,
            Variants = ["kicker2"],
        },
        new(SceneNames.PenaltyKick)
        {
            Kind = SceneKind.SetPiece,
            Patterns = [Pattern.LtoL_ShortPass, Pattern.RtoR_ShortPass],
            Opening = scene => (scene[Shooter], scene.levelOfSuccess) = (scene.shooter_PK, scene.theResult!.result_PK),
            Lines = Numbered("PK", Initiate, ShotSaved),
            Counter = Stage.Receiving,
            Endings = neverStopped,
        },
    ];
}
