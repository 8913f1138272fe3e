using Zel.Engine;

namespace Zel.Legend;

/// <summary>One of a stage's tasks, with a sign for its kind; it grows to the right of its object.</summary>
internal sealed class TaskLine(float width) : Composite
{
    private const float Indent = 32;

    /// <summary>By the lowest id of each kind.</summary>
    private static readonly (int From, string Sign)[] signs =
    [
        (0, "heart"), (1000, "soccer-field"), (1100, "star"), (2000, "target-arrow"), (2100, "bolt"), (3000, "trophy"),
        (3100, "ball-football"), (3200, "shield"), (3300, "trophy"),
    ];

    private readonly Icon sign = new() { Size = new(22), Tint = LegendArt.Violet };
    private readonly Label words = TextLine.Left("", TextStyles.RowName, width - Indent);

    public void Show(int? task)
    {
        sign.Symbol = task is null ? "" : signs.Last(kind => kind.From <= task).Sign;
        words.Text = task is { } id ? LegendMissionTypesDataManager.GetData(id)?.text ?? "" : "";
        words.textColor = task == 0 ? Theme.Muted : Theme.Text;
    }

    protected override IEnumerable<SceneObject> Build() => [Piece.At(11, 0, sign), Piece.At(Indent, 0, words)];
}
