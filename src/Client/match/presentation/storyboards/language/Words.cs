/*
 * Holds the words of one sentence or condition in a queue, and turns them into men, numbers,
 * places and names. Looking ahead leaves the queue alone, while the reading methods take a word
 * and throw a StoryboardException with the passage if it is missing or wrong.
 */
using System.Globalization;
using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>The words of a sentence, taken one by one.</summary>
internal sealed class Words(IEnumerable<string> words, Passage passage)
{
    private readonly Queue<string> left = new(words);

    public bool AreLeft => left.Count > 0;

    /// <summary>
    /// Empty at the end, so that callers can compare it without asking AreLeft first.
    /// </summary>
    public string Next => left.TryPeek(out var word) ? word : "";

    public bool IsPlaceNext => Next.Contains(',', StringComparison.Ordinal);

    public bool IsManNext => Next.Length == 1 && RoleLetters.RoleOf(Next[0]) is not null;

    public string Take(string wanted) => left.TryDequeue(out var word) ? word : throw passage.Refuse($"{wanted} is missing");

    /// <summary>Takes a word if it comes next.</summary>
    public bool Skip(string word) => Next == word && left.TryDequeue(out _);

    public Role Man() => IsManNext ? RoleLetters.RoleOf(Take("")[0])!.Value : throw Wrong(Take("a man"), "a man");

    public float Number() => Numbers(1, "a number")[0];

    public Vector2 Place()
    {
        // The word is kept before Numbers takes it, for the refusal. Y holds the z of the pitch,
        // and the limits themselves are outside: "60,0" is refused.
        var (word, place) = (Next, new Vector2(Numbers(2, "a place (x,z)")));
        return MathF.Abs(place.X) < 60 && MathF.Abs(place.Y) < 40 ? place : throw Wrong(word, "inside the boards");
    }

    public Vector3 Point() => new(Numbers(3, "a point (x,y,z)"));

    public T Name<T>(string wanted) where T : struct, Enum
    {
        var word = Take(wanted);
        // Enum.TryParse would also accept a number such as "3", so a name has to begin with a
        // letter.
        return char.IsLetter(word[0]) && Enum.TryParse<T>(word, ignoreCase: true, out var value) ? value : throw Wrong(word, wanted);
    }

    /// <summary>Reads things of one kind up to the end of the sentence, at least one.</summary>
    public List<T> Each<T>(Func<T> read)
    {
        // The reader must take at least one word each time, or the loop would never end.
        List<T> all = [read()];
        while (AreLeft) all.Add(read());
        return all;
    }

    public StoryboardException Wrong(string word, string wanted) => passage.Refuse($"\"{word}\" is not {wanted}");

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine, and infinity and NaN
    /// count as no number.
    /// </summary>
    public static float? NumberOf(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;

    private float[] Numbers(int count, string wanted)
    {
        var word = Take(wanted);
        // An empty part is no number, so "3,,4" and "3," are refused, as is a wrong count.
        float[] numbers = [.. word.Split(',').Select(part => NumberOf(part) ?? throw Wrong(word, wanted))];
        return numbers.Length == count ? numbers : throw Wrong(word, wanted);
    }
}
