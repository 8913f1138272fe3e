using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// Keeps from the game the keys by which an input method makes a word in a text field, as it is done for Japanese: the window's library
/// reports them like all others. A letter that brings no text tells that a word is being made, and the next text that it is done. Also
/// where such a method only looks on, a letter's text comes a little after its key, and the keys behind it wait.
/// </summary>
internal sealed class UnfinishedWord(World world)
{
    /// <summary>In seconds: how long a letter's text can be on its way, and the word that Enter takes over.</summary>
    private const double LetterDelay = .08, WordDelay = .3;

    /// <summary>While a slow frame is drawn nobody looks, and nothing can arrive.</summary>
    private const double LongestLook = .01;

    /// <summary>What happened to a key. One that writes has no <see cref="Zel.Engine.Key"/>: its text, or word, is still to come.</summary>
    private readonly record struct Deed(double Time, Key? Key, bool Shift = false, bool IsRelease = false, bool BeginsWord = false);

    private readonly Queue<Deed> waiting = [];
    private readonly HashSet<Key> used = [];
    private double now, textAt = -1, wordAt = -1;

    /// <summary>How many keys have gone into the word; 0 without one.</summary>
    private int letters;

    /// <summary>Other signs are proposed for the letters: Backspace and Escape first lead back to these.</summary>
    private bool isConverted;

    /// <summary>Not for an accent, which has no text of its own.</summary>
    /// <param name="sign">what stands on the key in America</param>
    /// <param name="isAlt">Alt or AltGr is held, which no word is made with</param>
    public void AddLetter(char sign, bool isAlt = false)
    {
        // In a word a number can also choose one of the proposals.
        if (char.IsAsciiDigit(sign) && letters > 0) letters++;
        // Neither the space nor the numbers' block begins one, nor the key left of the 1, which switches Japanese on and off.
        else waiting.Enqueue(new(now, null, BeginsWord: !isAlt && sign is > ' ' and <= '~' and not '`'));
    }

    public void AddText(int sign)
    {
        if (IsEastAsian(sign))
        {
            // The other signs of a word come with its first.
            if (wordAt == now) return;
            wordAt = now;
            // No key has such a sign, so it ends a word. That was taken over by Enter, or by the first letter of the next one.
            if (waiting.Any(deed => deed.Key == Key.Enter))
                while (waiting.Dequeue().Key != Key.Enter) { }
            else
                while (waiting.Count(deed => deed.Key is null) > 1) waiting.Dequeue();
            letters = 0;
            return;
        }
        if (letters > 0 && waiting.TryPeek(out var first) && first.Key == Key.Enter) waiting.Dequeue();
        (letters, textAt) = (0, now);
        if (waiting.TryPeek(out var deed) && deed.Key is null) waiting.Dequeue();
        HandOn();
    }

    public void Press(Key key, bool shift) => Add(new(now, key, shift));

    public void Release(Key key) => Add(new(now, key, IsRelease: true));

    /// <summary>To be called at the end of each look.</summary>
    /// <param name="elapsed">the seconds since the last one</param>
    public void Look(double elapsed)
    {
        now += Math.Min(elapsed, LongestLook);
        ForgetLeftField();
        HandOn();
    }

    private static bool IsEastAsian(int sign) => sign >= 0x2E80;

    private void Add(Deed deed)
    {
        ForgetLeftField();
        waiting.Enqueue(deed);
        HandOn();
    }

    /// <summary>Elsewhere nobody writes, and an Enter that still waits would press another button than the player saw.</summary>
    private void ForgetLeftField()
    {
        if (world.Focus.Current is TextInput) return;
        waiting.Clear();
        letters = 0;
    }

    private void HandOn()
    {
        while (waiting.TryPeek(out var next) && !CanChange(next))
        {
            waiting.Dequeue();
            if (next.Key is not { } key)
            {
                // What was pressed before a text has become a part of it: a sign can be composed of several keys.
                if (next.BeginsWord && next.Time > textAt) (letters, isConverted) = (letters + 1, false);
            }
            else if (next.IsRelease)
            {
                if (!used.Remove(key)) world.Input.ReleaseKey(key);
            }
            else if (IsForWord(key)) Use(key);
            else
            {
                // An Enter that has brought no text found no word.
                if (key == Key.Enter) letters = 0;
                world.Input.PressKey(key, next.Shift);
            }
        }
    }

    /// <summary>A text may still come that tells what it was for.</summary>
    private bool CanChange(Deed deed) =>
        // In slow frames one text arrives after the other.
        deed.Key is null ? now - Math.Max(deed.Time, textAt) < LetterDelay
        : deed is { Key: Key.Enter, IsRelease: false } && letters > 0 && now - deed.Time < WordDelay;

    private bool IsForWord(Key key) =>
        letters > 0 && key is not (Key.Enter or Key.Copy or Key.Cut or Key.Paste or Key.SelectAll or Key.Undo);

    private void Use(Key key)
    {
        used.Add(key);
        var leadsBack = key is Key.Backspace or Key.Escape;
        // Nobody tells how many signs the letters have become: at most one each.
        if (leadsBack && !isConverted) letters = key == Key.Escape ? 0 : letters - 1;
        isConverted = !leadsBack;
    }
}
