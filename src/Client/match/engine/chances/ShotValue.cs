/*
 * Turns the shot that a pattern wishes for into the abilities that shooter and marker are compared
 * by, and into the shot that comes of it. Choose picks one of the shared static values; only
 * DiveToCross and KickOrHead look at the shooter, through HeadOrKick. Wishes without a case of
 * their own, such as PK or FreeKick, end as a plain kick, and ControlShot also yields Kick, though
 * with its own weights.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>What counts when a shooter wants to get past his marker with one kind of shot.</summary>
/// <param name="Shot">The shot that comes of it.</param>
internal sealed record ShotValue(AbilitySum Shooter, AbilitySum Marker, ShotType Shot)
{
    private static readonly ShotValue kick = new(new((null, Agility)), new((null, Defense)), ShotType.Kick);

    private static readonly ShotValue head = new(
        new(("HEADER_SHOT_AGILITY_FACTOR", Agility), ("HEADER_SHOT_TOUGHNESS_FACTOR", Toughness)),
        new(("HEADER_SHOT_DEFENSE_FACTOR_D", Defense), ("HEADER_SHOT_TOUGHNESS_FACTOR_D", Toughness)),
        ShotType.Head);

    private static readonly ShotValue divingHeader = new(
        new(("DIVING_HEADER_AGILITY_FACTOR", Agility), ("DIVING_HEADER_HEADER_FACTOR", Header)),
        new(("DIVING_HEADER_DEFENSE_FACTOR_D", Defense), ("DIVING_HEADER_SPEED_FACTOR_D", Speed)),
        ShotType.DivingHead);

    private static readonly ShotValue divingVolley = new(
        new(("DIVING_VOLLEY_AGILITY_FACTOR", Agility), ("DIVING_VOLLEY_SPEED_FACTOR", Speed)),
        new(("DIVING_VOLLEY_DEFENSE_FACTOR_D", Defense), ("DIVING_VOLLEY_SPEED_FACTOR_D", Speed)),
        ShotType.DirectShot);

    private static readonly ShotValue placed = new(
        new(("CONTROL_SHOT_AGILITY_FACTOR", Agility)), new(("CONTROL_SHOT_DEFENSE_FACTOR_D", Defense)), ShotType.Kick);

    /// <summary>
    /// Static fields are set from top to bottom, so this must stay below placed, which would still
    /// be null when copied.
    /// </summary>
    private static readonly ShotValue volley = placed with { Shot = ShotType.DirectShot };

    private static readonly ShotValue counter = new(
        new(("COUNTER_SHOT_SPEED_FACTOR", Speed), ("COUNTER_SHOT_AGILITY_FACTOR", Agility)),
        new(("COUNTER_SHOT_SPEED_FACTOR_D", Speed), ("COUNTER_SHOT_DEFENSE_FACTOR_D", Defense)),
        ShotType.OneOnOne);

    /// <summary>Makes of the wish of a pattern what suits the shooter.</summary>
    public static ShotValue Choose(ShotType wish, Player shooter) => wish switch
    {
        ShotType.Head => head,
        ShotType.DiveToCross => HeadOrKick(shooter) ? divingHeader : divingVolley,
        ShotType.ControlShot => placed,
        ShotType.Counter => counter,
        ShotType.KickOrHead => HeadOrKick(shooter) ? head : volley,
        _ => kick,
    };

    /// <summary>Whether he rather heads the ball.</summary>
    private static bool HeadOrKick(Player shooter)
    {
        // The levels of both heading skills add up, while for kicking only the value of
        // GetHigherSkillLevels counts.
        var head = FinishPatternUtil.GetTotalLevel(shooter, Player.SkillID.SuperHeader) +
            FinishPatternUtil.GetTotalLevel(shooter, Player.SkillID.TovanHead);
        var kick = FinishPatternUtil.GetHigherSkillLevels(shooter, Player.SkillID.DirectShot).Value;
        // Equal levels leave it to the abilities: with 2 + 1 against 3, a Header of 71 beats a
        // ShotPower of 70, but 70 against 70 means a kick.
        return head == kick ? shooter.GetParameter(ShotPower) < shooter.GetParameter(Header) : head > kick;
    }
}
