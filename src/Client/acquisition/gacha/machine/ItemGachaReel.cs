/*
 * Moves a closed band of reward slots past a window. SetWinningItem picks the slot to stop on,
 * Spin lets OnFrame advance the offset, and Arrange turns that offset into places. The band does
 * not slow down towards the winner: reposPanels ends the spin and sets the winner and his
 * neighbours directly, which the control does under its flash.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>All rewards of a machine on one band, three of them in view. It counts in sixtieths of a second and canvas units.</summary>
internal sealed class ItemGachaReel(ItemGachaRewardData[] dataList, bool hasPackages) : Composite
{
    public const float Pitch = 128, Width = 500;
    public static readonly Vector2 Size = new(Width, 3 * Pitch);
    private const float Tick = 1f / 60, m_acceleMax = 15, Gain = 1.2f, PictureSide = 92;

    /// <summary>A shorter band would be seen to jump.</summary>
    private const int LeastRows = 4;

    private SceneObject[] m_slotPanelList = [];
    private float m_accele = .1f, offset, passed;
    private int m_winningIndex, sound;
    private bool isSpinning;

    /// <summary>What stands in the middle row; null between two.</summary>
    public ItemGachaRewardData? InTheMiddle =>
        dataList.Zip(m_slotPanelList).FirstOrDefault(row => row.Second is { ActiveSelf: true, LocalPosition.Y: 0 }).First;

    /// <summary>A reward that is not on the reel leaves the winner as he was.</summary>
    public void SetWinningItem(int rewardId) =>
        m_winningIndex = Array.FindIndex(dataList, reward => reward.id == rewardId) is >= 0 and var index ? index : m_winningIndex;

    public void Spin()
    {
        isSpinning = true;
        if (Sound.EnableSe) sound = World.Audio.Play("75_reel_spin", loop: true);
    }

    /// <summary>Stops with the winner between his neighbours.</summary>
    public void reposPanels()
    {
        // Cleared so that OnFrame no longer calls Arrange, which would carry the panels off from
        // the places given below.
        isSpinning = false;
        World.Audio.Stop(sound);
        Sound.PlaySe("76_reel_stop");
        foreach (var panel in m_slotPanelList) panel.ActiveSelf = false;
        // The winner is placed last because the indices may coincide on a short band. With two
        // rewards, 1 and -1 name the same slot, which ends above; with one reward all three name
        // the winner, who must end in the middle.
        foreach (var row in (int[])[1, -1, 0])
            Put(m_slotPanelList[(m_winningIndex + row + dataList.Length) % dataList.Length], -row * Pitch);
    }

    protected override IEnumerable<SceneObject> Build()
    {
        Object.Add(new ClipArea { Size = Size });
        // Slots keep the order of dataList, so one index serves both arrays. InTheMiddle and the
        // winning index depend on that.
        m_slotPanelList = Array.ConvertAll(dataList, Slot);
        Arrange();
        return m_slotPanelList;
    }

    protected override void OnFrame()
    {
        if (!isSpinning) return;
        // The rest of a tick is carried over, so the speed does not hang on the frame rate. A
        // frame of .04 seconds runs two ticks and leaves about .007 for the next.
        for (passed += World.Delta; passed >= Tick; passed -= Tick)
        {
            // From .1 this passes 15 on the 28th tick, at about 16.5, and then stays, so the band
            // ends up moving about 17.5 units a tick.
            if (m_accele <= m_acceleMax) m_accele *= Gain;
            offset += m_accele + 1;
        }
        Arrange();
    }

    /// <summary>
    /// Ends the looped sound also for a reel that is destroyed while it still turns.
    /// </summary>
    protected override void OnDestroy() => World.Audio.Stop(sound);

    private static void Put(SceneObject panel, float y) =>
        (panel.LocalPosition, panel.ActiveSelf) = (new(0, y, 0), MathF.Abs(y) < 2 * Pitch);

    /// <summary>What leaves below comes in again above.</summary>
    private void Arrange()
    {
        var round = Math.Max(dataList.Length, LeastRows) * Pitch;
        // With five rewards the round is 640. At offset 0 the first three slots stand at 128, 0
        // and -128, and the others at -256 and 256, where Put hides them. A growing offset moves
        // them down.
        foreach (var (i, panel) in m_slotPanelList.Index()) Put(panel, 2 * Pitch - ((i + 1) * Pitch + offset) % round);
    }

    private SceneObject Slot(ItemGachaRewardData reward)
    {
        // Left is -222 and TextLeft -110; the count ends at 222, as far from the right edge as the
        // picture is from the left.
        const float Left = 28 - Width / 2, TextLeft = Left + PictureSide + 20;
        var item = ItemDataManager.Get(reward.item_id);
        var name = Paragraph.Left(TextStyles.Heading, lines: 2, hasPackages ? 330 : 240);
        (name.Text, name.Pivot, name.VerticalAlign) = (hasPackages ? reward.package_name : item.name, new(0, .5f), VerticalAlign.Middle);
        var count = hasPackages ? "" : ItemWords.CountOf(item, reward.item_count);
        return new("Slot")
        {
            Components = { new Panel { Size = new(Width, Pitch - Theme.RowGap), Fill = Theme.Raised, HasBands = false } },
            Children =
            {
                At(Left + PictureSide / 2, 0, -1, new NamedPicture { Size = PictureSide, Picture = item.Icon }),
                At(TextLeft, 0, -1, name),
                At(-Left, 0, -1, TextLine.Right(count, TextStyles.ValueLarge, 90)),
            },
        };
    }
}
