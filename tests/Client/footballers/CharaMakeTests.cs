/*
 * Drives the scene in which a footballer is made, by its part buttons, number fields and pointer.
 * Each test starts from a freshly loaded level, with a short wait before the scene is looked up.
 */
using Zel.Footballers;

namespace Zel.Tests;

public class CharaMakeTests
{
    private readonly GameStage stage = new();
    private readonly CharaMakeScene scene;

    public CharaMakeTests()
    {
        stage.World.LoadLevel("CharaMake");
        stage.Wait(.1f);
        scene = stage.World.Find<CharaMakeScene>()!;
    }

    [Fact]
    public void Lists_of_parts_go_round_and_their_numbers_can_be_changed_by_hand()
    {
        var eyes = BarcodePartsDataManager.GetPartsList(BarcodePartsData.Type.Eye);
        // One step back from the first eye leads to the last, and one forward returns to 0.
        scene.SetBarcodeParts(BarcodePartsData.Type.Eye, inc: false);
        Assert.Equal($"Eye: {eyes[^1].parts_id}", scene.labelBarcodeParts[4].Text);
        scene.SetBarcodeParts(BarcodePartsData.Type.Eye, inc: true);
        scene.SetBarcodeParts(BarcodePartsData.Type.Hair, inc: true);
        Assert.Equal(("Eye: 0", 1), (scene.labelBarcodeParts[4].Text, scene.playerObject.infomation.hairTexture));

        scene.OnClickChangeMode();
        // The second field shows the hair chosen above.
        Assert.Equal(["0", "1", "0", "0", "0", "0", "0", "0", "0"], scene.Fields.Select(field => field.Text));
        var model = scene.playerObject.avatar;
        foreach (var text in new[] { "0", "" })
        {
            scene.Fields[0].Text = text;
            scene.OnInput(0);
        }
        // An unchanged number and an empty text must not rebuild the model, so it is still the
        // same object.
        Assert.Same(model, scene.playerObject.avatar);
        scene.Fields[0].Text = "3";
        scene.OnInput(0);
        Assert.Equal(3, scene.playerObject.infomation.facePartTexture[0]);
    }

    [Fact]
    public void Only_who_presses_beside_the_panel_turns_the_footballer()
    {
        Drag(100);
        Assert.Equal(0, scene.playerObject.avatar!.LocalAngles.Y, .01f);
        Drag(700);
        // Sixty units of pointer travel give sixty degrees; the first drag began on the panel and
        // added none.
        Assert.Equal(60, scene.playerObject.avatar!.LocalAngles.Y, .01f);
        Assert.NotEqual(scene.normalCamera.ActiveSelf, scene.zoomCamera.ActiveSelf);
    }

    private void Drag(float from)
    {
        stage.World.Input.Pointer = new(from, 20);
        stage.World.Input.Press();
        // Each wait lets the scene see the pointer before it changes again.
        stage.Wait();
        stage.World.Input.Pointer = new(from + 60, 20);
        stage.Wait();
        stage.World.Input.Release();
        stage.Wait();
    }
}
