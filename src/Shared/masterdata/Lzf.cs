/*
 * Turns bytes into a compact stream and back, entirely in memory. Compress walks the input, lets
 * FindCopy look up an earlier occurrence of the next three bytes, and writes the plain bytes held
 * back since the last copy before the copy itself. Decompress replays the stream against its own
 * output, so both sides must agree on the offsets: lengths are stored less 2, distances less 1.
 */
namespace Zel;

/// <summary>
/// A small, quick compression. The stream alternates runs of plain bytes (a length below 32, then length + 1 bytes) with copies of
/// what came before (three bits of length, thirteen of distance; a length of 7 goes on in the next byte).
/// </summary>
public static class Lzf
{
    /// <summary>
    /// MaxCopy is the longest length that fits: 264 - 2 = 262, which is 7 in the control byte and
    /// 255 in the next.
    /// </summary>
    private const int MaxRun = 32, MaxDistance = 1 << 13, MinCopy = 3, MaxCopy = 264;

    /// <exception cref="InvalidDataException">The stream is damaged.</exception>
    public static byte[] Decompress(ReadOnlySpan<byte> data)
    {
        var result = new List<byte>(data.Length * 4);
        try
        {
            for (var at = 0; at < data.Length;)
            {
                var control = data[at++];
                if (control < MaxRun)
                {
                    result.AddRange(data.Slice(at, control + 1));
                    at += control + 1;
                    continue;
                }
                var length = control >> 5;
                if (length == 7) length += data[at++];
                var from = result.Count - ((control & 31) << 8 | data[at++]) - 1;
                // Goes byte by byte because a copy may overlap its own output: after one "a",
                // distance 1 and length 4 give "aaaaa".
                for (var i = 0; i < length + 2; i++) result.Add(result[from + i]);
            }
        }
        catch (Exception e) when (e is IndexOutOfRangeException or ArgumentOutOfRangeException)
        {
            throw new InvalidDataException("a damaged stream", e);
        }
        return [.. result];
    }

    public static byte[] Compress(ReadOnlySpan<byte> data)
    {
        var result = new List<byte>(data.Length / 2);
        var seen = new Dictionary<int, int>();
        var run = 0;
        var at = 0;
        while (at < data.Length)
        {
            var length = FindCopy(data, at, seen, out var distance);
            if (length < MinCopy)
            {
                at++;
                continue;
            }
            AddRuns(result, data[run..at]);
            AddCopy(result, length - 2, distance - 1);
            // Positions inside the copy are not entered in the dictionary, so later copies can't
            // be found from them.
            run = at += length;
        }
        AddRuns(result, data[run..]);
        return [.. result];
    }

    /// <summary>How many of the next bytes stood there before, and how far back.</summary>
    private static int FindCopy(ReadOnlySpan<byte> data, int at, Dictionary<int, int> seen, out int distance)
    {
        distance = 0;
        if (at + MinCopy > data.Length) return 0;
        var start = data[at] << 16 | data[at + 1] << 8 | data[at + 2];
        var isSeen = seen.TryGetValue(start, out var before);
        // The latest place replaces the older one, which keeps distances short.
        seen[start] = at;
        distance = at - before;
        if (!isSeen || distance > MaxDistance) return 0;
        var limit = Math.Min(MaxCopy, data.Length - at);
        return data.Slice(at, limit).CommonPrefixLength(data[before..]);
    }

    private static void AddRuns(List<byte> result, ReadOnlySpan<byte> plain)
    {
        for (; plain.Length > 0; plain = plain[Math.Min(MaxRun, plain.Length)..])
        {
            var run = plain[..Math.Min(MaxRun, plain.Length)];
            result.Add((byte)(run.Length - 1));
            result.AddRange(run);
        }
    }

    private static void AddCopy(List<byte> result, int length, int distance)
    {
        result.Add((byte)(Math.Min(length, 7) << 5 | distance >> 8));
        // A length of exactly 7 still needs this byte, as 0, because the reader then always takes
        // one.
        if (length >= 7) result.Add((byte)(length - 7));
        result.Add((byte)distance);
    }
}
