/*
 * Checks how labels, label buttons and dialog pages turn table texts and plain values into what is
 * drawn: format codes, first appearance, shrinking to a box and refreshing. Most tests put a
 * component into the world through Add, which waits so that the view can be read, then change a
 * property and inspect the view.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public sealed class LabelTests : IDisposable
{
    private readonly GameStage stage = new();

    /// <summary>
    /// The text table belongs to a shared instance, so the rows that a test loads would outlive it.
    /// xUnit disposes the test object after each test, which sets the local texts up again.
    /// </summary>
    public void Dispose() => TextDataManager.Instance.LocalSetup();

    [Fact]
    public void Codes_count_in_texts_of_the_tables_and_never_in_values_or_names()
    {
        SetTexts("1,BIG,[fontSize:24]Hello {0}", "1,ODD,[fontSize:]Hello");
        var label = Add(new Label { textSize = 16 });
        // The code in the table row sets the size to 24. The same kind of code inside the value
        // stays as visible letters and does not make the size 900.
        label.SetText("BIG", "[fontSize:900]Bob");
        Assert.Equal(("Hello [fontSize:900]Bob", 24), (label.View!.Text, label.View.Style.Size));
        label.Text = "[fontSize:900]Bob";
        Assert.Equal(("[fontSize:900]Bob", 24), (label.View.Text, label.View.Style.Size));
        // The code of this row has no number. It vanishes from the text but leaves the size as it
        // was, at 24.
        label.textId = "ODD";
        Assert.Equal(("Hello", 24), (label.View.Text, label.View.Style.Size));

        var button = new LabelButton { Size = new(200, 48), textId = "BIG" };
        stage.World.Add(new SceneObject("Button") { Components = { button } });
        Assert.Equal(("Hello {0}", 24), (button.view!.View!.Text, button.view.View.Style.Size));
        var page = DialogPage.Read(TextDataManager.Format("BIG", "Bob"));
        Assert.Equal(("Hello Bob", 24), (page.Body, page.Style.Size));
    }

    [Fact]
    public void A_stand_in_is_never_seen_and_a_hidden_label_stays_hidden()
    {
        var (standIn, given, hidden) = (new Label { text = "0,000" }, new Label { Text = "Merrow Bay" }, new Label { Text = "?" });
        foreach (var label in new[] { standIn, given, hidden }) stage.World.Add(new SceneObject { Components = { label } });
        hidden.SetVisible(false);
        // Read before any wait: the label with lower-case text is still hidden, while the one
        // given its content through Text shows at once. After the wait both show, and only the
        // label hidden by SetVisible stays off.
        Assert.Equal((false, true, false), (standIn.View!.Enabled, given.View!.Enabled, hidden.View!.Enabled));
        var button = new LabelButton { Size = new(200, 48), textId = "C_COMMON_BUTTON_OK" };
        stage.World.Add(new SceneObject { Components = { button } });
        Assert.True(button.view!.View!.Enabled);
        stage.Wait();
        Assert.Equal((true, true, false), (standIn.View.Enabled, given.View.Enabled, hidden.View.Enabled));
    }

    [Theory]
    [InlineData("The Very Old Harbour Workers' Football Club of Skerry Coast", 100, 20)]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWWWWWWWW", 100, 60)]
    [InlineData("น้ำน้ำน้ำน้ำน้ำน้ำน้ำน้ำน้ำน้ำน้ำน้ำ", 60, 20)]
    [InlineData("a\nb\nc\nd\ne", 100, 40)]
    public void A_text_from_a_player_stays_in_its_box(string text, float width, float height)
    {
        var label = Add(new Label { Style = TextStyles.Body, textWidth = width, textHeight = height });
        label.Text = text;
        Assert.InRange(label.DrawnWidth, 1, width + .1f);
        // The height may exceed the box by a quarter of the text size. The lower bounds of 1 catch
        // a text that fits only because nothing was drawn.
        Assert.InRange(label.View!.Layout.Size.Y, 1, height + label.textSize * .25f);
        Assert.Equal(new Vector2(width, height), label.View.Size);
    }

    [Fact]
    public void A_number_shrinks_and_keeps_all_its_digits()
    {
        var label = Add(new Label { Style = TextStyles.ValueLarge, textWidth = 60 });
        label.Text = "1,234,567,890";
        Assert.False(label.View!.Layout.IsShortened);
        // The lower bound matters as well: the number must still fill most of its 60 units, not
        // shrink further than it has to.
        Assert.InRange(label.DrawnWidth, 50, 60.1f);
        var renderer = Add(new NumberRenderer(), label.Object);
        label.textWidth = 300;
        // Select is lazy, so each number is set and its size read before the next one. Four digits
        // keep size 30, five and seven digits get 22, and going back to one digit restores 30.
        Assert.Equal([30, 22, 22, 30], new[] { 9999, 12345, 1234567, 1 }.Select(number =>
        {
            renderer.UpdateTheNumber(number);
            return label.View.Style.Size;
        }));
    }

    [Fact]
    public void A_name_that_is_never_cut_shrinks_to_whatever_room_it_gets()
    {
        var label = Add(TextLine.Name("", TextStyles.RowName, 200));
        label.Text = "Maarten Steenstra";
        Assert.Equal(TextStyles.RowName.Size, label.View!.Style.Size);
        label.textWidth = 50;
        Assert.False(label.View.Layout.IsShortened);
        Assert.InRange(label.DrawnWidth, 45, 50.1f);
    }

    [Fact]
    public void A_change_shows_at_once_unless_the_label_is_frozen()
    {
        var label = Add(new Label { Text = "1" });
        label.text = "2";
        Assert.Equal("2", label.View!.Text);
        label.Enabled = false;
        label.text = "3";
        stage.Wait();
        // A disabled label keeps "2" even after a wait. The new value is not lost, and enabling
        // the label shows "3" without another wait.
        Assert.Equal("2", label.View.Text);
        label.Enabled = true;
        Assert.Equal("3", label.View.Text);
    }

    /// <summary>
    /// With a target object the component joins it, as the number renderer does to work on the
    /// label already there. Without one it gets an object of its own.
    /// </summary>
    private T Add<T>(T component, SceneObject? to = null) where T : Component
    {
        if (to is not null) to.Add(component);
        else stage.World.Add(new SceneObject { Components = { component } });
        stage.Wait();
        return component;
    }

    private static void SetTexts(params string[] rows) => TextDataManager.Instance.Setup("9,key,jp\n" + string.Join('\n', rows), 1);
}
