using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The button at the right end of a row that takes its footballer into a choice, and out again.</summary>
internal static class ChoiceButton
{
    public const float Width = 116;

    public static LabelButton PutInto(Area row, Action toggle)
    {
        var button = new LabelButton { Size = new(Width, Theme.ButtonHeightInRow), textId = Caption(isChosen: false), Clicked = toggle };
        row.Put(Edge.Right, Theme.RowPadding + Width / 2, 0,
            new SceneObject("Choose") { LocalPosition = new(0, 0, -1), IsSwitchedAlone = true, Components = { button } });
        return button;
    }

    public static string Caption(bool isChosen) => isChosen ? "C_CUP_FRIEND_SELECT_INVALID_BUTTON" : "C_CUP_FRIEND_SELECT_ENABLE_BUTTON";
}
