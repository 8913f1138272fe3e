/*
 * Sets up and starts one match scene from five drop-downs. The constructor lays them out, each on
 * its own list generator; OnOpen fills them and restores the earlier choice from the static fields
 * of OP_SceneViewer. OnClickStart writes the choice back to those fields and then loads the level,
 * so they are the link both to the match and to the next opening. The skills hang on the scene, so
 * OnClickCutSceneButton refills them when a scene is picked.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.Match.OP_SceneViewer;

namespace Zel.Home;

/// <summary>Lets a developer play one scene of a match with an outcome, a side and a skill. The scene leads on to the options.</summary>
public sealed class OP_SceneViewerWindow : GameWindow
{
    private const float Width = 800, Height = 380, Column = 228, Gap = 18;

    private readonly Choice scenes = new(), results = new(), sides = new(), skills = new(), levels = new();
    private readonly SkillListGenerator skillList = new() { RowTemplate = DropDownLayout.CreateRow };

    public OP_SceneViewerWindow()
    {
        (scenes.scriptWithMethodToInvoke, scenes.methodToInvokeOnChoice) = (this, nameof(OnClickCutSceneButton));
        (string Caption, Choice Choice)[] choices =
            [("SCENE", scenes), ("RESULT", results), ("SIDE", sides), ("SKILL", skills), ("LEVEL", levels)];
        // Three to a row, counted from the middle: LEVEL has i = 4, so it lands at x = (1 - 1) *
        // 246 = 0 and y = 98 - 88 = 10, right below RESULT.
        WindowLayout.Create(this, Width, Height, "C_OPTION_TITLE_SCENE_VIEWER", "",
            OptionForms.Buttons(this, "C_LOGIN_BUTTON_START", OnClickStart),
            [
                .. choices.Select((one, i) => OptionForms.Captioned(
                    (i % 3 - 1) * (Column + Gap), 98 - i / 3 * 88, Column, "C_OPTION_LABEL_VIEWER_" + one.Caption,
                    DropDownLayout.Create(one.Choice, one.Choice == skills ? skillList : Words(), Column))),
            ]);

        static ListGenerator Words() => new CutSceneListGenerator { RowTemplate = DropDownLayout.CreateRow };
    }

    private ViewerScene Chosen => ViewerScene.All[RowOf(scenes)];

    public void OnClickCutSceneButton()
    {
        skillList.SetSkillList(Chosen.Skills);
        skills.UpdateButton();
    }

    public void OnClickStart() => Push(() =>
    {
        // Looked up before any shared field is written, so a scene without a level leaves the last
        // choice as it was.
        if (FindLevel(Chosen.Scene, Chosen.Pattern) is not { } level)
        {
            Warn("C_OPTION_MESSAGE_NO_SCENE");
            return;
        }
        (SCENE_NAME_CHANGE, SCENE_CHOISE_SKILL_POSS, SCENE_VIERER_SKILL_LV) = (RowOf(scenes), RowOf(skills), RowOf(levels));
        // The skill goes by its number and not by its row: row 1 of Dribble gives 8.
        SCENE_USE_SKILLS = (Player.SkillID)(skills.list!.SelectedItem?.Data as int? ?? 0);
        SCENE_SUCCESS_PATTERN = (FinishPattern.Result)(results.list!.SelectedItem?.Index ?? DEFAULT_CHOICE_RESULT);
        (SCENE_VIEWER_SCENE_NAME, SCENE_VIEWER_CHOICESE) = (Chosen.Scene, Chosen.Pattern);
        SCENE_REVERSE_FLAG = RowOf(sides) == 1 && Chosen.CanBeMirrored;
        (SCENE_VIEWER_START, isPushButton) = (true, true);
        GameStateManager.SetUseFullScreen(true);
        GameStateManager.LoadLevelAndEffect(level);
    });

    protected override void OnOpen()
    {
        World.Find("DebugResult")?.Destroy();
        Fill(scenes, [.. ViewerScene.All.Select(scene => scene.Title)], SCENE_NAME_CHANGE);
        Fill(results, Enum.GetNames<FinishPattern.Result>(), (int)SCENE_SUCCESS_PATTERN);
        Fill(sides, ["RightSide", "LeftSide"], SCENE_REVERSE_FLAG ? 1 : 0);
        Fill(levels, ["Level1", "Level2", "Level3", "Level4"], SCENE_VIERER_SKILL_LV);
        // Needs the scene to be selected already, since Chosen reads the row that the scene
        // drop-down has now.
        skillList.SetSkillList(Chosen.Skills);
        // Found by number, because a skill's row differs between scenes: 4 is row 2 of Counter but
        // row 0 of OneTwo.
        skills.SetSelectedItemWithData((int)SCENE_USE_SKILLS);
    }

    private static int RowOf(Choice choice) => choice.list!.SelectedItem?.Index ?? 0;

    private static void Fill(Choice choice, string[] rows, int chosen)
    {
        choice.list!.Get<CutSceneListGenerator>()!.SetCutSceneList(rows);
        choice.SetSelectedItem(chosen);
    }
}
