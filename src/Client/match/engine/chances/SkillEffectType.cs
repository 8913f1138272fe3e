namespace Zel.Match;

/// <summary>What a skill does to the attack.</summary>
internal enum SkillEffectType
{
    AttackUp,
    DefenseUp,

    /// <summary>The same, and it tires the attacker.</summary>
    Chasing,
}
