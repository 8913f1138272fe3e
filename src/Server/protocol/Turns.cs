namespace Zel.Server;

/// <summary>
/// Of one sender only a few requests are under way at a time. The others wait their turn, and hold up nobody but him. Whoever leaves
/// meanwhile has asked for nothing.
/// </summary>
internal sealed class Turns
{
    /// <summary>As many as a game sends side by side when it starts, so that an honest one never waits.</summary>
    private const int AtOnce = 4;

    private readonly Dictionary<string, Sender> senders = [];

    public async Task<T> Take<T>(string name, HttpContext context, Func<Task<T>> work)
    {
        var (sender, line) = (Enter(name), Line.Of(context));
        try
        {
            line.State = LineState.Waiting;
            await sender.Free.WaitAsync(context.RequestAborted).ConfigureAwait(false);
            try
            {
                line.State = LineState.Served;
                return await work().ConfigureAwait(false);
            }
            finally
            {
                sender.Free.Release();
            }
        }
        finally
        {
            line.State = LineState.Resting;
            Leave(name, sender);
        }
    }

    private Sender Enter(string name)
    {
        lock (senders)
        {
            if (!senders.TryGetValue(name, out var sender)) senders[name] = sender = new();
            sender.Requests++;
            return sender;
        }
    }

    private void Leave(string name, Sender sender)
    {
        lock (senders)
            if (--sender.Requests == 0)
                senders.Remove(name);
    }

    private sealed class Sender
    {
        public readonly SemaphoreSlim Free = new(AtOnce);
        public int Requests;
    }
}
