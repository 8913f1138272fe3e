using static Zel.Match.AttackVsDefensePhase;
using static Zel.Match.Formation.FinishPattern;
using static Zel.Match.Player;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>
/// Draws how a side attacks: every formation leans to some patterns, good dribblers and post players draw the ball to
/// themselves, and who dominates a phase of play makes use of it.
/// </summary>
internal static class PatternChoice
{
    private static readonly Constant dominanceBonus = Constant.Match("ADDITIONAL_PRIORITY_BY_DOMINANCE");
    private static readonly SkillPriority dribbler = new("DRIBBLE_PRIORITY"), postPlayer = new("POST_PLAY_PRIORITY");

    /// <summary>Which phase helps which pattern: when the user's side attacks, and when the other one does.</summary>
    private static readonly (Formation.FinishPattern Pattern, AttackVsDefensePhase Own, AttackVsDefensePhase Opposing)[] phases =
    [
        (LtoC_Cross, LeftSideSpeed, RightSideSpeed),
        (RtoC_Cross, RightSideSpeed, LeftSideSpeed),
        (LtoL_ShortPass, LeftSideControl, RightSideControl),
        (RtoR_ShortPass, RightSideControl, LeftSideControl),
        (CtoC_Through, MiddleControl, MiddlePressure),
        (CtoL_OneTwo, ForeCheck, BuildUp),
        (CtoR_OneTwo, ForeCheck, BuildUp),
        (L_CornerKick, LeftSideControl, RightSideControl),
        (R_CornerKick, RightSideControl, LeftSideControl),
        (CtoL_TwoTopCounter, MiddleControl, MiddlePressure),
        (CtoR_TwoTopCounter, MiddleControl, MiddlePressure),
        (LtoC_TikiTaka, MiddleControl, MiddlePressure),
        (RtoC_TikiTaka, MiddleControl, MiddlePressure),
    ];

    public static Formation.FinishPattern Draw(Team team, bool isUser, ChanceDivision division, Random random)
    {
        var theTactics = GetWeights(team, isUser, division);
        // The first pattern can come up without any weight, and the last one with one less than it has.
        var left = random.Next(0, Math.Max(theTactics.Sum(), 1));
        var pattern = 0;
        while (left > theTactics[pattern]) left -= theTactics[pattern++];
        return (Formation.FinishPattern)pattern;
    }

    private static int[] GetWeights(Team team, bool isUser, ChanceDivision division)
    {
        var formation = team.SelectedFormationID;
        var weights = new int[Formation.GetFinishPriorityLength(formation)];
        for (var i = 0; i < weights.Length; i++) weights[i] = Formation.GetFinishPattarnPriorityValue(formation, i);
        weights[(int)CtoC_Dribble] += dribbler.Get(team, Roles.All, SkillID.Dribbling);
        var post = postPlayer.Get(team, Roles.CenterFW, SkillID.PostPlay);
        weights[(int)CtoC_PostPlay] += post;
        weights[(int)CtoL_PostPlay] += post;
        weights[(int)CtoR_PostPlay] += post;
        foreach (var (pattern, own, opposing) in phases)
            if (division.IsDominated(isUser ? own : opposing, team)) weights[(int)pattern] += dominanceBonus.Int;
        return weights;
    }
}
