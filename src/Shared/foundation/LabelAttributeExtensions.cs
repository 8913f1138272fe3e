/*
 * Fetches the label text of an enumeration member through LabelAttributeBase's cached lookup, and
 * throws where none is attached.
 */
namespace Zel;

public static class LabelAttributeExtensions
{
    /// <exception cref="ArgumentException">The value has no label.</exception>
    public static string GetLabel(this Enum value) =>
        LabelAttributeBase.Get<LabelAttribute>(value)?.Label ?? throw new ArgumentException($"no label on {value.GetType().Name}.{value}");
}
