namespace Zel.Engine;

/// <summary>A piece that the keyboard can speak to.</summary>
public interface IFocusable : ITouchable
{
    /// <summary>Also called when <see cref="Focus.IsShown"/> changes.</summary>
    void OnFocus(bool hasIt);

    /// <summary>True when it used the key.</summary>
    bool OnKey(Key key, bool shift);

    void OnType(string text);
}

/// <summary>
/// Brings the keyboard to the interface. Tab goes through all that a click could reach, as the tree is written, and goes on near the
/// last piece when that has gone with its row, its panel or its window.
/// </summary>
public sealed class Focus
{
    /// <summary>In seconds. A finger that bounces on one key takes no longer, and whoever presses on purpose is slower.</summary>
    private const float DoublePressTime = .3f;

    private readonly World world;
    private readonly List<Key> leftOver = [];
    private double confirmedAt = double.NegativeInfinity;

    /// <summary>Who took the last Enter or Space, and when. A strong reference would keep a level that is gone in memory.</summary>
    private (WeakReference By, double At) taken = (new(null), double.NegativeInfinity);

    /// <summary>Who had the focus last, and who had it before a window came in front.</summary>
    private Stop? last, behind;

    /// <summary>The marked piece has gone, and no other has been chosen since.</summary>
    private bool isLost;

    internal Focus(World world)
    {
        this.world = world;
        // Who has just chosen a page from the menu wants to go on in the page.
        world.LevelLoaded += _ => last = behind = null;
    }

    public IFocusable? Current { get; private set; }

    /// <summary>The player moves about by keyboard, so the piece that has the focus should be marked.</summary>
    public bool IsShown { get; private set; }

    /// <summary>
    /// The Enter or Space of now came soon after another one. It may be the second half of a double press, and meant for what was there
    /// before.
    /// </summary>
    public bool IsEcho { get; private set; }

    /// <summary>The keys of this frame that the piece with the focus had no use for, and that nobody has taken yet.</summary>
    public IReadOnlyList<Key> LeftOver => leftOver;

    /// <summary>Takes a key that was left over, so that only one answers it; false when there is none.</summary>
    public bool Take(Key key) => leftOver.Remove(key);

    /// <summary>Takes the keys of both directions: -1 for each step back, 1 for each step on.</summary>
    public int TakeSteps(Key back, Key on) => leftOver.Count == 0 ? 0 : TakeAll(on) - TakeAll(back);

    /// <summary>
    /// Whether a piece may take the Enter or Space of now. The second half of a double press is meant for the one that took the first,
    /// unless another key came between.
    /// </summary>
    public bool Confirms(IFocusable piece)
    {
        if (piece != taken.By.Target && world.Time - taken.At < DoublePressTime) return false;
        taken = (new(piece), world.Time);
        return true;
    }

    /// <summary>Gives a piece the focus and marks it.</summary>
    public void Show(IFocusable? piece)
    {
        IsShown = true;
        if (piece is not null && piece == Current) Ask(piece, static p => p.OnFocus(true));
        else Set(piece);
    }

    /// <summary>Takes the focus back to whoever had it before something came in front, if the player moves about by keyboard.</summary>
    public void Return(IFocusable? piece)
    {
        Set(IsShown && piece is Component { IsWorking: true } ? piece : null);
        isLost = IsShown && Current is null;
    }

    /// <summary>
    /// All that Tab goes through. The level comes before what stands around every level, and there the newest first: a page that is
    /// kept before the menu. Rows come as they lie, and not as they joined their list.
    /// </summary>
    public IEnumerable<IFocusable> FindStops() => world.FindAll<IFocusable>()
        .Where(p => p is Component { IsWorking: true } && world.Touches.CanReach(p))
        .OrderBy(p => TurnOf(((Component)p).Object))
        .Select(Stop.At)
        .GroupBy(stop => stop.List ?? (object)stop.Piece)
        .SelectMany(rows => rows.OrderBy(stop => stop.Row))
        .Select(stop => stop.Piece);

    public void Set(IFocusable? piece)
    {
        isLost = false;
        if (piece == Current) return;
        var left = Current;
        Current = piece;
        if (piece is not null)
        {
            if (last?.Piece is Component { IsWorking: true } ? !world.Touches.CanReach(last.Piece) : last?.List is { IsWorking: true })
                behind = last;
            last = Stop.At(piece);
        }
        if (left is Component { IsAlive: true }) Ask(left, static p => p.OnFocus(false));
        if (piece == Current && piece is not null) Ask(piece, static p => p.OnFocus(true));
    }

