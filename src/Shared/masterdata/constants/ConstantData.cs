using System.Globalization;

namespace Zel;

/// <summary>A named value, read once into every form that callers want.</summary>
public abstract class ConstantData : DataBasis
{
    public string name = "";
    public string? value;

    /// <summary>A note of the table's authors, not kept in memory.</summary>
    public string description = "";

    [NonSerialized] public string? stringValue;
    [NonSerialized] public long longValue;

    /// <summary>0 when the value does not fit.</summary>
    [NonSerialized] public int intValue;
    [NonSerialized] public float floatValue;

    public override void AfterSetup()
    {
        stringValue = value;
        _ = long.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out longValue);
        intValue = longValue is >= int.MinValue and <= int.MaxValue ? (int)longValue : 0;
        _ = float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out floatValue);
        description = "";
    }
}
