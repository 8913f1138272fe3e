/*
 * Fills a board with a man's number, name and one ability, and keeps a line and a dot pointed at
 * him while he is in the picture. Write sets the labels, DrawLine the man and the time. OnCreate
 * puts the board before older ones of the same Name and takes their man away; OnLateFrame then
 * lifts it and draws the line anew.
 */
using System.Globalization;
using System.Numerics;
using Zel.Club;
using Zel.Engine;
using static Zel.Match.SceneBox;

namespace Zel.Match;

/// <summary>The board that shows one ability of a man, with a line that points at him.</summary>
public sealed class ShowingParameter : Board
{
    private const float Height = .625f, Depth = 510, DepthStep = 20, LineDrop = 38, PointedHeight = .5f;

    // By kind of parameter.
    private static readonly string[] names =
    [
        "C_SELFTRAINING_LABEL_KICK", "C_SELFTRAINING_LABEL_HEADING", "C_SELFTRAINING_LABEL_SPEED", "C_SELFTRAINING_LABEL_TOUGHNESS",
        "C_SELFTRAINING_LABEL_DECISION", "C_SELFTRAINING_LABEL_ASIST", "C_SELFTRAINING_LABEL_CONTROLL", "C_SELFTRAINING_LABEL_DEFENSE",
        "C_SELFTRAINING_LABEL_JUMP", "C_SELFTRAINING_LABEL_SAVING",
    ];

    public required Label uniformNumber { get; init; }
    public required Label playerName { get; init; }
    public required Label paramType { get; init; }
    public required Label param { get; init; }

    /// <summary>Begins at its left end; and the dot in which it ends.</summary>
    public required FlatRenderer line { get; init; }
    public required FlatRenderer Dot { get; init; }

    /// <summary>Where it stands, as a share of the canvas' width.</summary>
    public required float Across { get; init; }

    /// <summary>Units a second that it rises.</summary>
    public float speed { get; init; }

    /// <summary>
    /// A positionID of 0 gives 2 and one of 9 gives 11, which leaves 1 to the keeper.
    /// </summary>
    public static int NumberOf(Player man) => man is GoalKeeper ? 1 : man.positionID + 2;

    /// <summary>With all bonuses; null for what a man of his kind lacks.</summary>
    public static int? ValueOf(Player man, parameterType kind) => (man, kind) switch
    {
        (FieldPlayer field, >= parameterType.Kick and <= parameterType.Defense) =>
            field.Parameters[IndexOf(kind)] + field.Bonuses[IndexOf(kind)],
        (GoalKeeper keeper, parameterType.Toughness or parameterType.Defense) => keeper.Defense + keeper.gkCoachSysBonus,
        (GoalKeeper keeper, parameterType.Jump) => keeper.Jump + keeper.gkCoachSysBonus,
        (GoalKeeper keeper, parameterType.Saving) => keeper.Saving + keeper.gkCoachSysBonus,
        _ => null,
    };

    public void Write(Player man, parameterType kind)
    {
        // The last two names, jump and saving, are for keepers only. None has no name and must not
        // reach the index.
        var isNamed = kind != parameterType.None && (man is GoalKeeper || kind < parameterType.Jump);
        uniformNumber.Text = NumberOf(man).ToString(CultureInfo.InvariantCulture);
        playerName.Text = man.Name;
        // The text has to be set first, since only then can the layout tell whether the full name
        // was cut. Without a view the full name stays.
        if (playerName.View is { Layout.IsShortened: true }) playerName.Text = man.GetSurname();
        paramType.Text = isNamed ? TextDataManager.Change(names[(int)kind]) : "";
        param.Text = ValueOf(man, kind)?.ToString(CultureInfo.InvariantCulture) ?? "";
    }

    public void DrawLine(SceneObject target, float duration) => (player, timer) = (target, duration);

    protected override void OnCreate()
    {
        base.OnCreate();
        var older = World.FindAll<ShowingParameter>().Where(board => board != this && board.Name == Name).ToArray();
        // A board that lies under this one must not point at a second man.
        foreach (var board in older) board.player = null;
        // 510 for the first board, then 490, then 470: always 20 less than the lowest depth among
        // the older ones.
        var depth = older.Length == 0 ? Depth : older.Min(board => board.Object.LocalPosition.Z) - DepthStep;
        // A share less a half is an offset from the canvas' middle: the Height of .625 puts the
        // board an eighth of the canvas' height above it.
        Object.LocalPosition = new((new Vector2(Across, Height) - new Vector2(.5f)) * Canvas.Size(World.Screen), depth);
    }

    protected override void OnLateFrame()
    {
        Object.LocalPosition += Vector3.UnitY * (speed * World.Delta);
        var target = player is null ? null : OnCanvas(player.Position + Vector3.UnitY * PointedHeight);
        var half = Canvas.Size(World.Screen) / 2;
        line.Enabled = Dot.Enabled = target is { } seen && Vector2.LessThanAll(Vector2.Abs(seen), half);
        if (!line.Enabled) return;
        var end = target!.Value - Object.LocalPosition.AsVector2();
        var way = end + new Vector2(0, LineDrop);
        Dot.Object.LocalPosition = new(end, Dot.Object.LocalPosition.Z);
        line.Object.LocalPosition = new(0, -LineDrop, line.Object.LocalPosition.Z);
        line.Object.LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        line.Object.LocalScale = new(way.Length() / line.Size.X, 1, 1);
    }

    /// <summary>
    /// Holds only while Kick to Defense run in the same order as the ids from ShotPower on.
    /// </summary>
    private static int IndexOf(parameterType kind) => (int)FieldPlayer.parameterIDs.ShotPower + (int)kind;
}
