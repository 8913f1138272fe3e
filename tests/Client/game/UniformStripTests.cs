/*
 * Moves strips of kits by drag, click and wheel and checks where they come to rest. Kits lie 250
 * units apart, and uniformX is minus 250 times the index when a kit is in the middle; between two
 * kits the index is -1. Open adds the area and the strip and sets the strip up, Drag plays the
 * pointer frame by frame, and a wait of two seconds lets the strip settle.
 */
using Zel.Engine;

namespace Zel.Tests;

public class UniformStripTests
{
    private const int Pitch = 250;

    private readonly GameStage stage = new();
    private readonly SceneObject area = new("Area") { Components = { new Fill { Size = new(600, 300) } } };

    [Fact]
    public void A_drag_stops_at_the_ends_and_what_is_between_two_kits_is_no_choice()
    {
        var strip = Open(new CC_UniformViewList { objArea = area });
        var last = (int)UniformSetDataManager.Count - 1;
        Drag(0, 500);
        Assert.Equal((0, 0, UniformSetDataManager.AllDataToArray()[0].id), (strip.uniformX, strip.index, strip.GetSlectUniformIndex()));
        // Half a pitch lies exactly between kits 0 and 1, so neither is chosen while the pointer
        // is held. After the release the strip may settle on either.
        Drag(0, -125, isReleased: false);
        Assert.Equal((-125, -1, -1), (MathF.Round(strip.uniformX), strip.index, strip.GetSlectUniformIndex()));
        stage.World.Input.Release();
        stage.Wait(2);
        Assert.True(strip.index is 0 or 1);
        // Each pull covers 500 units, or two kits, so twenty of them ask for 40 kits, and the
        // strip still ends on the last one.
        for (var i = 0; i < 20; i++) Drag(250, -250);
        stage.Wait(2);
        Assert.Equal((-Pitch * last, last), (strip.uniformX, strip.index));
    }

    [Fact]
    public void Who_is_clicked_comes_to_the_middle_and_outside_the_strip_nothing_moves()
    {
        var strip = Open(new CC_UniformViewList { objArea = area });
        // A drag that ends where it began is a click, here one pitch to the right of the middle,
        // on kit 1.
        Drag(Pitch, Pitch);
        stage.Wait(2);
        Assert.Equal((-Pitch, 1), (strip.uniformX, strip.index));
        // The area is 300 high and reaches 150 from its middle, so a pointer 200 away is outside
        // it.
        Drag(0, -300, y: 200);
        Assert.Equal(-Pitch, strip.uniformX);
        // Quick clicks lead on one by one.
        for (var click = 0; click < 3; click++)
        {
            Drag(Pitch, Pitch);
            stage.Wait(.25f);
        }
        stage.Wait(2);
        // From kit 1 three clicks lead to 1 + 3 = 4, although the first two slides had just a
        // quarter of a second.
        Assert.Equal(4, strip.index);
    }

    [Fact]
    public void Two_fingers_on_a_touchpad_pass_one_kit_for_a_whole_notch_and_it_comes_meanwhile()
    {
        var strip = Open(new CC_UniformViewList { objArea = area });
        stage.World.Input.Pointer = new(480, 320);
        // Ten turns of a tenth make one whole notch. The strip has to be at least half a pitch
        // along by the last turn, yet no further than one kit.
        for (var part = 0; part < 10; part++)
        {
            stage.World.Input.Turn(-.1f);
            stage.Wait();
        }
        Assert.InRange(strip.uniformX, -Pitch, -Pitch / 2);
        stage.Wait(2);
        Assert.Equal((-Pitch, 1), (strip.uniformX, strip.index));
    }

    [Fact]
    public void An_open_dialog_ends_a_drag()
    {
        var strip = Open(new CC_UniformViewList { objArea = area });
        Drag(0, -40, isReleased: false);
        DialogManager.Instance.CallDefaultFailureDialog("Wait");
        stage.Wait();
        Assert.False(strip.isPress);
    }

    [Fact]
    public void The_plain_strip_begins_in_its_middle_and_names_the_kit()
    {
        var name = new Label();
        var strip = Open(new UniformViewList { objArea = area, uniformViewName = name });
        // With four kits this is -250 * 3 / 2 = -375, between kits 1 and 2. Step(0) therefore has
        // to bring a kit to the middle before a name can be read.
        Assert.Equal(-Pitch * (UniformSetDataManager.Count - 1) / 2f, strip.uniformX);
        strip.Step(0);
        stage.Wait(2);
        Assert.Equal($"No.{strip.GetSlectUniformIndex()}", name.Text);
    }

    private T Open<T>(T strip) where T : UniformStrip
    {
        stage.World.Add(area);
        stage.World.Add(new SceneObject("Strip") { Components = { strip } });
        stage.Wait();
        strip.SetupUniformViewList();
        var models = strip.Object.Children.Count;
        // A second setup has to leave the number of models as it was, one for each kit.
        strip.SetupUniformViewList();
        Assert.Equal(UniformSetDataManager.Count, models);
        Assert.Equal(models, strip.Object.Children.Count);
        return strip;
    }

    /// <summary>
    /// Places are counted from the point 480, 320. The waits give press, move and release a frame
    /// each; with isReleased false the pointer stays down.
    /// </summary>
    private void Drag(float from, float to, float y = 0, bool isReleased = true)
    {
        stage.World.Input.Pointer = new(480 + from, 320 + y);
        stage.World.Input.Press();
        stage.Wait();
        stage.World.Input.Pointer = new(480 + to, 320 + y);
        stage.Wait();
        if (!isReleased) return;
        stage.World.Input.Release();
        stage.Wait();
    }
}
