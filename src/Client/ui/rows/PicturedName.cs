using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>A picture, and a name over a second line: from its object to the right, or as a tile around it.</summary>
public abstract class PicturedName(string sign) : Composite
{
    public const float Gap = 12;

    private const float LineStep = 24;

    private readonly NamedPicture picture = new() { Sign = sign };
    private (string Name, string Note) words = ("", "");
    private Label? name, note;

    /// <summary>The side of the picture.</summary>
    public float Side { get; init; } = 48;

    /// <summary>The room for the words.</summary>
    public float NameWidth
    {
        get;
        set
        {
            field = value;
            name?.textWidth = value;
            note?.textWidth = value;
        }
    } = 240;

    /// <summary>Long words are written smaller, not cut off.</summary>
    public bool IsNeverCut { get; init; }

    /// <summary>The words stand below the picture, whose middle lies on the object.</summary>
    public bool IsTile { get; init; }

    protected abstract TextStyle NoteStyle { get; }

    public void Show(PictureName picture, string name, string note)
    {
        (this.picture.Picture, words) = (picture, (name, note));
        if (this.name is not null) Arrange();
    }

    protected override IEnumerable<SceneObject> Build()
    {
        Func<string, TextStyle, float, Label> line = IsTile ? TextLine.Centre : TextLine.Left;
        (name, note, picture.Size) = (line("", TextStyles.RowName, NameWidth), line("", NoteStyle, NameWidth), Side);
        name.IsNeverCut = note.IsNeverCut = IsNeverCut;
        SceneObject[] parts = [At(IsTile ? 0 : Side / 2, 0, picture), At(0, 0, name), At(0, 0, note)];
        Arrange();
        return parts;
    }

    private void Arrange()
    {
        (name!.Text, note!.Text) = words;
        var (x, y) = IsTile ? (0, -Side / 2 - Gap - LineStep / 4) : (Side + Gap, words.Note.Length == 0 ? 0 : LineStep / 2);
        (name.Object.LocalPosition, note.Object.LocalPosition) = (new(x, y, 0), new(x, y - LineStep, 0));
    }
}
