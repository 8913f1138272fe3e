/*
 * Checks the geometry of drawn parts by comparing it with numbers worked out by hand: a meter bar,
 * a panel with fixed borders, and two cameras that show only a part of the screen. Each test sets
 * sizes, lets the component compute its layout and compares positions within a small tolerance.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class SpriteTests
{
    private readonly GameStage stage = new();

    [Theory]
    [InlineData(.456f, 87.552f, -52.224f, "45%")]
    [InlineData(0, 0, -96, "0%")]
    [InlineData(1, 192, 0, "100%")]
    public void A_framed_meter_fills_from_the_left(float progress, float width, float x, string text)
    {
        var meter = new ProgressMeter { frameWidth = 200, frameHeight = 40, marginX = 4, marginY = 4, LabelTemplate = () => new Label() };
        meter.Progress = progress;
        stage.World.Add(new SceneObject { Components = { meter } });
        var bar = meter.Object.Child("Meter")!;
        // The margins leave 200 - 8 = 192 by 32 for the bar. At .456 it is 87.552 wide, and its
        // middle lies at -96 + 43.776 = -52.224, which keeps the left end fixed. The percentage is
        // cut, not rounded: 45.6 becomes 45%.
        Assert.Equal(new(width, 32), bar.Get<Plate>()!.Size, Near);
        Assert.Equal(x, bar.LocalPosition.X, 1e-3f);
        Assert.Equal((text, 32f, 160f), (meter.labelValue!.Text, meter.labelValue.textSize, meter.labelValue.textWidth));
    }

    [Fact]
    public void Borders_keep_their_size_when_a_panel_is_stretched()
    {
        var panel = new Sprite9_ { LeftWidth = 1, RightWidth = 1, TopHeight = .5f, BottomHeight = .5f };
        var corners = panel.GetVector3BySize(new(4, 2, 1));
        // Corners are fractions of the panel, four to a row from the top. A border of 1 in a width
        // of 4 takes .25, as does .5 in a height of 2.
        Assert.Equal([-.5f, -.25f, .25f, .5f], corners[..4].Select(c => c.X));
        Assert.Equal([.5f, .25f, -.25f, -.5f], corners.Where((_, i) => i % 4 == 0).Select(c => c.Y));
        // Index 6 is the third corner of the second row: one pixel from the right edge of 64, half
        // a pixel from the top of 32.
        Assert.Equal(new(63f / 64, .5f / 32), panel.GetUV3x3(new(64, 32))[6], Near);
        // Two borders of 1 do not fit into a width of 1.5, so no corners come back.
        Assert.Empty(panel.GetVector3BySize(new(1.5f, 2, 1)));
    }

    [Theory]
    [InlineData(960, 640, .2917f, .2656f, .4167f, .4688f)]
    [InlineData(1280, 960, .2917f, .2917f, .4167f, .4167f)]
    public void A_clip_camera_shows_exactly_its_window(int width, int height, float x, float y, float w, float h)
    {
        stage.World.Screen.Resize(width, height);
        var camera = new Camera();
        var clip = new GuiCameraClipController { area = new(400, 300), centerObject = new() { LocalPosition = new(99, 99, 0) } };
        stage.World.Add(new SceneObject { Components = { camera, clip } });
        clip.UpdateSetting(new());
        // At 960 by 640 the window takes 400/960 = .4167 and 300/640 = .4688, centred. At 1280 by
        // 960 it grows by 4/3 to 533.3 by 400, which is .4167 both ways.
        Assert.Equal(new(x, y, w, h), camera.Viewport, (a, b) => Vector4.Distance(a, b) < 2e-4f);
        Assert.Equal((150f, new Vector3(0, 0, -300)), (camera.OrthographicSize, camera.Object.Position));
    }

    [Fact]
    public void A_list_camera_waits_for_its_list()
    {
        var camera = new Camera();
        var viewer = new SceneObject("Camera") { Components = { camera, new ScrollListCameraController() } };
        var place = stage.World.Add(new SceneObject("List") { Children = { viewer } });
        // The controller runs here without a list above it and must wait without an error. Once
        // the list is there, the camera takes half its height, 100, and shows only the layer of
        // the list.
        stage.Wait();
        place.Layer = GameLayers.ListTop;
        place.Add(new ScrollList { ViewSize = new(300, 200) });
        stage.Wait();
        Assert.Equal((100f, 1 << GameLayers.ListTop), (camera.OrthographicSize, camera.CullingMask));
        Assert.Empty(stage.Errors);
    }

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 1e-3f;
}
