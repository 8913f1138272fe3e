/*
 * Finds the ball's middle from the pose that the body has at the moment, as an offset from the
 * joint that meets it. The result is in the body's own space, so the caller has to pose the body
 * first and turn and move the result afterwards.
 */
using System.Numerics;

namespace Zel.ContentBuilder;

/// <summary>Where the middle of the ball is when a part of the body meets it.</summary>
internal static class BallPlaces
{
    private const float Radius = .11f;

    public static Vector3 Of(Body body, string with)
    {
        // Without a final R the side is left; "hands" and a plain "trophy" ignore it and use both
        // palms.
        var side = with[^1] == 'R' ? Side.Right : Side.Left;
        string toe = side.Name + "ToeBase", thigh = side.Name + "UpLeg";
        // "instepR" is looked up as "instep". "trophyR" takes one palm, while "trophy" takes the
        // middle between two.
        return with.TrimEnd('L', 'R') switch
        {
            "instep" => body.Place(toe) + Vector3.Transform(new Vector3(0, Radius + .035f, 0), body.Turn(side.Name + "Foot")),
            "toe" => body.Beside(toe, new Vector3(0, .07f, .17f)),
            "inside" => body.Beside(toe, new Vector3(-side.Sign * .15f, .03f, -.03f)),
            "sole" => body.Beside(toe, new Vector3(0, -.14f, 0)),
            "thigh" => Vector3.Lerp(body.Place(thigh), body.Place(side.Name + "Leg"), .75f)
                + Vector3.Transform(new Vector3(0, 0, .19f), body.Turn(thigh)),
            "head" => body.Beside("Head", new Vector3(0, .20f, .235f)),
            "hand" => Palm(body, side, .12f),
            "trophy" when with != "trophy" => Palm(body, side, .02f),
            "hands" or "trophy" => (Palm(body, Side.Left, 0) + Palm(body, Side.Right, 0)) / 2,
            _ => throw new InvalidDataException($"nobody meets the ball with \"{with}\"")
        };
    }

    /// <summary>A place before the palm: 9 cm beyond the wrist, and off the hand by some more.</summary>
    private static Vector3 Palm(Body body, Side side, float off) => body.Beside(side.Name + "Hand",
        Vector3.Normalize(body.Bone(side.Name + "ForeArm", side.Name + "Hand")) * .09f
            + Vector3.Normalize(new Vector3(-side.Sign, -.9f, 0)) * off);
}
