/*
 * Tests the scrolling lists together with the generators that fill them. Add puts a list and a
 * generator on one scene object, where the generator supplies the number of rows, their template
 * and their data, and the list places, scrolls and selects them. Numbers feeds the plain lists and
 * Wheel the endless one. Rows are made over several frames, so the tests step the stage between an
 * action and its assert.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public class GameListTests
{
    private readonly GameStage stage = new();

    [Fact]
    public void Arrows_lead_row_by_row_to_the_ends_and_show_what_is_left()
    {
        var list = new ScrollList
        {
            ViewSize = new(100, 300),
            RowSpacing = 0,
            TemplateDec = () => new("Back"),
            TemplateInc = () => new("Forward"),
        };
        Add(list, new Numbers { Rows = 10 });
        // Ten rows of 100 in a view of 300 leave 700 to scroll, so one row is a seventh of the
        // whole way.
        const float Step = 1 / 7f;
        Assert.Equal("Forward", Arrows());
        list.OnClickInc();
        Assert.Equal(Step, list.ScrollPosition, 1e-4f);
        list.ScrollPosition = .95f;
        // .95 and a seventh would pass the end, so the position stops at 1. In the same way .1
        // less a seventh stops at 0.
        list.OnClickInc();
        Assert.Equal(1, list.ScrollPosition);
        Assert.Equal("Back", Arrows());
        list.ScrollPosition = .1f;
        list.OnClickDec();
        Assert.Equal(0, list.ScrollPosition);

        var snapped = new List<int>();
        list.ItemSnapped = row => snapped.Add(row.Index);
        list.Snaps = true;
        list.ScrollPosition = Step;
        list.OnClickInc();
        list.ScrollPosition = 1.5f * Step;
        list.OnClickInc();
        // With three rows in view, the row that snaps is the middle one: a step from 1 row leads
        // to 2, which puts row 2 at the top and row 3 in the middle. A step from 1.5 rows ends
        // with the same row.
        Assert.Equal([3, 3], snapped);
        list.ClearList();
        Assert.Equal("", Arrows());

        // Runs a frame first, because the arrows follow the position only then. It names those
        // that are active, so an empty text means that nothing is left either way.
        string Arrows()
        {
            stage.Wait();
            return string.Join(' ', list.Object.Children.Where(c => c.Name is "Back" or "Forward" && c.ActiveSelf).Select(c => c.Name));
        }
    }

    [Fact]
    public void A_list_has_one_way_to_show_an_end()
    {
        Add(new ScrollList { ViewSize = new(100, 100), TemplateDec = () => new(), objectDec = new() });
        // The template and the ready object for the same end exclude each other. The list fails as
        // it starts, so the error reaches the stage's list instead of being thrown at the caller.
        Assert.Contains("wrong both set", Assert.Single(stage.Errors));
    }

    [Fact]
    public void An_endless_list_turns_and_rests_with_a_row_in_the_middle()
    {
        var list = new ScrollListEx { ViewSize = new(100, 256), topY = 128, bottomY = -128, Snaps = true };
        Add(list, new Wheel());
        list.GoToItem(2);
        // Five rows stand 64 apart with row 2 at 0. The outer two, at 128 and -128, lie on the
        // edge of the band and are asleep.
        Assert.Equal([128, 64, 0, -64, -128], Places());
        stage.Wait();
        Assert.Equal([1, 2, 3], Awake());
        ListItem? snapped = null;
        list.ItemSnapped = row => snapped = row;
        // Pulling down by 54 takes row 1 from 64 to about 10, nearest to the middle, so it is the
        // one that snaps to 0 and becomes selected.
        Drag(0, -54, frames: 3);
        Assert.Equal(1, snapped?.Index);
        Assert.Equal((snapped, 0f), (list.SelectedItem, snapped!.Object.LocalPosition.Y));
        // However far it turns, rows stand in the whole band.
        for (var i = 0; i < 20; i++)
        {
            // Twenty drags of 120 make 2400, while the five rows take up 320, so each row has to
            // come round several times.
            Drag(-60, 60, frames: 4);
            Assert.Equal(3, Awake().Length);
        }

        float[] Places() => [.. Enumerable.Range(0, list.Count).Select(i => list.GetItem(i).Object.LocalPosition.Y)];
        int[] Awake() => [.. Enumerable.Range(0, list.Count).Where(i => list.GetItem(i).IsWorking)];
    }

    [Fact]
    public void Rows_come_one_a_frame_and_the_busy_mark_goes_when_all_stand()
    {
        var rows = new Numbers { Rows = 3 };
        var list = new ScrollList { ViewSize = new(100, 100) };
        Add(list, rows);
        // The request is opened here and closed by the generator: the busy mark must stay until
        // the last row stands.
        DialogManager.Instance.AddNetworkAccess();
        // The first row is there before any frame has passed, and the next two take a frame each.
        // One frame later row 0 is selected and the mark goes, and only after another is the work
        // done.
        var work = rows.Run(rows.IEnumSetupList());
        (int Rows, int Selected, bool IsBusy, bool IsDone)[] frames =
            [(1, -1, true, false), (2, -1, true, false), (3, -1, true, false), (3, 0, false, false), (3, 0, false, true)];
        foreach (var frame in frames)
        {
            Assert.Equal(frame, (list.Count, list.SelectedItem?.Index ?? -1, DialogManager.Instance.IsNetworkAccess, work.IsDone));
            stage.Wait();
        }
        rows.Rows = 0;
        DialogManager.Instance.AddNetworkAccess();
        rows.Run(rows.IEnumSetupList());
        // Without rows there is nothing to wait for: the old rows, the selection and the mark are
        // gone before the next frame.
        Assert.Equal((0, null, false), (list.Count, list.SelectedItem, DialogManager.Instance.IsNetworkAccess));
    }

    [Fact]
    public void A_pick_reaches_the_generator_and_the_data_find_their_row()
    {
        var rows = new Numbers(callSelected: true) { Rows = 4 };
        var list = new ScrollList { ViewSize = new(100, 400), RowSpacing = 0 };
        Add(list, rows);
        Assert.Equal(0, rows.SelectedItem?.Index);
        stage.Click(list.GetItem(2));
        // Row 0 was selected by the list itself when it was filled, which is not counted as a
        // pick; only the click is.
        Assert.Equal((2, 1), (rows.SelectedItem?.Index, rows.Picks));
        // Rows 0 and 2 both carry "even", and the first match is taken. Data that no row carries
        // clears the selection.
        rows.SetSelectedItemWithData("even");
        Assert.Equal(0, rows.SelectedItem?.Index);
        rows.SetSelectedItemWithData("none");
        Assert.Null(rows.SelectedItem);
    }

    /// <summary>
    /// The components are joined on one object before it enters the world, so a generator can find
    /// its list when they start.
    /// </summary>
    private void Add(params Component[] components)
    {
        var piece = new SceneObject("List");
        foreach (var component in components) piece.Add(component);
        stage.World.Add(piece);
        stage.Wait();
    }

    /// <summary>
    /// from and to are heights above the middle of the picture. The release follows straight on the
    /// last move, and two frames give the list time to settle.
    /// </summary>
    private void Drag(float from, float to, int frames)
    {
        var input = stage.World.Input;
        input.Pointer = new(480, 320 + from);
        input.Press();
        stage.Wait();
        for (var i = 1; i <= frames; i++)
        {
            input.Pointer = new(480, 320 + from + (to - from) * i / frames);
            stage.Wait();
        }
        input.Release();
        stage.Wait(2 * GameStage.Frame);
    }

    private static SceneObject Row(float height) => new("Row") { Components = { new LabelListItem { Size = new(100, height) } } };

    private sealed class Numbers : ListGenerator
    {
        public Numbers() : this(false) { }

        /// <summary>
        /// Rows of 100 are what the tests' sums rest on, such as the seventh for one step.
        /// </summary>
        public Numbers(bool callSelected) : base(callSelected) => RowTemplate = () => Row(100);

        public int Rows { get; set; }

        public int Picks { get; private set; }

        public override void OnListSelect() => Picks++;

        protected override int GetListCount() => Rows;

        protected override void SetListItem(ListItem item) => item.Data = item.Index % 2 == 0 ? "even" : "odd";
    }

    private sealed class Wheel : ListGeneratorEx
    {
        /// <summary>
        /// Rows of 60 come to stand 64 apart in the endless list, as the places in its test show.
        /// </summary>
        public Wheel() => RowTemplate = () => Row(60);

        protected override int GetListCount() => 5;

        /// <summary>
        /// The endless test looks only at indexes and places, so its rows carry no data.
        /// </summary>
        protected override void SetListItem(ListItem item) { }
    }
}
