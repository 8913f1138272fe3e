/*
 * Checks how long the tutorial overlays play, which clicks and keys they take, and what is left
 * once they close, by stepping a world without a server. xunit builds the class anew for each
 * case, so the stage and the Beginner are fresh, while data tables and singleton managers are
 * shared and are set up again by the test that changes them. Timed tests go through AssertTakes,
 * which measures in world time; the others wait on the stage and press keys.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Tests;

/// <summary>The overlays of the tutorials, the board and its effects, without a server.</summary>
public class TutorialShowTests
{
    private readonly GameStage stage = new();

    public TutorialShowTests() => ClientState.Current = new Beginner();

    private World World => stage.World;

    public static TheoryData<float> Frames => [1f / 60, 1f / 30, 100];

    [Theory]
    [MemberData(nameof(Frames))]
    public void Effects_take_their_time_at_any_frame_rate_and_refuse_a_second_start(float frame)
    {
        (Func<SceneObject> Create, float Seconds)[] effects =
        [
            (MissionEffectLayout.CreatePanelBreak, .3f), (MissionEffectLayout.CreateClear, 1.9f),
            (MissionEffectLayout.CreateComplete, 1.9f),
        ];
        foreach (var (create, seconds) in effects)
        {
            var (effect, ends) = (World.Add(create()).Get<MissionEffect>()!, 0);
            Assert.True(effect.StartAction(_ => ends++));
            // The refused callback must not be kept either: if both ran at the finish, ends would
            // go from 0 to 2 and the wait for exactly 1 would run out.
            Assert.False(effect.StartAction(_ => ends++));
            AssertTakes(seconds, frame, () => ends == 1);
        }
        Assert.Equal(.4f, World.Find<T2_MissionComplete>()!.Img_Mask.Tint.A);
    }

    [Theory]
    [MemberData(nameof(Frames))]
    public void The_finish_takes_one_click_and_only_when_it_asks_for_it(float frame)
    {
        var (screen, ends) = (World.Add(OverlayLayout.CreateFinish()).Get<ImageScreenForTutorialFinish>()!, 0);
        screen.SetStart(_ => ends++);
        // Comes before the screen asks for a click, so it must not shorten the 3.4 seconds.
        screen.OnClickImage();
        AssertTakes(3.4f, frame, () => screen.imageTouch.IsWaiting);
        stage.Wait(5);
        screen.OnClickImage();
        screen.OnClickImage();
        stage.Wait();
        // Had the screen gone on by itself during the 5 idle seconds, ends would be 1 already and
        // the measured time 0, below the least allowed .98.
        AssertTakes(1, frame, () => ends == 1);
    }

    [Theory]
    [InlineData(false, 3.1f)]
    [InlineData(true, 5.1f)]
    public void A_clear_by_itself_frees_its_panel_and_ends_with_a_click(bool isComplete, float seconds)
    {
        var (board, ends) = (World.Create(Tutorial2SceneLayout.Template).Get<Tutorial2Scene>()!, 0);
        board.objectsBase.ActiveSelf = true;
        board.Panels.Show(_ => false);
        board.Clear.StartAction(4, board.Prompt, _ => ends++, isComplete);
        // The two waits bracket the moment at which the prompt opens: for 3.1 it is still closed
        // at 3.0, and by 3.2 Enter must be taken.
        stage.Wait(seconds - .1f);
        Assert.False(board.Prompt.IsWaiting);
        stage.Wait(.2f);
        Assert.Equal(isComplete, World.Find<T2_MissionClear>() is null);
        stage.Press(Key.Enter);
        Assert.True(ends == 1 && !board.Panels.IsCovered(4));
    }

    [Fact]
    public void Escape_closes_the_window_and_then_the_board_but_no_clear_and_nothing_stays_behind()
    {
        // Touches both singletons before the count, so that what they create on first use is not
        // taken for something the board left behind.
        _ = (EscapeHandler.Instance, DialogManager.Instance);
        var before = World.FindAll<Component>(includeInactive: true).Count();
        var board = World.Create(Tutorial2SceneLayout.Template).Get<Tutorial2Scene>()!;
        board.Save = stored => stored();

        // A mission without awards goes straight on to the save.
        Tutorial2AwardsDataManager.Instance.Clear();
        try
        {
            // The callback destroys the board, so the IsAlive check after Enter also shows that
            // the clear has not called it.
            board.StartClearAction([2], _ => board.Object.Destroy());
        }
        finally
        {
            Tutorial2AwardsDataManager.Instance.LocalSetup();
        }
        while (board is { IsAlive: true, Prompt.IsWaiting: false }) stage.Press(Key.Escape);
        // Escape was pressed all the way up to the prompt without closing the board; Enter is the
        // key that answers it.
        stage.Press(Key.Enter);
        stage.Wait(.2f);
        Assert.True(board is { IsAlive: true, isNormal: true } && MissionBoard.State.GetEffectState(2));

        board.OpenMissionInfo(1);
        stage.Press(Key.Escape);
        Assert.True(board.IsAlive && !board.objectsInfo.IsWorking);
        stage.Press(Key.Escape);
        stage.Wait();
        Assert.True(!board.IsAlive && EscapeHandler.Instance.IsEmpty());
        Assert.InRange(World.FindAll<Component>(includeInactive: true).Count(), 0, before + 1);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(100, TutorialState.TOP_PUSH_ICON_GACHAPON)]
    [InlineData(99, TutorialState.TOP_PUSH_ICON_TRAINING)]
    public void Where_a_new_club_cannot_pay_the_first_draw_the_lessons_begin_with_the_training(int money, TutorialState begins)
    {
        // The right side of the tuple assignment below is read first, so shipped gets the old
        // constant before money overwrites it. Constant and purse get the same amount: 100 keeps
        // the first state, 99 moves on to the training.
        var (constant, club) = (GameConstantDataManager.Get("INIT_ZEL_POINT"), ClientState.Current.User!);
        (var shipped, constant.intValue, club.Money) = (constant.intValue, money, money);
        club.tutorial = TutorialState.TOP_PUSH_ICON_GACHAPON;
        TutorialManager.GetInstance().StartTutorial();
        // The constant table is shared, so it is put back before the assertion, which may throw.
        constant.intValue = shipped;
        Assert.Equal(begins, club.tutorial);
    }

    [Fact]
    public void A_stage_that_no_lesson_has_and_a_mask_that_is_not_there_are_errors()
    {
        var tutorial = TutorialManager.GetInstance();
        ClientState.Current.User!.tutorial = TutorialState.TOP_PUSH_ICON_MATCH;
        Assert.Equal("wrong tutorial state=TOP_PUSH_ICON_MATCH", Assert.Throws<InvalidOperationException>(tutorial.StartTutorial).Message);
        Assert.Throws<InvalidOperationException>(tutorial.ResetMask);
    }

    /// <summary>A frame that is longer than the whole counts for as much as the world lets pass at once.</summary>
    private void AssertTakes(float seconds, float frame, Func<bool> isOver)
    {
        var start = World.Time;
        while (!isOver() && World.Time - start < 1000) World.Step(frame);
        // The end is noticed only after a whole step, hence one Delta of slack on top. With steps
        // of 1/60, an effect of .3 seconds may measure from .28 to about .337.
        Assert.InRange(World.Time - start, seconds - .02f, seconds + World.Delta + .02f);
    }

    private sealed class Beginner : ClientState
    {
        /// <summary>
        /// The initializer runs once for each Beginner, so reads of User give the same object and a
        /// state set by a test is the one the tutorial code sees.
        /// </summary>
        public override UserData User { get; } = new()
        {
            tutorial = TutorialState.COMPLETION, tutorial2 = new() { progress = Tutorial2State.PROGRESS.START, status = 0b110 },
        };
    }
}
