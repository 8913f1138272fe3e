namespace Zel.Match;

/// <summary>
/// The points that a team gives its footballers, on top of their places: to its captain and those of his position, its star
/// player, its super substitutes, and partners of one nation.
/// </summary>
public sealed class CoachSystem
{
    private static readonly Constant captainPoints = Constant.Game("CAPTAIN_SYS_BONUS_POINTS");
    private static readonly Constant starPlayerPoints = Constant.Game("STAR_PLAYER_SYS_BONUS_POINTS");
    private static readonly Constant superSubPoints = Constant.Game("SUPER_SUB_SYS_BONUS_POINTS");

    /// <summary>How many partners it takes for how many points, the best first.</summary>
    private static readonly (Constant Condition, Constant Points)[] partnerSteps = [Step("HIGH"), Step("MID"), Step("LOW")];

    public readonly bool isUseCaptainBonus, isUseStarPlayerBonus, isUseSuperSubBonus, isUseNationalityBonus;

    /// <summary>Whether this kind of match knows partners.</summary>
    public readonly bool IsPartnerOn;

    /// <summary>The nation whose footballers are partners, and what each of them gets.</summary>
    public int nationalityBonusID = -1, nationalityBonus;

    /// <param name="kind">The match that the team is lined up for; null for the club's usual line-up.</param>
    public CoachSystem(TheGame.MatchType? kind)
    {
        var (coach, partner) = kind is { } match ? (IsEnabled("COACH", match), IsEnabled("PARTNER", match)) : (true, true);
        IsPartnerOn = partner;
        isUseCaptainBonus = coach && IsOn("ENABLE_CAPTAIN_SYS");
        isUseStarPlayerBonus = coach && IsOn("ENABLE_STAR_PLAYER_SYS");
        isUseSuperSubBonus = coach && IsOn("ENABLE_SUPER_SUB_SYS");
        isUseNationalityBonus = partner || GameConstantDataManager.GetConstantData("FORCE_ENABLE_PARTNER_SYS") is { intValue: > 0 };
    }

    /// <summary>Whether it knows any role.</summary>
    public bool IsCoachOn => isUseCaptainBonus || isUseStarPlayerBonus || isUseSuperSubBonus;

    /// <summary>All that the team gives a footballer.</summary>
    /// <param name="partnerPoints">what he gets as a partner</param>
    /// <param name="isCaptains">whether he is the captain or plays in his line</param>
    public int GetTeamPoints(int partnerPoints, bool isCaptains, bool isStarPlayer, bool isSuperSub = false) => partnerPoints
        + (isCaptains && isUseCaptainBonus ? captainPoints.Int : 0)
        + (isStarPlayer && isUseStarPlayerBonus ? starPlayerPoints.Int : 0)
        + (isSuperSub && isUseSuperSubBonus ? superSubPoints.Int : 0);

    public int GetPartnerPoints(int nationalityID) => isUseNationalityBonus && nationalityID == nationalityBonusID ? nationalityBonus : 0;

    /// <summary>What he would get as one of that group.</summary>
    public int GetPartnerPoints(int nationalityID, MaxNationality largest) =>
        isUseNationalityBonus && nationalityID == largest.nationarityID ? GetPoints(largest.num) : 0;

    /// <summary>Makes the largest group of one nation partners, if it is large enough.</summary>
    public void checkNationalityBonus(MaxNationality largest)
    {
        nationalityBonus = GetPoints(largest.num);
        if (nationalityBonus > 0) nationalityBonusID = largest.nationarityID;
    }

    /// <summary>Which step a group of that size has reached, from 0 for none to 3.</summary>
    public static int GetNationalityRange(int partners) =>
        Array.FindIndex(partnerSteps, step => partners >= step.Condition.Int) is >= 0 and var best ? partnerSteps.Length - best : 0;

    public static int GetPoints(int partners) => partnerSteps.FirstOrDefault(step => partners >= step.Condition.Int).Points?.Int ?? 0;

    private static (Constant, Constant) Step(string name) =>
        (Constant.Game("PARTNER_SYS_BONUS_CONDITION_" + name), Constant.Game("PARTNER_SYS_BONUS_POINT_" + name));

    private static bool IsEnabled(string system, TheGame.MatchType kind) => kind switch
    {
        TheGame.MatchType.TrainingMatch => IsOn($"ENABLE_{system}_SYS_IN_TRAINING"),
        TheGame.MatchType.OfficialLeague => IsOn($"ENABLE_{system}_SYS_IN_LEAGUE"),
        TheGame.MatchType.FriendlyMatch => IsOn($"ENABLE_{system}_SYS_IN_FRIENDLY"),
        TheGame.MatchType.RepresentationGame => IsOn($"ENABLE_{system}_SYS_IN_CUP"),
        TheGame.MatchType.NightRepresentationGame => IsOn($"ENABLE_{system}_SYS_IN_NIGHT_CUP"),
        TheGame.MatchType.LegendMission => IsOn($"ENABLE_{system}_SYS_IN_LEGEND"),
        TheGame.MatchType.RealtimeMatch => IsOn($"ENABLE_{system}_SYS_IN_REALTIME"),
        _ => false,
    };

    private static bool IsOn(string constant) => GameConstantDataManager.Get(constant).intValue > 0;
}
