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

/// <summary>Brings the keyboard to the interface. Tab goes through all that a click could reach, as the tree is written.</summary>
public sealed class Focus
{
    private readonly World world;

    internal Focus(World world) => this.world = world;

    public IFocusable? Current { get; private set; }

    /// <summary>The player moves about by keyboard, so the piece that has the focus should be marked.</summary>
    public bool IsShown { get; private set; }

    public void Set(IFocusable? piece)
    {
        if (piece == Current) return;
        var left = Current;
        Current = piece;
        if (left is Component { IsAlive: true }) Ask(left, static p => p.OnFocus(false));
        if (piece == Current && piece is not null) Ask(piece, static p => p.OnFocus(true));
    }

    internal void Step()
    {
        if (Current is Component { IsWorking: false }) Set(null);
        var input = world.Input;
        if (input.IsPressed)
        {
            if (IsShown)
            {
                IsShown = false;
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
        var isUsed = false;
        if (Current is { } asked) Ask(asked, p => isUsed = p.OnKey(key, shift));
        if (isUsed || key != Key.Tab) return;
        IsShown = true;
        Set(Next(shift));
    }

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

    private IFocusable? Next(bool backwards)
    {
        var pieces = world.FindAll<IFocusable>().Where(p => p is Component { IsWorking: true } && world.Touches.CanReach(p)).ToList();
        if (backwards) pieces.Reverse();
        var index = Current is null ? -1 : pieces.IndexOf(Current);
        return pieces.Count == 0 ? null : pieces[(index + 1) % pieces.Count];
    }
}
