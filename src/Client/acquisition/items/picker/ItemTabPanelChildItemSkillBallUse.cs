/*
 * Lets the player pick one slot from check boxes that behave as radio buttons. Open builds the
 * rows, marks a first choice and then shows the window. Slots count from 1, their boxes in the
 * array from 0.
 */
using Zel.Engine;
using static Zel.CheckBoxController;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>Asks which of a footballer's three slots a ball goes into. It closes with the slot, or with 0.</summary>
public sealed class ItemTabPanelChildItemSkillBallUse : GameWindow
{
    private const float Width = 520, Height = 380, RowStep = 60, FirstRow = 76, RowWidth = Width - 2 * WindowLayout.Margin;
    /// <summary>
    /// BoxX lies 32 from the row's left edge. The collider hangs on the box, so its centre is moved
    /// back by BoxX to cover the row.
    /// </summary>
    private const float RowHeight = RowStep - 2 * Theme.RowGap, BoxX = 32 - RowWidth / 2;

    private readonly CheckBoxController[] m_checkBoxController = new CheckBoxController[SkillSlots.Count];

    public static void Open(OwnedFootballerData man, SkillData skill, Callback chosen)
    {
        var (window, open) = (new ItemTabPanelChildItemSkillBallUse(), SkillSlots.OpenTo(man, skill));
        // This query is lazy: Row fills the array of boxes only when the spread below runs it. It
        // must run once, and before a slot is marked, or the boxes would be missing or replaced.
        var rows = Enumerable.Range(1, SkillSlots.Count).Select(slot => window.Row(slot, man.GetSkillName(slot), open.Contains(slot)));
        var tree = WindowLayout.Create(
            window, Width, Height, "C_SKILL_BALL_TITLE_SLOT", "", WindowLayout.CancelAndOk(window, window.OnClickSetSkill), [.. rows]);
        // Placed on the window's own surface, so that a tap beside it cancels.
        tree.Child("Window")!.Add(new ITemSkillBallUse_BGTrigger(window.Cancel));
        // An empty open slot is preferred: with 2 and 3 open and 2 filled, 3 is marked. At least
        // one slot must be open, as open[0] is read in any case.
        window.checkBoxRadioButton(open.FirstOrDefault(slot => man.GetSkillName(slot).Length == 0, open[0]));
        window.OpendWindow(chosen);
    }

    public void checkBoxRadioButton(int slot)
    {
        // Without this return, a click on a closed slot would clear the mark from the others.
        if (m_checkBoxController[slot - 1].ECheckState == ECheckBoxState.DISABLE) return;
        foreach (var (place, box) in m_checkBoxController.Index().Where(row => row.Item.ECheckState != ECheckBoxState.DISABLE))
            box.ECheckState = place + 1 == slot ? ECheckBoxState.DONE : ECheckBoxState.CHECK;
    }

    /// <summary>
    /// No marked box gives -1 and so 0, the answer for no slot; the third box has index 2 and gives
    /// 3.
    /// </summary>
    public void OnClickSetSkill() =>
        Push(() => CloseWindow(Array.FindIndex(m_checkBoxController, box => box.ECheckState == ECheckBoxState.DONE) + 1));

    private SceneObject Row(int slot, string skill, bool isOpen)
    {
        var box = m_checkBoxController[slot - 1] = new()
        {
            ECheckState = isOpen ? ECheckBoxState.CHECK : ECheckBoxState.DISABLE,
            m_callBack = checkBoxRadioButton,
        };
        var words = skill.Length > 0 ? skill : isOpen ? LegendTextDataManager.Change("ADD_SKILL") : "–";
        var style = TextStyles.RowName with { Colour = isOpen ? Theme.Text : Theme.Faint };

        // The whole row takes the clicks.
        var touch = new BoxCollider { Centre = new(-BoxX, 0, 0), Size = new(RowWidth, RowHeight, 0) };
        // Slots 1, 2 and 3 lie at heights 76, 16 and -44.
        return Place(0, FirstRow - (slot - 1) * RowStep, z: -1, piece: new("Slot")
        {
            Components = { new Panel { Fill = Theme.Well, Size = new(RowWidth, RowHeight) } },
            Children =
            {
                Place(BoxX, 0, new($"{slot} Slot") { Components = { touch, box } }, -1),
                At(64 - RowWidth / 2, 0, -1, TextLine.Left(words, style, RowWidth - 80)),
            },
        });
    }
}
