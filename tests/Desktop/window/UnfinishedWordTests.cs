/*
 * Checks that keys which compose a word in an input method do not also act on the field or the
 * game. Keys enter through AddLetter and Press, finished text through AddText, and Look is told
 * how much time has passed, which settles the keys that wait. Each case is a small script: Play
 * splits it into frames, Happen feeds one of them, and Wait lets time pass.
 */
using Zel.Desktop;
using Zel.Engine;

namespace Zel.Tests;

public class UnfinishedWordTests
{
    private readonly TextInput field = new() { Size = new(200, 40), Text = "FC " };
    private readonly Stage stage;
    private readonly UnfinishedWord word;

    public UnfinishedWordTests()
    {
        stage = new(new SceneObject("Field") { Components = { field } });
        stage.World.Focus.Set(field);
        // Puts the cursor behind "FC ", so that text is appended and Backspace takes from the end.
        stage.Press(Key.End);
        word = new(stage.World);
    }

    /// <summary>
    /// As the window's library tells it under ibus and fcitx: keys, and behind "=" the text that comes soon after them. Keys with a comma
    /// between them fall into one slow frame.
    /// </summary>
    [Theory]
    [InlineData("N I H O N Space Enter =日本", "FC 日本", true)]
    [InlineData("N I H O N Space Enter =日本 Enter", "FC 日本", false)]
    [InlineData("N I H O N Space Space Down 2 J =二本 I N Enter =じん", "FC 二本じん", true)]
    [InlineData("N I H O N Space V =日本 Enter =Ｖ Enter", "FC 日本Ｖ", false)]
    [InlineData("A,Enter =あ", "FC あ", true)]
    [InlineData("A,I,Enter,Enter =あい", "FC あい", false)]
    [InlineData("N I H O N Space Backspace Escape Enter", "FC ", false)]
    [InlineData("K A Backspace Backspace Backspace", "FC", true)]
    [InlineData("K A Backspace Enter", "FC ", false)]
    [InlineData("Z H O N G 1 =中 Backspace", "FC ", true)]
    [InlineData("G K S R =한 M F Enter =글 Enter", "FC 한글", false)]
    [InlineData("X =x Y =y Backspace Enter", "FC x", false)]
    [InlineData("X,Y,Enter =x =y", "FC xy", false)]
    [InlineData("X,Y,Backspace,Z =x =y =z", "FC xz", true)]
    [InlineData("B,;,R,Enter =b =ö =r", "FC bör", false)]
    [InlineData("M,Alt+Q,L,Enter =m =@ =l", "FC m@l", false)]
    [InlineData("Alt+F Backspace", "FC", true)]
    [InlineData("' E =é Backspace Enter", "FC ", false)]
    [InlineData("',E =é Backspace", "FC ", true)]
    [InlineData("',A =ά Backspace", "FC ", true)]
    [InlineData("' Q Enter", "FC ", false)]
    public void Keys_that_make_a_word_are_not_the_games(string typed, string text, bool isStillWriting)
    {
        Play(typed);
        // Enter that reaches the field ends the writing and takes the focus away. In "N I H O N
        // Space Enter =日本" it only finishes the word, so the focus stays; a second Enter ends it.
        // In "K A Backspace Backspace Backspace" two go to the letters, and the third removes the
        // blank behind FC.
        Assert.Equal((text, isStillWriting), (field.Text, stage.World.Focus.Current == field));
    }

    [Fact]
    public void Escape_leads_out_of_a_word_before_it_closes_anything()
    {
        Play("K A Space");
        for (var i = 0; i < 3; i++)
        {
            word.Press(Key.Escape, false);
            word.Release(Key.Escape);
            // The first two presses are kept for the word, and only the third gets through.
            Assert.Equal(i == 2, stage.World.Input.WasReleased(Key.Escape));
            Wait(.1);
        }
    }

    [Fact]
    public void Away_from_a_field_every_key_counts_at_once()
    {
        Play("K A");
        word.Press(Key.Enter, false);
        stage.World.Focus.Set(null);
        Wait(.4);
        word.AddLetter('K');
        // The Enter held back for the word is not passed on once the field has lost the focus.
        Assert.Empty(stage.World.Input.Keys);
        // No Wait follows: without a field the key has to arrive at once.
        word.Press(Key.Enter, false);
        Assert.Single(stage.World.Input.Keys);
    }

    private void Play(string typed)
    {
        foreach (var look in typed.Split(' ')) Happen(look);
        Wait(.4);
    }

    private void Happen(string look)
    {
        if (look[0] == '=')
            foreach (var sign in look[1..])
            {
                // Finished text goes both ways: to the input, which writes it, and to the word,
                // which learns that its keys are used up.
                stage.World.Input.Type($"{sign}");
                word.AddText(sign);
            }
        else
            foreach (var name in look.Split(','))
            {
                if (name is [var letter]) word.AddLetter(letter);
                // Space is told twice, as a letter here and as a key below, because its name is
                // longer than one sign.
                if (name == "Space") word.AddLetter(' ');
                // The else belongs to this line alone: "Alt+Q" becomes the letter Q with Alt and
                // no key press.
                if (name.StartsWith("Alt+", StringComparison.Ordinal)) word.AddLetter(name[^1], isAlt: true);
                else if (name.Length > 1) word.Press(Enum.Parse<Key>(name), false);
            }
        Wait(.05);
    }

    private void Wait(double seconds)
    {
        // Time passes in hundredths of a second, so that waiting keys are settled between frames
        // and not in one leap.
        for (; seconds > 0; seconds -= .01)
        {
            word.Look(.01);
            stage.Wait();
        }
    }
}
