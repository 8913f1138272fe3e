/*
 * Turns the text of one sentence into Sentence records. Read first takes out the words that tell
 * when, then goes by the first word: a man's letter leads to AboutMen, anything else is looked up
 * among the keywords. The readers take words from one shared queue, so their order of calls is the
 * grammar, and whatever they leave behind is refused. One text can give several sentences, one for
 * each man it names, and they share passage, delay and share.
 */
using System.Numerics;
using Zel.PlayerAvatar;
using static Zel.Match.Directing.Sentence;

namespace Zel.Match.Directing;

/// <summary>Reads what stands between two semicolons.</summary>
internal static class SentenceReader
{
    /// <summary>
    /// The first word is gone when these run, and case matters. Where Each is used the sentence
    /// goes on to its last word: "start S 3,4 s K 1,2" gives three starts, and that of s has a null
    /// place.
    /// </summary>
    private static readonly Dictionary<string, Func<Words, IEnumerable<Sentence>>> keywords = new()
    {
        ["start"] = words => words.Each(() => new Start(words.Man(), words.IsPlaceNext ? words.Place() : null)),
        ["ball"] = words => [new BallAt(words.Place())],
        ["defends"] = words => words.Each(() => new Defends(words.Man())),
        ["swap"] = words => [new Swap(words.Man(), words.Man())],
        ["wait"] = words => [new Pause(words.Number())],
        ["end"] = words => [new End(words.Number())],
        ["say"] = words => [new Say((CutScene.Commentary)(int)words.Number())],
        ["boards"] = words => words.Each(() => new AbilityBoard(words.Man(), words.Name<SceneBox.parameterType>("an ability"))),
        ["counter"] = words => [new Counter(words.Name<FinishPattern.AttackingProcess>("a stage of an attack"))],
        ["skills"] = words => words.Skip("none") ? [new Skills(null)] : words.Each(() => SkillsOf(words)),
        ["whistle"] = _ => [new Sentence.Sound(SceneSounds.Whistle)],
        ["camera"] = words => [ViewOf(words)],
    };

    /// <summary>
    /// Each takes what follows its word and returns a changed copy, so of two words for the same
    /// thing the later wins. After "at" a comma decides: "at 3,4" is a place, "at 6" a speed.
    /// </summary>
    private static readonly Dictionary<string, Func<Words, Manner, Manner>> manners = new()
    {
        ["to"] = (words, manner) => manner with { Way = Way(words) },
        ["at"] = (words, manner) => words.IsPlaceNext ? manner with { Place = words.Place() } : manner with { Speed = Positive(words) },
        ["from"] = (words, manner) => manner with { From = words.Place() },
        ["facing"] = (words, manner) => manner with { Facing = words.Place() },
        ["in"] = (words, manner) => manner with { Seconds = Positive(words) },
        ["for"] = (words, manner) => manner with { Seconds = Positive(words) },
        ["curl"] = (words, manner) => manner with { Curl = words.Number() },
        ["low"] = (_, manner) => manner with { IsHigh = false },
        ["high"] = (_, manner) => manner with { IsHigh = true },
        ["left"] = (_, manner) => manner with { Corner = 1 },
        ["middle"] = (_, manner) => manner with { Corner = 0 },
        ["right"] = (_, manner) => manner with { Corner = -1 },
        ["left-footed"] = (_, manner) => manner with { IsLeftFooted = true },
        ["right-footed"] = (_, manner) => manner with { IsLeftFooted = false },
        ["running"] = (_, manner) => manner with { IsRunning = true },
        ["standing"] = (_, manner) => manner with { IsRunning = false },
    };

    /// <summary>
    /// Looked up only after "camera", so T and B are views here although they are also letters of
    /// roles.
    /// </summary>
    private static readonly Dictionary<string, ViewKind> views =
        new() { ["T"] = ViewKind.Track, ["W"] = ViewKind.Wide, ["B"] = ViewKind.Finish };

    public static List<Sentence> Read(string text, Passage passage)
    {
        var all = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        // Both timings must be out before the queue is made, since they may stand anywhere and no
        // reader knows them. "+.5" gives a delay of .5, and "50%" gives 50, which becomes a share
        // of .5 below.
        var delay = Timing(all, word => word[0] is '+' or '-' ? word : "");
        var share = Timing(all, word => word[^1] == '%' ? word[..^1] : "");
        var words = new Words(all, passage);
        // A sentence that held nothing but a timing has an empty next word, which is no keyword,
        // and is refused here.
        var sentences = words.IsManNext ? AboutMen(words)
            : keywords.TryGetValue(words.Next, out var read) && words.Skip(words.Next) ? read(words)
            : throw words.Wrong(words.Next, "a word that a sentence begins with");
        // This check holds because the readers take all their words before they return, even where
        // they return a Select that hasn't run yet. A reader that took words lazily would break
        // it.
        if (words.AreLeft) throw words.Wrong(words.Next, "expected here");
        return [.. sentences.Select(sentence => sentence with { Passage = passage, Delay = delay, Share = share / 100 })];
    }

