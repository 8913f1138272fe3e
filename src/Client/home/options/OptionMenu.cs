/*
 * Lays out buttons in two or three columns under group headings and fits their height to the area.
 * Show compares the new list with the last one and calls Arrange only when something visible
 * differs; the area's Fit calls Arrange with its size as well. Arrange destroys the earlier
 * pieces, works out row height and column width, then places headings and buttons from the top
 * downwards.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Groups of wide buttons, each under its heading, from the upper left corner of an area.</summary>
public sealed class OptionMenu(Area area) : Component
{
    private const float HeadingHeight = 32, GroupGap = 8, RowGap = 8, ColumnGap = 16;

    private readonly List<SceneObject> pieces = [];
    private OptionButton[] shown = [];

    /// <summary>The same buttons stay as they are, so that the keyboard keeps its place.</summary>
    public void Show(IEnumerable<OptionButton> buttons)
    {
        var before = shown;
        shown = [.. buttons];
        if (!before.Select(Look).SequenceEqual(shown.Select(Look))) Arrange(area.Size);

        // Click is left out of the comparison because the campaign buttons get a new delegate in
        // each list, which would make equal buttons look different.
        static OptionButton Look(OptionButton button) => button with { Click = null };
    }

    protected override void OnCreate() => area.Fit(Arrange);

    private void Arrange(Vector2 size)
    {
        foreach (var piece in pieces) piece.Destroy();
        pieces.Clear();
        var groups = shown.GroupBy(button => button.Group).ToArray();
        var room = size.Y - groups.Length * (HeadingHeight + GroupGap);
        // Two columns are preferred. Three are taken when two would make the rows lower than the
        // smallest height that can be hit; five buttons in a group then need two lines, not three.
        var columns = Pitch(2) >= Theme.HitMinimum + RowGap ? 2 : 3;
        var (pitch, overhang) = (Pitch(columns), Slant.Overhang(Theme.ButtonHeight));
        // The gap is added once before dividing because n columns have only n - 1 gaps. The
        // overhang is kept free on both sides for the slanted ends.
        var width = (size.X - 2 * overhang + ColumnGap) / columns - ColumnGap;
        var top = size.Y / 2;
        foreach (var group in groups)
        {
            var heading = TextLine.Left(TextDataManager.Change(group.Key), TextStyles.RowName with { Colour = Theme.Muted }, size.X);
            pieces.Add(Piece.At(-size.X / 2, top - HeadingHeight / 2 + 2, heading));
            top -= HeadingHeight;
            foreach (var line in group.Chunk(columns))
            {
                pieces.AddRange(line.Select((button, column) => Piece.Place(
                    overhang + (width - size.X) / 2 + column * (width + ColumnGap), top - (pitch - RowGap) / 2,
                    Create(button, new(width, pitch - RowGap)))));
                top -= pitch;
            }
            top -= GroupGap;
        }
        foreach (var piece in pieces) World.Add(piece, area.Root);

        // The height of a line with its gap, capped at a full button. With no buttons the division
        // by zero gives infinity, so the cap applies.
        float Pitch(int across) => MathF.Min(room / groups.Sum(group => group.Chunk(across).Count()), Theme.ButtonHeight + RowGap);
    }

    private static SceneObject Create(OptionButton option, Vector2 size)
    {
        var button = new LabelButton
        {
            Icon = option.Icon, Size = size, IsLeft = true, Clicked = option.Click, controlIsEnabled = option.IsEnabled,
        };
        if (option.Caption is { } caption) button.Text = caption;
        else button.textId = option.Text;
        return new(option.Text) { Components = { button } };
    }
}
