namespace Zel.Legend;

/// <summary>Shows the tasks of the stage on the line-up screen.</summary>
public static class LegendMissionButton
{
    public static void Onclick_Mission()
    {
        if (!PopupManager.Instance.isPopUpExist()) PopupManager.Instance.ShowLegendMissionPopup();
    }
}
