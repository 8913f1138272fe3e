using System.Numerics;

namespace Zel.Footballers;

/// <summary>
/// How a game of self training goes; it draws nothing. The player looks from the origin along z, balls are touched on a plane before
/// him, and the goal stands far behind it.
/// </summary>
public abstract class MinigameRules(MINIGAME_TYPE game, IndividualTrainingData? row, Random random)
{
    public const float BallZ = 750, TargetZ = 6200;

    /// <summary>A ball beyond these has left the field.</summary>
    protected const float FieldX = 1500, FieldY = 800, FieldZ = TargetZ - 1000;

    protected const float GameSpeed = 4, BallT = 2;

    private const float TargetX = 1200, TargetY = 100;

    /// <summary>Tells where a ball was when it was struck.</summary>
    public event Action<Vector3>? Struck;

    public MinigameLog Log { get; } = new(game);

    public int Score => Log.Score;

    /// <summary>The one in play, if there is one.</summary>
    public MinigameBall? Ball { get; protected set; }

    public bool IsOver { get; private set; }

    protected float BaseSpeed { get; } = row?.speed ?? 100;

    protected Random Random => random;

    /// <summary>Launches the first ball.</summary>
    public abstract void Start(double realTime);

    public abstract void Step(MinigameFrame frame);

    protected void End() => (IsOver, Ball) = (true, null);

    protected void Strike(Vector3 place) => Struck?.Invoke(place);

    protected float Between(float least, float most) => float.Lerp(least, most, random.NextSingle());

    /// <summary>Draws a ball that comes from an edge of the field, and its target beyond the middle. Both games draw all of it.</summary>
    protected (MinigameBall Ball, Vector3 Target) Launch()
    {
        var protectedFrames = (int)(Between(BallT, 2 * BallT) * GameSpeed + 1);
        var edge = (int)Between(0, 3.9f);
        var reach = edge < 2 ? FieldX : FieldY;
        var (along, _) = (Between(-reach, reach), Between(-reach, reach));
        Vector2 from = edge < 2 ? new(along, edge == 0 ? -FieldY : FieldY) : new(edge == 2 ? -FieldX : FieldX, along);
        var target = new Vector3(from.X < 0 ? Between(0, TargetX) : Between(-TargetX, 0), Between(-TargetY, TargetY), TargetZ);
        var way = Vector2.Normalize(new Vector2(target.X * BallZ / TargetZ, 0) - from);
        var ball = new MinigameBall
        {
            ProtectedFrames = protectedFrames,
            Place = new(from, BallZ),
            Speed = new(way * GameSpeed * Between(.75f, 1) * BaseSpeed, 0),
            Axis = new(Between(0, 90), Between(0, 90), Between(0, 90)),
            Angle = Between(0, 90),
        };
        return (ball, target);
    }
}
