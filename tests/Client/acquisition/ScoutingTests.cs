/*
 * Tests the ways in which a club gains footballers and items: the presentation of a new
 * footballer, draws, the prize reel, the advert machine and prices. Most tests drive a whole world
 * with keys and waits. The constructor signs an invented club in, and Dispose quits the world,
 * puts a fresh client state in place and then checks the errors that the stage has gathered, so
 * that one raised while quitting fails the test too. Present starts the footballer presentation
 * for two of the tests and reports its end through the list they pass in.
 */
using Zel.Acquisition;
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Tests;

public sealed class ScoutingTests : IDisposable
{
    private readonly GameStage stage = new();

    public ScoutingTests() => StageSquad.SignIn();

    private World World => stage.World;

    public void Dispose()
    {
        World.Quit();
        ClientState.Current = new();
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Runs eleven seconds of game time at either frame rate, 330 or 1584 frames, so that a step
    /// whose timing hangs on the number of frames would miss its range.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_presentation_goes_through_every_step_and_turns_on_the_great_beat(int framesASecond)
    {
        var (ends, begins) = (new List<bool>(), new Dictionary<int, double>());
        var scene = Present(ends);
        for (var frame = 0; frame < 11 * framesASecond; frame++)
        {
            // TryAdd keeps the first frame in which a step is seen. A step that begins and ends
            // between two frames would be missing from the keys, and one out of order would break
            // the comparison below.
            begins.TryAdd(scene.step, (double)frame / framesASecond);
            // Clicks in every frame, as an impatient player does. The clicks stop at the last step
            // because another one there could end the scene.
            if (scene.step < PlayerGetScene.END_STEP) scene.OnClickScreenButton();
            World.Step(1f / framesASecond);
        }
        Assert.Equal(Enumerable.Range(1, PlayerGetScene.END_STEP), begins.Keys);
        // However eagerly the player clicks, the seventh step has to wait for its moment in the
        // music.
        Assert.InRange(begins[7], 6.1, 6.7);
        Assert.Empty(ends);
        stage.Press(Key.Enter);
        Assert.Equal([false], ends);
    }

    [Fact]
    public void A_skip_in_any_step_leads_to_the_same_last_picture()
    {
        // Describes the camera, the figure and the overlay as rounded text. A set that ends with
        // one entry means that every skip came to the same picture.
        var pictures = new HashSet<string>();
        for (var step = 1; step <= PlayerGetScene.END_STEP; step++)
        {
            var ends = new List<bool>();
            var scene = Present(ends);
            while (scene.step < step) World.Step(1f / 30);
            // Even steps use the plain skip and odd ones the skip of all, which is the flag that
            // the callback must hand over after Escape.
            if (step % 2 == 0) scene.SkipAction();
            else scene.AllSkipAction();
            stage.Wait(2);
            var eye = scene.Set.playerCamera.Object;
            pictures.Add($"{eye.Position:F1} {eye.Forward:F2} {scene.Set.playerObject.Object.Position:F1} {scene.Overlay.fadeScreen.Alpha} "
                + $"{scene.Overlay.playerInfoView.Position.X:F0} {scene.Overlay.messageView.Position.X:F0}");
            stage.Press(Key.Escape);
            Assert.Equal([step % 2 == 1], ends);
        }
        // A tiny negative number prints as "-0.0" where another run prints "0.0", so that sign is
        // dropped before the texts are compared.
        Assert.Single(pictures.Select(picture => picture.Replace("-0", "0", StringComparison.Ordinal)).Distinct());
    }

    [Fact]
    public void A_lesson_goes_on_in_the_menu_after_the_last_footballer_of_a_draw()
    {
        World.LoadLevel("Draw of several");
        stage.Wait(.5f);
        GameStateManager.UserData.Value!.tutorial = TutorialState.GACHAPON_PLAY_RESULT;
        var scene = World.Find<GachaScene>()!;
        // The draw holds three footballers. After the first two, the first Escape brings neither
        // dialog nor tabs and a second one leads on; after the last, both must be there.
        for (var left = 2; left >= 0; left--)
        {
            stage.Wait(.5f);
            World.Find<PlayerGetScene>()!.SkipAction();
            stage.Wait(2);
            stage.Press(Key.Escape);
            stage.Wait(.5f);
            Assert.Equal((left == 0, left == 0), (DialogManager.Instance.IsExistAppliDialo, scene.Tabs.Object.ActiveSelf));
            if (left > 0) stage.Press(Key.Escape);
        }
    }

    /// <summary>
    /// Tries the first and the last row of a short and a long reel, since a prize at either end
    /// needs neighbours from beyond the edge. With 2 rewards two rows are visible, with 71 just
    /// three.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(71)]
    public void The_reel_stops_on_the_prize(int rewards)
    {
        const int Workshop = 2;
        var rows = ItemGachaRewardDataManager.MakeList(Workshop);
        Assert.True(rows.Length >= rewards);
        foreach (var prize in (ItemGachaRewardData[])[rows[0], rows[rewards - 1]])
        {
            var reel = new ItemGachaReel(rows[..rewards], hasPackages: false);
            World.Add(new("Reel") { Components = { reel } });
            reel.SetWinningItem(prize.id);
            reel.Spin();
            stage.Wait(2);
            reel.reposPanels();
            Assert.Equal((prize, Math.Min(rewards, 3)), (reel.InTheMiddle, reel.Object.Children.Count(row => row.ActiveSelf)));
        }
    }

    /// <summary>
    /// The way back is shut as soon as the machine is started and must open again by itself within
    /// 1.4 seconds.
    /// </summary>
    [Fact]
    public void A_machine_that_an_advert_pays_leaves_a_way_out()
    {
        World.LoadLevel("Advert machine");
        stage.Wait(.2f);
        var back = World.Find<ItemGachaControl>()!.m_backButtonPanel;
        stage.Press(Key.Enter);
        Assert.False(back.IsActive);
        stage.Wait(1.2f);
        Assert.True(back.IsActive);
    }

    [Fact]
    public void Rows_hidden_for_a_keeper_come_back_and_skills_close_up()
    {
        var facts = new FootballerFacts();
        World.Add(new("Facts") { Components = { facts } });
        // Reads the texts into an array at once, because the second call fills the same object
        // again. Hidden rows are left out, so the lengths can be compared.
        string[] Texts(CommonFootballerData man) =>
            [.. facts.Show(man).Object.GetAllInChildren<Label>(includeInactive: false).Select(label => label.Text)];
        var skill = SkillDataManager.AllData[0];

        var keeper = Texts(new() { position_id = FootballerPositionType.GK, jump = 77 });
        var forward = Texts(new() { position_id = FootballerPositionType.FW, kick = 88, skill_id3 = skill.id });

        Assert.Equal(("Jump", "77", "Kick", "88", 10), (keeper[0], keeper[1], forward[0], forward[1], forward.Length - keeper.Length));
        // The one skill stands in the third slot of the data but is shown first, and the two empty
        // slots follow as dashes.
        Assert.Equal([skill.name, "–", "–"], forward[^3..]);
    }

    [Fact]
    public void A_post_that_fails_frees_the_screen()
    {
        var isOver = false;
        GachaPosts.Ask(PcFootballerDataManager.AllData[0], () => isOver = true);
        for (var answer = 0; answer < 2; answer++)
        {
            stage.Wait(.5f);
            stage.Press(Key.Enter);
        }
        stage.Wait(.5f);
        // Both halves count: the callback may have run while a dialog still blocks the screen.
        Assert.True(isOver && !DialogManager.Instance.IsModal);
    }

    /// <summary>
    /// With 260 held, the first play costs 50 and two more cost 100 each, 250 in all, which makes
    /// 3. Without the first price 260 pays for 2, and 49 does not even reach the first price.
    /// </summary>
    [Theory]
    [InlineData(true, 260, 3)]
    [InlineData(false, 260, 2)]
    [InlineData(true, 49, 0)]
    public void The_first_price_counts_once_among_the_plays_that_a_club_can_pay(bool isFirst, int held, int plays)
    {
        var draw = new GachaGroupData { id = 999, category_id = (int)GachaCategory.PREMIUM, init_price = 50, price = 100 };
        Assert.Equal(plays, new GachaPrice(draw, World.LocalNow) { IsSpecial = isFirst }.CountPlays(held));
    }

    private PlayerGetScene Present(List<bool> ends)
    {
        var scene = World.Create(PlayerGetScene.Template).Get<PlayerGetScene>()!;
        var man = PcFootballerDataManager.AllData.First(one => one.rarity_id == 7);
        Assert.True(scene.StartAction(man, ClientState.Current.User!.field_uniform, true, true, (_, _, isAllSkipped) =>
        {
            // The scene is destroyed here and not by itself, so the list also shows how often it
            // has reported its end.
            ends.Add(isAllSkipped);
            scene.Object.Destroy();
        }));
        return scene;
    }
}
