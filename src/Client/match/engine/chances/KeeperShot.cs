/*
 * Holds, for each kind of shot, which abilities of the shooter count, whether the bonus is added
 * and which second ability helps the keeper. KeeperDuel gets the entry by type, asks it for both
 * powers and then scales them with ShotFactors. Shots without an entry of their own count as plain
 * kicks.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>What counts when one kind of shot meets the keeper.</summary>
/// <param name="AddsBonus">What the attack has gained so far counts too.</param>
/// <param name="Keeper">The keeper's second ability against it.</param>
internal sealed record KeeperShot(AbilitySum Shooter, bool AddsBonus, Func<GoalKeeper, int> Keeper)
{
    /// <summary>
    /// Read at each lookup: 1 makes plain kicks count agility and the bonus too, any other value
    /// leaves shot power alone.
    /// </summary>
    private static readonly Constant plainShotsCountAll = Constant.Game("ENABLE_HALVICK_VERSUS_KEEPER_KICK_SHOT_POWER", 0);
    private static readonly Constant savingRate = Constant.Match("BASE_SAVING_FACTOR");
    private static readonly Constant penaltySavingRate = Constant.Match("PK_SAVING_FACTOR");
    private static readonly Constant keeperKickFactor = Constant.Match("FK_GOAL_GK_TOUGHNESS_FACTOR");

    private static readonly KeeperShot kick = new(new(("KICK_GOAL_KICK_FACTOR", ShotPower)), false, keeper => keeper.Jump);

    private static readonly KeeperShot fullKick = new(
        new(("KICK_GOAL_KICK_FACTOR", ShotPower), (null, Agility)), true, keeper => keeper.Jump);

    /// <summary>
    /// Set pieces leave the bonus out and test the keeper's toughness. The functions return his raw
    /// ability, and GetSavingPower applies energy and coach bonus afterwards.
    /// </summary>
    private static readonly Dictionary<ShotType, KeeperShot> shots = new()
    {
        [ShotType.Head] = new(
            new(("HEADER_GOAL_HEADER_FACTOR", Header), ("HEADER_GOAL_AGILITY_FACTOR", Agility)), true, keeper => keeper.Jump),
        [ShotType.DivingHead] = new(
            new(("DIVING_HEADER_GOAL_HEADER_FACTOR", Header), ("DIVING_HEADER_GOAL_AGILITY_FACTOR", Agility)), true, keeper => keeper.Jump),
        [ShotType.DirectShot] = new(
            new(("DIRECT_SHOT_GOAL_KICK_FACTOR", ShotPower), ("DIRECT_SHOT_GOAL_AGILITY_FACTOR", Agility)), true, keeper => keeper.Jump),
        [ShotType.ControlShot] = new(new(("CONTROL_SHOT_GOAL_AGILITY_FACTOR", Agility)), true, keeper => keeper.Defense),
        [ShotType.OneOnOne] = new(new(("ONE_ON_ONE_GOAL_AGILITY_FACTOR", Agility)), true, keeper => keeper.Defense),
        [ShotType.FreeKick] = new(
            new(("FK_GOAL_KICK_FACTOR", ShotPower), ("FK_GOAL_CONTROL_FACTOR", Control), ("FK_GOAL_TOUGHNESS_FACTOR", Toughness)),
            false, keeper => keeper.Toughness),
        [ShotType.ShortRangeFK] = new(
            new(
                ("SHORTRANGE_FK_KICK_FACTOR", ShotPower), ("SHORTRANGE_FK_CONTROL_FACTOR", Control),
                ("SHORTRANGE_FK_TOUGHNESS_FACTOR", Toughness)),
            false, keeper => keeper.Toughness),
        [ShotType.PK] = new(
            new(("PK_GOAL_AGILITY_FACTOR", Agility), ("PK_GOAL_CONTROL_FACTOR", Control), ("PK_GOAL_TOUGHNESS_FACTOR", Toughness)),
            false, keeper => keeper.Toughness),
    };

    public static KeeperShot Get(ShotType type) => shots.GetValueOrDefault(type) ?? (plainShotsCountAll.Int == 1 ? fullKick : kick);

    /// <summary>
    /// A keeper who takes the shot has none of the field abilities, which would all read 0, so his
    /// toughness stands in for the whole sum.
    /// </summary>
    public int GetShotPower(FinishPattern chance, Player shooter) =>
        (shooter is GoalKeeper keeper ? (int)(keeperKickFactor.Float * keeper.GKParam(keeper.Toughness)) : Shooter.Of(shooter)) +
        (AddsBonus ? chance.lastPassBonus : 0);

    /// <summary>At a penalty the keeper's nerves come first.</summary>
    public int GetSavingPower(ShotType type, GoalKeeper keeper)
    {
        var (saving, second) = (keeper.GKParam(keeper.Saving), keeper.GKParam(Keeper(keeper)));
        // One ability counts in full and the other by its factor. With saving 100, a second
        // ability of 60 and both factors at 0.5, a normal shot meets 130 and a penalty 110.
        return type == ShotType.PK ? second + (int)(penaltySavingRate.Float * saving) : saving + (int)(savingRate.Float * second);
    }
}
