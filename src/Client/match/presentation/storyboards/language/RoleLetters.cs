namespace Zel.Match.Directing;

/// <summary>The letters by which storyboards call the roles: capitals attack, small letters defend.</summary>
public static class RoleLetters
{
    private static readonly Dictionary<char, Role> roles = new()
    {
        ['I'] = Role.Initiator, ['i'] = Role.InitiatorOpponent,
        ['P'] = Role.LastPasser, ['p'] = Role.LastPasserOpponent,
        ['S'] = Role.Shooter, ['s'] = Role.ShooterOpponent,
        ['A'] = Role.AttackerA, ['a'] = Role.DefenderA,
        ['B'] = Role.AttackerB, ['b'] = Role.DefenderB,
        ['C'] = Role.AttackerC, ['c'] = Role.DefenderC,
        ['K'] = Role.Keeper, ['T'] = Role.SecondKicker,
    };

    public static char Letter(this Role role) => roles.First(pair => pair.Value == role).Key;

    public static Role? RoleOf(char letter) => roles.TryGetValue(letter, out var role) ? role : null;

    /// <summary>The attacker whom a defender is set against.</summary>
    public static Role? Marks(this Role role) => char.IsLower(role.Letter()) ? RoleOf(char.ToUpperInvariant(role.Letter())) : null;
}
