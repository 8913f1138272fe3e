using Zel.Engine;

namespace Zel.Match;

/// <summary>What the scene viewer of the options hands over to the scene that it opens.</summary>
public static class OP_SceneViewer
{
    public const int DEFAULT_CHOICE_RESULT = (int)FinishPattern.Result.Goaled;

    /// <summary>The viewer's scenes are on show; the last of them leads back to the options.</summary>
    public static bool SCENE_VIEWER_START { get; set; }

    /// <summary>How often the scene is repeated.</summary>
    public static int SCENE_VIEWER_NUMS { get; set; }
    public static Formation.FinishPattern SCENE_VIEWER_CHOICESE { get; set; } = Formation.FinishPattern.CtoC_Counter;
    public static bool SCENE_REVERSE_FLAG { get; set; }
    public static FinishPattern.Result SCENE_SUCCESS_PATTERN { get; set; }
    public static Player.SkillID SCENE_USE_SKILLS { get; set; } = Player.SkillID.Fantasista;
    public static string SCENE_VIEWER_SCENE_NAME { get; set; } = "";

    /// <summary>The rows that were chosen in the viewer's lists of scenes, skills and skill levels.</summary>
    public static int SCENE_NAME_CHANGE { get; set; }
    public static int SCENE_CHOISE_SKILL_POSS { get; set; }
    public static int SCENE_VIERER_SKILL_LV { get; set; }

    /// <summary>The level of a scene's name, else the one that shows the pattern; null when there is neither.</summary>
    public static string? FindLevel(string scene, Formation.FinishPattern pattern) =>
        new[] { scene, $"{pattern}" }.FirstOrDefault(SceneScripts.Names.Contains)
        ?? SceneScripts.All.FirstOrDefault(script => script.Kind == SceneKind.Attack && script.Patterns.Contains(pattern))?.Scene;

    /// <summary>Opens the scene that was chosen.</summary>
    public static void Play()
    {
        SCENE_VIEWER_START = true;
        World.Current.LoadLevel(FindLevel(SCENE_VIEWER_SCENE_NAME, SCENE_VIEWER_CHOICESE) ?? SceneNames.Counter);
    }

    internal static Take ToTake() => new()
    {
        Ending = SCENE_SUCCESS_PATTERN,
        IsMirrored = SCENE_REVERSE_FLAG,
        Is2ndHalf = !SCENE_REVERSE_FLAG,
        Skill = SCENE_USE_SKILLS,
    };
}
