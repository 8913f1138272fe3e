namespace Zel;

/// <summary>The abilities that count in a match: what a footballer was born with plus what he learned.</summary>
[JsonSerializable]
public class DynamicFootballerData
{
    public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;

    public DynamicFootballerData()
    {
    }

    public DynamicFootballerData(OwnedFootballerData owned) => Setup(owned);

    public void Setup(OwnedFootballerData owned)
    {
        var born = owned.commonData ?? throw new InvalidOperationException($"footballer {owned.id} is not set up");
        kick = born.kick + owned.kick;
        heading = born.heading + owned.heading;
        speed = born.speed + owned.speed;
        toughness = born.toughness + owned.toughness;
        finish = born.finish + owned.finish;
        assist = born.assist + owned.assist;
        control = born.control + owned.control;
        defense = born.defense + owned.defense;
        strategy = born.strategy + owned.strategy;
        stamina = born.stamina + owned.stamina;
        jump = born.jump + owned.jump;
        saving = born.saving + owned.saving;
    }

    /// <summary>The sum of the abilities that count for a position.</summary>
    public int GetPower(FootballerPositionType position) => defense + toughness + stamina
        + (position == FootballerPositionType.GK ? jump + saving : kick + heading + speed + finish + assist + control);
}
