using System.Collections.Concurrent;
using System.Globalization;
using Zel.Engine;
using Zel.Live;
using Zel.Network;

namespace Zel.Workbench.Journeys;

/// <summary>
/// A player in a room whose host sits at another program. His place in the bracket says what he does in the first round: he ties, gives up,
/// sleeps through his match, or plays it. Later he plays what comes.
/// </summary>
public sealed class LiveGuest
{
    /// <summary>What he says besides the bracket that he sees.</summary>
    public const string Ready = "ready", Barred = "barred", Asleep = "asleep", Gone = "gone";

    /// <summary>Places of the first round. The first lets his opponent play, and then reports the same score.</summary>
    public const int Echo = 1, Quitter = 2, Sleeper = 4;

    /// <summary>Real time between two looks, in which the others have the computer.</summary>
    public const int Nap = 1000;

    private const int Rounds = 3;

    private readonly ConcurrentQueue<string> orders = [];
    private readonly GameClient game;
    private readonly LivePlayer player;
    private string key = "", word = "";
    private bool hasSlept, isLate;

    private LiveGuest(GameClient game)
    {
        this.game = game;
        player = new(game, Join) { IsStaged = false, InRoom = _ => Pause(), Await = Watch, Play = Act };
        new Thread(Listen) { IsBackground = true }.Start();
    }

    private bool IsAtEnd => game.World.Find<RtmWinnerDialog>() != null;

    /// <summary>Founds a club, waits for the number of a room, and stays in its tournament to the end.</summary>
    public static void Play(GameClient game, string name) => new LiveGuest(game).Play(name);

    /// <summary>The bracket in the words and numbers that stand on the screen, without its countdowns.</summary>
    public static string Read(GameClient game)
    {
        var labels = game.World.Find<RtmPanelTournament>()?.BracketAnchor.GetAllInChildren<Label>(includeInactive: false) ?? [];
        return string.Join('|', from label in labels where label.Get<RtmLeftTime>() == null && label.Text.Length > 0 select label.Text);
    }

    private void Play(string name)
    {
        game.Arrive();
        game.FoundClub(name);
        game.ReadNotices();
        game.Enter(LivePlayer.Level);
        game.WaitFor("the top panel", () => game.CanPress("C_LIVE_LINE_UP"));
        LiveJourney.SignUp(game);
        Say(Ready);
        while (key.Length == 0) Pause();
        player.PlayUntil(IsThrough);
        if (!IsAtEnd) return;
        Say(Read(game));
        game.Expect(isLate == hasSlept, "a warning for who has slept");
        var isChampion = player.PlayToEnd().Champion!.Team.IsOwn;
        game.Expect(LiveJourney.Held.Tickets == (isChampion ? Rounds : 0), "a ticket for each round of the champion");
    }

    private bool IsThrough()
    {
        isLate |= game.Dialog == TextDataManager.Change("C_REALTIME_MATCH_WARNING_TIME_OVER");
        return IsAtEnd || word is Barred or Gone;
    }

    private void Join()
    {
        if (game.World.Find<RtmPanelTop>() != null)
        {
            game.PressAny("C_LIVE_JOIN_ROOM");
            return;
        }
        LiveJourney.AwaitHold(game);
        game.Type(key);
        game.Press("C_LIVE_JOIN");
        game.WaitFor("the question or a refusal", () => game.Dialog != null);
        if (game.Dialog == TextDataManager.Change("C_REALTIME_MATCH_JOIN_TOURNAMENT_WARNING_MESSAGE_8"))
        {
            Say(Barred);
            return;
        }
        game.Press("C_COMMON_BUTTON_YES");
        game.WaitFor("the room", () => game.World.Find<RtmPanelRoom>() != null || game.Dialog != null);
    }

    /// <summary>Tells whether he has done something else than to play.</summary>
    private bool Act(Standings now)
    {
        var opponent = now.Slots[now.OpponentIndex]!;
        switch (now.OwnIndex)
        {
            case Echo when !now.IsRematch && opponent.matchState == MatchState.Ended:
                LiveJourney.Report(game, opponent.userScore, opponent.opponentScore);
                game.WaitFor("a rematch", () => game.World.Find<RtmPanelTournament>() is { Standings.IsRematch: true });
                return true;
            case Echo when !now.IsRematch:
                Pause();
                return true;
            case Quitter:
                game.Press("C_LIVE_GIVE_UP");
                game.Press("C_COMMON_BUTTON_YES");
                game.WaitFor("the top page", () => game.World.Level == "Top");
                Say(Gone);
                return true;
            case Sleeper:
                hasSlept = true;
                Say(Asleep);
                Pause();
                return true;
            default:
                return false;
        }
    }

    private void Watch()
    {
        Say(Read(game));
        Pause();
    }

    private void Pause()
    {
        Thread.Sleep(Nap);
        while (orders.TryDequeue(out var order))
        {
            if (order == Companion.Hold) AwaitClock();
            else key = order;
        }
        game.Step();
    }

    private void AwaitClock()
    {
        game.Wire.WaitForReplies();
        Say(Companion.Hold);
        string? ahead;
        while (!orders.TryDequeue(out ahead)) Thread.Sleep(1);
        game.Ahead = TimeSpan.Parse(ahead, CultureInfo.InvariantCulture);
    }

    private void Say(string line) => Console.WriteLine(word = line);

    /// <summary>On a thread of its own, as it waits for every line.</summary>
    private void Listen()
    {
        while (Console.ReadLine() is { } order) orders.Enqueue(order);
        // The host's program has ended.
        Environment.Exit(1);
    }
}
