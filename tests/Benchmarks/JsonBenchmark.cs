/*
 * Compares two ways from the same JSON text to a Squad of 300 footballers: System.Text.Json as the
 * baseline, and JsonReader followed by JsonHelper. The text is written once, by the project's own
 * writer, when the benchmark object is made. Writing is therefore not measured, and both methods
 * read identical input.
 */
using System.Text.Json;
using BenchmarkDotNet.Attributes;

namespace Zel.Benchmarks;

/// <summary>A squad of 300 footballers, as the server sends it at sign-in.</summary>
[MemoryDiagnoser]
public class JsonBenchmark
{
    /// <summary>
    /// System.Text.Json passes over public fields by default; without this option the baseline
    /// would return an empty squad and seem far too quick. The instance is shared because it caches
    /// what it learns about the types.
    /// </summary>
    static readonly JsonSerializerOptions ByField = new() { IncludeFields = true };

    readonly string text = JsonWriter.Write(JsonHelper.ToJson(
        new Squad { footballers = [.. Enumerable.Range(1, 300).Select(Footballer.Numbered)] }));

    [Benchmark(Baseline = true)]
    public Squad? SystemTextJson() => JsonSerializer.Deserialize<Squad>(text, ByField);

    /// <summary>
    /// Works in two stages: Read turns the text into a tree, and JsonToObject fills a Squad from
    /// it. Both stages count in the time and the memory. The cast demands that the root be a JSON
    /// object.
    /// </summary>
    [Benchmark]
    public object? Mapping() => JsonHelper.JsonToObject(typeof(Squad), (JsonObject?)JsonReader.Read(text));

    [JsonSerializable]
    public class Squad
    {
        public List<Footballer> footballers = [];
    }

    /// <summary>
    /// Mixes whole numbers, a long, a float, a flag, text and a nested list, so that one record
    /// exercises several kinds of conversion.
    /// </summary>
    [JsonSerializable]
    public class Footballer
    {
        public long id;
        public int user_id;
        public int footballer_id;
        public int footballer_type;
        public int level;
        public int exp;
        public int rarity;
        public int nationality_id;
        public int playing_year;
        public string? first_name;
        public string? last_name;
        public string? created_at;
        public string? updated_at;
        public int shoot;
        public int dribble;
        public int pass;
        public int trap;
        public int speed;
        public int stamina;
        public int power;
        public int tackle;
        public int skill_id1;
        public int skill_id2;
        public int skill_id3;
        public float growth;
        public bool is_locked;
        public List<int> item_ids = [];

        /// <summary>
        /// Everything follows from the number, so the text is the same in every run. Number 50
        /// gives level 50, playing_year 1970, growth 12.5 and is_locked false, as 50 leaves 2 when
        /// divided by 3. The field skill_id3 is not set and stays 0. The accented letter in
        /// last_name brings in a character beyond ASCII.
        /// </summary>
        public static Footballer Numbered(int number) => new()
        {
            id = 1_000_000 + number,
            user_id = 4711,
            footballer_id = number * 7,
            footballer_type = 1,
            level = number % 99,
            exp = number * 1234,
            rarity = number % 6,
            nationality_id = number % 40,
            playing_year = 1970 + number % 50,
            first_name = "Marlow",
            last_name = "Ánderssen" + number,
            created_at = "2031-05-14 12:30:00",
            updated_at = "2031-05-15 08:00:10",
            shoot = 50 + number % 50,
            dribble = 300 + number,
            pass = 200 + number,
            trap = 12,
            speed = 130 + number,
            stamina = 99,
            power = 44,
            tackle = 31,
            skill_id1 = 1011,
            skill_id2 = 2012,
            growth = number / 4f,
            is_locked = number % 3 == 0,
            item_ids = [1, 2, 3],
        };
    }
}
