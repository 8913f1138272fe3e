/*
 * Builds a card as a button with a painted face and two children, the sign and the words. These
 * are kept apart as properties so that RtmOpening can switch them on at different steps, while
 * hiding the button hides all of it. The primary card differs in its colours and also answers to
 * the enter key.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>One of the ways into a tournament: a tall slanted card. The opening shows it, then its sign, then its words.</summary>
public sealed class RtmCard
{
    /// <summary>
    /// Shared with the layout's cover and the opening's flash, which have to match the card.
    /// </summary>
    public static readonly Vector2 Size = new(262, 312);

    /// <param name="title">The key of its name.</param>
    public RtmCard(string title, string note, string icon, Action click, bool isPrimary = false)
    {
        // On the accent colour the note takes the same ink as the title; only plain cards mute it.
        var (ink, soft) = isPrimary ? (Theme.OnAccent, Theme.OnAccent) : (Theme.Text, Theme.Muted);
        var sentence = new Label
        {
            Style = TextStyles.Body with { Colour = soft }, Text = note, drawAlign = Label.Align.Center, textWidth = 180, textHeight = 48,
        };
        Sign = Piece.At(12, 56, -1, new Icon { Symbol = icon, Size = new(104), Tint = ink });
        Words = new("Words")
        {
            Children =
            {
                Piece.At(-10, -46, -1, TextLine.Centre(TextDataManager.Change(title), TextStyles.Title with { Colour = ink }, 220)),
                Piece.At(-20, -100, -1, sentence),
            },
        };
        // The title key also serves as the object's name.
        Button = new(title)
        {
            Components = { new CardFace(isPrimary) { Size = Size }, new LabelButton { Size = Size, Clicked = click, IsWary = isPrimary } },
            Children = { Sign, Words },
        };
        if (isPrimary) Button.Add(new EnterKey());
    }

    public SceneObject Button { get; }
    public SceneObject Sign { get; }
    public SceneObject Words { get; }

    private sealed class CardFace(bool isPrimary) : Face
    {
        private const float EdgeHeight = 5, HoverWhite = .08f, BandAlpha = .04f;

        /// <summary>
        /// The colours depend on isPrimary, so two faces alike in all else still need different
        /// keys.
        /// </summary>
        public override object? Key => (base.Key, isPrimary);

        /// <summary>
        /// The slant reaches out past Size at the sides, and the lower edge hangs 5 below it, so
        /// the face claims room beyond its bounds.
        /// </summary>
        public override float Bleed => Slant.Overhang(Size.Y) + 12;

        public override void Paint(SKCanvas canvas)
        {
            var (fill, edge) = isPrimary ? (Theme.Accent, Theme.AccentEdge) : (Theme.Window, Theme.Well);
            // A full press of 1 lowers the plate by 4 while the edge stays 5 down, so a rim of 1
            // remains in sight.
            var sink = (EdgeHeight - 1) * Press;
            var plate = new SKRect(0, sink, Size.X, Size.Y + sink);
            using var below = Slant.Paint(edge);
            using var above = Slant.Paint(Colour.Mix(fill, Colour.White, HoverWhite * Hover));
            using var band = Slant.Paint((isPrimary ? Theme.OnAccent : Theme.Text) with { A = BandAlpha });
            canvas.DrawSlanted(new(0, EdgeHeight, Size.X, Size.Y + EdgeHeight), Theme.PanelRadius, below);
            canvas.DrawSlanted(plate, Theme.PanelRadius, above);
            // Drawing in each side by a third of 262 leaves a band about 87 wide down the middle.
            // It is cut from the plate, so it sinks along with it.
            canvas.DrawSlanted(SKRect.Inflate(plate, -Size.X / 3, 0), 0, band);
            PaintFocus(canvas, Theme.PanelRadius, isSlanted: true);
        }
    }
}
