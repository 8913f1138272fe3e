namespace Zel.Match;

/// <summary>A scene after the final whistle. It shows eleven men, whose parts only name their markers.</summary>
public abstract class CeremonyScene : CutScene
{
    /// <summary>The parts besides the keeper's, in the order in which they are given away.</summary>
    public static readonly IReadOnlyList<Role> FieldRoles =
    [
        Role.Initiator, Role.InitiatorOpponent, Role.LastPasser, Role.LastPasserOpponent, Role.Shooter, Role.ShooterOpponent,
        Role.AttackerA, Role.AttackerB, Role.AttackerC, Role.DefenderA,
    ];

    /// <summary>The keeper, then one for each of the <see cref="FieldRoles"/>.</summary>
    protected virtual IEnumerable<Player> Members => playerTeam.Starters;

    protected void SelectMembers()
    {
        foreach (var (role, man) in FieldRoles.Prepend(Role.Keeper).Zip(Members)) this[role] = man;
    }
}
