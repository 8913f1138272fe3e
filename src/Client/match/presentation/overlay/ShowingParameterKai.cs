using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The board that names a skill. Several stand below each other, and each slides the way that the picture does.</summary>
public sealed class ShowingParameterKai : Board
{
    private const float Top = .78f * Canvas.Height - Canvas.Height / 2 + 10, Depth = 470, board_h = 54;
    private const int Rows = 32;

    private SceneObject? trigger;
    private float? firstX;
    private int direction;

    public required Label paramType { get; init; }

    /// <summary>Units a second that it slides.</summary>
    public float speed { get; init; }

    public Player.SkillID showingSkill { get; private set; }

    /// <summary>Its row; none until it has one.</summary>
    public int? SkillBoardBitFlagShifter { get; private set; }

    /// <summary>The name is written, and has its width.</summary>
    public event Action? Written;

    /// <summary>Replaces the board that says the same.</summary>
    public void DrawBoard(SceneObject target, Player.SkillID skill, string name, float duration)
    {
        foreach (var older in World.FindAll<ShowingParameterKai>().Where(board => board.IsEqual(target, skill))) older.DestroyAll();
        (player, showingSkill, timer, paramType.Text) = (target, skill, duration, name);
        Written?.Invoke();
    }

    /// <summary>Takes the highest row that is free; without one the board is dropped.</summary>
    /// <param name="go">The box that made it.</param>
    public void SetTarget(SceneObject go)
    {
        var row = BitOperations.TrailingZeroCount(~cutScene.SkillBoardBitFlag);
        if (row == Rows)
        {
            DestroyAll();
            return;
        }
        (trigger, SkillBoardBitFlagShifter) = (go, row);
        cutScene.SkillBoardBitFlag |= 1 << row;
        Object.LocalPosition = new(0, Top - board_h * row, Depth);
    }

    public bool IsEqual(SceneObject newPlayer, Player.SkillID newSkillId) => IsAlive && player == newPlayer && showingSkill == newSkillId;

    public override void DestroyAll()
    {
        if (SkillBoardBitFlagShifter is { } row) cutScene.SkillBoardBitFlag &= ~(1 << row);
        SkillBoardBitFlagShifter = null;
        base.DestroyAll();
    }

    protected override void OnLateFrame()
    {
        Object.LocalPosition += Vector3.UnitX * (direction * speed * World.Delta);
        if (direction != 0 || trigger is null) return;
        var x = OnCanvas(trigger.Position)?.X ?? 0;
        if (firstX is { } first) direction = x > first ? 1 : -1;
        firstX = x;
    }
}
