namespace Zel.Match.Directing;

public enum TouchKind { Dribble, Trap, Pass, Shot, Tackle, Save }

/// <summary>A way to play the ball.</summary>
/// <param name="Standing">how he does it when he has stopped</param>
/// <param name="Running">how he does it out of the run</param>
/// <param name="Speed">of the ball in metres a second, unless another is written</param>
/// <param name="Slack">by how many degrees the ball may leave to the side of where he faces</param>
internal sealed record Verb(TouchKind Kind, Movement? Standing, Movement? Running, float Speed, float Slack, bool Flies = false)
{
    public static Verb Carries { get; } = new(TouchKind.Dribble, null, null, 3.8f, 40);
    public static Verb Hurdles { get; } = Carries with { Speed = 4, Sequel = Movement.Hurdle };
    public static Verb Falls { get; } = Carries with { Speed = 5, Sequel = Movement.Trip };
    public static Verb Strikes { get; } = new(TouchKind.Shot, Movement.DeadBall, null, 24, 35, Flies: true);
    public static Verb Tackles { get; } = new(TouchKind.Tackle, null, Movement.Slide, 0, 70);
    public static Verb Blocks { get; } = Tackles with { Slack = 85 };
    public static Verb Misses { get; } = Keeper(SaveKind.Miss);

    /// <summary>By the word that stands in a storyboard.</summary>
    public static IReadOnlyDictionary<string, Verb> All { get; } = new Dictionary<string, Verb>
    {
        ["carries"] = Carries,
        ["hurdles"] = Hurdles,
        ["falls"] = Falls,
        ["traps"] = new(TouchKind.Trap, Movement.Trap, null, 0, 55),
        ["cushions"] = new(TouchKind.Trap, Movement.Thigh, null, 0, 45),
        ["passes"] = new(TouchKind.Pass, Movement.Pass, Movement.PassOnTheRun, 12, 55),
        ["lays"] = new(TouchKind.Pass, Movement.Pass, Movement.PassOnTheRun, 7, 65),
        ["drives"] = new(TouchKind.Pass, Movement.Shot, Movement.ShotOnTheRun, 17, 50),
        ["chips"] = new(TouchKind.Pass, Movement.Pass, Movement.PassOnTheRun, 11, 45, Flies: true),
        ["lobs"] = new(TouchKind.Pass, Movement.Cross, Movement.ShotOnTheRun, 16, 35, Flies: true),
        ["crosses"] = new(TouchKind.Pass, Movement.Cross, Movement.ShotOnTheRun, 17, 60, Flies: true),
        ["shoots"] = new(TouchKind.Shot, Movement.Shot, Movement.ShotOnTheRun, 24, 25, Flies: true),
        ["volleys"] = new(TouchKind.Shot, Movement.Volley, null, 22, 30, Flies: true),
        ["heads"] = new(TouchKind.Shot, Movement.Header, null, 14, 45, Flies: true),
        ["dives"] = new(TouchKind.Shot, null, Movement.DivingHeader, 15, 40, Flies: true),
        ["strikes"] = Strikes,
        ["tackles"] = Tackles,
        ["blocks"] = Blocks,
        ["misses"] = Misses,
        ["guesses"] = Keeper(SaveKind.WrongWay),
        ["parries"] = Keeper(SaveKind.Parry),
        ["holds"] = Keeper(SaveKind.Hold),
        ["tips"] = Keeper(SaveKind.Tip),
        ["rushes"] = Keeper(SaveKind.Rush),
    };

    /// <summary>What he does right after a touch in his stride.</summary>
    public Movement? Sequel { get; init; }

    public SaveKind? Save { get; init; }

    private static Verb Keeper(SaveKind save) => new(TouchKind.Save, null, null, 0, 0) { Save = save };
}

internal enum SaveKind { Miss, WrongWay, Parry, Hold, Tip, Rush }
