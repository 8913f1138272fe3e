/*
 * Reads the face layers' name formats by reflection once and then serves them by index.
 */
using System.Reflection;

namespace Zel.PlayerAvatar;

public static class NameFormatAttributeExtensions
{
    /// <summary>
    /// Kind is cut off because it has no attribute to read.
    /// </summary>
    private static readonly string[] Formats =
    [
        .. from part in Enum.GetNames<FacePart>()[..(int)FacePart.Kind]
           select typeof(FacePart).GetField(part)!.GetCustomAttribute<NameFormatAttribute>()!.Format
    ];

    public static string GetNameFormat(this FacePart part) => Formats[(int)part];
}
