/*
 * Defines development levels that play one tutorial overlay, board sequence or effect apart from
 * the game. They go through Stage, which loads the tables and hands the action to a component that
 * starts it. Board prepares the user's progress before it creates the missions scene. Most
 * sequences end in Again, which reloads the level and so loops them; the bare effects are replayed
 * by a button instead.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>The overlays of the tutorials, the board and its effects, each alone. When one has ended it begins again.</summary>
internal static class TutorialStages
{
    /// <summary>
    /// Nine bits that Board writes to the user's status: the first value has bits 2, 4 and 8 set,
    /// counted from 0, the second has bits 0 to 8.
    /// </summary>
    private const int Some = 0b1_0001_0100, All = 0b1_1111_1111;

    [Level("Tutorial finish", IsStage = true)]
    private static IEnumerable<SceneObject> Finish() =>
        Stage(() => World.Current.Add(OverlayLayout.CreateFinish()).Get<ImageScreenForTutorialFinish>()!.SetStart(_ => Again()));

    [Level("Tutorial picture", IsStage = true)]
    private static IEnumerable<SceneObject> Still() => Stage(() =>
    {
        var still = Pictures.Load(new("uiTutorialStill_2", AssetBundleData.Type.TUTORIAL));
        World.Current.Add(OverlayLayout.CreateImageScreen()).Get<ImageScreenMask>()!.SetImage(still, Again);
    });

    [Level("Tutorial pointers", IsStage = true)]
    private static IEnumerable<SceneObject> Pointers() => Stage(() =>
    {
        var (world, tutorial) = (World.Current, TutorialManager.GetInstance());
        // The pointers get no callback for an end, so the button that they point at restarts the
        // stage itself.
        tutorial.SetPushIcon(world.Add(At(0, -160, LabelButton.InDialog("C_COMMON_BUTTON_OK", 158, Again, ButtonKind.Primary))));
        tutorial.StartMemberChange(
            world.Add(At(-200, 0, new Icon { Symbol = "user" })), world.Add(At(140, 0, new Icon { Symbol = "user" })));
    });

    /// <summary>
    /// Differs from the board stage below by the progress alone: NONE here, START there by default.
    /// </summary>
    [Level("Missions start", IsStage = true)]
    private static IEnumerable<SceneObject> Start() =>
        Stage(() => Board(Some, Tutorial2State.PROGRESS.NONE).StartScene(_ => Again()));

    [Level("Missions board", IsStage = true)]
    private static IEnumerable<SceneObject> Normal() => Stage(() => Board(Some).StartScene(_ => Again()));

    [Level("Missions clear", IsStage = true)]
    private static IEnumerable<SceneObject> Clear() => Stage(() => Board(Some).StartClearAction([5], _ => Again()));

    [Level("Missions clear alone", IsStage = true)]
    private static IEnumerable<SceneObject> ClearAlone() => Stage(() =>
    {
        // Sets up by hand what the effect needs around it: the board's base is switched on and the
        // panels except number 5 are shown. Then the clear effect for 5 runs without the rest of
        // the board's clear sequence.
        var board = Board(All);
        board.objectsBase.ActiveSelf = true;
        board.Panels.Show(no => no != 5);
        board.Clear.StartAction(5, board.Prompt, _ => Again());
    });

    [Level("Missions complete", IsStage = true)]
    private static IEnumerable<SceneObject> Complete() => Stage(() => Board(All).StartCompleteAction(_ => Again()));

    [Level("Missions panel break", IsStage = true)]
    private static IEnumerable<SceneObject> PanelBreak() => Effect(MissionEffectLayout.CreatePanelBreak, buttonY: 0);

    [Level("Missions clear caption", IsStage = true)]
    private static IEnumerable<SceneObject> ClearCaption() => Effect(MissionEffectLayout.CreateClear);

    [Level("Missions complete caption", IsStage = true)]
    private static IEnumerable<SceneObject> CompleteCaption() => Effect(MissionEffectLayout.CreateComplete);

    /// <summary>
    /// The button replays the same effect object and does not reload the level, so StartAction may
    /// be called again while an earlier run is still going. The callback is empty because nothing
    /// follows the effect.
    /// </summary>
    private static IEnumerable<SceneObject> Effect(Func<SceneObject> create, float buttonY = -260) => Stage(() =>
    {
        var effect = World.Current.Add(create()).Get<MissionEffect>()!;
        World.Current.Add(At(0, buttonY, 1, LabelButton.InDialog("C_COMMON_BUTTON_RETRY", 158, () => effect.StartAction(_ => { }))));
        effect.StartAction(_ => { });
    });

    private static Tutorial2Scene Board(int cleared, Tutorial2State.PROGRESS progress = Tutorial2State.PROGRESS.START)
    {
        // Written before the scene is created, so that the scene finds this progress from its
        // first step. A user must already exist in the client's state.
        ClientState.Current.User!.tutorial2 = new() { status = cleared, progress = progress };
        var board = World.Current.Create(Tutorial2SceneLayout.Template).Get<Tutorial2Scene>()!;
        // Calls back at once in place of saving, so the sequence goes on and the stage's made-up
        // progress is not stored.
        board.Save = stored => stored();
        return board;
    }

    private static void Again() => World.Current.LoadLevel(World.Current.Level);

    /// <summary>
    /// This is no iterator, so the tables are loaded as soon as it is called, before the start
    /// action can run. The action itself waits in a component beside the background until the
    /// level's objects are in the world.
    /// </summary>
    private static IEnumerable<SceneObject> Stage(Action start)
    {
        ShippedTables.Load();
        return [InterfaceCamera.Create(), At(0, 0, 900, new PageBackground(), new AtStart(start))];
    }
}
