using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>The usual drop-down: a well with the value, and below it the list that a click opens.</summary>
public static class ChoiceLayout
{
    public const float RowHeight = 44;

    private const float Padding = 6;

    /// <param name="choice">what the screen talks to</param>
    /// <param name="rows">fills the list</param>
    /// <param name="width">of button and list</param>
    /// <param name="shown">how many rows are seen at once</param>
    public static SceneObject Create(Choice choice, ListGenerator rows, float width, float shown = 5)
    {
        var size = new Vector2(width - 2 * Padding - ScrollBar.Room, shown * RowHeight);
        choice.list = new ScrollList { ViewSize = size, RowSpacing = 0 };
        return new("Choice")
        {
            Components = { new DropDownButton { Size = new(width, Theme.InputHeight) }, choice },
            Children =
            {
                new SceneObject("List")
                {
                    LocalPosition = new(-ScrollBar.Room / 2, -(Theme.InputHeight + size.Y) / 2 - Padding - Theme.RowGap, 0),
                    Components = { choice.list, rows },
                    Children =
                    {
                        new SceneObject("Ground")
                        {
                            LocalPosition = new(ScrollBar.Room / 2, 0, 1),
                            Components = { new WindowFace { Size = new(width, size.Y + 2 * Padding), HasBands = false } },
                        },
                    },
                },
            },
        };
    }

    /// <summary>A row of such a list.</summary>
    public static SceneObject CreateRow() => new("Row") { Components = { new LabelListItem { Size = new(0, RowHeight), Style = TextStyles.Body } } };
}
