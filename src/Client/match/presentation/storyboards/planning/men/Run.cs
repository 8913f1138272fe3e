using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>The line of one man through a scene: held fast at his dates and in his clips, drawn by his wishes in between.</summary>
internal sealed class Run
{
    private const float Inertia = .3f, Acceleration = 7, Hurry = 5.2f, Blend = .1f;

    // How he takes a bend: metres a second, degrees a second, and what his boots hold sideways.
    private const float BendingPace = 2.6f, FastestBend = 200, Grip = 9;

    private readonly ScenePlan plan;
    private readonly Passage?[] dates;
    private readonly float?[] setsOut;

    public Run(ScenePlan plan, Part part)
    {
        (this.plan, Part, Line) = (plan, part, new(plan.TickCount, Inertia));
        (dates, setsOut) = (new Passage?[plan.TickCount], new float?[plan.TickCount]);
        Hold(0, part.Start, part.Passage);
        foreach (var pin in part.Pins) Hold(pin);
        foreach (var act in part.Acts) Hold(act);
    }

    public Part Part { get; }

    public Spline Line { get; }

    public bool IsFree(int tick) => dates[tick] is null;

    /// <summary>Fills the time between his dates. Whom he follows must have his run already.</summary>
    public void Sketch()
    {
        var wishes = new Wishes(plan, Part);
        for (var from = 0; from + 1 < dates.Length;)
        {
            var to = Array.FindIndex(dates, from + 1, date => date is not null);
            if (to < 0 || to > from + 1) Fill(from, to, wishes);
            from = to < 0 ? dates.Length : to;
        }
        Solve();
    }

    public void Solve()
    {
        Line.Solve();
        Part.Places = Line.Values;
    }

    /// <summary>Draws him to a place at a tick, as far as his dates allow.</summary>
    public void Nudge(int tick, Vector2 by) =>
        Line.Places[tick] = (Line.Values[tick] + by, MathF.Min(Line.Places[tick].Weight + 900, 6000));

    /// <summary>The line that asks for what he does at a tick.</summary>
    public Passage PassageAt(int tick) =>
        dates.Skip(tick + 1).FirstOrDefault(date => date is not null) ?? dates.Last(date => date is not null)!.Value;

    private void Hold(int tick, Vector2 place, Passage passage)
    {
        if (tick >= 0 && tick < dates.Length) (Line.Places[tick], dates[tick]) = ((place, Spline.Firm), passage);
    }

    private void Hold(Pin pin)
    {
        var tick = pin.Velocity is null ? (int)MathF.Round(pin.Time / Ticks.Step) : Ticks.Before(pin.Time);
        for (var i = tick; i <= tick + (pin.Velocity is null ? 0 : 1); i++)
            Hold(i, pin.Place + (pin.Velocity ?? default) * (i * Ticks.Step - pin.Time), pin.Passage);
        if (tick < setsOut.Length) setsOut[tick] = pin.SetsOut;
    }

    /// <summary>While a clip blends in he may still be braking.</summary>
    private void Hold(Act act)
    {
        var begins = act.Begins == 0 ? 0 : act.Begins + (act.Movement.EntryFoot is null ? Blend : 0);
        for (var tick = Ticks.After(begins); tick <= Ticks.Before(act.Ends) && tick < dates.Length; tick++)
        {
            var time = tick * Ticks.Step;
            if (act.Origin is not null) Hold(tick, act.PlaceAt(time), act.Passage);
            else Line.Velocities[tick] = ((act.PlaceAt(time + Ticks.Step) - act.PlaceAt(time)) / Ticks.Step, Spline.Firm / 10);
        }
    }

    /// <summary>He follows his wishes for as long as he can still make his next date, and then goes straight for it.</summary>
    private void Fill(int from, int to, Wishes wishes)
    {
        var (place, last) = (Line.Places[from].Value, to < 0 ? dates.Length - 1 : to);
        var velocity = from == 0 ? wishes.At(0, place, default) : Arrival(from);
        var tick = from;
        for (; tick < last && (to < 0 || MayLinger(tick, place, to, wishes)); tick++)
        {
            var isHeld = Line.Velocities[tick].Weight > 1;
            velocity = isHeld ? default : Steer(velocity, wishes.At(tick * Ticks.Step, place, velocity));
            place += velocity * Ticks.Step;
            if (!isHeld) Line.Velocities[tick] = (velocity, Part.Role == Role.Keeper || velocity == default ? 20 : 1);
            if (tick + 1 != to) Line.Places[tick + 1] = (place, 3);
        }
        if (to >= 0 && setsOut[to] is null) Burst(tick, to, place);
    }

    /// <summary>A man on the move goes round a bend; he doesn't stop and go back.</summary>
    private static Vector2 Steer(Vector2 velocity, Vector2 wish)
    {
        var speed = velocity.Length();
        if (speed < .5f || wish.Length() < .3f) return velocity + (wish - velocity).AtMost(Acceleration * Ticks.Step);
        var turn = Pitch.Turn(velocity.Heading(), wish.Heading());
        var wanted = MathF.Abs(turn) > 70 ? MathF.Min(wish.Length(), BendingPace) : wish.Length();
        var most = MathF.Min(FastestBend, float.RadiansToDegrees(Grip / speed)) * Ticks.Step;
        return Pitch.Way(velocity.Heading() + Math.Clamp(turn, -most, most))
            * (speed + Math.Clamp(wanted - speed, -Acceleration * Ticks.Step, Acceleration * Ticks.Step));
    }

    private Vector2 Arrival(int tick)
    {
        var before = Array.FindLastIndex(dates, tick - 1, date => date is not null);
        return (Line.Places[tick].Value - Line.Places[before].Value) / ((tick - before) * Ticks.Step);
    }

    private bool MayLinger(int tick, Vector2 place, int to, Wishes wishes)
    {
        var (time, left) = (tick * Ticks.Step, (to - tick) * Ticks.Step);
        var staysCrouched = Part.Role == Role.Keeper && !Part.Acts.Exists(act => act.Movement == Movement.Rush);
        var hurry = staysCrouched ? Running.Shuffle * .9f : Hurry;
        var isTold = setsOut[to] <= time || Vector2.Distance(place, Line.Places[to].Value) > hurry * (left - .7f);
        return !isTold && wishes.HasDuty(time);
    }

    /// <summary>Who has time to spare saves his pace for the last two seconds.</summary>
    private void Burst(int from, int to, Vector2 place)
    {
        const float Amble = 1.3f, Sprint = 6.2f, Longest = 2.4f;
        var (way, seconds) = (Line.Places[to].Value - place, (to - from) * Ticks.Step);
        var pace = Math.Clamp(way.Length() / 1.6f, Amble * 2, Sprint);
        var burst = MathF.Min(MathF.Min(Longest, seconds * .6f), (way.Length() - Amble * seconds) / (pace - Amble));
        if (seconds < 1.5f || burst <= 0 || way.Length() > pace * seconds || Part.Role == Role.Keeper) return;
        var before = (way.Length() - pace * burst) / (seconds - burst);
        for (var tick = from; tick < to; tick++)
            if (Line.Velocities[tick].Weight <= 1)
                Line.Velocities[tick].Value = way.Unit() * ((to - tick) * Ticks.Step <= burst ? pace : before);
    }
}
