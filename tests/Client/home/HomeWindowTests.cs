/*
 * Checks the windows and rules around the home page: campaign pictures, cup prizes, the state of
 * the tutorial and the time that is left. Most of it depends on the static ClientState.Current, so
 * a test puts a Club or an Evening there before it calls the code that reads it. Club sets how far
 * the tutorial has come, and Evening sets the time, the zone and the difference to the server.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;

namespace Zel.Tests;

public class HomeWindowTests
{
    private readonly GameStage stage = new();

    [Fact]
    public void Campaigns_have_an_order_and_a_touch_counts_only_when_the_picture_is_there()
    {
        var (dialog, ends) = (stage.World.Create(CampaignInfoLayout.Template).Get<CampaignInfoDialog>()!, 0);
        Assert.False(dialog.StartScene(0, _ => ends++));
        // Each campaign is one bit of the state, so 1 + 2 + 8 + 16 brings four pictures. Zero
        // starts nothing, and a second start is refused while the first still runs.
        Assert.True(dialog.StartScene(1 + 2 + 8 + 16, _ => ends++));
        Assert.False(dialog.StartScene(1, _ => ends++));
        var shown = new List<Texture?>();
        for (var i = 0; i < 4; i++)
        {
            // This touch and the one after 1.2 seconds come too early and must not count. If
            // either did, a picture would be missing from the list or the end would come too soon.
            // The third touch, after the picture was noted, leads on.
            dialog.OnClickScreen();
            stage.Wait(1.2f);
            dialog.OnClickScreen();
            stage.Wait(.7f);
            shown.Add(dialog.imageObject.Texture);
            Assert.Equal(0, ends);
            dialog.OnClickScreen();
        }
        Assert.Equal(1, ends);
        var bundle = ResourceLoaderCache.Instance.getCacheData(CampaignInfoDialog.ASSETBUNDLE_FILE).bundle!;
        string[] expected = ["uiCampaignLevelup", "uiCampaignCupStamina", "uiCampaignSilverGacha", "uiCampaignGacha"];
        Assert.Equal(expected.Select(bundle.Texture), shown);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void A_key_answers_a_campaign_as_a_touch_does(Key key)
    {
        var ends = 0;
        // A single campaign, so one answer ends the whole show.
        stage.World.Create(CampaignInfoLayout.Template).Get<CampaignInfoDialog>()!.StartScene(1, _ => ends++);
        stage.Wait(2);
        stage.Press(key);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// A missing hasCard means that nothing is shown, as for cups 0 and 999. False means a title
    /// without a card, which is what a club still in the tutorial gets.
    /// </summary>
    [Theory]
    [InlineData(1, TutorialState.COMPLETION, true, 1)]
    [InlineData(1, TutorialState.START, false, 0)]
    [InlineData(0, TutorialState.COMPLETION, null, 0)]
    [InlineData(999, TutorialState.COMPLETION, null, 0)]
    public void Prizes_are_shown_once_and_not_before_the_tutorial_is_over(int cup, TutorialState tutorial, bool? hasCard, int small)
    {
        ClientState.Current = new Club(tutorial);
        var window = stage.World.Add(AwardWindowLayout.Create()).Get<AwardWindow>()!;
        window.startChange(cup);
        Assert.Equal(hasCard != null, window.label_Aword.Text.Length > 0);
        Assert.Equal(hasCard == true, window.MainPlace.Child("Card") != null);
        Assert.Equal(small, window.SmallPlace.Children.Count);
        if (hasCard != true) return;
        var title = window.label_Aword.Text;
        // The window has its prizes already, so a call for another cup leaves the title alone.
        window.startChange(2);
        Assert.Equal(title, window.label_Aword.Text);
    }

    [Fact]
    public void Two_footballers_among_the_prizes_take_turns()
    {
        ClientState.Current = new Club(TutorialState.COMPLETION);
        var final = CupScheduleDataManager.GetData(1, 4)!;
        var prizes = CupAwardDataManager.GetAwards(final.id, 1).Where(prize => prize.show_top != 0).ToList();
        // Gives every prize on show the same footballer, the one with the highest id, so that the
        // main place gets two cards.
        prizes.ForEach(prize => prize.footballer_id = prizes.Max(one => one.footballer_id));
        var window = stage.World.Add(AwardWindowLayout.Create()).Get<AwardWindow>()!;
        window.startChange(1);
        // Undoes the change to the shared table. It comes after startChange, which needs the
        // changed rows.
        CupAwardDataManager.Instance.LocalSetup();
        Assert.Contains("no. 1", window.label_Aword.Text);
        Assert.Equal([true, false], window.MainPlace.Children.Select(card => card.IsActive));
        // Just over four seconds bring the second card in place of the first.
        stage.Wait(4.1f);
        Assert.Equal([false, true], window.MainPlace.Children.Select(card => card.IsActive));
    }

    [Fact]
    public void The_tutorial_runs_until_it_is_over_and_also_while_nobody_knows_the_club()
    {
        // A state without a club counts as a tutorial that is still running.
        ClientState.Current = new();
        Assert.True(TutorialManager.IsExec());
        ClientState.Current = new Club(TutorialState.CREATECLUB);
        Assert.True(TutorialManager.IsExec() && TutorialManager.IsTutorialStateEasy(TutorialState.CREATECLUB));
        ClientState.Current = new Club(TutorialState.COMPLETION);
        Assert.False(TutorialManager.IsExec());
    }

    /// <summary>
    /// From 22:00 to 03:30 are 5.5 hours on the clock, but 4.5 in the March night and 6.5 in the
    /// October one. The wait is what remains of six hours: 1.5 hours are 5400 seconds, half an hour
    /// is 1800, and 6.5 hours leave 0.
    /// </summary>
    [Theory]
    [InlineData("2026-03-28", "04:30:00", 5400)]
    [InlineData("2026-10-24", "06:30:00", 0)]
    [InlineData("2026-07-04", "05:30:00", 1800)]
    public void Times_left_know_of_the_hour_that_summer_time_takes_or_gives_at_night(string day, string left, long wait)
    {
        var (evening, clock, shown) = (DateTime.Parse(day + " 22:00"), new Countdown(), "");
        ClientState.Current = new Evening(evening);
        stage.World.Add(new("Clock") { Components = { clock } });
        clock.Start(evening.AddHours(5.5), text => shown = text, () => { });
        // The countdown wrote its text during Start, at 22:00. The clock now moves on to 03:30 for
        // WaitOf.
        ClientState.Current = new Evening(evening.AddHours(5.5));
        Assert.Equal((left, wait), (shown, CenterMove.WaitOf(new() { updated_at = day + " 22:00:00" })));
        // A server abroad may keep its clocks as they are.
        ClientState.Current = new Evening(evening, ahead: TimeSpan.FromHours(1));
        // With a server one hour ahead, twelve hours stay twelve even in the March and October
        // nights, where the zone's own clock would make them 11 or 13.
        Assert.Equal(TimeSpan.FromHours(12), ServerTime.Between(evening, evening.AddHours(12)));
    }

    private sealed class Club(TutorialState tutorial) : ClientState
    {
        public override UserData User { get; } = new() { tutorial = tutorial };
    }

    private sealed class Evening(DateTime now, TimeSpan ahead = default) : ClientState
    {
        public override TimeSpan TimeDifference => ahead;
        public override DateTime Now => now;
        public override TimeZoneInfo Zone => SummerTime.Zone;
    }
}
