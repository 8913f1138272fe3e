using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Where things lie in the bracket of 2, 4 or 8 clubs: half of them at each side, and the trophy in the middle.</summary>
internal sealed class BracketLayout(int clubs)
{
    public static readonly Vector2 TrophyPlace = new(0, 112);

    private const float HalfWidth = 456, BoxStep = 32, FinalTop = -44, FinalStep = 36, TrophyFoot = 56;

    /// <summary>The plates' size, the height of each on one side, and how far from the middle the lines of each round meet.</summary>
    private readonly (Vector2 Plate, float[] Rows, float[] Corners) plan = clubs switch
    {
        2 => (new(290, 76), [0], [0]),
        4 => (new(240, 60), [80, -80], [120, 0]),
        _ => (new(196, 52), [160, 60, -60, -160], [170, 84, 0]),
    };

    public Vector2 PlateSize => plan.Plate;

    public int Champion => BracketPlan.Champion(clubs);

    /// <summary>All slots of this bracket, the champion's last.</summary>
    public IEnumerable<int> Slots => Enumerable.Range(0, BracketPlan.Slots).Where(IsUsed);

    public bool IsFinal(int slot) => BracketPlan.Next(slot) == Champion;

    public Vector2 PlatePlace(int slot) => new(Side(slot) * (HalfWidth - plan.Plate.X / 2), Height(slot));

    /// <summary>The way into a slot, from the upper or the lower one before it.</summary>
    public Vector2[] Way(int slot, bool isUpper) =>
        slot == Champion ? [Vector2.Zero, new(0, TrophyFoot)]
        : slot < BracketPlan.StartingSlots ? [Start(slot), End(slot)]
        : [End(BracketPlan.Before(slot) + (isUpper ? 0 : 1)), Start(slot), End(slot)];

    /// <summary>The two matches of a pair stand side by side between its lines, those of the final below them.</summary>
    public Vector2 ScorePlace(int slot) => IsFinal(slot)
        ? new(0, FinalTop - slot % 2 * FinalStep)
        : new((Start(slot).X + End(slot).X) / 2 + Side(slot) * 6 + (slot % 2 - .5f) * BoxStep, Height(BracketPlan.Next(slot)));

    public Vector2 TotalPlace(int slot) => IsFinal(slot) ? new(Side(slot) * 44, 0) : End(slot);

    /// <summary>Between the plates that a pair comes from.</summary>
    public Vector2 TimePlace(int slot) => IsFinal(slot)
        ? new(0, FinalTop - 2 * FinalStep)
        : new(slot < BracketPlan.StartingSlots ? PlatePlace(slot).X : Start(slot).X + Side(slot) * 60, Height(BracketPlan.Next(slot)));

    private bool IsUsed(int slot) => slot < BracketPlan.StartingSlots ? slot < clubs : IsUsed(BracketPlan.Before(slot) + 1);

    /// <summary>-1 at the left, 1 at the right.</summary>
    private int Side(int slot) => slot >= BracketPlan.StartingSlots ? Side(BracketPlan.Before(slot)) : slot < clubs / 2 ? -1 : 1;

    private float Height(int slot) => slot < BracketPlan.StartingSlots
        ? plan.Rows[slot % plan.Rows.Length]
        : (Height(BracketPlan.Before(slot)) + Height(BracketPlan.Before(slot) + 1)) / 2;

    private Vector2 Start(int slot) => new(
        Side(slot) * (slot < BracketPlan.StartingSlots ? HalfWidth - plan.Plate.X : plan.Corners[BracketPlan.Phase(slot) - 2]),
        Height(slot));

    private Vector2 End(int slot) => new(Side(slot) * plan.Corners[BracketPlan.Phase(slot) - 1], Height(slot));
}
