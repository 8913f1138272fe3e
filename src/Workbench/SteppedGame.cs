using System.Collections.Concurrent;
using System.Diagnostics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Workbench;

/// <summary>
/// A world that is stepped as fast as the computer can. Its time stands still while it waits for a server or for work on another
/// thread, so it plays the same way on a busy machine.
/// </summary>
public class SteppedGame
{
    private const float Frame = 1f / 60, ShortFrame = .001f, LongestUnrest = 4;

    /// <summary>
    /// Real time for what happens outside the world, and the world's seconds for what a journey waits for. Before an onlooker these take
    /// as long as they say, so the real time is longer.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(6);
    private const float LongestWait = 300;

    /// <summary>Work that takes longer may be waiting for the world in turn.</summary>
    private static readonly TimeSpan LongestHold = TimeSpan.FromSeconds(10);

    private readonly ConcurrentQueue<string> errors = [];
    private readonly HashSet<Task> slowWork = [];
    private readonly SteppedClock clock;
    private readonly Stillness stillness = new();

    /// <param name="ahead">How far its clock runs ahead, to see what another day brings.</param>
    /// <param name="seed">Of the world's dice; without one they fall differently every time.</param>
    public SteppedGame(Venue venue, TimeSpan ahead = default, int? seed = null)
    {
        (Venue, clock) = (venue, new() { Ahead = ahead });
        (NetworkManager.Host, NetworkManager.Http) = (new GameNetworkHost(), Wire);
        World = new(new()
        {
            Catalogue = Venue.Catalogue,
            Resources = venue.Resources,
            Audio = venue.Audio ?? Ear,
            Clock = clock,
            Random = seed is { } fixedSeed ? new(fixedSeed) : new(),
            Screen = new(venue.Size.Width, venue.Size.Height),
        });
        GameLayers.SetUp(World.Layers);
        World.Failed += NoteError;
    }

    public World World { get; }

    public Venue Venue { get; }

    public Ear Ear { get; } = new();

    public Wire Wire { get; } = new(new HttpTransport());

    /// <summary>How far the device's clock runs ahead.</summary>
    public TimeSpan Ahead { set => clock.Ahead = value; }

    /// <summary>The world's time at which a player who goes round in circles is stopped.</summary>
    public double Deadline { get; set; } = double.PositiveInfinity;

    /// <summary>What the open dialog says, null without one.</summary>
    public string? Dialog => World.Find<SystemDialog>()?.pageMessage;

    /// <summary>Whether the open dialog asks a question of the game, whatever answers it offers.</summary>
    public bool IsAsked(string key, params object?[] values) => Dialog == TextCode.ReadAnswers(TextDataManager.Format(key, values)).Text;

    /// <summary>A level is about to come, or another thread has yet to answer.</summary>
    public bool IsLoading => World.IsLoadingLevel || World.Routines.AwaitedWork.Any();

    /// <summary>The same, or the busy mark is up.</summary>
    public bool IsWaiting => IsLoading || (DialogManager.IsExistInstance && DialogManager.Instance.IsNetworkAccess);

    /// <summary>Takes the device to a time zone so many hours east of the server's.</summary>
    public void Travel(int hours)
    {
        var offset = TimeZoneInfo.Local.GetUtcOffset(clock.GetUtcNow()).TotalHours + hours;
        // No zone lies more than fourteen hours out; the one a day beside it shows the same hour.
        clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Abroad", TimeSpan.FromHours(Math.IEEERemainder(offset, 24)), null, null);
    }

    /// <summary>Ends the journey unless something is so.</summary>
    public void Expect(bool isSo, string what)
    {
        if (!isSo) throw new JourneyFailure($"expected {what}: {Describe()}");
    }

    public void WaitFor(string what, Func<bool> isThere)
    {
        var (watch, end) = (Stopwatch.StartNew(), World.Time + LongestWait);
        while (!isThere())
        {
            if (watch.Elapsed > Patience || World.Time > end) throw new JourneyFailure($"{what} did not come: {Describe()}");
            Step();
        }
    }

    /// <summary>Lets seconds of the game pass.</summary>
    public void Wait(float seconds)
    {
        for (var end = World.Time + seconds; World.Time < end;) Step();
    }

    /// <summary>Waits until everything has arrived and stands still. A screen that never does gets a few seconds.</summary>
    public void Rest()
    {
        // It was started again, and ended in the middle of something.
        if (World.IsQuitting) return;
        var (since, end) = (World.Time, World.Time + LongestUnrest);
        WaitFor("a rest", () => !IsWaiting && (stillness.IsStillSince(since) || World.Time > end));
    }

    public void Step()
    {
        Venue.BeforeStep();
        Expect(World.Time < Deadline, "an end");
        var time = HoldForOutside() ? ShortFrame : Frame;
        clock.Advance(time);
        World.Step(time);
        Venue.Onlooker?.Invoke(this);
        if (stillness.Watch(World, IsWaiting) is { } sight) OnLook(sight);
        if (!errors.IsEmpty) throw new JourneyFailure(string.Join('\n', errors));
    }

    /// <summary>Somebody else steps the world from now on, by the real clock.</summary>
    public virtual World HandOver()
    {
        clock.Release();
        World.Failed -= NoteError;
        return World;
    }

    /// <summary>Called a few times a second with what stands on the screen.</summary>
    private protected virtual void OnLook(Sight sight)
    {
    }

    private protected void NoteError(string error) => errors.Enqueue(error);

    private void NoteError(string path, Exception error) => NoteError($"{path}: {error}");

    private string Describe() => $"the level is {World.Level}{(Dialog is { } text ? $", a dialog says \"{text}\"" : "")}, "
        + $"the last requests were {string.Join(' ', Wire.Calls.TakeLast(6))}";

    /// <returns>true while something outside goes on, and the world must not hurry past its time limits</returns>
    private bool HoldForOutside()
    {
        Wire.WaitForReplies();
        var work = World.Routines.AwaitedWork.ToArray();
        foreach (var task in work.Except(slowWork))
            if (Task.WaitAny([task], LongestHold) < 0)
                slowWork.Add(task);
        // Downloads are watched frame by frame, for their meter.
        if (work.All(task => task.IsCompleted) && !(World.Level == GameStateManager.LOGIN_SCENE && IsWaiting)) return false;
        Thread.Sleep(1);
        return true;
    }
}
