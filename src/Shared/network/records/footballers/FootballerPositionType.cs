namespace Zel;

/// <summary>A footballer's position; the label is the resource path of its icon.</summary>
public enum FootballerPositionType
{
    Non = 0,
    [Label("GUI/Position/uiTeamForward")] FW = 1,
    [Label("GUI/Position/uiTeamFieldMidfielder")] MF = 2,
    [Label("GUI/Position/uiTeamPositionDefense")] DF = 3,
    [Label("GUI/Position/GKButton")] GK = 4,
}
