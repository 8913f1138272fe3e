using Zel.Engine;

namespace Zel.Tests;

/// <summary>A world with all levels and templates of the game, one interface camera, and the hands of a player.</summary>
public sealed class GameStage
{
    public const float Frame = 1f / 60;

    public GameStage()
    {
        // What earlier tests have left would set the player's clock, greet him again, or send him to their servers.
        ClientState.Current = new();
        Preferences.Current = new();
        GameContent.Load();
        GameStateManager.BonusData = null;
        GameStateManager.IsNewStamp = false;
        World = new(new() { Catalogue = new(typeof(Theme).Assembly), Resources = GameContent.Resources });
        GameLayers.SetUp(World.Layers);
        World.Failed += (path, error) => Errors.Add($"{path}: {error.Message}");
        var camera = World.Add(InterfaceCamera.Create());
        camera.KeepAcrossLevels = true;
        Wait();
    }

    public World World { get; }

    /// <summary>What components let out.</summary>
    public List<string> Errors { get; } = [];

    public void Wait(float seconds = Frame)
    {
        for (var left = seconds; left > Frame / 2; left -= Frame) World.Step(Frame);
    }

    /// <summary>Clicks on the middle of a piece; false when something else lies in front of it.</summary>
    public bool Click(Component piece)
    {
        var place = piece.Object.Position;
        World.Input.Pointer = new(480 + place.X, 320 + place.Y);
        Wait();
        var isReached = World.Touches.Hovered == piece;
        World.Input.Press();
        Wait();
        World.Input.Release();
        Wait(3 * Frame);
        return isReached;
    }

    public void Press(Key key)
    {
        World.Input.PressKey(key);
        World.Input.ReleaseKey(key);
        Wait(3 * Frame);
    }

    /// <summary>Adds a button of the screen that counts its clicks.</summary>
    public Counted AddButton(float x = 0, float y = 250)
    {
        var counted = new Counted();
        counted.Button.Clicked = () => counted.Clicks++;
        World.Add(new("Screen button") { LocalPosition = new(x, y, 0), Components = { counted.Button } });
        Wait();
        return counted;
    }

    public sealed class Counted
    {
        public LabelButton Button { get; } = new() { Text = "Play", Size = new(120, 40) };
        public int Clicks { get; set; }
    }
}
