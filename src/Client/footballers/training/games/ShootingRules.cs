using System.Numerics;

namespace Zel.Footballers;

/// <summary>Balls cross before the goal, one at a time, until time is up. A shot counts when it has left the field.</summary>
public sealed class ShootingRules(IndividualTrainingData? row, Random random) : MinigameRules(MINIGAME_TYPE.SHOOTING, row, random)
{
    /// <summary>How near the target a touch must point, on the plane of the goal.</summary>
    public const float InTargetDist = 600;

    /// <summary>The mouth of the goal.</summary>
    public const float GoalX = 1900, GoalTop = 740, GoalFoot = -835;

    private const float ExcellentDist = 150, GoodDist = 250, BadDist = 300, ShotSpeed = GameSpeed / BallT, MissSpeedUp = 1.05f;
    private const float LongestFrame = 5, UsualTimeLimit = 30;
    private const int JudgementFrames = 30;

    private double oldTime;
    private int judgementFramesLeft;

    /// <summary>Tells of a touched ball that has left the field.</summary>
    public event Action<REQ_BALL_POINT, MinigameBall>? Judged;

    /// <summary>In seconds.</summary>
    public double TimeLeft { get; private set; } = row?.timelimit ?? UsualTimeLimit;

    /// <summary>Where the ball in play should be shot.</summary>
    public Vector3 Target { get; private set; }

    /// <summary>Known from the touch until the next ball comes.</summary>
    public REQ_BALL_POINT Judgement { get; private set; }

    public override void Start(double realTime)
    {
        oldTime = realTime;
        StartBall();
    }

    public override void Step(MinigameFrame frame)
    {
        if (Ball is { } ball) Move(ball, frame);
        if (judgementFramesLeft > 0 && --judgementFramesLeft == 0) StartBall();
        // A longer gap is no part of the game: the computer slept.
        if (frame.RealTime - oldTime is var passed and < LongestFrame) TimeLeft = Math.Max(0, TimeLeft - passed);
        oldTime = frame.RealTime;
        if (TimeLeft == 0) End();
    }

    private static bool IsOut(Vector3 place) => MathF.Abs(place.X) > FieldX || MathF.Abs(place.Y) > FieldY || place.Z >= FieldZ;

    private void StartBall() => ((Ball, Target), Judgement) = (Launch(), REQ_BALL_POINT.NONE);

    private void Move(MinigameBall ball, MinigameFrame frame)
    {
        var next = ball.Place + ball.Speed * frame.Delta;
        ball.Angle += Judgement == REQ_BALL_POINT.NONE ? 2 : 30;
        if (Judgement == REQ_BALL_POINT.MISS) (ball.Speed, next.Z) = (ball.Speed * MissSpeedUp, next.Z + 1);
        else if (Judgement == REQ_BALL_POINT.NONE && frame.Touch is { } touch) Shoot(ball, Judge(touch, next.AsVector2()));
        ball.Place = next;
        if (--ball.ProtectedFrames > 0 || !IsOut(next)) return;
        if (Judgement == REQ_BALL_POINT.NONE) StartBall();
        else Count(ball, frame.Timer);
    }

    private REQ_BALL_POINT Judge(Vector2 touch, Vector2 ball)
    {
        var aim = touch * (TargetZ / BallZ);
        return Vector2.Distance(touch, ball) switch
        {
            < ExcellentDist when Vector2.Distance(aim, Target.AsVector2()) < InTargetDist => REQ_BALL_POINT.EX,
            < GoodDist when aim is { X: >= -GoalX and <= GoalX, Y: >= GoalFoot and <= GoalTop } => REQ_BALL_POINT.GOOD,
            < BadDist => REQ_BALL_POINT.MISS,
            _ => REQ_BALL_POINT.NONE,
        };
    }

    private void Shoot(MinigameBall ball, REQ_BALL_POINT judgement)
    {
        Judgement = judgement;
        if (judgement == REQ_BALL_POINT.MISS) ball.Speed = new(ball.Speed.Y, MathF.Abs(ball.Speed.X), 0);
        else if (judgement != REQ_BALL_POINT.NONE)
        {
            ball.Speed = (judgement == REQ_BALL_POINT.GOOD ? Target + DrawStray() : Target) * ShotSpeed;
            Strike(ball.Place);
        }
    }

    /// <summary>A point on a circle around the target.</summary>
    private Vector3 DrawStray()
    {
        var radius = Between(400, 800);
        var across = Between(-radius, radius);
        var up = MathF.Sqrt(MathF.Max(0, radius * radius - across * across));
        return new(across, up > 0 && Random.Next(-10, 10) > 0 ? up : -up, 0);
    }

    private void Count(MinigameBall ball, float timer)
    {
        (Ball, judgementFramesLeft) = (null, JudgementFrames);
        if (Judgement != REQ_BALL_POINT.MISS)
            Log.Add((decimal)timer, Judgement == REQ_BALL_POINT.EX ? MinigameLog.Mark.EX : MinigameLog.Mark.GD);
        Judged?.Invoke(Judgement, ball);
    }
}
