/*
 * Holds the inspector to one fault for every spoiled scene, and to none for a scene of things that
 * only look like faults. A delegate builds each scene's pieces, which are laid before a 400 by 200
 * panel in a fresh stepped game and inspected after one step. The check for picture content needs
 * no game: it draws straight into a bitmap.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>A sound screen, spoiled in one way at a time.</summary>
public sealed class InspectorTests
{
    /// <summary>
    /// Each key serves twice, as the name of a theory case and as words that the reported reason
    /// must contain, so rewording a reason breaks its case. The values are delegates so that the
    /// pieces are made only when Inspect calls them, after it has loaded the game content.
    /// </summary>
    private static readonly Dictionary<string, Func<SceneObject[]>> spoiled = new()
    {
        ["shows the text key"] = () => [Text("Buy C_SHOP_TITLE")],
        ["nothing filled in"] = () => [Text("You get {0:N0} points")],
        ["markup \"<color=red>"] = () => [Text("<color=red>Late</color>")],
        ["markup \"[fontSize"] = () => [Text("[fontSize:20]Late")],
        ["no font draws"] = () => [Text("FC 한")],
        ["is cut off"] = () => [At(0, 0, new TextDrawing { Text = "Much too long for its box", Size = new(60, 20), MaxLines = 1 })],
        ["is cut by the edge"] = () =>
            [new("Clip") { Components = { new ClipArea { Size = new(30) } }, Children = { Text("Half of it") } }],
        ["leaves its panel"] = () => [Text("Over the edge", x: 180)],
        ["leaves the canvas"] = () => [Text("Over the edge", x: 560)],
        ["lies on"] = () => [Text("One"), Text("Other", x: 10)],
        ["has no picture"] = () => [At(0, 0, new Picture { Size = new(40) })],
        ["missing picture \"nowhere\""] = () => [At(0, 0, new NamedPicture { Picture = new("nowhere") })],
        ["is dead"] = () =>
            [At(0, 0, new TouchButton { Size = new(40), scriptWithMethodToInvoke = new Camera(), methodToInvoke = "Opne" })],
        ["not by the keyboard"] = () => [At(0, 0, new TouchButton { Size = new(200, 40) }), At(0, -5, new TouchButton { Size = new(20) })],
    };

    public static TheoryData<string> Faults => [.. spoiled.Keys];

    [Theory]
    [MemberData(nameof(Faults))]
    public void Names_the_object_and_what_is_wrong_with_it(string reason)
    {
        // Single fails on a second fault as it does on none, so a new entry must be sound in every
        // respect but its own.
        var fault = Assert.Single(Inspect(spoiled[reason]));
        Assert.Contains(reason, fault.Reason);
        Assert.StartsWith("Screen/", fault.Where);
    }

    /// <summary>
    /// These are near misses of the spoiled scenes. The smaller z is in front, so the panel at -10
    /// covers the first text, and the text at -11 lies on that panel. The shortened name carries
    /// Abridged, and the pieces at -300 and 300 stand beside the panel instead of crossing its
    /// edge.
    /// </summary>
    [Fact]
    public void Lets_be_what_is_meant() => Assert.Empty(Inspect(() =>
    [
        Text("Zoë 蹴球, 4-4-2 <3"),
        At(0, -10, new Panel { Size = new(300, 60) }),
        At(0, -11, new TextDrawing { Text = "A window in front" }),
        At(-300, 0, new TextDrawing { Text = "A name that somebody chose", Size = new(60, 20), MaxLines = 1 }, new Abridged()),
        At(300, 0, new TouchButton { Size = new(40) }),
    ]));

    [Theory]
    [InlineData(1, false)]
    [InlineData(12, true)]
    public void A_picture_of_bars_and_a_lone_mark_has_no_content(int marks, bool hasContent)
    {
        using var picture = new SKBitmap(1280, 720);
        using var canvas = new SKCanvas(picture);
        using var white = new SKPaint { Color = SKColors.White };
        canvas.Clear(SKColors.DarkSlateGray);
        // The row of 32 dots is there in both cases, so only the marks at mid-height can tip the
        // answer. Twelve of them end at x = 100 + 90 * 11 = 1090, within the width of 1280.
        for (var x = 0; x < picture.Width; x += 40) canvas.DrawCircle(x, 680, 12, white);
        for (var mark = 0; mark < marks; mark++) canvas.DrawCircle(100 + 90 * mark, 360, 24, white);
        Assert.Equal(hasContent, PictureContent.IsIn(picture));
    }

    private static List<Fault> Inspect(Func<SceneObject[]> build)
    {
        GameContent.Load();
        var game = new SteppedGame(new());
        game.World.Add(InterfaceCamera.Create());
        var screen = new SceneObject("Screen") { Children = { At(0, 5, new Panel { Size = new(400, 200) }) } };
        foreach (var piece in build()) screen.Children.Add(piece);
        // The layer comes from the interface camera, which must be in the world by now, and it
        // reaches only children that have already been added.
        screen.SetLayerRecursively(Utility.GetUiCamera()!.Object.Layer);
        game.World.Add(screen);
        game.Step();
        return new Inspector().Inspect(game.World);
    }

    private static SceneObject Text(string words, float x = 0) => At(x, 0, new TextDrawing { Text = words });

    private static SceneObject At(float x, float z, params Component[] components)
    {
        var place = new SceneObject("Piece") { LocalPosition = new Vector3(x, 0, z) };
        foreach (var component in components) place.Add(component);
        return place;
    }
}
