using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>Builds a stadium around a player who faces one goal. Without one the game is played all the same.</summary>
public sealed class MinigameStadium : Component
{
    /// <summary>Its z.</summary>
    public const float GoalLine = 52.5f * Metre + CentreSpot;

    private const float Metre = 350, CentreSpot = -12250, GoalHalfWidth = 3.72f * Metre, GoalHeight = 2.5f * Metre;
    private const int UsualStadium = 3;

    /// <summary>The name of the game constant that says which stadium it is.</summary>
    public required string Constant { get; init; }

    /// <summary>A real goal is too small for the targets.</summary>
    public bool HasLargeGoal { get; init; }

    /// <summary>By how many metres the player stands further from the goal.</summary>
    public float StepsBack { get; init; }

    protected override void OnCreate()
    {
        Object.LocalPosition = new(-12, ShootingRules.GoalFoot, CentreSpot + StepsBack * Metre);
        (Object.LocalAngles, Object.LocalScale) = (new(0, 270, 0), new(Metre));
        var (ground, kit) = (Object.Add(new MatchStadium()), (ClientState.Current.User ?? new()).field_uniform);
        var number = GameConstantDataManager.GetConstantData(Constant)?.intValue ?? UsualStadium;
        ground.SetStadium(number, ClubColours.Of(kit, kit), DayTime.Night);
        if (!HasLargeGoal) return;
        var growth = new Vector3(1, (ShootingRules.GoalTop - ShootingRules.GoalFoot) / GoalHeight, ShootingRules.GoalX / GoalHalfWidth);
        foreach (var piece in (string[])["goal_a_frame", "goal_a_net"]) ground.stadium?.Child(piece)?.LocalScale = growth;
    }
}
