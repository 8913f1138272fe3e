using Zel.Engine;

namespace Zel.Home;

/// <summary>Tells when the next night cup is on.</summary>
public sealed class NightCupPanel : Component
{
    public required Label nightLabelCupInfo { get; init; }

    /// <summary>Shows where the night cups stand now.</summary>
    public void SetCupInfo(NightCupInfo info, DateTime now)
    {
        var outlook = CupOutlook.Of(info, now);
        nightLabelCupInfo.Text = outlook.What switch
        {
            CupOutlook.Kind.Running => TextDataManager.Format("C_CUP_BARTEXT_CUP_OPENING", ""),
            CupOutlook.Kind.Next => outlook.Period,
            CupOutlook.Kind.Over => TextDataManager.Change("C_TOP_LABEL_CUP_END2"),
            _ => TextDataManager.Change("C_CUP_BARTEXT_CUP_NEXT_UNDECIDED"),
        };
    }
}
