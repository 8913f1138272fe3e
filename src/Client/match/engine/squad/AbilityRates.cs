/*
 * Picks, for an ability, the matching rate of a bonus row, which FieldPlayer multiplies by the
 * ability and cuts to a whole number; Agility reads the finish rate, and an ability without a
 * case, such as Tactics, gets 0.
 */
namespace Zel.Match;

internal static class AbilityRates
{
    public static float GetRate(this AbilityRatesData rates, FieldPlayer.parameterIDs ability) => ability switch
    {
        FieldPlayer.parameterIDs.ShotPower => rates.kick,
        FieldPlayer.parameterIDs.Header => rates.heading,
        FieldPlayer.parameterIDs.Speed => rates.speed,
        FieldPlayer.parameterIDs.Toughness => rates.toughness,
        FieldPlayer.parameterIDs.Agility => rates.finish,
        FieldPlayer.parameterIDs.Assist => rates.assist,
        FieldPlayer.parameterIDs.Control => rates.control,
        FieldPlayer.parameterIDs.Defense => rates.defense,
        FieldPlayer.parameterIDs.Stamina => rates.stamina,
        _ => 0,
    };
}
