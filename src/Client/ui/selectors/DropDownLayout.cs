using Zel.Engine;

namespace Zel;

/// <summary>The usual drop-downs: a well with the value, and below it the list that a click opens.</summary>
public static class DropDownLayout
{
    public const float RowHeight = 44;

    private const float Padding = 6;

    /// <param name="choice">what the screen talks to</param>
    /// <param name="rows">fills the list</param>
    /// <param name="width">of button and list</param>
    /// <param name="shown">how many rows are seen at once</param>
    public static SceneObject Create(Choice choice, ListGenerator rows, float width, float shown = 5)
    {
        choice.list = CreateList(width, shown);
        return new("Choice")
        {
            Components = { new DropDownButton { Size = new(width, Theme.InputHeight) }, choice },
            Children = { Open(choice.list, rows, width) },
        };
    }

    public static SceneObject Create(NumSelector selector, float width, float shown = 5)
    {
        selector.m_List = new ScrollListForTemplate { RowTemplate = () => CreateRow(new NumberListItem()) };
        selector.m_Number = new Label { Style = TextStyles.Choice };
        return new("Number")
        {
            Components =
            {
                new DropDownButton
                {
                    Size = new(width, Theme.InputHeight),
                    scriptWithMethodToInvoke = selector,
                    methodToInvoke = nameof(NumSelector.OnClickNumSelect),
                },
                selector,
            },
            Children =
            {
                new SceneObject("Value") { Components = { selector.m_Number } },
                Open(CreateList(width, shown), selector.m_List, width),
            },
        };
    }

    /// <summary>A row of such a list.</summary>
    public static SceneObject CreateRow() => CreateRow([]);

    /// <summary>Its text stands below that of the button.</summary>
    private static SceneObject CreateRow(params Component[] more)
    {
        var row = new LabelListItem { Size = new(0, RowHeight), Style = TextStyles.Body, Padding = Theme.RowPadding - Padding };
        return new("Row") { Components = { row, more } };
    }

    private static ScrollList CreateList(float width, float shown) =>
        new() { ViewSize = new(width - 2 * Padding, shown * RowHeight), RowSpacing = 0, ScrollBarDistance = -Theme.ScrollBarWidth };

    private static SceneObject Open(ScrollList list, Component filler, float width) => new("List")
    {
        LocalPosition = new(0, -(Theme.InputHeight + list.ViewSize.Y) / 2 - Padding - Theme.RowGap, -1),
        IsSwitchedAlone = true,
        Components = { list, filler },
        Children =
        {
            new SceneObject("Ground")
            {
                LocalPosition = new(0, 0, .5f),
                Components = { new WindowFace { Size = new(width, list.ViewSize.Y + 2 * Padding), HasBands = false } },
            },
        },
    };
}
