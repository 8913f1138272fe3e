/*
 * Supplies AwardWindowBase with title and prizes straight from the cup number, without choosing a
 * phase first as AwardWindow does; a missing schedule gives an empty title.
 */
namespace Zel.Home;

/// <summary>The first prizes of a night cup.</summary>
public sealed class NightAwardWindow : AwardWindowBase
{
    protected override CupAwardBase[] Awards(int cupNumber) =>
        [.. NightCupAwardDataManager.GetAwards(cupNumber, 1).Where(award => award.show_top != CupAwardBase.SHOW_TOP.NONE)];

    protected override string TitleOf(int cupNumber) => NightCupScheduleDataManager.GetData(cupNumber, 0)?.GetAwardName(false) ?? "";
}
