using System.Numerics;
using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>One thing that a storyboard says. Places are x and z.</summary>
internal abstract record Sentence
{
    public Passage Passage { get; init; }

    /// <summary>Seconds after its line begins.</summary>
    public float Delay { get; init; }

    /// <summary>The same as a share of the time that its line takes.</summary>
    public float Share { get; init; }

    /// <summary>The men it speaks of.</summary>
    public virtual IEnumerable<Role> Men => [];

    /// <summary>Where a man is when the scene begins; a defender without a place stands by his man.</summary>
    internal sealed record Start(Role Man, Vector2? Place) : Sentence;

    internal sealed record BallAt(Vector2 Place) : Sentence;

    /// <summary>A man in an attacker's role who plays for the other side.</summary>
    internal sealed record Defends(Role Man) : About(Man);

    /// <summary>Two men whom the scene's script puts on each other's marks.</summary>
    internal sealed record Swap(Role One, Role Other) : Sentence
    {
        public override IEnumerable<Role> Men => [One, Other];
    }

    internal sealed record Pause(float Seconds) : Sentence;

    internal sealed record End(float Seconds) : Sentence;

    internal abstract record About(Role Man) : Sentence
    {
        public override IEnumerable<Role> Men => [Man];
    }

    /// <summary>A man meets the ball where it is and sends it on.</summary>
    internal sealed record Play(Role Man, Verb Verb, Manner Manner) : About(Man);

    /// <summary>A man without the ball runs, slides, jumps or shows a clip.</summary>
    internal sealed record Deed(Role Man, DeedKind Kind, Manner Manner, AnimationId Clip = default) : About(Man);

    /// <summary>What a man does from now on whenever nothing else is written for him.</summary>
    internal sealed record Order(Role Man, Duty Duty, Role? Other) : About(Man)
    {
        public override IEnumerable<Role> Men => Other is { } other ? [Man, other] : [Man];
    }

    internal sealed record Say(CutScene.Commentary Slot) : Sentence;

    internal sealed record AbilityBoard(Role Man, SceneBox.parameterType Ability) : About(Man);

    internal sealed record Counter(FinishPattern.AttackingProcess Stage) : Sentence;

    /// <summary>The skills of a man show now; without a man, nobody's show in this scene.</summary>
    /// <param name="Which">which of his moments, from 0, where he has several</param>
    internal sealed record Skills(Role? Man, int Which = 0) : Sentence
    {
        public override IEnumerable<Role> Men => Man is { } man ? [man] : [];
    }

    internal sealed record Sound(string Name) : Sentence;

    /// <summary>The camera cuts to another view.</summary>
    internal sealed record View(ViewKind Kind, Role? Man = null, Vector3 From = default, Vector3 To = default, Vector3 On = default)
        : Sentence
    {
        /// <summary>The height of view in degrees.</summary>
        public float Lens { get; init; } = Framing.Lens;

        /// <summary>What is shown instead where the attack runs to the left of the picture.</summary>
        public View? ToTheLeft { get; init; }

        public override IEnumerable<Role> Men => Man is { } man ? [man] : [];
    }
}

internal enum DeedKind { Runs, Slides, Jumps, Plays }

internal enum Duty { Supports, Marks, Presses, Chases, Waits }

internal enum ViewKind { Track, Wide, Finish, Close, Behind, Glide }

/// <summary>The words after a verb.</summary>
internal sealed record Manner
{
    /// <summary>The places after "to".</summary>
    public Vector2[] Way { get; init; } = [];

    public Vector2? Place { get; init; }

    public Vector2? From { get; init; }

    public Vector2? Facing { get; init; }

    public float? Speed { get; init; }

    public float? Seconds { get; init; }

    public float Curl { get; init; }

    public bool? IsHigh { get; init; }

    /// <summary>The corner of the goal: 1 is the shooter's left, -1 his right, 0 the middle.</summary>
    public int? Corner { get; init; }

    public bool? IsLeftFooted { get; init; }

    public bool? IsRunning { get; init; }
}
