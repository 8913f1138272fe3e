/*
 * Tests a strip of five rows that the constructor fills from dictionaries, once the area and the
 * strip have been added and a frame has run. Most tests move the pointer through the Swipe helper
 * and read SelectIndex afterwards; the last one feeds the Swipe class directly, without a strip.
 * CoverFlowList.Enable is static, so Dispose restores it for later tests.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public sealed class CoverFlowTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly CoverFlowList strip = new() { m_objArea = new("Area") { Components = { new Fill { Size = new(400, 200) } } } };

    public CoverFlowTests()
    {
        stage.World.Add(strip.m_objArea!);
        stage.World.Add(new SceneObject("Strip") { Components = { strip } });
        stage.Wait();
        var records = Enumerable.Range(0, 5).Select(i => new Dictionary<string, object?> { ["Id"] = (long)i, ["Nobody"] = 1 });
        strip.SetItem(typeof(CoverFlowListItem), [.. records]);
        stage.Wait();
    }

    public void Dispose() => CoverFlowList.Enable = true;

    [Fact]
    public void The_row_in_the_middle_is_selected_and_the_others_stand_back()
    {
        Assert.Equal((5, 0), (strip.Length, strip.SelectIndex));
        var rows = strip.Object.Children.ToArray();
        Assert.Equal([true, true, true, true, false], rows.Select(r => r.IsActive));
        // Each row away from the middle is .9 times as large and .1 further back: the third
        // neighbour has .9 * .9 * .9 = .729 and a depth of .3. The fifth row is asleep and is left
        // out.
        Assert.Equal([1, .9f, .81f, .729f], rows[..4].Select(r => r.LocalScale.X), (a, b) => MathF.Abs(a - b) < 1e-4f);
        Assert.Equal([0, .1f, .2f, .3f], rows[..4].Select(r => r.LocalPosition.Z), (a, b) => MathF.Abs(a - b) < 1e-4f);
        Assert.Equal(0L, strip.SelectItem!.Get<CoverFlowListItem>()!.m_nId);
        // An index past the end is kept as it was set until the next frame, which brings it back
        // to 4, the last of five rows.
        strip.SelectIndex = 7;
        Assert.Equal(7, strip.SelectIndex);
        stage.Wait();
        Assert.Equal(4, strip.SelectIndex);
    }

    [Fact]
    public void A_swipe_runs_on_and_settles_on_a_row()
    {
        // 120 in 30 frames is 4 a frame. The strip needs time after the release to run on and come
        // to rest with a row at 0, hence the two seconds.
        Swipe(-120, frames: 30);
        stage.Wait(2);
        Assert.Equal(0, strip.SelectItem!.LocalPosition.X, .1f);
        Assert.InRange(strip.SelectIndex, 3, 4);
        Swipe(-500, frames: 10);
        Assert.Equal(4, strip.SelectIndex);
        Swipe(500, frames: 10);
        Assert.Equal(0, strip.SelectIndex);
    }

    [Fact]
    public void Two_fingers_on_a_touchpad_pass_one_row_for_a_whole_notch()
    {
        stage.World.Input.Pointer = new(480, 320);
        // Ten parts of .1 add up to one whole notch, which must pass one row and not one for each
        // part.
        for (var part = 0; part < 10; part++)
        {
            stage.World.Input.Turn(0, sideways: -.1f);
            stage.Wait();
        }
        stage.Wait(2);
        Assert.Equal(1, strip.SelectIndex);
    }

    [Fact]
    public void Nothing_moves_behind_a_dialog_or_popup_or_while_all_strips_are_off()
    {
        var popup = PopupManager.Instance.ShowMessage(MessagePopup.POPUP_TYPE.OK, "In front", "");
        Swipe(-100, frames: 20);
        PopupManager.Instance.HidePopup(popup);
        DialogManager.Instance.AddModal();
        Swipe(-100, frames: 20);
        DialogManager.Instance.SubModal();
        CoverFlowList.Enable = false;
        Swipe(-100, frames: 20);
        // One assert serves for three swipes: they all go the same way, so a move in one could not
        // be undone by another. Each hindrance is lifted before the next is set, so that each is
        // tried alone.
        Assert.Equal(0, strip.SelectIndex);
    }

    [Fact]
    public void A_strip_lets_go_when_another_program_comes_to_the_front()
    {
        var input = stage.World.Input;
        input.Pointer = new(480, 320);
        stage.Wait();
        input.Press();
        stage.Wait();
        // The press is lost without a release. If the strip still held on, the pointer's way of
        // 200 to the left would drag it to another row.
        input.Lose();
        stage.Wait();
        input.Pointer = new(280, 320);
        stage.Wait(1);
        Assert.Equal(0, strip.SelectIndex);
    }

    /// <summary>
    /// In the first case ten steps of 20 are followed by five of 2, and End gives 20, so a slow
    /// finish does not spoil the swipe. In the second, two steps of -8 outweigh ten of 1, and the
    /// sign is kept. Without steps it gives 0.
    /// </summary>
    [Theory]
    [InlineData(new[] { 20f, 20, 20, 20, 20, 20, 20, 20, 20, 20, 2, 2, 2, 2, 2 }, 20)]
    [InlineData(new[] { 1f, 1, 1, 1, 1, 1, 1, 1, 1, 1, -8, -8 }, -8)]
    [InlineData(new[] { 3f, 3, 3, 3, 3, 3, 3, 3, 3, 3 }, 3)]
    [InlineData(new float[0], 0)]
    public void The_fastest_part_of_a_swipe_counts(float[] ways, float expected)
    {
        var swipe = new Swipe();
        // Starting at 7 instead of 0 shows that ways are measured from the start and not from the
        // edge.
        swipe.Begin(7);
        var x = 7f;
        foreach (var way in ways) swipe.Move(x += way);
        Assert.Equal(ways.Sum(), swipe.Way);
        Assert.Equal(expected, swipe.End());
    }

    /// <summary>
    /// Moves in equal parts, so way / frames is the speed, and releases straight after the last
    /// part so that the strip can run on. The pointer rests on the strip for a frame before it
    /// presses.
    /// </summary>
    private void Swipe(float way, int frames)
    {
        var input = stage.World.Input;
        input.Pointer = new(480, 320);
        stage.Wait();
        input.Press();
        stage.Wait();
        for (var i = 1; i <= frames; i++)
        {
            input.Pointer = new(480 + way * i / frames, 320);
            stage.Wait();
        }
        input.Release();
        stage.Wait(3 * GameStage.Frame);
    }
}
