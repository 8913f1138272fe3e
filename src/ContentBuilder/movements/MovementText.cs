/*
 * Turns the text of movements into clips, one line at a time. A line's first word decides: a pose
 * is kept by name, a move adds a clip, a ball or hold adds a contact to the last clip, and a
 * number opens a timed line in it. Any other line carries on with the latest pose or timed line,
 * so the order of the text matters.
 */
using System.Globalization;

namespace Zel.ContentBuilder;

/// <summary>Reads the text of movements; its README tells the words.</summary>
internal static class MovementText
{
    /// <summary>
    /// So "knees 10" writes 10 to both kneeL and kneeR.
    /// </summary>
    private static readonly Dictionary<string, string> Both = new()
    {
        ["arms"] = "arm", ["hands"] = "hand", ["touches"] = "touch", ["wrists"] = "wrist", ["feet"] = "foot",
        ["pivots"] = "pivot", ["heels"] = "heel", ["knees"] = "knee", ["legs"] = "leg"
    };

    public static List<WrittenClip> Read(IEnumerable<string> text)
    {
        var poses = new Dictionary<string, Fields>();
        var clips = new List<WrittenClip>();
        Fields latest = [];
        foreach (var line in text)
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            switch (words[0])
            {
                case "pose":
                    Write(latest = poses[words[1]] = [], words.AsSpan(2), poses);
                    break;
                case "move" when words[2] == "mirrors":
                    // The copy shares its Lines and Contacts lists with the clip it names, of
                    // which exactly one must have been read already.
                    clips.Add(clips.Single(clip => clip.Name == words[3]) with { Name = words[1], IsMirrored = true });
                    break;
                case "move":
                    // Without this word the speed is 0, and Way then follows the "at" fields
                    // instead.
                    var speed = Array.IndexOf(words, "speed");
                    clips.Add(new WrittenClip(
                        words[1], Number(words[2]), words[3] == "loop", words.Contains("half"), false,
                        speed < 0 ? 0 : Number(words[speed + 1])));
                    break;
                case "ball" or "hold":
                    clips[^1].Contacts.Add(new WrittenContact(Number(words[1]), words[2], words[0] == "hold"));
                    break;
                default:
                    var isTimed = IsNumber(words[0]);
                    if (isTimed) clips[^1].Lines.Add(new WrittenLine(Number(words[0]), latest = []));
                    Write(latest, words.AsSpan(isTimed ? 1 : 0), poses);
                    break;
            }
        }
        return clips;
    }

    private static void Write(Fields fields, ReadOnlySpan<string> words, Dictionary<string, Fields> poses)
    {
        for (var i = 0; i < words.Length;)
        {
            var name = words[i++];
            var numbers = new List<float>();
            while (i < words.Length && IsNumber(words[i])) numbers.Add(Number(words[i++]));
            // A pose is copied as it stands now, so it must be written before its use; its name
            // goes before a field's.
            if (poses.TryGetValue(name, out var pose))
            {
                foreach (var (field, value) in pose) fields.Write(field, value);
            }
            else if (Both.TryGetValue(name, out var one))
            {
                fields.Write(one + "L", [.. numbers]);
                fields.Write(one + "R", [.. numbers]);
            }
            else
            {
                fields.Write(name, [.. numbers]);
            }
        }
    }

    /// <summary>
    /// Only the first character counts, so no pose or field name may start with a digit, a dot or a
    /// minus.
    /// </summary>
    private static bool IsNumber(string word) => "-.0123456789".Contains(word[0]);

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
