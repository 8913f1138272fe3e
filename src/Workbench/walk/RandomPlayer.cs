using System.Numerics;
using Zel.Engine;
using Zel.Home;
using Zel.Workbench.Journeys;

namespace Zel.Workbench;

/// <summary>
/// Plays without a plan, and so finds the road that nobody thought of. He knows no screen: he takes what the pointer reaches, and
/// likes best what he has tried least. The same seed takes him the same way.
/// </summary>
public sealed class RandomPlayer
{
    /// <summary>How often he acts again before the screen has come to rest.</summary>
    private const double Haste = .15;

    /// <summary>So many controls bore him, as he has just used them.</summary>
    private const int Memory = 4;

    /// <summary>In deeds. Looking takes a second.</summary>
    private const int LookEvery = 40;

    private const string SignOut = "C_LOGIN_BUTTON_LOGOUT";

    private static readonly string[] words =
    [
        "Harbour Lights", "Old Mill", "7", "0", "99999999999", "-1", " ", "WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW", "Zoë 蹴球",
        "O'Neil & \"Sons\"", "{0}{1}", "<color=red>x", "MERRWBAY2", "Halftime45",
    ];

    private static readonly Key[] keys =
        [Key.Tab, Key.Tab, Key.Enter, Key.Space, Key.Left, Key.Right, Key.Up, Key.Down, Key.PageDown, Key.Home, Key.End, Key.Backspace];

    private readonly Random dice;
    private readonly Deed[] deeds;
    private readonly Dictionary<string, int> tried = [];
    private readonly List<string> diary = [];

    /// <summary>Without them he would never press the OK that he has seen a hundred times.</summary>
    private readonly Queue<string> recent = [];

    private GameClient game;
    private WalkWatch watch;
    private int deedsWithoutLine;

    public RandomPlayer(GameClient game, int seed)
    {
        (this.game, dice, watch) = (game, new(seed), new(game));
        deeds =
        [
            new(140, Click), new(16, Escape), new(16, PressKey), new(8, Drag), new(8, TurnWheel), new(6, TapAnywhere), new(6, LoseLine),
            new(2, LetTimePass), new(1, StartAgain),
        ];
    }

    /// <summary>The levels that he has been to.</summary>
    public SortedSet<string> Levels { get; } = [];

    public IReadOnlyList<string> Diary => diary;

    /// <summary>He never signs out, which would cost him the club that he was given.</summary>
    public bool KeepsClub { get; init; }

    private World World => game.World;

    /// <summary>A walk as a journey that begins at a level.</summary>
    public static Journey From(string level, int seed, int count)
    {
        var way = Journey.To(level);
        return way with { Name = $"walk {seed} from {level}", Play = Play };

        void Play(GameClient game)
        {
            game.Open(level);
            // The form would hold him for hundreds of deeds. Whoever begins with the lessons fills it in himself.
            if (level == GameClient.Founding)
            {
                game.FoundClub();
                game.ReadNotices();
            }
            var player = new RandomPlayer(game, seed) { KeepsClub = !way.IsNewcomer };
            player.Walk(count);
            Console.WriteLine($"walk {seed}: {count} deeds, {player.tried.Count} controls, through {string.Join(", ", player.Levels)}");
        }
    }

    /// <exception cref="JourneyFailure">Something went wrong; the message ends with what he did last.</exception>
    public void Walk(int count)
    {
        try
        {
            Sit();
            while (diary.Count < count)
            {
                Levels.Add(World.Level);
                if (--deedsWithoutLine == 0) game.MendLine();
                deeds.Draw(deed => deed.Weight, dice)!.Do();
                if (diary.Count % LookEvery == 0) watch.LookAtWindow();
                if (dice.NextDouble() < Haste) game.Wait(dice.NextSingle() / 5);
                else watch.LetRest(hasLine: deedsWithoutLine <= 0);
            }
        }
        catch (JourneyFailure failure)
        {
            throw new JourneyFailure(failure.Message + Recall(12));
        }
    }

    private void Sit()
    {
        game.History = () => Recall(3);
        watch.LetRest(hasLine: true);
    }

    private string Recall(int count) => string.Concat(diary.TakeLast(count).Select(deed => $"\n{deed}"));

    private void Note(string deed) => diary.Add($"{diary.Count + 1,5} {World.Level}: {deed}");

