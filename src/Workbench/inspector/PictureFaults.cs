/*
 * Yields a fault for each resting piece that lacks its texture or flag, or that is an icon
 * standing in for a named picture; the switch takes the first arm that fits, and null means no
 * fault.
 */
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Places where a picture should be.</summary>
internal static class PictureFaults
{
    public static IEnumerable<Fault> Find(Sight sight) =>
        from seen in sight.Pieces
        where seen.IsAtRest
        let reason = seen.Piece switch
        {
            Picture { Texture: null } => "has no picture",
            Flag { Nationality: { } nation } when Flag.TextureOf(nation) == null => $"lacks the flag \"{nation.icon_id}\"",
            Icon when seen.Piece.Get<NamedPicture>() is { Picture.Name: { Length: > 0 } name } =>
                $"stands in for the missing picture \"{name}\"",
            _ => null,
        }
        where reason != null
        select new Fault($"{seen}", reason);
}
