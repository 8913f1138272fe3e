using System.Numerics;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Club;

/// <summary>
/// Picks a footballer up, by his figure or by the plate of his row, and drops him on another. The change window has the last word.
/// </summary>
public sealed class PlayerDragAndDrop(TeamManager screen) : Component
{
    /// <summary>A press that moves less is a click.</summary>
    private const float LeastWay = 6;

    /// <summary>From the pointer to the feet of who is held, in front of the lists.</summary>
    private static readonly Vector2 grip = new(0, -40);
    private const float HeldZ = 300;

    private (Player Player, Vector2 Point, bool IsRow)? press;
    private Player? whoToChange;

    /// <summary>A window covers the screen; men walk to their places; one is held.</summary>
    public static bool windowOn { get; set; }
    public static bool isMoving { get; set; }
    public static bool isDragging { get; private set; }

    public required TargetRing targetRing { get; init; }

    /// <summary>What follows the pointer for a row whose man stays on the pitch.</summary>
    public required PlayerPositionIcon Handle { get; init; }
    public required MemberChangeWindow Window { get; init; }

    /// <summary>Who is held, by the pointer or the keyboard.</summary>
    public Player? player { get; private set; }

    /// <summary>Somebody was picked up or put down.</summary>
    public event Action? HeldChanged;

    private bool CanPick => Enabled && screen.IsEditable && !isMoving && !windowOn && !DialogManager.Instance.IsModal;

    public void Press(Player pressed, Vector3 point, bool isRow) => press = (pressed, point.AsVector2(), isRow);

    public void Drag(Vector3 point)
    {
        if (press is not var (pressed, from, isRow)) return;
        if (!isDragging)
        {
            if (Vector2.Distance(point.AsVector2(), from) < LeastWay || !CanPick) return;
            Lift(pressed, isRow);
        }
        var held = Handle.Object.ActiveSelf ? Handle.Object : pressed.Object;
        held.Position = new(point.AsVector2() + grip, HeldZ);
        Aim(screen.Pitch.Tokens.FirstOrDefault(token => token.Covers(point) && (isRow || token.Player != pressed))?.Player, held);
    }

    public void Release(Vector3 point)
    {
        // A drag may be over within one frame.
        Drag(point);
        if (press is not var (pressed, from, _)) return;
        press = null;
        if (isDragging) Drop(whoToChange);
        else if (World.Touches.IsEcho || Vector2.Distance(point.AsVector2(), from) >= LeastWay) return;
        else if (player != null) Drop(pressed);
        else TeamProfiles.Open(screen, pressed);
    }

    /// <summary>The keyboard picks a footballer up, or drops the held one on him.</summary>
    public void Choose(Player chosen)
    {
        if (player != null) Drop(chosen);
        else if (CanPick) Hold(chosen);
    }

    /// <summary>Puts back whoever is held.</summary>
    public void CancelChange()
    {
        press = null;
        if (player is not { } held) return;
        whoToChange?.StopScaling();
        (player, whoToChange, isDragging, Handle.Object.ActiveSelf) = (null, null, false, false);
        targetRing.End();
        EscapeHandler.Instance.RemoveIfContain(CancelChange);
        screen.Pitch.PutInPlace(held);
        HeldChanged?.Invoke();
    }

    protected override void OnCreate() => windowOn = isMoving = isDragging = false;

    protected override void OnDestroy()
    {
        windowOn = isMoving = isDragging = false;
        if (player != null) EscapeHandler.Instance.RemoveIfContain(CancelChange);
    }

    private void Hold(Player held)
    {
        player = held;
        EscapeHandler.Instance.Push(CancelChange);
        if (held.positionID < Team.RESERVER_INDEX) targetRing.Catch(held.Object);
        HeldChanged?.Invoke();
    }

    private void Lift(Player lifted, bool isRow)
    {
        var began = press;
        CancelChange();
        (press, isDragging) = (began, true);
        Hold(lifted);
        if (lifted.positionID >= Team.RESERVER_INDEX)
        {
            lifted.Dress(screen.Kits);
            lifted.StartRunningAnimation();
        }
        else if (isRow)
        {
            Handle.Object.ActiveSelf = true;
            Handle.SetIcon((int)lifted.positionCategory);
            return;
        }
        lifted.Selected();
    }

    private void Aim(Player? over, SceneObject held)
    {
        var accepted = over != null && new Exchange(player!, over).IsAllowed ? over : null;
        if (accepted != whoToChange) whoToChange?.StopScaling();
        whoToChange = accepted;
        accepted?.StartScaling();
        if (over == null) targetRing.Catch(held);
        else targetRing.Hit(accepted != null ? held : over.Object, accepted != null);
    }

    private void Drop(Player? target)
    {
        var held = player!;
        CancelChange();
        if (target == null || new Exchange(held, target) is not { IsAllowed: true } exchange || !screen.IsEditable) return;
        Window.OpendWindow(exchange, isConfirmed =>
        {
            if (isConfirmed) screen.ChangeObjects(exchange);
        });
    }
}
