/*
 * Pins down the JSON layer in both directions. JsonReader parses text into JsonObject and
 * JsonArray, JsonHelper maps those to marked records and back, and JsonWriter turns them into text
 * again. Read chains the first two steps for the tests. The nested types at the end are the
 * records being mapped, and their attributes, initial values and inheritance are what the tests
 * rely on.
 */
using System.Text.Json;

namespace Zel.Tests;

public class JsonMappingTests
{
    /// <summary>
    /// The order of keys matters because written text is compared with this string: Club's own
    /// fields as declared, then the inherited id at the end. A field moved in Club breaks the round
    /// trip.
    /// </summary>
    const string Whole =
        """{"level":7,"name":"Ánna \"A\"","kind":2,"limit":null,"ids":[1,2],"grades":[0.5,2],"home":{"id":4},"others":[""" +
        """{"id":5},null],"id":9}""";

    [Fact]
    public void A_record_comes_back_as_it_went()
    {
        var club = Read<Club>(Whole);

        Assert.Equal((7, "Ánna \"A\"", Kind.Big, null, 9), (club.level, club.name, club.kind, club.limit, club.id));
        Assert.Equal([1, 2], club.ids!);
        Assert.Equal([0.5f, 2], club.grades!);
        Assert.Equal((4, 5), (club.home!.id, club.others![0]!.id));
        Assert.Null(club.others[1]);
        Assert.Equal("set up with level 7", club.link);
        Assert.Equal(Whole, JsonWriter.Write(JsonHelper.ToJson(club)));
    }

    [Fact]
    public void Keys_may_come_in_any_order_among_strangers()
    {
        var json = (JsonObject)JsonReader.Read(Whole)!;
        // The stranger goes in first and the rest follow in reverse, so id comes before level. The
        // text written is still Whole, which shows that the order comes from the type and that
        // unknown keys are dropped.
        var mixed = new JsonObject { ["stranger"] = 1L };
        foreach (var (key, value) in json.Reverse())
            mixed[key] = value;

        Assert.Equal(Whole, JsonWriter.Write(JsonHelper.ToJson(Read<Club>(JsonWriter.Write(mixed)))));
    }

    /// <summary>
    /// Fractions are rounded, with halves going to the even neighbour, so 1.5 and 2.5 both give 2.
    /// True counts as 1, a number in quotes is refused, and 2147483648, one above the largest int,
    /// is refused instead of wrapping round.
    /// </summary>
    [Theory]
    [InlineData("1.5", 2)]
    [InlineData("2.5", 2)]
    [InlineData("true", 1)]
    [InlineData("\"12\"", null)]
    [InlineData("null", null)]
    [InlineData("2147483648", null)]
    [InlineData("[]", null)]
    public void Only_numbers_in_range_fill_a_number(string value, int? expected)
    {
        var json = (JsonObject)JsonReader.Read($$"""{"id":{{value}}}""")!;

        Assert.Equal(expected != null, JsonHelper.FromJson<Place>(json, out var place));
        Assert.Equal(expected, place?.id);
        // GetData converts by the same rules but leaves 0 when it fails, where FromJson leaves a
        // null record.
        Assert.Equal(expected != null, JsonUtility.GetData(json, "id", out int number));
        Assert.Equal(expected ?? 0, number);
    }

    [Fact]
    public void Tolerated_fields_get_their_default()
    {
        // The initial values 3 and "before" do not survive: a missing number becomes 0, and a
        // number where a string belongs becomes null. The field is_newbie has no attribute and may
        // still be absent, unlike Club.level.
        var record = Read<Tolerant>("""{"updated_at":5}""");

        Assert.Equal((0, null, 0), (record.is_newbie, record.updated_at, record.extra));
    }

    /// <summary>
    /// A missing nested object is reported in other words than a missing number or list, hence the
    /// different third case.
    /// </summary>
    [Theory]
    [InlineData("level", "Club.level")]
    [InlineData("ids", "Club.ids")]
    [InlineData("home", "not found key=home")]
    public void A_missing_key_is_an_error_that_names_it(string missing, string named)
    {
        var json = new JsonObject();
        foreach (var (key, value) in ((JsonObject)JsonReader.Read(Whole)!).Where(m => m.Key != missing))
            json.Add(key, value);

        Assert.Contains(named, Assert.Throws<JsonException>(() => JsonHelper.JsonToObject(typeof(Club), json)).Message);
    }

