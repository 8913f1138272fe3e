using System.Numerics;
using static Zel.Workbench.Pose;

namespace Zel.Workbench;

/// <summary>What matters is in the picture, large enough and uncovered, in a narrow window and in a wide one.</summary>
internal sealed class FrameMeasures(Film film) : Measures(film)
{
    private const float Inner = .9f, Mostly = .9f, PlayerHeight = .11f, ShooterHeight = .4f;
    private const float LongestLost = .3f, LongestEmpty = .5f, LongestUnseen = .5f, LongestHidden = 1.7f, LastMoment = .5f;

    // The winger whom the centre forward sets free heads the ball, but beats the keeper by his finishing.
    private const string HeadedByFinishing = "CtoL_PostPlay";

    // Nobody misses a dead ball before the run-up: until then one may look at those who wait for it.
    private const float RunUp = .9f;

    // Frames that a leg swings towards the ball, and on behind it.
    private const int Swing = 2;

    private static readonly float[] aspects = [Lens.Narrow, Lens.Wide];

    private static readonly (Part Part, float Radius)[] flesh =
        [(Part.Belly, .17f), (Part.Chest, .19f), (Part.Head, .15f), (Part.LeftThigh, .08f), (Part.RightThigh, .08f)];

    protected override void Measure()
    {
        if (!Film.HasBall) return;
        var isDead = Film.Touches is [var first, ..] && Film[first.Frame].Men[first.Man].Plays("playset");
        var runUp = isDead ? Film.Touches[0].Frame - Film.Frames(RunUp) : 0;
        var lost = Film.Stills.Index()
            .Where(still => still.Index >= runUp && !ShowsBall(still.Item)).Select(still => still.Index).ToArray();
        if (lost.Length > Film.Count * (1 - Mostly))
            Note(lost[0], Ball, "in picture", $"out of it for {lost.Length * Film.Step:0.0} s, " +
                $"last at {lost[^1] * Film.Step:0.00} s; at most {1 - Mostly:P0} of the time");
        NoLongerThan(LongestLost, Ball, "lost",
            f => f >= runUp && (!Film[f].Lens.Shows(Film[f].Ball, Lens.Narrow) || IsBehindBoard(Film[f], Film[f].Ball)),
            (_, seconds) => $"out of the picture or behind a board or a text for {seconds:0.00} s, at most {LongestLost}");
        NoLongerThan(LongestEmpty, Camera, "empty", f => !Men.Any(man => Film[f].Lens.Shows(Film[f].Men[man].Hips, Lens.Narrow)),
            (_, seconds) => $"nobody is in the picture for {seconds:0.00} s, at most {LongestEmpty}");
        // Whoever sees the marker sees the duel. Finishing against saving is announced before a cross, so not those two.
        foreach (var marker in Men.Where(man => Film.Cast[man] is { Attacks: false, IsKeeper: false }))
            NoLongerThan(LongestUnseen, Name(marker), "board",
                f => Film[f].Boards.Any(board => board.Man == marker) && !Film[f].Lens.Shows(Film[f].Men[marker].Hips, Lens.Wide),
                (_, seconds) => $"a board tells of him for {seconds:0.00} s while he is out of the picture, at most {LongestUnseen}");
        var shot = Film.Shot;
        NoLongerThan(LongestHidden, Ball, "behind legs", f => f < shot?.Frame && IsBehindLegs(Film[f]),
            (_, seconds) => $"a man at the ball hides it for {seconds:0.00} s, at most {LongestHidden}");
        foreach (var man in Men)
            NoLongerThan(LongestLost, Name(man), "covered man", f => Owner(f) == man && IsBehindBoard(f, man),
                (_, seconds) => $"a board or a text lies on him for {seconds:0.00} s while he has the ball, at most {LongestLost}");
        foreach (var touch in Film.Touches) Measure(touch, touch == shot ? ShooterHeight : PlayerHeight);
        if (shot is null) return;
        MeasureFinish(shot.Frame);
        MeasureAbility(shot);
        if (Film.IsSaved) MeasureSave(shot);
    }

    private static bool ShowsBall(Still still) => still.Lens.Shows(still.Ball, Lens.Narrow, Inner);

    private static bool IsBehindBoard(Still still, Vector3 place) =>
        aspects.Any(aspect => still.Boards.Any(board => board.Covers(still.Lens.Show(place, aspect), aspect)));

    /// <summary>The same for any part of a man. The lowest texts are lower than a shin is long, so several places of each count.</summary>
    private bool IsBehindBoard(int frame, int man)
    {
        const int Places = 5;
        var still = Film[frame];
        return Enum.GetValues<Part>().Select(part => still.Men[man][part]).Any(bone => Enumerable.Range(0, Places)
            .Any(i => IsBehindBoard(still, Vector3.Lerp(bone.From, bone.To, i / (Places - 1f)))));
    }

    /// <summary>Who has the ball at his feet: he played it last, if anybody, and plays it again.</summary>
    private int? Owner(int frame)
    {
        var next = Film.Touches.FirstOrDefault(touch => touch.Frame >= frame)?.Man;
        return (Film.Touches.LastOrDefault(touch => touch.Frame < frame)?.Man ?? next) == next ? next : null;
    }

