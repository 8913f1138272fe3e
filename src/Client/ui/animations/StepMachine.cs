using System.Collections;
using Zel.Engine;

namespace Zel;

/// <summary>
/// A timed sequence, written step by step. What a frame has left over goes to the next step, and every step is shown at its end, so
/// the sequence takes the same time and comes to the same state at any frame rate.
/// </summary>
public sealed class StepMachine
{
    private readonly List<Step> steps = [];
    private int current;
    private double passed;

    public bool IsDone => current >= steps.Count;

    /// <summary>It stands at an <see cref="Until"/>.</summary>
    public bool IsWaiting => !IsDone && steps[current].IsOver is not null;

    /// <summary>A deed that takes no time.</summary>
    public StepMachine Do(Action deed) => Add(new(0, _ => deed()));

    public StepMachine Wait(float seconds) => Add(new(seconds, null));

    /// <param name="show">Takes the progress from 0 to 1 in every frame, and at last exactly 1.</param>
    public StepMachine Over(float seconds, Action<float> show, EaseType ease = EaseType.Linear) =>
        Add(new(seconds, time => show(time >= seconds ? 1 : ease.At(time / seconds))));

    /// <param name="meanwhile">Takes the seconds waited in every frame, such as for a prompt that blinks.</param>
    public StepMachine Until(Func<bool> isOver, Action<float>? meanwhile = null) => Add(new(0, meanwhile, isOver));

    /// <summary>Starts something that tells when it is over, such as a dialog or a request, and waits for that.</summary>
    public StepMachine Await(Action<Action> start)
    {
        var isOver = false;
        return Do(() => start(() => isOver = true)).Until(() => isOver);
    }

    /// <summary>Begins at once and goes on frame by frame for as long as its owner lives.</summary>
    public StepMachine Play(Component owner)
    {
        owner.Run(Frames());
        return this;

        IEnumerator Frames()
        {
            for (Advance(0); !IsDone; Advance(owner.World.Delta)) yield return null;
        }
    }

    /// <summary>Lets time go by.</summary>
    public void Advance(float seconds)
    {
        passed += seconds;
        while (!IsDone)
        {
            var step = steps[current];
            var isOver = step.IsOver?.Invoke() ?? passed >= step.Seconds;
            if (!isOver)
            {
                step.Show?.Invoke((float)passed);
                return;
            }
            // Moved on first: a step may skip or stop its own sequence.
            current++;
            passed = step.IsOver is null ? passed - step.Seconds : 0;
            if (step.IsOver is null) step.Show?.Invoke(step.Seconds);
        }
    }

    /// <summary>Goes through all steps at once, up to the next one that waits for something.</summary>
    public void Skip()
    {
        if (IsWaiting) return;
        while (!IsDone && !IsWaiting)
        {
            var step = steps[current++];
            step.Show?.Invoke(step.Seconds);
        }
        passed = 0;
    }

    /// <summary>Ends it where it stands.</summary>
    public void Stop() => current = steps.Count;

    private StepMachine Add(Step step)
    {
        steps.Add(step);
        return this;
    }

    private sealed record Step(float Seconds, Action<float>? Show, Func<bool>? IsOver = null);
}