    [Fact]
    public void Only_marked_types_travel()
    {
        // Unmarked derives from the marked Place, so the refusal shows that the mark is not taken
        // over from the base class.
        Assert.False(JsonHelper.FromJson<Unmarked>(new JsonObject { ["id"] = 1L }, out _));
        Assert.False(JsonHelper.FromJson<int>(new JsonObject(), out _));
        Assert.False(JsonHelper.TryObjectToJson(out _, new Unmarked()));
    }

    /// <summary>
    /// The second argument is the object to write into. It already holds the id that Place would
    /// add, so the call has to throw instead of overwriting it.
    /// </summary>
    [Fact]
    public void Writing_never_replaces_a_key() =>
        Assert.Throws<ArgumentException>(() => JsonHelper.ToJson(new Place(), new JsonObject { ["id"] = 1L }));

    /// <summary>
    /// A key added to one object after reading must not appear in the others. The third object
    /// repeats "a": the last value, 6, wins but keeps the first place, so it is written before "b".
    /// </summary>
    [Fact]
    public void Objects_that_share_keys_stay_apart()
    {
        var list = (JsonArray)JsonReader.Read("""[{"a":1,"b":2},{"a":3},{"a":4,"b":5,"a":6},{"b":7}]""")!;
        ((JsonObject)list[1]!)["c"] = 8L;
        ((JsonObject)list[0]!)["d"] = 9L;

        Assert.Equal("""[{"a":1,"b":2,"d":9},{"a":3,"c":8},{"a":6,"b":5},{"b":7}]""", JsonWriter.Write(list));
        Assert.False(((JsonObject)list[1]!).ContainsKey("b"));
    }

    [Fact]
    public void Many_keys_are_found()
    {
        // Both objects have the same fifty keys, key0 to key49. The fifty-first is added to the
        // second one after parsing, so the look-up must also find keys that come later.
        var text = JsonWriter.Write(Enumerable.Range(0, 2).Select(_ => Enumerable.Range(0, 50).Aggregate(new JsonObject(), Add)));
        var second = (JsonObject)((JsonArray)JsonReader.Read(text)!)[1]!;
        second["key50"] = 50L;

        Assert.All(Enumerable.Range(0, 51), i => Assert.Equal((long)i, second["key" + i]));
        Assert.False(second.ContainsKey("key51"));

        static JsonObject Add(JsonObject json, int number)
        {
            json.Add("key" + number, number);
            return json;
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("""{"a":1} x""")]
    [InlineData("""{'a':1}""")]
    public void What_is_not_JSON_is_refused(string text) => Assert.ThrowsAny<JsonException>(() => JsonReader.Read(text));

    /// <summary>
    /// JsonToObject throws on a missing key, where FromJson answers false.
    /// </summary>
    static T Read<T>(string text) => (T)JsonHelper.JsonToObject(typeof(T), (JsonObject)JsonReader.Read(text)!)!;

    public enum Kind
    {
        Small = 1,
        Big = 2,
    }

    [JsonSerializable]
    public class Place
    {
        public int id;
    }

    public class Unmarked : Place;

    [JsonSerializable]
    public class Club : Place, IDataAfterSetup
    {
        public int level;
        public string? name;
        public Kind kind;
        public int? limit;
        public List<int>? ids;
        public float[]? grades;
        public Place? home;
        public List<Place?>? others;

        [JsonNonSerialized]
        public string? link;

        /// <summary>
        /// Has to run after the fields are filled, or the text would say level 0 instead of 7.
        /// </summary>
        public void AfterSetup() => link = "set up with level " + level;
    }

    [JsonSerializable]
    public class Tolerant
    {
        public int is_newbie = 3;

        [JsonOptionalSerialized]
        public string? updated_at = "before";

        [JsonOptionalSerialized]
        public int extra = 3;
    }
}
