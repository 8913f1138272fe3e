/*
 * Looks up a body slot's texture name format and material index for a type of player, in a table
 * that reflection builds once from the attributes on the fields of BodyPart.
 */
using System.Reflection;

namespace Zel.PlayerAvatar;

public static class PlayerAttributeExtensions
{
    /// <summary>
    /// Rows are found by the enum's number, so the members before Kind must count up from 0 without
    /// gaps.
    /// </summary>
    private static readonly (IReadOnlyList<string> Formats, IReadOnlyList<int> Indices)[] Slots =
    [
        .. from slot in Enum.GetNames<BodyPart>()[..(int)BodyPart.Kind]
           let field = typeof(BodyPart).GetField(slot)!
           let formats = field.GetCustomAttribute<PlayerNameFormatAttribute>()!.Formats
           select (formats, field.GetCustomAttribute<PlayerMaterialIndexAttribute>()!.Indices)
    ];

    public static string GetNameFormat(this BodyPart slot, PlayerType type) => Slots[(int)slot].Formats[(int)type];

    public static int GetMaterialIndex(this BodyPart slot, PlayerType type) => Slots[(int)slot].Indices[(int)type];
}
