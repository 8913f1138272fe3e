/*
 * Plays the login bonus dialog by hand, with stage time standing in for the player's patience.
 * Open starts it with an old card, or none, and a new one, and its callback counts in closed how
 * often the dialog has ended. The tests press at chosen moments and check which card is shown and
 * whether the count has moved.
 */
using Zel.Home;

namespace Zel.Tests;

public class StampCardTests
{
    private readonly GameStage stage = new();
    private int closed;

    [Fact]
    public void The_old_card_is_shown_first_and_nothing_closes_while_stamps_and_cards_move()
    {
        var card = Open(new() { level_id = 1, day_num = 4 }, new() { level_id = 4, day_num = 1, status = 1 });
        Assert.Equal(ContinuousLoginBonusDialog.CLBShowState.PREVIOUS_DIALOG, card.showState);
        Assert.Equal([true, true, true, true, false, false, false], card.StampList.Select(day => day.ImageStamp.Enabled));
        Assert.NotSame(card.StampList[2].ImageStamp.Texture, card.StampList[3].ImageStamp.Texture);
        PressEverything(card);
        // The presses before this wait must have had no effect. After it the old card's stamp has
        // come to rest and the next click moves on.
        stage.Wait(3.1f);
        card.ClickNext();
        // Presses at every half second from 0 to 3.5, and none may close the dialog. At 4.5
        // seconds a single click does.
        for (var i = 0; i < 8; i++)
        {
            PressEverything(card);
            stage.Wait(.5f);
        }
        Assert.Equal((0, ContinuousLoginBonusDialog.CLBShowState.LATEST_DIALOG), (closed, card.showState));
        Assert.Equal(1, card.StampList.Count(day => day.ImageStamp.Enabled));
        stage.Wait(.5f);
        card.ClickNext();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_card_that_was_full_before_waits_for_nothing()
    {
        // The old card is full, so the click works at once, without the three seconds of the test
        // above.
        var card = Open(new() { level_id = 1, day_num = 7, status = 2 }, new() { level_id = 4, day_num = 1, status = 1 });
        card.ClickNext();
        stage.Wait(.6f);
        Assert.Equal(ContinuousLoginBonusDialog.CLBShowState.LATEST_DIALOG, card.showState);
    }

    /// <summary>
    /// Day 0 lies before and day 8 after the card's seven boxes. With no stamp to wait for, the
    /// first press closes the dialog.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void A_day_that_has_no_box_can_be_closed(int day)
    {
        Open(null, new() { level_id = 1, day_num = day, status = 1 }).OnClickScreen();
        Assert.Equal(1, closed);
    }

    private ContinuousLoginBonusDialog Open(UserContinuousLoginBonusData? old, UserContinuousLoginBonusData card)
    {
        GameStateManager.StartContinuousLoginBonusDialog(old, card, () => closed++);
        stage.Wait();
        return stage.World.Find<ContinuousLoginBonusDialog>()!;
    }

    private static void PressEverything(ContinuousLoginBonusDialog card)
    {
        card.ClickNext();
        card.OnClickScreen();
    }
}
