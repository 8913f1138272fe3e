/*
 * Splits a storyboard's text into lines that each carry a condition, and has SentenceReader read
 * what stands between the semicolons. The condition is a state that runs down the text: "when"
 * replaces it, "always" clears it, and each new line takes the one in force.
 */
namespace Zel.Match.Directing;

/// <summary>A line of a storyboard: what happens together.</summary>
internal sealed record Line(Passage Passage, Condition Condition, List<Sentence> Sentences);

/// <summary>Reads the text of a storyboard into lines.</summary>
internal static class StoryboardReader
{
    public static List<Line> Read(string scene, string text)
    {
        var lines = new List<Line>();
        var condition = Condition.Always;
        // Tabs become spaces so that either can indent a continuation. An indented text joins the
        // last line and thereby its condition, but its sentences keep their own passage.
        foreach (var (index, whole) in text.ReplaceLineEndings("\n").Replace('\t', ' ').Split('\n').Index())
        {
            var (passage, written) = (new Passage(scene, index + 1), whole.Split('#')[0].TrimEnd());
            var words = new Words(written.Split(' ', StringSplitOptions.RemoveEmptyEntries), passage);
            if (written == "always") condition = Condition.Always;
            else if (words.Skip("when")) condition = ConditionOf(words);
            else if (written.StartsWith(' ') && lines.Count > 0) lines[^1].Sentences.AddRange(SentencesOf(written, passage));
            else if (written.Length > 0) lines.Add(new(passage, condition, [.. SentencesOf(written, passage)]));
        }
        return lines;
    }

    private static IEnumerable<Sentence> SentencesOf(string line, Passage passage) => line
        .Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        .SelectMany(sentence => SentenceReader.Read(sentence, passage));

    /// <summary>
    /// Endings add up as alternatives, while variants must all hold: "when goal saved direct not
    /// high" fits a goal or a save that is direct and not high. A bare "when" is refused, as the
    /// loop asks for one word at least.
    /// </summary>
    private static Condition ConditionOf(Words words)
    {
        var condition = Condition.Always;
        do
        {
            if (words.Skip("not")) condition = condition with { Without = condition.Without | words.Name<Variant>("a variant") };
            else if (!Enum.TryParse<Ending>(words.Next, ignoreCase: true, out _))
                condition = condition with { With = condition.With | words.Name<Variant>("an ending or a variant") };
            else condition = condition with { Endings = [.. condition.Endings, words.Name<Ending>("an ending")] };
        }
        while (words.AreLeft);
        return condition;
    }
}
