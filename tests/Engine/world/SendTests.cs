/*
 * Checks how a message finds a method by its name and value, at once with Send or in a later step
 * with SendSoon. The receiver logs which of its methods ran, and the world's Failed event shows
 * what went wrong.
 */
using System.Collections;
using Zel.Engine;

namespace Zel.Tests;

public class SendTests
{
    private readonly World world = new(new());
    private readonly Receiver receiver = new();

    public SendTests() => world.Add(new SceneObject { Components = { receiver, new Camera() } });

    [Fact]
    public void Calls_what_fits_the_value()
    {
        receiver.Object.Send("Open");
        // Open takes no value, so the extra one is dropped and the method still runs.
        receiver.Object.Send("Open", "not asked for");
        // The whole number fits the float version, the text picks the other, and without a value
        // the number version gets 0.
        receiver.Object.Send("Show", 2);
        receiver.Object.Send("Show", "two");
        receiver.Object.Send("Show");
        Assert.Equal(["open", "open", "number 2", "text two", "number 0"], receiver.Log);
    }

    [Fact]
    public void A_name_that_nobody_has_is_an_error()
    {
        var errors = new List<string>();
        world.Failed += (source, error) => errors.Add(error.Message);
        receiver.Object.Send("Opne", 3);
        // This error is raised only in the step below, while Send reports its own at once;
        // together they make two.
        receiver.SendSoon("Opne");
        world.Step(.01f);
        Assert.Equal(2, errors.Count);
        Assert.All(errors, error => Assert.Contains("Opne", error));
        // TrySend answers with false and raises no error, so the count stays at two.
        Assert.False(receiver.TrySend("Opne"));
        Assert.Equal(2, errors.Count);
    }

    [Fact]
    public void Soon_is_after_the_present_call_and_not_after_the_end()
    {
        receiver.SendSoon("Open");
        Assert.Empty(receiver.Log);
        world.Step(.01f);
        Assert.Equal(["open"], receiver.Log);
        receiver.SendSoon("Open");
        // The object is gone before the step, so the waiting call is dropped and the log keeps its
        // single entry.
        receiver.Object.Destroy();
        world.Step(.01f);
        Assert.Single(receiver.Log);
    }

    [Fact]
    public void Starts_a_routine()
    {
        // Calling an iterator method runs none of its body, so the entry proves that Send has
        // started the result as a routine.
        receiver.Object.Send("Wait");
        world.Step(.01f);
        Assert.Equal(["waited"], receiver.Log);
    }

    private sealed class Receiver : Component
    {
        public readonly List<string> Log = [];

        public void Open() => Log.Add("open");
        public void Show(float number) => Log.Add($"number {number}");
        public void Show(string text) => Log.Add($"text {text}");

        public IEnumerator Wait()
        {
            yield return null;
            Log.Add("waited");
        }
    }
}
