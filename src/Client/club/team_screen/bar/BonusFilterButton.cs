/*
 * Keeps one choice out of a list of marks and opens or closes the list for it. OnCreate builds the
 * rows, OnClick_Filter toggles the list, and a click on a row goes through
 * OnClickSelectionCallBack, which stores the number, closes the list and then tells the listener.
 * The owner has to hang myTrans_parent in the scene and place it, since it is no child of this
 * component's object.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>A drop-down of marks with their names. Its button wears the chosen one.</summary>
public sealed class BonusFilterButton(IReadOnlyList<(Mark? Mark, string Text)> mySelections) : Component
{
    public const float Width = 200;

    private const float Step = 50, Padding = 6;

    private readonly List<LabelButton> myLst_selectItems = [];

    /// <summary>Holds the choices, the first on its origin; seen while it is open.</summary>
    public SceneObject myTrans_parent { get; } = new("Choices") { ActiveSelf = false };
    public MarkRow Display { get; } = new() { Side = 14 };
    public int SelectedIndex { get; private set; }
    public Action<int>? mySelectedCallBack { get; set; }

    /// <summary>
    /// Toggles the list. Its escape entry is taken out first and pushed again on opening, so
    /// closing by any route leaves none behind. A shown focus moves to the chosen row, or back to
    /// the button on closing.
    /// </summary>
    public void OnClick_Filter()
    {
        EscapeHandler.Instance.RemoveIfContain(OnClick_Filter);
        myTrans_parent.ActiveSelf = !myTrans_parent.ActiveSelf;
        if (myTrans_parent.ActiveSelf) EscapeHandler.Instance.Push(OnClick_Filter);
        foreach (var (index, item) in myLst_selectItems.Index()) item.IsSelected = index == SelectedIndex;
        if (!World.Focus.IsShown) return;
        var next = myTrans_parent.ActiveSelf ? myLst_selectItems[SelectedIndex] : Object.GetInChildren<TouchButton>(includeInactive: false);
        if (next is { IsWorking: true }) World.Focus.Show(next);
    }

    /// <summary>A number that is none of the choices means the first.</summary>
    public void OnClickSelectionCallBack(int index)
    {
        // Stored before the list closes, because the toggle reads it to mark the rows. BonusCycle
        // restores its saved number through here before it sets the callback, so restoring saves
        // nothing.
        SelectedIndex = index >= 0 && index < mySelections.Count ? index : 0;
        Display.Marks = mySelections[SelectedIndex].Mark is { } mark ? [mark] : [];
        if (myTrans_parent.ActiveSelf) OnClick_Filter();
        mySelectedCallBack?.Invoke(SelectedIndex);
    }

    protected override void OnCreate()
    {
        var height = mySelections.Count * Step + Padding;
        myTrans_parent.Children.Add(At(0, 0, 2, new TouchButton { Size = Canvas.Everywhere, Clicked = OnClick_Filter }));
        // Four choices give a height of 206 and a centre of -75: the face runs from 28 down to
        // -178, 3 beyond the outer rows' steps.
        myTrans_parent.Children.Add(
            At(0, (Step + Padding - height) / 2, 1, new WindowFace { Size = new(Width, height), HasBands = false }));
        foreach (var (index, (mark, text)) in mySelections.Index())
        {
            var item = new LabelButton
            {
                Size = new(Width - 2 * Padding, Theme.TabHeight), Style = TextStyles.Body, textId = text,
                Clicked = () => OnClickSelectionCallBack(index),
            };
            myLst_selectItems.Add(item);
            myTrans_parent.Children.Add(At(0, -Step * index, new RowFace(), item));
            if (mark != null) myTrans_parent.Children.Add(At(24 - Width / 2, -Step * index, -1, new MarkRow { Marks = [mark] }));
        }
    }

    /// <summary>
    /// The list hangs outside this object and would stay open, with its escape entry, when the
    /// button is hidden.
    /// </summary>
    protected override void OnDisable()
    {
        if (myTrans_parent.ActiveSelf && !World.IsQuitting) OnClick_Filter();
    }
}
