namespace Zel.Match;

/// <summary>What differs between the result screens of the competitions.</summary>
/// <param name="Button">The key of the closing button's words.</param>
/// <param name="NotOpen">The key of the warning for a match that ended too late.</param>
internal sealed record ResultKind(
    string Button = "C_COMMON_BUTTON_OK", string NotOpen = "C_CUP_MESSAGE_ERROR_START_SECOND_HALF_NOT_OPEN")
{
    private static readonly Dictionary<string, ResultKind> byLevel = new()
    {
        ["League"] = new("C_LEAGUE_LABEL_NEXTGAME") { IsLeague = true, HasFormationBonus = true },
        ["Training"] = new("C_LEAGUE_LABEL_RETURNTRAINING") { IsTraining = true },
        ["FriendMatchList"] = new() { IsFriendly = true },
        ["RepresentationGame"] = new() { IsCup = true, HasFormationBonus = true },
        ["NightRepresentationGame"] = new(NotOpen: "C_NIGHT_CUP_MESSAGE_ERROR_START_SECOND_HALF_NOT_OPEN") { HasFormationBonus = true },
        ["LegendMissionScene"] = new() { GoesOn = true },
        ["RealtimeMatch"] = new(NotOpen: "C_REALTIME_MATCH_WARNING_TIME_OVER") { GoesOn = true },
    };

    public bool IsLeague { get; private init; }
    public bool IsTraining { get; private init; }
    public bool IsFriendly { get; private init; }
    public bool IsCup { get; private init; }

    /// <summary>A mastered formation earns something on top here.</summary>
    public bool HasFormationBonus { get; private init; }

    /// <summary>A stamp or the next match waits behind the result: the missions, which may lead elsewhere, come another time.</summary>
    public bool GoesOn { get; private init; }

    public static ResultKind Of(string? level) => byLevel.GetValueOrDefault(level ?? "") ?? new();
}
