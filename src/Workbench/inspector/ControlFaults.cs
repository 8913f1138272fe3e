using System.Numerics;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Controls that don't keep what they promise.</summary>
internal static class ControlFaults
{
    /// <summary>Where a pointer might hit a button besides its middle, in shares of its size.</summary>
    private static readonly Vector3[] corners = [new(-.35f, -.35f, 0), new(.35f, -.35f, 0), new(-.35f, .35f, 0), new(.35f, .35f, 0)];

    public static IEnumerable<Fault> Find(World world)
    {
        var stops = world.Focus.FindStops().ToHashSet<ITouchable>();
        foreach (var piece in world.FindAll<ITouchable>().Where(piece => IsButton(piece) && !stops.Contains(piece)))
            if (FindPixel(world, piece) != null && !IsHalfScrolledOut((Component)piece) && !HasTwin(piece, stops))
                yield return new(((Component)piece).Object.Path, "can be reached by the pointer and not by the keyboard");
        foreach (var button in world.FindAll<TouchButton>().Where(IsDead))
            yield return new(
                button.Object.Path, $"is dead: there is no {button.methodToInvoke} in {button.scriptWithMethodToInvoke!.GetType().Name}");
        foreach (var choice in world.FindAll<Choice>().Where(choice => choice is { isListVisible: false, list.IsWorking: true }))
            yield return new(choice.Object.Path, "is jammed: its list lies open though nobody opened it, and a pick does nothing");
    }

    /// <summary>A pixel at which a click reaches a piece; null when there is none.</summary>
    public static Vector2? FindPixel(World world, ITouchable piece)
    {
        var place = ((Component)piece).Object;
        var (centre, size) = place.Get<BoxCollider>() is { } box ? (box.Centre, box.Size) : default;
        return corners.Prepend(default).Select(corner => world.Touches.PixelOf(place, centre + corner * size))
            .FirstOrDefault(pixel => pixel is { } found && world.Touches.At(found) == piece);
    }

    /// <summary>Lists and what is dragged have keys of their own, and Escape does what a click beside a window does.</summary>
    private static bool IsButton(ITouchable piece) => piece switch
    {
        TouchButton button => button is { IsWorking: true, controlIsEnabled: true } && button.Size.X < Canvas.Everywhere.X,
        _ => piece is Component { IsWorking: true } and not (ItemList or ScrollBar or ScreenMask or IWheelTaker),
    };

    private static bool IsDead(TouchButton button) =>
        button.scriptWithMethodToInvoke?.GetType().GetMethods().Any(method => method.Name == button.methodToInvoke) == false;

    /// <summary>The keys that scroll its list bring it into reach.</summary>
    private static bool IsHalfScrolledOut(Component piece) => piece.Get<BoxCollider>() is { } box
        && corners.Any(corner => !ClipArea.Lets(piece.Object, piece.Object.FromLocal(box.Centre + corner * box.Size)));

    /// <summary>A row whose middle is taken by a button of its own is worked through that one.</summary>
    private static bool HasTwin(ITouchable piece, HashSet<ITouchable> stops) =>
        piece is ListItem row && row.Object.GetAllInChildren<ITouchable>().Any(stops.Contains);
}
