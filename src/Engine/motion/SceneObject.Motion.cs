using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// Movements that run by themselves. A new one replaces the running one of its kind when it begins. Places, angles and
/// colours may have parts that are <see cref="Keep"/>.
/// </summary>
public sealed partial class SceneObject
{
    /// <summary>Leaves this part of a place, an angle or a colour as it is.</summary>
    public const float Keep = float.NaN;

    public Tween MoveTo(Vector3 place, float seconds, EaseType ease = EaseType.Linear, bool inWorld = false) =>
        new PlaceTween(this, inWorld ? PlaceValue.World : PlaceValue.Local, seconds, ease, _ => place);

    public Tween MoveFrom(Vector3 place, float seconds, EaseType ease = EaseType.Linear, bool inWorld = false) =>
        new PlaceTween(this, inWorld ? PlaceValue.World : PlaceValue.Local, seconds, ease, place);

    public Tween MoveBy(Vector3 way, float seconds, EaseType ease = EaseType.Linear) =>
        new PlaceTween(this, PlaceValue.Local, seconds, ease, start => start + way);

    /// <summary>Turns about each axis by the shorter way.</summary>
    public Tween RotateTo(Vector3 angles, float seconds, EaseType ease = EaseType.Linear) =>
        new PlaceTween(this, PlaceValue.Angles, seconds, ease, start => Nearest(angles, start));

    /// <summary>Turns by any number of degrees, also several times round.</summary>
    public Tween RotateBy(Vector3 angles, float seconds, EaseType ease = EaseType.Linear) =>
        new PlaceTween(this, PlaceValue.Angles, seconds, ease, start => start + angles);

    public Tween ScaleTo(Vector3 scale, float seconds, EaseType ease = EaseType.Linear) =>
        new PlaceTween(this, PlaceValue.Scale, seconds, ease, _ => scale);

    public Tween ScaleFrom(Vector3 scale, float seconds, EaseType ease = EaseType.Linear) =>
        new PlaceTween(this, PlaceValue.Scale, seconds, ease, scale);

    /// <summary>Multiplies the scale.</summary>
    public Tween ScaleBy(Vector3 factor, float seconds, EaseType ease = EaseType.Linear) =>
        new PlaceTween(this, PlaceValue.Scale, seconds, ease, start => start * factor);

    public Tween ColourTo(Colour colour, float seconds, EaseType ease = EaseType.Linear, bool withChildren = false) =>
        new ColourTween(this, colour, seconds, ease, withChildren, isFrom: false);

    public Tween ColourFrom(Colour colour, float seconds, EaseType ease = EaseType.Linear, bool withChildren = false) =>
        new ColourTween(this, colour, seconds, ease, withChildren, isFrom: true);

    public Tween AlphaTo(float alpha, float seconds, EaseType ease = EaseType.Linear, bool withChildren = false) =>
        ColourTo(new(Keep, Keep, Keep, alpha), seconds, ease, withChildren);

    public Tween AlphaFrom(float alpha, float seconds, EaseType ease = EaseType.Linear, bool withChildren = false) =>
        ColourFrom(new(Keep, Keep, Keep, alpha), seconds, ease, withChildren);

    /// <summary>Runs a number and hands it over at every step; lives as long as this object.</summary>
    public Tween Count(float from, float to, float seconds, Action<float> take, EaseType ease = EaseType.Linear) =>
        new NumberTween(this, from, to, seconds, ease, take);

    /// <summary>Moves along a named path of the scene in a time.</summary>
    /// <param name="fromHere">goes to the path's start first instead of jumping there</param>
    /// <param name="looksAhead">turns the object to where it goes</param>
    public Tween FollowPath(string path, float seconds, EaseType ease = EaseType.Linear, bool fromHere = true, bool looksAhead = false) =>
        new PathTween(this, Nodes(path), fromHere, looksAhead, ease) { Time = seconds };

    /// <summary>Comes back along a named path, from its end to where it stands now.</summary>
    public Tween ReturnAlongPath(string path, float seconds, EaseType ease = EaseType.Linear) =>
        new PathTween(this, [.. Enumerable.Reverse(Nodes(path)), Position], fromHere: false, looksAhead: false, ease) { Time = seconds };

    /// <summary>Moves along a named path with a pace in units a second.</summary>
    public Tween FollowPathAt(float speed, string path, EaseType ease = EaseType.Linear, bool fromHere = true, bool looksAhead = false) =>
        new PathTween(this, Nodes(path), fromHere, looksAhead, ease) { Speed = speed };

    /// <summary>Whether anything still moves it, waits to do so or rests; if asked, also anything below it.</summary>
    public bool HasTweens(bool orBelow = false) => World?.Tweens.Exist(this, orBelow) ?? false;

    /// <summary>Stops its movements where they are, or only those of one kind.</summary>
    public void StopTweens(TweenKind? kind = null) => World?.Tweens.Stop(this, kind);

    private List<Vector3> Nodes(string path) =>
        World?.Tweens.Path(path)?.Nodes ?? throw new KeyNotFoundException($"There is no path \"{path}\".");

    private static Vector3 Nearest(Vector3 angles, Vector3 to)
    {
        var way = angles - to;
        return to + new Vector3(MathF.IEEERemainder(way.X, 360), MathF.IEEERemainder(way.Y, 360), MathF.IEEERemainder(way.Z, 360));
    }
}