    private void Click()
    {
        if (Pick(piece => piece is not (ScreenMask or ItemList or TouchButton { controlIsEnabled: false })) is not var (piece, pixel))
        {
            TapAnywhere();
            return;
        }
        var name = NameOf(piece);
        tried[name] = tried.GetValueOrDefault(name) + 1;
        recent.Enqueue(name);
        if (recent.Count > Memory) recent.Dequeue();
        var text = piece is TextInput ? dice.GetItems(words, 1)[0] : null;
        Note(text == null ? $"click {name}" : $"type \"{text}\" into {name}");
        game.Tap(pixel);
        if (text == null) return;
        if (dice.Next(3) > 0) game.PressKey(Key.SelectAll);
        game.Write(text);
    }

    private void Escape() => Press(Key.Escape);

    private void PressKey() => Press(dice.GetItems(keys, 1)[0]);

    private void Press(Key key)
    {
        Note($"press {key}");
        game.PressKey(key);
    }

    private void Drag()
    {
        if (World.Find<SwapHint>() is { } hint)
        {
            // Nothing else would ever lead out of that lesson.
            Note("drag as the lesson shows");
            Pupil.Follow(game, hint);
            return;
        }
        var from = Pick(_ => true)?.Pixel ?? AnyPixel();
        var to = Pick(_ => dice.Next(2) == 0)?.Pixel ?? AnyPixel();
        Note($"drag from {Describe(from)} to {Describe(to)}");
        game.Drag(from, to);
    }

    private void TurnWheel()
    {
        var pixel = Pick(piece => ((Component)piece).Object.GetInParents<IWheelTaker>() != null)?.Pixel ?? AnyPixel();
        var notches = dice.Next(-12, 8);
        Note($"turn the wheel by {notches} at {Describe(pixel)}");
        World.Input.Pointer = pixel;
        World.Input.Turn(notches);
        game.Step();
    }

    private void TapAnywhere()
    {
        var pixel = AnyPixel();
        Note($"click at {Describe(pixel)}");
        game.Tap(pixel);
    }

    /// <summary>For a few deeds the requests get lost, or their replies, or the server dies over one.</summary>
    private void LoseLine()
    {
        deedsWithoutLine = dice.Next(2, 6);
        var mishap = dice.Next(3);
        (game.Wire.IsDead, game.Wire.BreakAfter, game.Wire.Broke) = (mishap == 0, dice.Next(3), null);
        if (mishap == 2) game.KillServerAtBreaks();
        Note(mishap switch
        {
            0 => "lose the line",
            1 => $"lose the replies after {game.Wire.BreakAfter} more",
            _ => $"let the server die after {game.Wire.BreakAfter} more requests",
        });
    }

    /// <summary>From some minutes to a day: cups, visits, draws and trades go by the clock.</summary>
    private void LetTimePass()
    {
        var time = TimeSpan.FromMinutes(Math.Round(Math.Exp(1 + 6.3 * dice.NextDouble())));
        Note($"let {time} pass");
        game.Leap(time);
    }

    /// <summary>Ends the game in the middle of whatever it does.</summary>
    private void StartAgain()
    {
        Note("end the game and start it again");
        game.MendLine();
        game = game.Restart();
        (watch, deedsWithoutLine) = (new(game), 0);
        Sit();
    }

    /// <summary>The rows of a list count as one control, or he would never leave it.</summary>
    private (ITouchable Piece, Vector2 Pixel)? Pick(Func<ITouchable, bool> isMeant)
    {
        var controls = World.FindAll<ITouchable>().Where(piece => piece is Component { IsWorking: true } && isMeant(piece))
            .Where(piece => !(KeepsClub && piece is LabelButton { textId: SignOut }))
            .Select(piece => (Piece: piece, Pixel: ControlFaults.FindPixel(World, piece)))
            .Where(control => control.Pixel != null)
            .GroupBy(control => NameOf(control.Piece)).ToList();
        if (controls.Count == 0) return null;
        var least = controls.Min(control => tried.GetValueOrDefault(control.Key));
        var alike = controls.Draw(control => 1 + (recent.Contains(control.Key) ? 0 : GetCharm(control.Key)), dice)!.ToList();
        var (chosen, pixel) = alike[dice.Next(alike.Count)];
        return (chosen, pixel!.Value);

        int GetCharm(string name) => 64 >> Math.Min(2 * (tried.GetValueOrDefault(name) - least), 8);
    }

    private static string NameOf(ITouchable piece) => $"{((Component)piece).Object.Path} {(piece as LabelButton)?.textId}".TrimEnd();

    private Vector2 AnyPixel() => new(dice.Next(World.Screen.Width), dice.Next(World.Screen.Height));

    /// <summary>As in a picture: from the upper left corner.</summary>
    private string Describe(Vector2 pixel) => $"{pixel.X:0},{World.Screen.Height - pixel.Y:0}";

    private sealed record Deed(int Weight, Action Do);
}
