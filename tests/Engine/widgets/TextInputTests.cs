/*
 * Drives one text field through a simulated screen, with the steps a player would take: clicks,
 * drags, typed text and keys. The field stands at the origin, which is the middle of the screen,
 * so clicking it means clicking its centre. Most input goes through Stage, which steps the world
 * after each action; two tests feed the input directly to fit several events into one frame. The
 * clipboard is a plain string and ends of entry are counted, so a test can read both.
 */
using Zel.Engine;

namespace Zel.Tests;

public class TextInputTests
{
    private readonly TextInput field = new() { Size = new(200, 40) };
    private readonly Stage stage;
    private string clipboard = "";
    private int finished;

    public TextInputTests()
    {
        field.Finished = () => finished++;
        stage = new(new SceneObject("Field") { Components = { field } });
        stage.World.Input.ReadClipboard = () => clipboard;
        stage.World.Input.WriteClipboard = text => clipboard = text;
    }

    [Fact]
    public void Takes_what_is_typed_until_the_player_has_finished()
    {
        stage.Type("lost");
        stage.Click(field);
        stage.Type("Merrow");
        // The expected text keeps its "y" after one Backspace, so the line break and the tab must
        // leave exactly one sign behind.
        stage.Type(" Bay\r\n\t");
        stage.Press(Key.Backspace);
        Assert.Equal("Merrow Bay", field.Text);
        Assert.Equal(0, finished);
        stage.Press(Key.Enter);
        stage.Type("lost");
        Assert.Equal(("Merrow Bay", 1), (field.Text, finished));
        // Entry ended with Enter, so it takes a new click to begin again; clicking 200 units above
        // the field then ends it a second time.
        stage.Click(field);
        stage.Click(0, 200);
        Assert.Equal(2, finished);
    }

    [Fact]
    public void A_click_that_is_over_within_a_frame_enters_it_too()
    {
        // Press and release come without a step between them, so the world meets both in a single
        // frame.
        stage.World.Input.Pointer = new(480, 320);
        stage.World.Input.Press();
        stage.World.Input.Release();
        stage.Wait();
        stage.Type("ZEL");
        Assert.Equal("ZEL", field.Text);
    }

    [Fact]
    public void The_first_click_can_select_what_stands_there_and_the_next_one_not()
    {
        var name = new TextInput { Size = new(200, 40), SelectsAtFirstClick = true, Text = "Gullmere Rockets" };
        stage.World.Add(new SceneObject("Name") { LocalPosition = new(0, -100, 0), Components = { name } });
        stage.Click(name);
        stage.Type("Rovers");
        Assert.Equal("Rovers", name.Text);
        // The field is already entered now, so this click must not select "Rovers", or the "!"
        // would replace it.
        stage.Click(name);
        stage.Press(Key.End);
        stage.Type("!");
        Assert.Equal("Rovers!", name.Text);
    }

    [Fact]
    public void Text_and_keys_of_one_frame_keep_their_order()
    {
        var second = new TextInput { Size = new(200, 40) };
        stage.World.Add(new SceneObject("Second") { LocalPosition = new(0, -100, 0), Components = { second } });
        stage.Click(field);
        var input = stage.World.Input;
        // All five are queued before one step: Tab must move on before "two" is handed out, and
        // Enter must end entry before "lost".
        input.Type("one");
        input.PressKey(Key.Tab);
        input.Type("two");
        input.PressKey(Key.Enter);
        input.Type("lost");
        stage.Wait();
        Assert.Equal(("one", "two"), (field.Text, second.Text));
    }

    [Fact]
    public void Selects_copies_pastes_and_takes_back()
    {
        stage.Press(Key.Tab);
        stage.Type("one two");
        stage.Press(Key.Home);
        for (var i = 0; i < 3; i++) stage.Press(Key.Right, shift: true);
        stage.Press(Key.Cut);
        Assert.Equal((" two", "one"), (field.Text, clipboard));
        stage.Press(Key.End);
        stage.Press(Key.Paste);
        stage.Press(Key.SelectAll);
        stage.Type("x");
        Assert.Equal("x", field.Text);
        // Each edit is one step back, from "x" through the paste and the cut to the typing; a
        // further Undo on the empty text changes nothing.
        foreach (var expected in new[] { " twoone", " two", "one two", "", "" })
        {
            stage.Press(Key.Undo);
            Assert.Equal(expected, field.Text);
        }
    }

    [Fact]
    public void Finds_the_letter_under_the_pointer_in_a_text_longer_than_the_field()
    {
        field.Text = string.Concat(Enumerable.Repeat("abcdefghij", 10));
        stage.Click(field);
        stage.Press(Key.End);
        stage.Type("!");
        // The field reaches from -100 to 100 and End has scrolled the text, so the pull starts
        // behind the "!" and covers 165 units. Between 15 and 40 signs fit there, at about 4 to 11
        // units each.
        stage.Drag(new(85, 0), new(-80, 0));
        stage.Press(Key.Copy);
        Assert.EndsWith("j!", clipboard);
        Assert.InRange(clipboard.Length, 15, 40);
    }

    /// <summary>
    /// The number counts chars that stay: the Thai letter has three and loses its last mark, while
    /// the emoji loses both halves of its pair.
    /// </summary>
    [Theory]
    [InlineData("น้ำ", 2)] // one letter, whose marks are taken off one by one
    [InlineData("a👍", 1)]
    [InlineData("é", 0)]
    public void Backspace_takes_one_sign_and_never_half_of_one(string text, int left)
    {
        stage.Click(field);
        stage.Type(text);
        stage.Press(Key.Backspace);
        Assert.Equal(text[..left], field.Text);
    }

    [Fact]
    public void Keeps_to_its_length_and_its_signs()
    {
        field.MaxLength = 5;
        stage.Click(field);
        // Four chars and the three of the Thai letter make 7, above the limit of 5; the letter is
        // left out whole, not cut to fit.
        stage.Type("abcdน้ำ");
        Assert.Equal("abcd", field.Text);
        field.Text = "";
        field.IsNumber = true;
        // The letter, the minus and the Arabic digit three are dropped, though Unicode counts the
        // last as a digit.
        stage.Type("1a2-٣3");
        Assert.Equal("123", field.Text);
    }
}
