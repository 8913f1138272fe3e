namespace Zel.ContentBuilder;

/// <summary>Names and numbers of one line. The names of limbs end with L or R.</summary>
internal sealed class Fields : Dictionary<string, float[]>
{
    private static readonly string[] Whole = ["at", "hips", "body", "chest", "head"];
    private static readonly string[][] Alternatives = [["arm", "hand", "touch"], ["foot", "leg"]];

    public Fields() { }
    public Fields(Fields other) : base(other) { }

    /// <summary>Sets a field; an arm follows either a direction, a hand's place or a touch, a leg a foot's place or a direction.</summary>
    public void Write(string field, float[] numbers)
    {
        if (!Whole.Contains(field))
        {
            foreach (var other in Alternatives.Where(group => group.Contains(field[..^1])).SelectMany(group => group))
                Remove(other + field[^1]);
        }
        this[field] = numbers;
    }

    /// <summary>The fields of one side without its letter.</summary>
    public Dictionary<string, float[]> Of(Side side) =>
        this.Where(field => !Whole.Contains(field.Key) && field.Key[^1] == side.Letter)
            .ToDictionary(field => field.Key[..^1], field => field.Value);

    public Fields Mirror()
    {
        var mirrored = new Fields();
        foreach (var (name, numbers) in this)
        {
            if (name == "hips") mirrored[name] = [-numbers[0], .. numbers[1..]];
            else if (Whole.Contains(name)) mirrored[name] = [.. numbers.Select((number, i) => i == 1 ? number : -number)];
            else mirrored[name[..^1] + (name[^1] == 'L' ? 'R' : 'L')] = numbers;
        }
        return mirrored;
    }
}
