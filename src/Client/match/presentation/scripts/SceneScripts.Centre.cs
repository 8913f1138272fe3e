/*
 * Builds the rows for chances that start in the middle of the field. A row ties one or two finish
 * patterns to a scene name, the further men of both sides, the commentary keys and the stage that
 * feeds the counter. CentreAttacks only makes data: it runs once, when the list All is filled, and
 * takes the shared castings and the helpers By, Any, Named and Numbered from the same partial
 * class. What a row leaves out falls back to the defaults of SceneScript.
 */
using static Zel.Match.CutScene.Commentary;
using static Zel.Match.Role;
using static Zel.Match.Team.Roles;
using Pattern = Zel.Match.Formation.FinishPattern;
using Stage = Zel.Match.FinishPattern.AttackingProcess;

namespace Zel.Match;

/// <summary>Attacks that begin in the middle.</summary>
public static partial class SceneScripts
{
    /// <summary>
    /// The order in Patterns decides which side is mirrored, not the scene's name: CtoL_OneTwo and
    /// CtoL_PostPlay play as written for the CtoR pattern, CtoL_TwoTopCounter for the CtoL one. A
    /// part's name doesn't fix its side either: CtoL_PostPlay casts AttackerC among the defenders,
    /// as a DeffensiveMF.
    /// </summary>
    private static SceneScript[] CentreAttacks() =>
    [
        new(SceneNames.Counter)
        {
            // The place of a slot makes its key: here Initiate gets COUNTER_1, ReceiveLastPass
            // COUNTER_2 and LastPassCut, though it comes earlier in play, COUNTER_5. A slot put in
            // between would shift the keys of those after it.
            Patterns = [Pattern.CtoC_Counter],
            Defenders = new([ShooterOpponent], By(DefenderA, LeftDF), By(DefenderB, RightDF)),
            Attackers = new([Shooter], By(AttackerA, RightSide), By(AttackerB, LeftSide)),
            Lines = Numbered("COUNTER", Initiate, ReceiveLastPass, Shot, ShotSaved, LastPassCut),
            Counter = Stage.LastPass,
        },
        new("CtoC_Through")
        {
            Patterns = [Pattern.CtoC_Through],
            Defenders = new(opponents, By(DefenderA, LeftDF), By(DefenderB, LastLine), By(DefenderC, RightDF)),
            Attackers = forwards,
            Lines = Numbered("THROUGH", Initiate, Intercept, Receive1stPass, LastPass, ReceiveLastPass, Shot, ShotSaved, ShotFailed),
            Counter = Stage.Attacking,
        },
        new("CtoC_Dribble")
        {
            Patterns = [Pattern.CtoC_Dribble],
            Defenders = centreDefence,
            Attackers = forwards,
            Lines = Numbered("DRIBBLE", Initiate, LastPass, ReceiveLastPass, Shot, ShotSaved, ShotCleared),
            Counter = Stage.LastPass,
        },
        new("CtoC_Middle")
        {
            Patterns = [Pattern.MiddleShot],
            Defenders = new(opponents, By(DefenderA, LeftDF), By(DefenderB, RightDF), By(DefenderC, CenterMF)),
            Attackers = wideAttack,
            Lines = Numbered("MIDDLE", Initiate, Shot, ShotSaved),
            Counter = Stage.Receiving,
            Endings = neverStopped,
        },
        new("CtoC_PostPlay")
        {
            Patterns = [Pattern.CtoC_PostPlay],
            Defenders = anyDefence with { Taken = [LastPasserOpponent, ShooterOpponent] },
            Attackers = new(two, Any(AttackerA), Any(AttackerB), Any(AttackerC)),
            Lines = Numbered("POSTPLAY", Receive1stPass, LastPass, ReceiveLastPass, Shot, ShotSaved, ShotCleared),
            Counter = Stage.Attacking,
        },
        new("CtoL_OneTwo")
        {
            Patterns = [Pattern.CtoR_OneTwo, Pattern.CtoL_OneTwo],
            Defenders = centreDefence,
            Attackers = forwards,
            Lines = Numbered("ONETWO", Initiate, Receive1stPass, LastPass, Shot, ShotSaved, ShotCleared),
            Counter = Stage.Start,
        },
        new("CtoL_TwoTopCounter")
        {
            Patterns = [Pattern.CtoL_TwoTopCounter, Pattern.CtoR_TwoTopCounter],
            Defenders = new(opponents, By(DefenderA, RightDF), By(DefenderB, LeftDF), By(DefenderC, LastLine)),
            Lines = Numbered("2TOP_COUNTER", Initiate, Intercept, Receive1stPass, LastPass, Shot, ShotSaved, ShotFailed),
        },
        new("CtoL_PostPlay")
        {
            Patterns = [Pattern.CtoR_PostPlay, Pattern.CtoL_PostPlay],
            Defenders = new(
                opponents, Named(DefenderA, c => c.anotherPostPlayerOpponent), By(DefenderB, LastLine), By(DefenderC, DeffensiveMF),
                By(AttackerC, DeffensiveMF)),
            Attackers = new(three, By(AttackerA, RightSide), By(AttackerB, LeftSide)),
            Lines =
            [
                .. Numbered(
                    "POSTPLAY_LR", Initiate, Intercept, Receive1stPass, LastPass, LastPassCut, ReceiveLastPass, Shot, ShotSaved,
                    ShotCleared),
                new(Fauled, "FAULED"),
            ],
        },
    ];
}
