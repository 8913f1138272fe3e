/*
 * Holds the table behind the scene viewer. The window takes a row by its index, offers its Skills,
 * and finds the level by Scene and the Pattern derived from it. CanBeMirrored decides whether the
 * chosen side counts.
 */
using Zel.Match;

namespace Zel.Home;

/// <summary>A row of the scene viewer, with the skills that its scene shows.</summary>
internal sealed record ViewerScene(string Title, string Scene, params int[] Skills)
{
    /// <summary>
    /// The window keeps the chosen row as an index into this array, so moving rows changes what a
    /// kept index means. The skills are offered in the order given here.
    /// </summary>
    public static readonly ViewerScene[] All =
    [
        new("Counter", "CtoC_Counter", 10, 13, 4, 28),
        new("Dribble", "CtoC_Dribble", 13, 8, 11),
        new("Middle", "CtoC_Middle", 12, 6, 29, 31),
        new("PostPlay", "CtoC_PostPlay", 10, 5, 6, 4, 16),
        new("Through", "CtoC_Through", 5, 13, 4, 10, 3, 16, 11, 28, 17),
        new("Freekick", "L_FreeKick", 6, 12, 31),
        new("PenaltyKick", "PenaltyKick", 14),
        new("ShorFreeKick", "ShortRange_FreeKick", 6, 12, 31, 30, 31, 29),
        new("OneTwo", "CtoL_OneTwo", 4, 5, 6, 10, 17, 25, 3, 11, 29, 16, 2, 26, 28),
        new("Cross", "LtoC_Cross", 25, 5, 16, 15, 29, 2, 17, 4, 11, 8, 7, 26, 9, 1),
        new("CrossBackPass", "LtoC_Cross_backpass", 5, 16, 27, 6, 25, 8, 17, 11, 10, 2, 1, 4, 10, 3),
        new("CutInDribble", "LtoC_CutInDribble", 27, 6, 8, 11),
        new("EarlyCross", "LtoC_EarlyCross", 6, 5, 7, 9, 15, 26, 4, 16, 17),
        new("ShortPass", "LtoL_ShortPass", 10, 4, 6, 5, 3, 8, 11, 16, 8, 25, 27, 2, 26),
        new("CornerKick", "L_CornerKick", 5, 6, 7, 9, 31, 16, 30, 17),
    ];

    /// <summary>
    /// The two named cases go first. Other scenes must be spelled exactly like a member of
    /// FinishPattern, in case too; a name that fits none gives the enum's zero value without an
    /// error.
    /// </summary>
    public Formation.FinishPattern Pattern => Scene switch
    {
        "CtoC_Middle" => Formation.FinishPattern.MiddleShot,
        SceneNames.ShortFreeKick => Formation.FinishPattern.ShortRangeFK,
        _ => Enum.TryParse<Formation.FinishPattern>(Scene, out var pattern) ? pattern : default,
    };

    /// <summary>What goes through the middle has no other side.</summary>
    public bool CanBeMirrored => !Scene.Contains("CtoC", StringComparison.Ordinal);
}