    /// <summary>Seen from straight behind its player, a ball on the grass shows at most between his feet.</summary>
    private bool IsBehindLegs(Still still)
    {
        const float OnGrass = .4f, AtBall = 1.5f, Legs = .16f;
        var ball = still.Ball with { Y = 0 };
        var sight = new Bone(still.Lens.Place with { Y = 0 }, ball);
        return still.Ball.Y < OnGrass && still.Men.Select(man => man.Hips with { Y = 0 })
            .Any(man => Vector3.Distance(man, ball) < AtBall && sight.DistanceTo(man) < Legs);
    }

    private void Measure(Touch touch, float height)
    {
        var (frame, still, who) = (touch.Frame, Film[touch.Frame], Name(touch.Man));
        var spot = still.Lens.Show(still.Ball, Lens.Narrow);
        if (!ShowsBall(still)) Note(frame, who, "touch unseen", $"the ball is at {spot:0.00} of the picture, at most {Inner}");
        if (!still.Lens.Shows(still.Men[touch.Man][Part.Head].To, Lens.Narrow) || !still.Lens.Shows(still.Men[touch.Man].Hips, Lens.Narrow))
            Note(frame, who, "cut off", "he is partly out of the picture as he plays the ball");
        if (IsBehindBoard(still, still.Ball))
            Note(frame, who, "covered", $"a board or a text hides the ball, which is at {spot:0.00} of the picture");
        if (Enumerable.Range(frame - Swing, 2 * Swing + 1).Any(f => IsBehindBoard(f, touch.Man)))
            Note(frame, who, "covered man", "a board or a text lies on him as he plays the ball");
        var sight = new Bone(still.Lens.Place, still.Ball);
        foreach (var other in Men.Where(man => man != touch.Man && flesh.Any(f => still.Men[man][f.Part].DistanceTo(sight) < f.Radius)))
            Note(frame, who, "hidden", $"{Name(other)} {Where(frame, other)} hides the ball {Where(frame, touch.Man)}");
        if (still.Lens.Fills(still.Men[touch.Man].Hips) is var share && share < height)
            Note(frame, who, "size", $"he fills {share:P1} of the height as he plays the ball, at least {height:P0}");
    }

    /// <summary>The board that the shooter had last tells what the shot is decided by.</summary>
    private void MeasureAbility(Touch shot)
    {
        var heading = TextDataManager.Change("C_SELFTRAINING_LABEL_HEADING");
        var told = Film.Stills.Take(shot.Frame).SelectMany(still => still.Boards).LastOrDefault(board => board.Man == shot.Man).Ability;
        var isHeader = shot.With == Part.Head;
        var isRight = Film.Scene == HeadedByFinishing ? isHeader && told != heading : told is null || told == heading == isHeader;
        if (!isRight) Note(shot.Frame, Name(shot.Man), "ability", $"he plays it with his {shot.With}, and his board says \"{told}\"");
    }

    private void MeasureFinish(int frame)
    {
        var still = Film[frame];
        var keepers = Men.Where(man => Film.Cast[man] is { IsKeeper: true, Attacks: false })
            .Select(man => (Name(man), still.Men[man].Hips));
        var posts = GoalFrame.Posts.Select(post => ($"the post at z {post.From.Z}", (post.From + post.To) / 2));
        foreach (var (name, place) in posts.Concat(keepers))
            if (!still.Lens.Shows(place, Lens.Narrow))
                Note(frame, Camera, "finish", $"{name} is out of the picture at the shot");
    }
    /// <summary>A save has two faces: who has made it, and who has missed.</summary>
    private void MeasureSave(Touch shot)
    {
        if (Film.Touches.FirstOrDefault(touch => touch.Frame > shot.Frame && Film.Cast[touch.Man].IsKeeper) is not { } save) return;
        var until = Film.Count - Film.Frames(LastMoment);
        foreach (var man in new[] { shot.Man, save.Man })
            NoLongerThan(LongestLost, Name(man), "after save", f => f >= save.Frame && f < until && !ShowsMan(Film[f], man),
                (_, seconds) => $"he is out of the picture for {seconds:0.00} s after the save, at most {LongestLost}");
        foreach (var man in Men)
            NoLongerThan(LongestLost, Name(man), "head", f => f >= shot.Frame && IsBeforeLens(Film[f], man, shot.Man),
                (f, seconds) => $"his head is before the lens for {seconds:0.00} s {Where(f, man)}, at most {LongestLost}");
    }

    private static bool ShowsMan(Still still, int man) =>
        still.Lens.Shows(still.Men[man][Part.Head].To, Lens.Narrow) && still.Lens.Shows(still.Men[man].Hips, Lens.Narrow);

    /// <summary>Of a man who is too near one sees a head that grows out of the lower edge.</summary>
    private static bool IsBeforeLens(Still still, int man, int hero) =>
        still.Lens.Shows(still.Men[man][Part.Head].To, Lens.Wide) && still.Lens.Show(still.Men[man].Hips, Lens.Wide).Y < -1 &&
        Vector3.Distance(still.Lens.Place, still.Men[man].Hips) < Vector3.Distance(still.Lens.Place, still.Men[hero].Hips);
}
