namespace Zel.Match;

/// <summary>The parts that a scene gives away, in the order in which they are placed: who has two keeps the later one.</summary>
public enum Role
{
    Initiator,
    InitiatorOpponent,
    LastPasser,
    LastPasserOpponent,
    Shooter,
    ShooterOpponent,
    Keeper,
    AttackerA,
    AttackerB,
    AttackerC,
    DefenderA,
    DefenderB,
    DefenderC,

    /// <summary>The other man at a free kick near the box.</summary>
    SecondKicker,
}

public static class RoleExtensions
{
    private static readonly int[] layers =
    [
        GameLayers.Initiator, GameLayers.InitiatorOpponent, GameLayers.LastPasser, GameLayers.LastPasserOpponent,
        GameLayers.Shooter, GameLayers.ShooterOpponent, GameLayers.GoalKeeper,
        GameLayers.AttackerA, GameLayers.AttackerB, GameLayers.AttackerC,
        GameLayers.DefenderA, GameLayers.DefenderB, GameLayers.DefenderC, GameLayers.Shooter,
    ];

    /// <summary>The layer of the man who has the part, and of the boxes that wait for him.</summary>
    public static int Layer(this Role role) => layers[(int)role];
}
