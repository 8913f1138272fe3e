/*
 * Lets the pointer choose and swap footballers, in steps of the fixed clock. While it is held,
 * Pick looks for a man and Aim carries a field player along; on release Drop swaps him or sends
 * him back. The fields pass the drag from one step to the next: player is carried, nextPlayer lies
 * under him, and lastPos and dToP keep where he stood and how far from the camera.
 */
using System.Globalization;
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using static Zel.Match.FieldPlayer;

namespace Zel.Club;

/// <summary>
/// A plain way to arrange footballers: touch one to choose him, drag a field player onto another to swap them without a question.
/// </summary>
public sealed class PlayerData(Camera camera, Label values) : Component
{
    private const int Mask = ~(1 << GameLayers.Stadium);

    private Player? player, lastSelected;
    private FieldPlayer? nextPlayer;
    private Vector3 lastPos;
    private float dToP;

    public float NormalScale { get; init; } = 2;
    public bool isMoving { get; set; }
    public bool isDragging { get; private set; }

    public void ChangeThePlayer(Player chosen)
    {
        // The earlier man shrinks before the new one grows, so choosing the same man twice leaves
        // him large.
        lastSelected?.Object.LocalScale = new(NormalScale);
        (lastSelected = chosen).Object.LocalScale = new(2 * NormalScale);
    }

    public void MoveFieldPlayer(SceneObject moved, float distance) => moved.Position = Pointer.At(distance);

    /// <summary>Writes the abilities of who is chosen, one a line.</summary>
    public void ShowParameters() => values.Text = string.Join('\n', lastSelected switch
    {
        FieldPlayer field =>
        [
            .. Enum.GetValues<parameterIDs>().Where(id => id >= parameterIDs.ShotPower)
                .Select(id => Line(id.ToString(), field.Parameters[(int)id], field.Bonuses[(int)id])),
            Line(nameof(field.Total), field.Total),
        ],
        GoalKeeper keeper =>
        [
            Line(nameof(keeper.Saving), keeper.Saving), Line(nameof(keeper.Defense), keeper.Defense),
            Line(nameof(keeper.Toughness), keeper.Toughness), Line(nameof(keeper.Stamina), keeper.Stamina),
        ],
        _ => Array.Empty<string>(),
    });

    protected override void OnFixedStep()
    {
        if (isMoving) return;
        if (!World.Input.IsHeld) Drop();
        else if (isDragging) Aim();
        else Pick();
    }

    private Ray Pointer => camera.Ray(World.Input.Pointer);

    private void Pick()
    {
        // A keeper is chosen but never dragged, so this runs again at each step while the pointer
        // is held on him.
        if (World.Triggers.Hit(Pointer, Mask) is not var (collider, distance) || collider.Get<Player>() is not { } hit) return;
        (player, lastPos, dToP, isDragging) = (hit, hit.Object.Position, distance, hit is FieldPlayer);
        ChangeThePlayer(hit);
        ShowParameters();
    }

    private void Aim()
    {
        MoveFieldPlayer(player!.Object, dToP);
        // His own collider would catch the ray, so it is off while the man beneath is looked for.
        player.ColliderOnOff(false);
        var over = World.Triggers.Hit(Pointer, Mask)?.Collider.Get<FieldPlayer>();
        player.ColliderOnOff(true);
        if (over != nextPlayer) Calm();
        (nextPlayer = over)?.StartScaling();
    }

    private void Drop()
    {
        if (!isDragging) return;
        // The target's position is read before the next statement overwrites it with lastPos. Slot
        // 3 dropped on slot 7 leaves the dragged man with 7 and the other with 3; without a target
        // he returns to lastPos.
        player!.Object.Position = nextPlayer?.Object.Position ?? lastPos;
        if (nextPlayer != null)
            (player.positionID, nextPlayer.positionID, nextPlayer.Object.Position) = (nextPlayer.positionID, player.positionID, lastPos);
        Calm();
        (nextPlayer, isDragging) = (null, false);
    }

    private void Calm()
    {
        nextPlayer?.StopScaling();
        nextPlayer?.Object.LocalScale = new(NormalScale);
    }

    /// <summary>
    /// A bonus of 5 gives "Total 70 +5"; zero prints nothing, and TrimEnd takes the space left
    /// over.
    /// </summary>
    private static string Line(string name, int value, int bonus = 0) =>
        string.Create(CultureInfo.InvariantCulture, $"{name} {value} {bonus:+0;-0;''}").TrimEnd();
}
