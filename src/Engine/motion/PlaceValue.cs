/*
 * Pairs a getter and a setter with a tween kind, so that PlaceTween can drive position, angles or
 * scale alike.
 */
using System.Numerics;

namespace Zel.Engine;

/// <summary>One of the three-part values that place an object.</summary>
internal sealed record PlaceValue(TweenKind Kind, Func<SceneObject, Vector3> Get, Action<SceneObject, Vector3> Set)
{
    public static readonly PlaceValue Local = new(TweenKind.Move, o => o.LocalPosition, (o, v) => o.LocalPosition = v);
    /// <summary>
    /// Shares its kind with Local, so a world move that begins stops a running local one, and the
    /// reverse.
    /// </summary>
    public static readonly PlaceValue World = new(TweenKind.Move, o => o.Position, (o, v) => o.Position = v);
    public static readonly PlaceValue Angles = new(TweenKind.Rotate, o => o.LocalAngles, (o, v) => o.LocalAngles = v);
    public static readonly PlaceValue Scale = new(TweenKind.Scale, o => o.LocalScale, (o, v) => o.LocalScale = v);
}
