namespace Zel.Home;

/// <summary>The first prizes of a cup.</summary>
public sealed class AwardWindow : AwardWindowBase
{
    private const int First = 1, Last = 4, PlayedAnywhere = 1;

    protected override CupAwardBase[] Awards(int cupNumber) => Find(cupNumber) is { } phase
        ? [.. CupAwardDataManager.GetAwards(phase.id, 1).Where(award => award.show_top != CupAwardBase.SHOW_TOP.NONE)]
        : [];

    protected override string TitleOf(int cupNumber) => Find(cupNumber)?.GetAwardName(false) ?? "";

    /// <summary>The prizes stand with the last phase; a cup that is played anywhere has but one.</summary>
    private static CupScheduleData? Find(int cupNumber) => CupScheduleDataManager.GetData(cupNumber, First) is { } first
        ? first.japan_cup_flag == PlayedAnywhere ? first : CupScheduleDataManager.GetData(cupNumber, Last)
        : null;
}
