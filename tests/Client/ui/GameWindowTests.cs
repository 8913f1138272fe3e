/*
 * Opens a small GameWindow on a simulated stage and checks how it blocks what lies behind it, how
 * it ends and what it reports. Open builds the window, registers a callback that writes the name
 * and result to the shared log, and lets the stage run a moment before the test acts. A result of
 * 0 in the log stands for a close by Escape or beside the window, and 1 for the OK button, whose
 * Accept passes 1 to CloseWindow.
 */
using Zel.Acquisition;
using Zel.Engine;

namespace Zel.Tests;

public class GameWindowTests
{
    private readonly GameStage stage = new();
    private readonly List<string> log = [];

    public enum Ending
    {
        Escape,
        Button,
        Hidden,
        Destroyed,
    }

    [Theory]
    [InlineData(Ending.Escape, "closed 0")]
    [InlineData(Ending.Button, "closed 1")]
    [InlineData(Ending.Hidden, null)]
    [InlineData(Ending.Destroyed, null)]
    public void A_window_gives_everything_back_however_it_ends(Ending ending, string? told)
    {
        var behind = stage.AddButton().Button;
        var window = Open("closed");
        Assert.False(stage.Click(behind));
        if (ending == Ending.Escape) stage.Press(Key.Escape);
        else if (ending == Ending.Button) stage.Click(window.Ok);
        else if (ending == Ending.Hidden) window.Object.ActiveSelf = false;
        else window.Object.Destroy();
        stage.Wait();
        // A late press on a window that has already ended must add nothing, so the log holds one
        // entry at most. Hiding and destroying report no result at all.
        window.Accept();
        Assert.Equal(told is null ? [] : [told], log);
        Assert.True(EscapeHandler.Instance.IsEmpty());
        Assert.True(stage.Click(behind));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Escape_closes_what_is_in_front_and_at_last_leaves_the_page()
    {
        stage.World.Add(new PageFrame { Title = "C_COMMON_GET_ALL", Back = () => log.Add("back") }.Create());
        var first = Open("first");
        Open("second");
        // The press comes while the second window covers the first, so it must be ignored.
        // Otherwise the log would begin with "first 1".
        first.Accept();
        Assert.False(stage.World.Touches.CanReach(first.Ok));
        for (var i = 0; i < 3; i++) stage.Press(Key.Escape);
        Assert.Equal(["second 0", "first 0", "back"], log);
    }

    [Fact]
    public void A_double_click_beside_the_window_of_slots_closes_it_and_presses_nothing_behind_it()
    {
        var behind = stage.AddButton(x: -400, y: 0);
        var man = new OwnedFootballerData { footballer_id = 1 };
        ItemTabPanelChildItemSkillBallUse.Open(man, SkillDataManager.AllData[0], slot => log.Add($"closed {slot}"));
        stage.Wait(1);
        // The first click closes the window with slot 0. The second falls on the same spot with
        // nothing in front, yet must not count for the button.
        for (var half = 0; half < 2; half++) stage.Click(behind.Button);
        Assert.Equal((0, "closed 0"), (behind.Clicks, string.Join(' ', log)));
    }

    [Fact]
    public void After_a_warning_the_player_types_what_was_missing()
    {
        var field = new TextField();
        var window = Open("form", Piece.At(0, 0, field));
        window.Complain();
        stage.Wait(1);
        // While the warning is up, "lost" must not reach the field. Enter dismisses the warning,
        // and the next typing lands in the field without a click.
        stage.World.Input.Type("lost");
        stage.Press(Key.Enter);
        stage.Wait(1);
        stage.World.Input.Type("found");
        stage.Wait();
        Assert.Equal("found", field.Text);
    }

    private Question Open(string name, params SceneObject[] pieces)
    {
        var window = new Question();
        WindowLayout.Create(window, 400, 240, "C_COMMON_GET_ALL", "", [window.Ok], pieces);
        window.OpendWindow(result => log.Add($"{name} {result}"));
        stage.Wait(.3f);
        return window;
    }

    private sealed class Question : GameWindow
    {
        public Question() => Ok = LabelButton.InDialog("C_COMMON_BUTTON_OK", 150, Accept);

        public LabelButton Ok { get; }

        public void Accept() => Push(() => CloseWindow(1));

        public void Complain() => Push(() => Warn("C_OPTION_WARNNING_INVITE_INPUT"));
    }
}
