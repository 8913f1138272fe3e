namespace Zel.Engine;

/// <summary>The 32 layers by which cameras choose what they see and colliders whom they meet.</summary>
public sealed class Layers
{
    private readonly string[] names = new string[32];
    private readonly uint[] meets = Enumerable.Repeat(uint.MaxValue, 32).ToArray();

    /// <summary>The number of a named layer; an unknown name is a programming error.</summary>
    public int this[string name] =>
        Array.IndexOf(names, name) is >= 0 and var number ? number : throw new KeyNotFoundException($"There is no layer \"{name}\".");

    public string NameOf(int layer) => names[layer] ?? "";

    public void Name(int layer, string name) => names[layer] = name;

    /// <summary>The mask of several named layers, for a camera or a ray.</summary>
    public int Mask(params string[] several) => several.Aggregate(0, (mask, name) => mask | 1 << this[name]);

    public bool Meet(int a, int b) => (meets[a] >> b & 1) != 0;

    public void SetMeet(int a, int b, bool value)
    {
        meets[a] = value ? meets[a] | 1u << b : meets[a] & ~(1u << b);
        meets[b] = value ? meets[b] | 1u << a : meets[b] & ~(1u << a);
    }
}
