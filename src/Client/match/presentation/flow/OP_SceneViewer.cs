using Zel.Engine;

namespace Zel.Match;

/// <summary>What the scene viewer of the options hands over to the scene that it opens.</summary>
public static class OP_SceneViewer
{
    /// <summary>The viewer's scenes are on show; the last of them leads back to the options.</summary>
    public static bool SCENE_VIEWER_START { get; set; }

    /// <summary>How often the scene is repeated.</summary>
    public static int SCENE_VIEWER_NUMS { get; set; }
    public static Formation.FinishPattern SCENE_VIEWER_CHOICESE { get; set; }
    public static bool SCENE_REVERSE_FLAG { get; set; }
    public static FinishPattern.Result SCENE_SUCCESS_PATTERN { get; set; }
    public static Player.SkillID SCENE_USE_SKILLS { get; set; }
    public static string SCENE_VIEWER_SCENE_NAME { get; set; } = "";

    /// <summary>Opens the scene that was chosen.</summary>
    public static void Play()
    {
        SCENE_VIEWER_START = true;
        var isPenalty = SCENE_VIEWER_CHOICESE == Formation.FinishPattern.PenaltyKick;
        World.Current.LoadLevel(isPenalty ? SceneNames.PenaltyKick : SceneNames.Of(SCENE_VIEWER_CHOICESE));
    }

    internal static Take ToTake() => new()
    {
        Ending = SCENE_SUCCESS_PATTERN,
        IsMirrored = SCENE_REVERSE_FLAG,
        Is2ndHalf = !SCENE_REVERSE_FLAG,
        Skill = SCENE_USE_SKILLS,
    };
}