    /// <summary>Takes out a word that tells when, wherever it stands.</summary>
    private static float Timing(List<string> words, Func<string, string> numberIn)
    {
        foreach (var (i, word) in words.Index())
        {
            // A place such as "-7,0" also begins with a sign but doesn't parse as one number, so
            // it stays. The number after "curl" may have a sign of its own and is passed over.
            if (Words.NumberOf(numberIn(word)) is not { } number || i > 0 && words[i - 1] == "curl") continue;
            // Changing the list inside its own loop works only because the method returns at once.
            // A second timing of the same kind stays among the words.
            words.RemoveAt(i);
            return number;
        }
        return 0;
    }

    private static IEnumerable<Sentence> AboutMen(Words words)
    {
        var men = new List<Role>();
        while (words.IsManNext) men.Add(words.Man());
        var word = words.Take("a verb");
        // Only one man can play the ball. With two or more the verbs of the ball aren't looked up,
        // so "A B passes" ends as a wrong verb.
        if (men is [var player] && Verb.All.TryGetValue(word, out var verb)) return [new Play(player, verb, MannerOf(words))];
        // Of several men one says "jump", of one "jumps".
        var singular = men.Count == 1 || word.EndsWith('s') && word != "press" ? word : word == "press" ? "presses" : word + "s";
        if (Enum.TryParse<Duty>(singular, ignoreCase: true, out var duty))
        {
            // Read once, before the Select, so that all the men get the same opponent. Supporting
            // and waiting name nobody; the other duties are refused without a man.
            Role? other = duty is Duty.Supports or Duty.Waits ? null : words.Man();
            return men.Select(man => new Order(man, duty, other));
        }
        if (!Enum.TryParse<DeedKind>(singular, ignoreCase: true, out var kind)) throw words.Wrong(word, "a verb");
        // The clip has to be taken first, as it stands right after the verb and the words of
        // manner follow it.
        var (clip, manner) = (kind == DeedKind.Plays ? ClipOf(words) : default, MannerOf(words));
        return men.Select(man => new Deed(man, kind, manner, clip));
    }

    private static Manner MannerOf(Words words)
    {
        // Stops at the first word that isn't a manner and leaves it for Read to refuse.
        var manner = new Manner();
        while (manners.TryGetValue(words.Next, out var read) && words.Skip(words.Next)) manner = read(words, manner);
        return manner;
    }

    private static Vector2[] Way(Words words)
    {
        List<Vector2> way = [words.Place()];
        while (words.IsPlaceNext) way.Add(words.Place());
        return [.. way];
    }

    /// <summary>
    /// The word is looked at before Number takes it, so that the refusal can quote it. Zero is
    /// refused too.
    /// </summary>
    private static float Positive(Words words) => words.Next is var word && words.Number() is > 0 and var number
        ? number : throw words.Wrong(word, "above 0");

    private static AnimationId ClipOf(Words words) =>
        words.Take("a clip") is var name && Repertoire.Named(name) is { } clip ? clip : throw words.Wrong(name, "a clip");

    private static Skills SkillsOf(Words words)
    {
        var word = words.Take("a man");
        // A digit after the letter counts from 1, while Which counts from 0: "S" and "S1" give 0,
        // "S3" gives 2, and "S4" is refused.
        return RoleLetters.RoleOf(word[0]) is { } man && word[1..] is "" or "1" or "2" or "3"
            ? new(man, word.Length == 1 ? 0 : word[1] - '1') : throw words.Wrong(word, "a man");
    }

    /// <summary>
    /// What follows "or" is shown where the attack runs to the left. A second "or" isn't taken and
    /// so is refused by Read.
    /// </summary>
    private static View ViewOf(Words words) =>
        OneViewOf(words) is var view && words.Skip("or") ? view with { ToTheLeft = OneViewOf(words) } : view;

    private static View OneViewOf(Words words)
    {
        var word = words.Take("a view");
        if (views.TryGetValue(word, out var kind)) return new(kind);
        if (word is "close" or "behind") return new(word == "close" ? ViewKind.Close : ViewKind.Behind, words.Man());
        if (word != "from") throw words.Wrong(word, "a view");
        var from = words.Point();
        // Without "to" the camera ends where it began and so stands still.
        var glide = new View(ViewKind.Glide, From: from, To: words.Skip("to") ? words.Point() : from);
        if (!words.Skip("on")) throw words.Wrong(words.Next, "\"on\"");
        glide = words.IsManNext ? glide with { Man = words.Man() } : glide with { On = words.Point() };
        return words.Skip("lens") ? glide with { Lens = Positive(words) } : glide;
    }
}
