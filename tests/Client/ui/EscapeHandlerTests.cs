/*
 * Tests what the Escape key does: it calls the topmost callback on the handler's stack, or, with
 * the stack empty, acts by the name of the current level. The constructor replaces the jump to
 * another scene with a log entry, so a test sees the target without leaving its level. Most tests
 * push callbacks or enter a level, press the key on the stage and compare the log.
 */
namespace Zel.Tests;

public class EscapeHandlerTests
{
    private readonly GameStage stage = new();
    private readonly EscapeHandler keys = EscapeHandler.Instance;
    private readonly List<string> log = [];

    public EscapeHandlerTests() => keys.GotoSceneFromMenuBar = scene => log.Add($"go to {scene}");

    [Fact]
    public void The_key_calls_the_topmost_way_out_and_each_entry_is_taken_away_once()
    {
        keys.Push(First);
        keys.Push(Second);
        keys.Push(Second);
        stage.Press(Key.Escape);
        // The key calls an entry but does not take it away. Second was pushed twice, so it needs
        // two removals; the third finds none and does nothing, and First remains for Pop.
        keys.RemoveIfContain(Second);
        stage.Press(Key.Escape);
        keys.RemoveIfContain(Second);
        keys.RemoveIfContain(Second);
        stage.Press(Key.Escape);
        Assert.Equal(["second", "second", "first"], log);
        Assert.Equal((EscapeHandler.Callback)First, keys.Pop());
        Assert.True(keys.IsEmpty());
    }

    [Fact]
    public void A_way_out_that_fails_leaves_the_key_to_the_others()
    {
        keys.Push(First);
        keys.Push(Fail);
        stage.Press(Key.Escape);
        // The first press reached Fail alone, whose error the stage noted. With Fail removed, the
        // second press comes to First.
        keys.RemoveIfContain(Fail);
        stage.Press(Key.Escape);
        Assert.Equal(["first"], log);
        Assert.Contains("stuck", Assert.Single(stage.Errors));

        static void Fail() => throw new("stuck");
    }

    [Theory]
    [InlineData("Top", "go to Config")]
    [InlineData("FriendList", "go to Config")]
    [InlineData("Initial", null)]
    [InlineData("Exchange", null)]
    public void With_nothing_open_it_leads_to_the_options(string level, string? way)
    {
        // An empty level is entered, so its name alone decides. A null way means that the log
        // stays empty.
        Enter(level);
        stage.Press(Key.Escape);
        Assert.Equal(way is null ? [] : [way], log);
        Assert.False(stage.World.WantsToQuit);
    }

    [Fact]
    public void It_ends_the_game_from_the_sign_in_scene()
    {
        Enter("Login");
        stage.Press(Key.Escape);
        Assert.True(stage.World.WantsToQuit);
    }

    [Fact]
    public void The_first_tutorial_and_a_running_request_keep_it_quiet()
    {
        keys.Push(First);
        DialogManager.Instance.AddNetworkAccess();
        stage.Press(Key.Escape);
        DialogManager.Instance.SubNetworkAccess();
        Enter("Top");
        keys.IsTutorialRunning = () => true;
        stage.Press(Key.Escape);
        // Second is pushed while the tutorial runs and is not kept: the press after the tutorial
        // calls First, which was pushed earlier and has outlived both the request and the change
        // of level.
        keys.Push(Second);
        keys.IsTutorialRunning = () => false;
        stage.Press(Key.Escape);
        Assert.Equal(["first"], log);
    }

    [Fact]
    public void The_barcode_window_answers_once()
    {
        var window = stage.World.Add(Barcode_InputWindowLayout.Create()).Get<Barcode_InputWindow>()!;
        window.OpendWindow(result => log.Add($"{result} {window.getBarcode()}"));
        stage.Wait(1);
        stage.World.Input.Type("4902");
        stage.Wait();
        window.OnButtonClickOK();
        // OK has already answered with 1 and closed the window, so Cancel adds no second answer.
        // The window's own way out is gone from the stack as well.
        window.OnButtonClickCancel();
        Assert.True(keys.IsEmpty());
        window.OpendWindow(result => log.Add($"{result} {window.getBarcode()}"));
        stage.Press(Key.Escape);
        // The second answer has nothing after its 0, as opening the window again clears the code
        // typed before.
        Assert.Equal(["1 4902", "0 "], log);
        Assert.False(window.Object.IsActive);
    }

    private void Enter(string level)
    {
        stage.World.Catalogue.AddLevel(level, () => []);
        stage.World.LoadLevel(level);
        stage.Wait();
    }

    private void First() => log.Add("first");

    private void Second() => log.Add("second");
}
