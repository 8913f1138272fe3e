using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Footballers;

/// <summary>
/// What the windows about one footballer share: who he is at the left, in the colour of his rarity, and what he can at the right.
/// Places count from the upper left corner.
/// </summary>
internal static class FootballerSheet
{
    public const float Width = 920, Height = 504, LeftWidth = 420;
    public const float ColumnWidth = 213, ColumnStep = 239, FirstColumn = 444, FirstRow = 137, RowStep = 39;
    public const float SkillWidth = 145, SkillHeight = 40, SkillStep = 153.5f;

    /// <summary>In this size most skills go into one line of their well, and all into two.</summary>
    public static readonly TextStyle SkillStyle = TextStyles.Body with { Size = 15, LineHeight = 1.1f };

    private const float FigureHeight = 323, FeetY = 446, FootLine = 470;

    public static SceneObject Ground() =>
        new("Window") { Components = { new WindowFace { Size = new(Width, Height), HasBands = false } } };

    public static SceneObject CloseButton(Action close) => At(Width - 32, 32, new SceneObject("Close")
    {
        Components =
        {
            new IconButtonFace { Kind = IconButtonKind.InRow, Size = new(Theme.HitMinimum) },
            new LabelButton { Icon = "x", Size = new(Theme.HitMinimum), Clicked = close },
        },
    });

    public static SceneObject Bands(int rarity, float width = LeftWidth)
    {
        var face = RarityFace.Profile(rarity);
        (face.Size, face.Pivot) = (new(width, Height), new(0, 1));
        return Piece.At(-Width / 2, Height / 2, -.5f, face);
    }

    /// <summary>The left half.</summary>
    public static IEnumerable<SceneObject> Person(CommonFootballerData person, AvatarInfomation look) =>
    [
        Bands(person.rarity_id),
        At(LeftWidth / 2, FeetY, new FootballerPreview { Height = FigureHeight }.Show(look)),
        At(70, 62, new PositionPlate { Position = person.position_id.ToString(), Size = new(76, 68) }),
        At(133, 46, Name(person.name, TextStyles.SubjectNameInWindow, 268)),
        At(134, 84, new Stars { Rarity = person.rarity_id, Side = 22, Pivot = new(0, .5f) }),
        At(47, FootLine, new Flag { Nationality = person.nationalityData }),
        At(73, FootLine, TextLine.Left(person.nationalityData?.name ?? "", TextStyles.Body, 190)),
        At(390, FootLine, TextLine.Right(person.Season, TextStyles.Body, 120)),
    ];

    /// <summary>The man whom it is all about is never cut short: a long name becomes smaller.</summary>
    public static Label Name(string name, TextStyle style, float width) => TextLine.Left(
        name, style with { Size = MathF.Floor(style.Size * MathF.Min(width / TextLayout.Width(name, style), 1)) }, width);

    public static SceneObject Caption(float x, float y, string key, float width = ColumnWidth) =>
        At(x, y, TextLine.Left(TextDataManager.Change(key), TextStyles.Label, width));

    /// <summary>The ground of one of the three skills.</summary>
    public static SceneObject SkillWell(int place, float y)
    {
        var well = new Plate { IsSlanted = false, Tint = Theme.Well, Radius = Theme.ControlRadius, Size = new(SkillWidth, SkillHeight) };
        return At(FirstColumn + SkillWidth / 2 + place * SkillStep, y, new SceneObject("Skill") { Components = { well } });
    }

    /// <summary>A skill's name for its well. A long one takes two lines, and its level stays with the last word.</summary>
    public static Label SkillName(string name, TextStyle style, float width)
    {
        var label = TextLine.Centre(name, style, width);
        if (TextLayout.Width(name, style) <= width) return label;
        var level = name.LastIndexOf(' ');
        label.Text = level < 0 ? name : $"{name[..level]}\u00A0{name[(level + 1)..]}";
        (label.textHeight, label.VerticalAlign) = (SkillHeight, VerticalAlign.Middle);
        return label;
    }

    public static SceneObject At(float x, float y, params Component[] pieces) => Piece.At(x - Width / 2, Height / 2 - y, -1, pieces);

    public static SceneObject At(float x, float y, SceneObject piece) => Piece.Place(x - Width / 2, Height / 2 - y, piece, -1);
}