    internal void Step()
    {
        leftOver.Clear();
        if (Current is Component { IsWorking: false }) Return(Current);
        if (isLost && (FindInPlace(last) ?? FindInPlace(behind)) is { } successor) Set(successor);
        var input = world.Input;
        if (input.IsPressed)
        {
            if (IsShown)
            {
                IsShown = isLost = false;
                if (Current is { } marked) Ask(marked, static p => p.OnFocus(true));
            }
            // Not who holds the press: a short click is over by now.
            if (world.Touches.Hovered != Current) Set(null);
        }
        if (input.Keys.Count == 0 && input.Text.Length == 0) return;
        // Something may have opened in front of it meanwhile.
        if (Current is { } covered && !world.Touches.CanReach(covered)) Set(null);
        var typed = 0;
        foreach (var (key, shift, place) in input.Keys)
        {
            Type(input.Text[typed..place]);
            typed = place;
            Press(key, shift);
        }
        Type(input.Text[typed..]);
    }

    private void Press(Key key, bool shift)
    {
        // A space that is written confirms nothing.
        if (key == Key.Enter || (key == Key.Space && Current is not TextInput))
        {
            IsEcho = world.Time - confirmedAt < TouchButton.DoubleClickTime;
            confirmedAt = world.Time;
        }
        else
        {
            taken.At = double.NegativeInfinity;
        }
        var isUsed = false;
        if (Current is { } asked) Ask(asked, p => isUsed = p.OnKey(key, shift));
        if (isUsed) return;
        if (key == Key.Tab) Show(Next(shift));
        else leftOver.Add(key);
    }

    private int TakeAll(Key key) => leftOver.RemoveAll(left => left == key);

    private void Type(string text)
    {
        if (text.Length > 0 && Current is { } writer) Ask(writer, p => p.OnType(text));
    }

    /// <summary>An error costs only this answer.</summary>
    private void Ask(IFocusable piece, Action<IFocusable> question)
    {
        try
        {
            question(piece);
        }
        catch (Exception error)
        {
            world.Report((Component)piece, error);
        }
    }

    private int TurnOf(SceneObject piece)
    {
        while (piece.Parent is { } parent) piece = parent;
        return piece.KeepAcrossLevels ? world.RootList.Count - world.RootList.IndexOf(piece) : 0;
    }

    private IFocusable? Next(bool backwards)
    {
        // What doesn't answer is passed over, but a button that has just been switched off keeps its place.
        var pieces = FindStops().Where(piece => piece == last?.Piece || piece is not TouchButton { controlIsEnabled: false }).ToList();
        if (backwards) pieces.Reverse();
        return pieces.Count == 0 ? null : After(last, pieces) ?? After(behind, pieces) ?? pieces[0];
    }

    /// <summary>
    /// The next one, or who has come to its row, or the first in the nearest surroundings that have any. What stands around every
    /// level is no such place: a dialog and the menu have nothing else in common.
    /// </summary>
    private static IFocusable? After(Stop? stop, List<IFocusable> pieces)
    {
        if (stop is null) return null;
        if (pieces.IndexOf(stop.Piece) is >= 0 and var index) return pieces[(index + 1) % pieces.Count];
        var rows = pieces.Where(near => stop.List is not null && Stop.At(near).List == stop.List);
        if (rows.MinBy(near => Math.Abs(Stop.At(near).Row - stop.Row)) is { } neighbour) return neighbour;
        for (var around = ((Component)stop.Piece).Object.Parent; around is { KeepAcrossLevels: false }; around = around.Parent)
            if (pieces.Find(near => IsIn(((Component)near).Object, around)) is { } found)
                return found;
        return null;
    }

    /// <summary>What stands now where a row had its piece, as soon as no window covers it: the list may have made all rows anew.</summary>
    private static TouchButton? FindInPlace(Stop? stop) =>
        stop?.List is { IsWorking: true } list ? list.FindNear(stop.Row, stop.Across) : null;

    private static bool IsIn(SceneObject? inner, SceneObject outer)
    {
        while (inner is not null && inner != outer) inner = inner.Parent;
        return inner is not null;
    }

    /// <summary>A piece and the row that it stood in: many a list makes all its rows anew when one of them has changed.</summary>
    private sealed record Stop(IFocusable Piece, ItemList? List, int Row, float Across)
    {
        public static Stop At(IFocusable piece)
        {
            var place = ((Component)piece).Object;
            var row = place.GetInParents<ListItem>();
            return new(piece, row?.List, row?.Index ?? 0, row?.List?.Across(place) ?? 0);
        }
    }
}
