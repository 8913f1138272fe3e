using System.Numerics;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>What a journey does besides pressing buttons.</summary>
public sealed partial class GameClient
{
    private readonly Bench? bench;
    private readonly Inspector inspector = new();

    /// <summary>Tells how the player came here, where no written journey does.</summary>
    internal Func<string> History { get; set; } = () => "";

    /// <summary>Goes to a level from wherever the player is, by its entrance if it has one, and waits until it rests.</summary>
    public void Open(string level)
    {
        Journey.To(level).Play(this);
        Rest();
    }

    /// <summary>The same without an entrance: signs in if need be, and goes to the level as the menu would.</summary>
    public void Enter(string level)
    {
        if (!GameStateManager.IsInGame) SignIn();
        var scenes = Enum.GetValues<GameScene>().Where(scene => scene.GetLabel().Equals(level, StringComparison.OrdinalIgnoreCase));
        if (scenes.ToArray() is [var scene]) GameStateManager.GotoScene(scene);
        else GameStateManager.LoadLevelAndEffect(level);
        Step();
    }

    /// <summary>Keeps a picture of the screen when it has come to rest, if there is a window.</summary>
    /// <param name="atRest">False for a moment of something that moves.</param>
    public void Picture(string name, bool atRest = true)
    {
        if (atRest) Rest();
        Expect(Venue.Keep(World, name), $"something to be seen in the picture \"{name}\"");
    }

    /// <summary>Ends the game, lets time pass for it and the server, and starts it again. Go on with the game that comes back.</summary>
    public GameClient ComeBack(TimeSpan later)
    {
        bench!.Pass(later);
        return bench.StartAgain(Venue);
    }

    /// <summary>Ends the game, and starts it on a device without a club. Go on with the game that comes back.</summary>
    public GameClient GoToNewDevice() => bench!.StartAsNewcomer(Venue);

    /// <summary>The same on the device on which the seasoned club began.</summary>
    public GameClient GoToFirstDevice() => bench!.StartGame(Venue);

    /// <summary>Kills the game and starts it again, while the server runs on. Go on with the game that comes back.</summary>
    public GameClient Restart() => bench!.StartAgain(Venue);

    /// <summary>Brings another player to the server, with the game in a program of his own.</summary>
    public Companion Invite(string name) => bench!.Invite(name);

    /// <summary>Lets time pass at once for the server and for the game, which stays where it is.</summary>
    public void Leap(TimeSpan later)
    {
        Wire.WaitForReplies();
        bench!.Leap(later);
    }

    /// <summary>The same until the clocks show a date and time. They may be changed meanwhile.</summary>
    public void LeapTo(DateTime shown) => Leap(shown.ToUniversalTime() - ClientState.Current.Now.ToUniversalTime());

    /// <summary>Copies the server's world into a folder.</summary>
    public void KeepWorld(string folder)
    {
        Wire.WaitForReplies();
        bench!.KeepWorld(folder);
    }

    /// <summary>Does something while the server is dead. The game runs on, and finds a new server afterwards.</summary>
    public void WithoutServer(Action play)
    {
        Wire.WaitForReplies();
        bench!.WithoutServer(play);
    }

    /// <summary>From now on the line breaks because the server is killed, between its work and its answer.</summary>
    public void KillServerAtBreaks() => Wire.Broke = bench!.KillServer;

    /// <summary>Makes the line sound again, and the server run.</summary>
    public void MendLine()
    {
        (Wire.BreakAfter, Wire.IsDead) = (null, false);
        bench?.ReviveServer();
    }

    /// <summary>The line comes back while the player reads that it is gone.</summary>
    public void RegainLine()
    {
        WaitFor("word of the lost line", () => Dialog == TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"));
        MendLine();
        Wire.BreakAt = null;
        CloseDialog();
    }

    /// <summary>Whether a text that holds some words stands on the screen.</summary>
    public bool Shows(string words) =>
        new Sight(World).Texts.Exists(text => text.Words.Contains(words, StringComparison.OrdinalIgnoreCase));

    /// <summary>Clicks with the pointer on a button that has no text key, found by its object's name or the end of its path.</summary>
    public void Click(string path, int number = 0) =>
        Click<TouchButton>(button => $"/{button.Object.Path}".EndsWith($"/{path}", StringComparison.Ordinal), number, path);

    /// <summary>Clicks on one of the pieces of a kind that can be reached, as soon as there is one.</summary>
    public void Click<T>(Func<T, bool>? isMeant = null, int number = 0, string? what = null) where T : Component, ITouchable
    {
        Settle();
        T? piece = null;
        WaitFor($"something to click on, {what ?? typeof(T).Name},", () => null != (piece = World.FindAll<T>()
            .Where(one => (isMeant?.Invoke(one) ?? true) && World.Touches.CanReach(one)).ElementAtOrDefault(number)));
        Tap(World.Touches.PixelOf(piece!.Object)!.Value);
    }

    /// <summary>Moves the held pointer between two pixels, y up, and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        const int Frames = 18;
        World.Input.Pointer = from;
        World.Input.Press();
        for (var frame = 0; frame <= Frames; frame++)
        {
            World.Input.Pointer = Vector2.Lerp(from, to, (float)frame / Frames);
            Step();
        }
        World.Input.Release();
        Step();
    }

    /// <summary>Types into whatever has the focus.</summary>
    public void Write(string text)
    {
        inspector.NoteTyped(text);
        World.Input.Type(text);
        Step();
    }

    private protected override void OnLook(Sight sight)
    {
        if (!Venue.IsInspected) return;
        var findings = inspector.Inspect(sight);
        if (findings.Count > 0) Venue.Report(World, string.Join('\n', findings.Select(finding => $"{World.Level}: {finding}")) + History());
    }

    /// <summary>Errors of the log end a journey, and no browser opens in the middle of one.</summary>
    private void Listen()
    {
        Pictures.Missed = inspector.NoteMissed;
        WebPage.OpenAddress = _ => { };
        Debug.Listener = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal)) NoteError(line);
        };
    }

    /// <summary>On the bench the player looks before he acts, so that every screen comes to rest.</summary>
    private void Settle()
    {
        if (bench != null) Rest();
    }
}
