/*
 * Moves the ball in fixed beats and decides when a touch is a kick. Step collects the frame's time
 * and touch, then calls Move for each full beat; Move may call Kick, which sets the new speed and
 * spin and logs the time. The game ends once enough kicks are scored or the ball leaves the field.
 */
using System.Numerics;

namespace Zel.Footballers;

/// <summary>Keeping the ball up. Gravity, drag and spin count by beats, thirty a second, whatever the frames do.</summary>
public sealed class LiftingRules(IndividualTrainingData? row, Random random) : MinigameRules(MINIGAME_TYPE.LIFTING, row, random)
{
    public const int BeatsPerSecond = 30;

    /// <summary>A ball can be kicked only below it.</summary>
    public const float KickHeight = -120;

    /// <summary>
    /// Rounding lets a beat begin when summed frame times fall a hair short of 1/30 second.
    /// </summary>
    private const float Beat = 1f / BeatsPerSecond, Rounding = 1e-4f;
    private const float Wall = 400, Ceiling = 8000, Gravity = 50, Drag = .7f, AirResistance = -3, ShotPower = 4;
    private const float Reach = 140, ReachAbove = 100;

    private readonly float baseSpinSpeed = row is null ? 50 : 330, baseAngle = row is null ? 5.3f : 148;
    private readonly bool hasTouchLimit = Settings.IsEnableOnGameConstant("ENABLE_TOUCH_LIMIT_TIME_FOR_JUGGLE");
    private readonly float touchLimit = GameConstantDataManager.GetConstantData("TOUCH_LIMIT_TIME_FOR_JUGGLE")?.floatValue ?? .1f;
    private readonly int touchLimitFrom = GameConstantDataManager.GetConstantData("START_SCORE_FOR_JUGGLE_ANDROID")?.intValue ?? 0;

    /// <summary>
    /// Kept until the next beat, so a touch in a frame too short for a beat isn't lost. A newer one
    /// replaces it.
    /// </summary>
    private Vector2? waitingTouch;
    private double lastTouchTime;
    private float due, spin;
    private int speedPoint;
    /// <summary>
    /// Cleared by a kick and set again once the ball falls, so one fall allows one kick.
    /// </summary>
    private bool canHit = true;

    public static Vector3 DropPlace => new(0, 225, BallZ);

    public int ClearPoint { get; } = MinigameTerms.ClearPoint;

    public bool IsPassed => Score >= ClearPoint;

    /// <summary>The ball is falling, and low enough.</summary>
    public bool CanKick => canHit && Ball is { } ball && ball.Place.Y + ball.Speed.Y * Beat < KickHeight;

    public override void Start(double realTime)
    {
        Ball = Launch().Ball;
        (Ball.Place, Ball.Speed, Ball.Angle) = (DropPlace, Vector3.Zero, 0);
    }

    public override void Step(MinigameFrame frame)
    {
        if (frame.Touch is not null && Counts(frame.RealTime)) waitingTouch = frame.Touch;
        // A frame of 0.1 seconds runs three beats, and the touch is offered to the first alone.
        // What is left in due carries over.
        for (due += frame.Delta; due >= Beat - Rounding && Ball is { } ball; due -= Beat)
        {
            Move(ball, waitingTouch, frame.Timer);
            waitingTouch = null;
        }
    }

    private static bool IsInReach(Vector2 fromBall) => MathF.Abs(fromBall.X) < Reach && fromBall.Y is > -Reach and < ReachAbove;

    /// <summary>Hammering on the button is no skill.</summary>
    private bool Counts(double now)
    {
        if (!hasTouchLimit || Score < touchLimitFrom) return true;
        // A refused touch doesn't restart the wait: with a limit of 0.1, after a touch at 0 one at
        // 0.06 is refused and one at 0.12 counts.
        if (now - lastTouchTime < touchLimit) return false;
        lastTouchTime = now;
        return true;
    }

    private void Move(MinigameBall ball, Vector2? touch, float timer)
    {
        // Taken from the speed before the kick, so a kick moves the ball from the next beat on.
        var next = ball.Place + ball.Speed * Beat;
        if (touch is { } at && CanKick && IsInReach(at - ball.Place.AsVector2())) Kick(ball, ball.Place.X - at.X, timer);
        // Must follow Kick, whose new speed it reads. A sideways speed that rounds to 0 gets no
        // drag, which would otherwise push it back and forth.
        var speed = ball.Speed - new Vector3(Drag * MathF.Sign(MathF.Round(ball.Speed.X)), Gravity, 0);
        if (MathF.Abs(next.X) > Wall) (next.X, speed.X) = (MathF.CopySign(Wall - 1, next.X), -speed.X);
        canHit |= speed.Y < 0;
        (ball.Place, ball.Speed, ball.Angle) = (next, speed, (ball.Angle + spin + 360) % 360);
        if (IsPassed || (--ball.ProtectedFrames <= 0 && next.Y is < -FieldY or > Ceiling)) End();
    }

    /// <param name="offCentre">How far right of the touch the ball was: it flies that way, and spins.</param>
    private void Kick(MinigameBall ball, float offCentre, float timer)
    {
        speedPoint += Score % 10 == 0 ? -4 : 1;
        var aside = Between(-baseAngle, baseAngle) + (MathF.Floor(offCentre) == 0 ? Random.Next(-1, 1) : offCentre);
        // The curve is lowest near a speedPoint of 0.6: -4 adds about 2.77 to the lift, 1 about
        // 0.57.
        var lift = 2 * (.0523698f * (speedPoint * speedPoint) - .0632408f * speedPoint + .296245f) + ShotPower * BaseSpeed;
        ball.Speed = new(ball.Speed.X + aside * ShotPower / 2, lift, 0);
        // Degrees a beat: 50 off centre with a training row gives -3 - 33 = -36.
        spin = AirResistance - MathF.Abs(offCentre) / 50 * baseSpinSpeed * .1f;
        canHit = false;
        Log.Add((decimal)timer, MinigameLog.Mark.SP);
        Strike(ball.Place);
    }
}
