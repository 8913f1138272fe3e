/*
 * Puts single components of the cut scenes into one level with a playable set and shows which of
 * them are active. Create builds the set, wraps the components in objects with Part and adds a
 * figure from Dribbler. The same array goes into the level and to List, whose labels read the
 * state of the parts when they start. A button there replaces the running scene with a
 * CutSceneManager.
 */
using Zel.Engine;
using Zel.PlayerAvatar;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>
/// A dribble with the parts that no storyboard uses. The list tells which of them the take has left at work; try it with
/// "--take mirrored,second,saved".
/// </summary>
internal static class SceneParts
{
    private const float Width = 380, Line = 20;

    [Level("Scene parts", IsStage = true)]
    private static IEnumerable<SceneObject> Create()
    {
        var row = SceneScripts.CS_CtoC_CutInDribble;
        // Made into a list because it is used twice: the ball that the camera target gets must be
        // the very object that goes into the level.
        var set = SceneSet.Create(row.Scene).ToList();
        // Kept in variables, as the switcher refers to both and they are parts of the level too.
        var (usual, branch) = (Part(new AnimationTrigger(), "Usual branch"), Part(new AnimationTrigger(), "Skill branch"));
        var removed = Part(new ShowParameterTrigger(), "Box removed by its switcher");
        // The switcher below finds the usual branch on and the skill branch off.
        branch.ActiveSelf = false;
        SceneObject[] parts =
        [
            Dribbler(),
            Part(new ChangeRole_LtoC_Cross()),
            Part(new ChangeRole_LtoC_Cross_backpass()),
            Part(new CameraTarget_ForBoundBall { ball = set.First(thing => thing.Name == CutScene.BallName) }),
            Part(new CameraTrigger_ChangeCameraPathToFailed()),
            Part(new CutSceneTriggerSwitcher { FlagKind = CutSceneTriggerSwitcher.Kind.Reverse }),
            Part(new MoveTriggerSwitcher { eDebugOn = true, eRootMoveTriggers = [usual], eBrunchMoveTriggers = [branch] }), usual, branch,
            Part(new SkillTriggerSwitcher { triggerElements = [new(removed, isDestroy: true)] }), removed,
            Part(new ObjectSuicide_byReverseFlag()),
            Part(new ObjectSuicide_bySuccess { successToDie = FinishPattern.Result.Goaled }),
            Part(new ObjectSuicide_2ndAndNonRev()),
            Part(new ObjectSuicide_complicateSwitchCam()),
            Part(new ObjectSuicide_byShot()),
        ];
        return [SceneLevel.Create(row, [.. set, .. parts, List(parts)])];
    }

    /// <summary>
    /// The name is what the list shows. Parts of one type need names of their own to be told apart,
    /// as the two AnimationTriggers have.
    /// </summary>
    private static SceneObject Part(Component part, string? name = null) => new(name ?? part.GetType().Name) { Components = { part } };

    private static SceneObject Dribbler()
    {
        // In a variable because AtStart needs its Generate, which is called at the start and not
        // while the level is built.
        var figure = new AvatarController();
        return new(nameof(AnimationTest))
        {
            Layer = GameLayers.FieldPlayer,
            LocalPosition = new(22, 0, 4),
            LocalAngles = new(0, 90, 0),
            Components = { figure, new AtStart(figure.Generate), new AnimationTest() },
        };
    }

    private static SceneObject List(SceneObject[] parts)
    {
        // Sixteen parts take 320, then come the button and three paddings: above the lines,
        // between them and the button, and below it.
        var height = parts.Length * Line + Theme.ButtonHeightInRow + 3 * Theme.RowPadding;
        var manager = new LabelButton
        {
            Text = nameof(CutSceneManager),
            Size = new(200, Theme.ButtonHeightInRow),
            Clicked = () =>
            {
                // The manager's scene joins whatever there is.
                World.Current.Find<CutScene>()!.Object.Destroy();
                World.Current.Add(new() { Components = { new CutSceneManager() } });
            },
        };
        // Places are centres, with zero at half the panel's height. The button's centre is a
        // padding and half its own height above the lower edge at -height / 2.
        var list = Corner(
            -1, 0,
            At(Theme.MarginNarrow + Width / 2, 0, 20, new Panel { Size = new(Width, height), Fill = Theme.Well }),
            At(Theme.MarginNarrow + Width / 2, Theme.RowPadding + (Theme.ButtonHeightInRow - height) / 2, manager));
        foreach (var (i, part) in parts.Index())
        {
            var name = MatchText.Left(TextStyles.Label, Width - 2 * Theme.RowPadding);
            // Read once, when the label starts: a part that goes on or off later keeps its old
            // line.
            var tell = new AtStart(() =>
                (name.Text, name.textColor) = part.IsActive ? (part.Name, Theme.Text) : (part.Name + ": off", Theme.Muted));
            // The half puts the text in the middle of its line: part 0 is 10 below the upper
            // padding, part 1 is 30.
            list.Children.Add(At(Theme.MarginNarrow + Theme.RowPadding, height / 2 - Theme.RowPadding - (i + .5f) * Line, name, tell));
        }
        return list;
    }
}
