/*
 * Holds one scripted attack as tables on a shared clock and works out the ball's flight from them.
 * Runs gives the men's legs, Touches the moments at which the ball is played, and the two meet
 * where a touch's Time equals a leg's Until. From that PlaceAt finds the man, BallAt puts the ball
 * before him, BallPlaces keeps the results, and BallTarget and BallWay read them. The static
 * fields fill from top to bottom, so BallPlaces has to stand below shot, Runs and Touches, and
 * Shots below Touches.
 */
using System.Numerics;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>
/// An attack from kick-off to goal: who runs where, and who plays the ball when. Metres and seconds; the home side attacks to
/// the right.
/// </summary>
internal static class StageScript
{
    public const float Restart = 62, ShotSpeed = 19;

    /// <summary>
    /// Metres on the ground between a man and the ball he plays. Home 9 starts at x .45, so the
    /// first ball lies almost at the centre.
    /// </summary>
    private const float Reach = .45f;

    // Where the header goes, and where the net drops it.
    private static readonly Vector3[] shot = [new(52.6f, 1.1f, -2.9f), new(54, .5f, -3), new(53.6f, .11f, -2.9f)];

    /// <summary>By name of the man; his first place, and his legs until the goal.</summary>
    public static readonly Dictionary<string, (Vector2 Start, Leg[] Legs)> Runs = new()
    {
        ["Home 1"] = (new(-48, 0), [By(14, (-38, 0))]),
        ["Home 2"] = (new(-22, -21), [By(5.4f, (-15, -24), (-8, -24)), By(7.4f, (2, -23)), By(16, (14, -18))]),
        ["Home 4"] = (new(-34, -7), [By(13, (-12, -6))]),
        ["Home 5"] = (new(-34, 7), [By(13, (-11, 6))]),
        ["Home 3"] = (new(-28, 20), [By(12, (-10, 23), (8, 18))]),
        ["Home 6"] = (new(-18, 0), [By(3.6f, (-15, -2)), By(14, (2, -1), (20, 1))]),
        ["Home 8"] = (new(-12, -9), [By(8.6f, (0, -13), (8, -10)), By(16, (32, -2))]),
        ["Home 10"] = (new(-9, 8), [By(7, (4, 9)), By(13.9f, (24, 13), (36, 8)), By(16.2f, (42, 4))]),
        ["Home 7"] = (new(-3, -22), [By(8, (10, -21), (16, -18)), By(15.5f, (34, -14), (45.5f, -7))]),
        ["Home 9"] = (new(.45f, 0), [By(9, (10, 3), (20, 0)), By(13.5f, (36, -4)), By(16, (42, -3.5f), (46.3f, -1.6f))]),
        ["Home 11"] = (new(-3, 22), [By(5, (6, 23)), By(11, (18, 25), (30, 22)), By(13, (39, 18)), By(14.9f, (47, 15.5f))]),
        ["Away 1"] = (new(50.5f, 0), [By(10, (51, 1.5f)), By(15.4f, (51.3f, .6f))]),
        ["Away 2"] = (new(28, 20), [By(10.8f, (33, 19)), By(14.8f, (45.4f, 13.6f))]),
        ["Away 4"] = (new(33, 6), [By(10, (31, 5)), By(15.8f, (44, 2))]),
        ["Away 5"] = (new(33, -6), [By(10, (32, -4)), By(15.9f, (46.6f, -.3f))]),
        ["Away 3"] = (new(28, -20), [By(11, (31, -12)), By(15.8f, (44.5f, -9))]),
        ["Away 7"] = (new(14, 19), [By(6, (9, 20)), By(12.5f, (33, 16)), By(16, (41, 10))]),
        ["Away 6"] = (new(18, 5), [By(6, (15, 6)), By(13.5f, (34, 6.5f)), By(16, (40, 3))]),
        ["Away 8"] = (new(16, -6), [By(7.2f, (8, -13)), By(15, (33, -5))]),
        ["Away 11"] = (new(14, -19), [By(7, (5, -20)), By(15, (26, -13))]),
        ["Away 9"] = (new(9.8f, 3.5f), [By(12, (4, 4))]),
        ["Away 10"] = (new(9.8f, -4), [By(5, (-3, -18)), By(14, (7, -1))]),
    };

    /// <summary>
    /// In order of time, since a touch aims at the place of the next one. A Time has to be the very
    /// number of a leg's Until in Runs; the kick-off at 2 matches none, so Home 9 plays it from his
    /// start. Contact counts back from Time: the cross at 8.6 with .4 begins at 8.2.
    /// </summary>
    public static readonly StageTouch[] Touches =
    [
        new(2, "Home 9", AnimationId.F_PathRight, .3f, .11f, 0, "Merrow Bay get the evening under way."),
        new(3.6f, "Home 6", AnimationId.F_PathRight, .3f, .11f, 0, "Okkers spreads it to the right."),
        new(5.4f, "Home 2", AnimationId.F_TrapARight, .3f, .2f, 0, "Room for Brandt to run into."),
        new(7.4f, "Home 2", AnimationId.F_PathLeft, .3f, .11f, 0, "He finds Ilves in the middle ..."),
        new(8.6f, "Home 8", AnimationId.F_CrossshotRight, .4f, .14f, 7, "... who sees the far side free!"),
        new(11, "Home 11", AnimationId.F_TrapARight, .3f, .25f, 0, "What a ball. Salvez takes it in his stride."),
        new(13, "Home 11", AnimationId.F_PathRight, .3f, .11f, 0, "Salvez to Marazul ..."),
        new(13.9f, "Home 10", AnimationId.F_PathLeft, .3f, .11f, 0, "... and straight back. They cut them open!"),
        new(14.9f, "Home 11", AnimationId.F_CrossshotRight, .4f, .14f, 2.6f, "Salvez crosses ..."),
        new(16, "Home 9", AnimationId.F_Heading, .6f, 2.1f, 0, "... Tarn rises above them all ..."),
    ];

