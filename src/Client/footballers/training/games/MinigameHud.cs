using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>What both games write over the pitch. While one is played the middle stays free.</summary>
public sealed class MinigameHud : Composite
{
    /// <summary>The middle of a plate in an upper corner, from that corner, and the middle of its caption below it.</summary>
    public const float PlateX = 112, PlateY = -60, CaptionY = PlateY - 54, PlateWidth = 144, PlateHeight = 72;

    private const float JudgementY = 168, CallY = 32, TotalY = -68, BandHeight = 240;

    private readonly CountingNumber score = new() { Write = value => value.ToString(CultureInfo.InvariantCulture), Value = 0 };
    private readonly Shout total = new(TextStyles.BoardValue);
    private readonly Picture band = new() { Texture = Shade.White, Size = new(Canvas.Everywhere.X, BandHeight), Tint = Colour.Clear };

    /// <summary>Count-down and finish.</summary>
    public Shout Call { get; } = new(TextStyles.Hero);

    public Shout Judgement { get; } = new(TextStyles.SubjectName);

    /// <summary>Only developers begin a game by hand.</summary>
    public LabelButton StartButton { get; } =
        new() { Kind = ButtonKind.Primary, Size = new(220, Theme.ButtonHeightInDialog), textId = "C_SELFTRAINING_BUTTON_START" };

    /// <summary>What stands below the score.</summary>
    public required string ScoreCaption { get; init; }

    public int Score
    {
        get => (int)score.Value!;
        set => score.Value = value;
    }

    public static Label Caption(string text) => TextLine.Centre(text, TextStyles.NameOn3D, PlateWidth);

    /// <param name="words">Their key.</param>
    public void ShowFinish(string words, Colour colour)
    {
        Object.Count(0, Theme.WellOn3D.A, Theme.PanelInTime, alpha => band.Tint = Theme.Well with { A = alpha });
        Call.Say(TextDataManager.Change(words), colour);
        total.Say(TextDataManager.Format("C_MINIGAME_LABEL_POINTS", Score), Theme.Text);
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        At(0, 0, 2, new EdgeShade { IsAtTop = true }),
        Corner(-1, 1,
            At(PlateX, PlateY, 1, new Plate { Size = new(PlateWidth, PlateHeight), Tint = Theme.Text }),
            At(PlateX, PlateY, TextLine.Centre("0", TextStyles.SubjectName with { Colour = Theme.OnAccent }, PlateWidth), score),
            At(PlateX, CaptionY, Caption(ScoreCaption))),
        At(0, JudgementY, Judgement),
        At(0, 0, 1, band),
        At(0, CallY, Call),
        At(0, TotalY, total),
        At(0, 0, StartButton, new EnterKey()),
    ];
}
