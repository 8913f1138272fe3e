namespace Zel.Match;

public sealed partial class Team
{
    /// <summary>What the places of a formation do; one place may play many roles.</summary>
    public enum Roles
    {
        LeftSide,
        RightSide,
        CenterMF,
        FW,
        LeftFW,
        RightFW,
        CenterFW,
        Top,
        SecondTop,
        DeffensiveMF,
        LeftDF,
        RightDF,
        CenterBack,
        LastLine,
        ForeCheck,
        BuildUp,
        MidControl,
        MidPressure,
        LeftControl,
        RightControl,
        All,
    }
}
