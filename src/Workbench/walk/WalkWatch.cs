using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Network;

namespace Zel.Workbench;

/// <summary>What must be true of the game whatever was done to it: it answers, it holds nothing for ever, and its sums are right.</summary>
internal sealed class WalkWatch(GameClient game)
{
    private const float LongestSilence = 10;
    private const int FramesOfALook = 15;

    /// <summary>Turning the wheel over a picture rightly does nothing, so it takes a good many deeds in vain.</summary>
    private const int MostDeedsInVain = 40;

    private (int Look, double Time, int Deeds) lastAnswer;
    private (int Calls, long? Money, long? Points) compared;

    private World World => game.World;

    private static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>Waits for the screen to rest after a deed, and looks whether all is well.</summary>
    public void LetRest(bool hasLine)
    {
        WaitForBusyMark();
        game.Rest();
        WatchAnswers();
        if (hasLine) CompareBalances();
    }

    /// <summary>Follows what a deed brings, frame by frame.</summary>
    public void LookAtWindow()
    {
        for (var frame = 0; frame < FramesOfALook; frame++)
        {
            game.Step();
            game.Expect(game.Venue.ShowsAll(World), "a window in which nothing old is left");
        }
    }

    private void WaitForBusyMark()
    {
        var (calls, since) = (game.Wire.Calls.Count, World.Time);
        game.WaitFor("the end of the busy mark", () =>
        {
            if (game.IsLoading || calls != game.Wire.Calls.Count) (calls, since) = (game.Wire.Calls.Count, World.Time);
            game.Expect(World.Time < since + LongestSilence, "the busy count to be given back when no request is under way");
            return !Dialogs.IsNetworkAccess;
        });
    }

    private void WatchAnswers()
    {
        var look = Look();
        // The title answers Escape by closing the window.
        if (look != lastAnswer.Look || World.WantsToQuit) (lastAnswer, World.WantsToQuit) = ((look, World.Time, 0), false);
        if (++lastAnswer.Deeds < MostDeedsInVain || World.Time < lastAnswer.Time + LongestSilence) return;
        // The games of self training have their own clock, and end by it.
        if (World.Find<Minigame>() is { CurrentMode: Minigame.Mode.Play }) return;
        var isLeft = Dialogs is { IsModal: true, IsExistAppliDialo: false, IsExistSystemDialog: false, IsUiLimit: false };
        game.Expect(!isLeft, $"no modal count on a free screen, not {Dialogs.CountModal}");
        game.Expect(false, $"something to answer within {LongestSilence} seconds");
    }

    /// <summary>Changes when the game has answered. Clocks and banners move on a stuck screen too: digits and rows don't count.</summary>
    private int Look()
    {
        var look = new HashCode();
        look.Add((World.Level, game.Wire.Calls.Count));
        foreach (var text in new Sight(World).Texts) look.Add((string.Concat(text.Words.Where(char.IsLetter)), (int)text.Area.Top));
        foreach (var button in World.FindAll<TouchButton>().Where(button => button is not ListItem))
            look.Add((button.IsSelected, button.controlIsEnabled));
        return look.ToHashCode();
    }

    /// <summary>The training books its sessions in batches, and a club in doubt is fetched before the next write.</summary>
    private void CompareBalances()
    {
        if (!GameStateManager.IsInGame || GameStateManager.IsClubInDoubt || GameStateManager.Scene == GameScene.Training) return;
        if (!game.IsFree || game.IsCovered || GameStatusBar.Instance is not { IsWorking: true } bar) return;
        var shown = (Money: bar.gamePointValue.Value, Points: bar.moneyValue.Value);
        if (compared == (game.Wire.Calls.Count, shown.Money, shown.Points)) return;
        MessageGetUser? reply = null;
        new MessageGetUser(message => (reply = (MessageGetUser)message) != null, null).Send();
        game.WaitFor("the club's record", () => reply != null);
        compared = (game.Wire.Calls.Count, shown.Money, shown.Points);
        if (reply is not { IsSuccess: true, UserData: { } club }) return;
        game.Expect(shown == (club.game_point, club.Money),
            $"the server's balances {(club.game_point, club.Money)} on the bar, not {shown}");
    }
}
