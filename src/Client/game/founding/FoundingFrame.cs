using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>What the panels of club founding share: title, progress, and the ways back and on.</summary>
internal static class FoundingFrame
{
    private const int Steps = 4;
    private const float MarkWidth = 40, MarkHeight = 8, MarkGap = 10, Top = 54, TitleWidth = 500;

    /// <summary>The middle of the row of buttons, from the lower edge.</summary>
    public const float Foot = 64;

    /// <summary>Lets texts stand out from the picture.</summary>
    public static TextShadow OnSky { get; } = new(new(0, 2), 6, Theme.Background with { A = .75f });

    /// <summary>A panel with its title in the upper left corner and the marks of progress in the upper right one.</summary>
    public static SceneObject Create(int step, string title, params SceneObject[] pieces)
    {
        var words = new Label { Style = TextStyles.Title with { Shadow = OnSky }, textId = title, textWidth = TitleWidth, textHeight = 46 };
        return new($"Panel {step + 1}")
        {
            Children =
            {
                Corner(-1, 1, At(Theme.Margin + TitleWidth / 2, -Top, words)),
                Corner(1, 1, [.. Enumerable.Range(0, Steps).Select(i => Mark(i, step))]),
                pieces,
            },
        };
    }

    /// <summary>The buttons in the lower corners; Enter presses the one that leads on.</summary>
    public static SceneObject Ways(LabelButton back, LabelButton next)
    {
        var overhang = Theme.Margin + Slant.Overhang(Theme.ButtonHeightInDialog);
        return new("Ways")
        {
            Children =
            {
                Corner(-1, -1, At(overhang + back.Size.X / 2, Foot, back)),
                Corner(1, -1, At(-overhang - next.Size.X / 2, Foot, next, new EnterKey())),
            },
        };
    }

    /// <summary>Yellow for where the player is, white for what he has done.</summary>
    private static SceneObject Mark(int step, int current)
    {
        var colour = step == current ? Theme.Accent : Theme.Text with { A = step < current ? .8f : .3f };
        var place = -Theme.Margin - MarkWidth / 2 - (Steps - 1 - step) * (MarkWidth + MarkGap);
        return At(place, -Top, new Plate { Size = new(MarkWidth, MarkHeight), Tint = colour });
    }
}
