/*
 * Covers three helpers that have nothing to do with each other: the search through an object's
 * descendants, the fitting of the interface camera to the window, and the table of layers that
 * meet. Each test builds its own objects and shares no state with the others.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class SceneFunctionTests
{
    [Fact]
    public void Searches_as_many_generations_as_asked()
    {
        var grandchild = new SceneObject("b");
        var root = new SceneObject("root") { Children = { new SceneObject("a") { Children = { grandchild } }, new SceneObject("b") } };
        // One generation reaches the root's children only. With -1 there is no limit and the
        // search goes down before it goes on, so the "b" below "a" comes before the root's own
        // "b".
        Assert.Same(root.Children[1], Utility.SearchObjectInChildren(root, "b", 1));
        Assert.Same(grandchild, Utility.SearchObjectInChildren(root, "b", -1));
        Assert.Null(Utility.SearchObjectInChildren(root, "a", 0));
    }

    [Theory]
    [InlineData(960, 640, VekScreenHelper.SCREEN_RATIO.W3_H2, 1, 960)]
    [InlineData(1136, 640, VekScreenHelper.SCREEN_RATIO.W16_H9, 1, 1136)]
    [InlineData(1024, 768, VekScreenHelper.SCREEN_RATIO.W4_H3, .8889f, 853.3f)]
    public void Narrow_windows_get_bands_and_lose_them_again(
        int width, int height, VekScreenHelper.SCREEN_RATIO shape, float share, float units)
    {
        var world = new World(new() { Screen = new(width, height) });
        var camera = world.Add(InterfaceCamera.Create()).Get<Camera>()!;
        world.Step(.02f);
        CameraUtility.setupCamera();
        Assert.Equal((shape, 2), (VekScreenHelper.GetScreenRatio(), world.Cameras.Count));
        // A 4:3 window is narrower than 3:2, so the view takes 1.3333 / 1.5 = .8889 of the height.
        // The rest is split evenly, which puts the view at (1 - .8889) / 2 = .0556.
        Assert.Equal(share, camera.Viewport.W, 1e-3);
        Assert.Equal((1 - share) / 2, camera.Viewport.Y, 1e-3);
        Assert.Same(camera, Utility.CalcUiCameraScreenSize(out var seen, out var high));
        // The height is 640 units throughout and the width follows the window: 640 * 1024 / 768 =
        // 853.3.
        Assert.Equal((units, 640), (seen, high), (a, b) => Math.Abs(a.Item1 - b.Item1) < .1f && a.Item2 == b.Item2);
        world.Screen.Resize(1600, 800);
        world.Step(.02f);
        Assert.Equal(new Vector4(0, 0, 1, 1), camera.Viewport);
    }

    [Fact]
    public void Men_meet_the_boxes_of_their_part_and_those_for_all()
    {
        var layers = new Layers();
        GameLayers.SetUp(layers);
        Assert.True(layers.Meet(layers["(Cut Scene) Shooter"], GameLayers.Standard));
        Assert.True(layers.Meet(GameLayers.Shooter, GameLayers.Shooter));
        Assert.False(layers.Meet(GameLayers.Shooter, GameLayers.LastPasser));
        Assert.False(layers.Meet(GameLayers.Ball, GameLayers.Shooter));
    }
}