    /// <summary>What the keeper does when the shot comes: from when, and how long.</summary>
    public static readonly (float From, AnimationId Action, float Seconds)[] Save =
    [
        (15.95f, AnimationId.G_HighjumpLeft, 2),
        (17.95f, AnimationId.G_Lie, 2.5f),
        (20.45f, AnimationId.G_Standup, 1.8f),
        (22.25f, AnimationId.G_Frustrated, 2.8f),
    ];

    /// <summary>
    /// From 18.4 on the camera follows the man of the last touch, so a new last entry in Touches
    /// turns these shots to its man.
    /// </summary>
    public static readonly StageShot[] Shots =
    [
        new(0, null, new(-4, 2.6f, -15), 28, IsCut: true),
        new(2.3f, null, new(-4, 2.8f, -13), 30),
        new(8.8f, null, new(-8, 3.6f, -16), 30),
        new(11.4f, null, new(-10, 2.4f, -8), 34),
        new(14.6f, null, new(-10, 2, -5), 34),
        new(18.4f, Touches[^1].Man, new(4, 1.7f, -7), 30, IsCut: true),
        new(24, Touches[^1].Man, new(6, 2.2f, -7), 32),
        new(31.5f, Touches[^1].Man, new(-9, 2.4f, -7), 32),
        new(40, Touches[^1].Man, new(-20, 9, -34), 36, IsCut: true),
        new(52, Touches[^1].Man, new(-6, 4, -20), 30),
    ];

    /// <summary>Where the ball is at each touch.</summary>
    public static Vector3[] BallPlaces { get; } = [.. Touches.Select((_, i) => BallAt(i))];

    /// <summary>
    /// Touches count from zero and path names from one: touch 0 sends the ball along "Ball 1".
    /// </summary>
    public static string BallPath(int touch) => $"Ball {touch + 1}";

    /// <summary>Where a touch sends the ball.</summary>
    public static Vector3 BallTarget(int touch) => touch + 1 < Touches.Length ? BallPlaces[touch + 1] : shot[0];

    /// <summary>The way of the ball after a touch; a high one bends like a throw.</summary>
    public static List<Vector3> BallWay(int touch)
    {
        // The last touch has no next one, so its way runs from the ball's place through the points
        // of the shot.
        if (touch + 1 == Touches.Length) return [BallPlaces[touch], .. shot];
        // Nine points in eight equal steps on the straight line, lifted by Rise * i * (8 - i) /
        // 16. That is zero at both ends and just Rise in the middle: with Rise 7, point 2 is
        // lifted by 5.25 and point 4 by 7.
        return [.. Enumerable.Range(0, 9).Select(i => Vector3.Lerp(BallPlaces[touch], BallTarget(touch), i / 8f)
            + new Vector3(0, Touches[touch].Rise * i * (8 - i) / 16, 0))];
    }

    /// <summary>
    /// The tables keep a place on the pitch as a Vector2, so its Y becomes Z here and the height is
    /// zero. A name that is missing in Runs throws.
    /// </summary>
    public static Vector3 StartOf(string man) => new(Runs[man].Start.X, 0, Runs[man].Start.Y);

    /// <summary>In front of the man who plays it, on the side where it goes.</summary>
    private static Vector3 BallAt(int touch)
    {
        // Two touches in a row need different places, or there is no direction to normalise and
        // the ball's place becomes NaN.
        var way = touch + 1 < Touches.Length ? PlaceAt(touch + 1) - PlaceAt(touch) : shot[0] - PlaceAt(touch);
        // Only the target of the shot has a height. Left in, it would lift the last ball and bring
        // it nearer to the man than Reach.
        way.Y = 0;
        // At kick-off, from (.45, 0) towards (-15, -2), the step is about (-.446, -.058), which
        // leaves the ball at (.004, .11, -.058).
        return PlaceAt(touch) + Vector3.Normalize(way) * Reach + new Vector3(0, Touches[touch].Height, 0);
    }

    private static Vector3 PlaceAt(int touch)
    {
        var (start, legs) = Runs[Touches[touch].Man];
        // An exact comparison of floats, which holds because both tables write the same number.
        // Without a match the man counts as standing at his start, so change a touch's time
        // together with that of its leg.
        var place = Array.Find(legs, l => l.Until == Touches[touch].Time)?.End ?? start;
        return new(place.X, 0, place.Y);
    }

    private static Leg By(float time, params (float X, float Z)[] nodes) => new(time, [.. nodes.Select(n => new Vector2(n.X, n.Z))]);
}
