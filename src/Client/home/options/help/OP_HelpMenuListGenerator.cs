using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The topics of the help. The plate under the chosen one glides to the next.</summary>
public sealed class OP_HelpMenuListGenerator : ListGenerator
{
    /// <summary>For the line around the row that has the keyboard.</summary>
    public const float LineRoom = 6;

    private const float PlateZ = .005f;

    private readonly Plate plate = new() { Radius = Theme.ControlRadius };

    public OP_HelpMenuListGenerator() => RowTemplate = () => new("Topic")
    {
        Components = { new TabFace { SharedPlate = plate }, new TopicRow { Size = RowSize } },
    };

    public HelpMenuData[] dataList { get; private set; } = [];

    /// <summary>The slanted plate needs some room beside the rows.</summary>
    private Vector2 RowSize => new(list!.ViewSize.X - 2 * (Slant.Overhang(Theme.TabHeight) + LineRoom), Theme.TabHeight);

    public void SetList(HelpMenuData[] rows)
    {
        dataList = rows;
        SetupList();
        if (plate.Object is null) World.Add(Piece.At(0, 0, plate), list!.Content);
        (plate.Size, plate.Enabled) = (RowSize - new Vector2(2 * TabFace.UsualInset), rows.Length > 0);
        plate.Object!.StopTweens();
        plate.Object.LocalPosition = PlaceOf(0);
    }

    /// <summary>Marks a row and brings it into view.</summary>
    public void Mark(int index)
    {
        SetSelectedItem(index);
        // The keyboard goes along: Enter would bring back the topic that it had stood on.
        if (World.Focus.Current is TopicRow) list!.FocusRow(index, isMarked: World.Focus.IsShown);
        list!.SetPositionToSelectedItem(smooth: true);
        plate.Object.MoveTo(PlaceOf(index), Theme.TabTime, EaseType.InOutCubic);
    }

    protected override int GetListCount() => dataList.Length;

    protected override void SetListItem(ListItem item) =>
        (item.Data, ((TopicRow)item).Text) = (dataList[item.Index].id, dataList[item.Index].text);

    private Vector3 PlaceOf(int row) => new(0, list!.ViewSize.Y / 2 - (row + .5f) * Theme.TabHeight, PlateZ);

    private sealed class TopicRow : LabelListItem
    {
        public TopicRow() => Style = TextStyles.Body;

        /// <summary>The arrows are the window's: they change the topic, not only the focus.</summary>
        public override bool OnKey(Key key, bool shift) => key is Key.Enter or Key.Space && base.OnKey(key, shift);

        protected override void OnLateFrame() => Object.GetInChildren<Label>()?.Style =
            (IsSelected ? TextStyles.Button : Style) with { Colour = Get<Face>()!.LabelColour };
    }
}
