namespace Zel;

/// <summary>A bonus rate for each ability.</summary>
public abstract class AbilityRatesData : DataBasis
{
    public float kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;
}
