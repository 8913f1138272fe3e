/*
 * Draws the rows of a SlotReel and tells when it comes to rest. setSkillList must come first, as
 * it gives the reel its number of skills and its place to stop. After that each late frame
 * advances the reel, puts its rows in place with the skills it names, and compares its motion with
 * that of the frame before.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Legend.SlotReel;

namespace Zel.Legend;

/// <summary>The window in which the reel is seen. The row on the centre line is dark on its plate.</summary>
public sealed class SkillSlotCamera : Composite
{
    public static readonly Vector2 Window = new(320, 3 * m_movePos);

    private readonly (SceneObject Row, NamedPicture Ball, Label Name)[] m_slotPanelList =
        [.. Enumerable.Range(0, Rows).Select(_ => CreateRow())];
    private SkillData[] m_getSkillList = [];
    private bool wasMoving;

    public SlotReel Reel { get; } = new();

    /// <summary>Hears that the reel has come to rest.</summary>
    public Action? Stopped { get; set; }

    /// <summary>The skill on the centre line.</summary>
    public SkillData Centre => m_getSkillList[Reel.GetSkillIndex(Reel.m_centerIndex)];

    /// <param name="skills">Those of the circle, with 0 for a place that has none.</param>
    public void setSkillList(int[] skills, int drawn)
    {
        // Places without a skill go first, so the index counts real skills only: [5, 0, 9] with 9
        // drawn gives two skills and stop index 1. A drawn skill that is not among them falls back
        // to index 0.
        skills = Array.FindAll(skills, skill => skill != 0);
        m_getSkillList = Array.ConvertAll(skills, SkillDataManager.Get);
        (Reel.SKILL_SLOT_LENGTH, Reel.m_stopSkillIndex) = (skills.Length, Math.Max(Array.IndexOf(skills, drawn), 0));
    }

    protected override IEnumerable<SceneObject> Build() =>
        [new("Reel") { Components = { new ClipArea { Size = Window } }, Children = { m_slotPanelList.Select(panel => panel.Row) } }];

    protected override void OnLateFrame()
    {
        // Before setSkillList there is no skill that a row could show.
        if (m_getSkillList.Length == 0) return;
        if (this.WasTyped('s')) Reel.skipProduction();
        if (this.WasTyped('u') || this.WasTyped('d')) Reel.m_isDirFlag = this.WasTyped('u');
        Reel.Advance(World.Delta);
        for (var i = 0; i < Rows; i++)
        {
            var ((row, ball, name), skill, y) = (m_slotPanelList[i], m_getSkillList[Reel.GetSkillIndex(i)], Reel.GetY(i));
            row.MoveY(y);
            // Half the window is 82.5 and half a row 27.5, so a row 110 from the centre is just
            // out of sight.
            row.ActiveSelf = MathF.Abs(y) < 2 * m_movePos;
            if (name.Text != skill.name) (name.Text, ball.Picture) = (skill.name, ItemDataManager.Get(skill.item_id).Icon);
            name.textColor = MathF.Abs(y) < m_movePos / 2 ? Theme.OnAccent : Theme.Text;
        }
        // Compared after the rows are placed, so the listener finds the final picture, and hears
        // of a stop once.
        if (wasMoving && !Reel.IsMoving) Stopped?.Invoke();
        wasMoving = Reel.IsMoving;
    }

    private static (SceneObject, NamedPicture, Label) CreateRow()
    {
        var (ball, name) = (new NamedPicture { Size = 42 }, TextLine.Left("", TextStyles.SkillName, Window.X - 84));
        return (LegendArt.Hidden("Row", 0, 0, 0, Piece.At(38 - Window.X / 2, 0, ball), Piece.At(70 - Window.X / 2, 0, name)), ball, name);
    }
}
