/*
 * Stores a figure's clips in one stream and builds them again from it. Both directions go through
 * FlatData's helpers, which put a count before each list or array, so Write and Read must name the
 * same fields in the same order. The stream stays open for the caller, and reading needs one that
 * knows its length and position, since counts are checked against what is left.
 */
using System.Numerics;
using System.Text;

namespace Zel.Engine;

/// <summary>All clips of a figure in one file that loads with a few copies.</summary>
public static class ClipFile
{
    public const string Extension = ".zc";
    /// <summary>
    /// Written lowest byte first, so the file begins with Z, C, 1 and a zero byte.
    /// </summary>
    public const uint Mark = 0x31_43_5A;                               // "ZC1"

    public static void Write(Stream stream, IReadOnlyCollection<Clip> clips)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.WriteList(clips, clip =>
        {
            writer.Write(clip.Name);
            writer.Write(clip.Seconds);
            writer.Write(clip.Loops);
            writer.Write(clip.Speed);
            writer.WriteArray(clip.Moments);
            writer.WriteArray(clip.Turns);
            writer.WriteList(clip.Contacts, contact =>
            {
                writer.Write(contact.Time);
                writer.Write(contact.With);
                writer.Write(contact.Holds);
                // Goes out as an array of one, a count of 1 and then the vector, which is why
                // ReadContact takes element 0.
                writer.WriteArray<Vector3>([contact.Place]);
            });
        });
    }

    public static Clip[] Read(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        reader.Expect(Mark);
        return reader.ReadList(() => new Clip(
            reader.ReadString(), reader.ReadSingle(), reader.ReadBoolean(), reader.ReadSingle(),
            reader.ReadArray<Moment>(), reader.ReadArray<Quaternion>(), reader.ReadList(() => ReadContact(reader))));
    }

    private static Contact ReadContact(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadString(), reader.ReadBoolean(), reader.ReadArray<Vector3>()[0]);
}
