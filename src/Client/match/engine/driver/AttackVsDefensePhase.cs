namespace Zel.Match;

/// <summary>What two sides fight for between the chances, as the user's side sees it.</summary>
internal enum AttackVsDefensePhase
{
    BuildUp,
    ForeCheck,
    MiddleControl,
    MiddlePressure,
    LeftSideControl,
    RightSideControl,
    LeftSideSpeed,
    RightSideSpeed,
}
