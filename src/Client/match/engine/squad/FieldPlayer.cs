namespace Zel.Match;

/// <summary>A field player: ten abilities, and for nine of them what his place and his team add.</summary>
public sealed partial class FieldPlayer : Player
{
    public int formationID;

    /// <summary>The nine abilities that count, with and without bonuses, and the bonuses alone.</summary>
    public int Total, PlayerPower, bonusTotal;

    /// <summary>How good his place is, 0 to 3.</summary>
    public int bonusTypeRate;

    /// <summary>The team screen drags him.</summary>
    public bool isDragged;

    /// <summary>He is shown alone, outside the team screen and matches.</summary>
    public bool isNoGame;

    /// <summary>His abilities and their bonuses by <see cref="parameterIDs"/>; tactics never has a bonus.</summary>
    public readonly int[] Parameters = new int[(int)parameterIDs.Stamina + 1], Bonuses = new int[(int)parameterIDs.Stamina + 1];

    public ref int ShotPower => ref Parameters[(int)parameterIDs.ShotPower];
    public ref int Header => ref Parameters[(int)parameterIDs.Header];
    public ref int Speed => ref Parameters[(int)parameterIDs.Speed];
    public ref int Toughness => ref Parameters[(int)parameterIDs.Toughness];
    public ref int Agility => ref Parameters[(int)parameterIDs.Agility];
    public ref int Assist => ref Parameters[(int)parameterIDs.Assist];
    public ref int Control => ref Parameters[(int)parameterIDs.Control];
    public ref int Defense => ref Parameters[(int)parameterIDs.Defense];
    public ref int Tactics => ref Parameters[(int)parameterIDs.Tactics];
    public ref int Stamina => ref Parameters[(int)parameterIDs.Stamina];

    public ref int ShotBonus => ref Bonuses[(int)parameterIDs.ShotPower];
    public ref int HeaderBonus => ref Bonuses[(int)parameterIDs.Header];
    public ref int SpeedBonus => ref Bonuses[(int)parameterIDs.Speed];
    public ref int ToughnessBonus => ref Bonuses[(int)parameterIDs.Toughness];
    public ref int AgilityBonus => ref Bonuses[(int)parameterIDs.Agility];
    public ref int AssistBonus => ref Bonuses[(int)parameterIDs.Assist];
    public ref int ControlBonus => ref Bonuses[(int)parameterIDs.Control];
    public ref int DefenseBonus => ref Bonuses[(int)parameterIDs.Defense];
    public ref int StaminaBonus => ref Bonuses[(int)parameterIDs.Stamina];

    /// <summary>The sum of all abilities but tactics.</summary>
    public int getPlayerPower() => Parameters.Sum() - Tactics;

    internal override void SetAbilities(ReadOnlySpan<int> abilities)
    {
        abilities[..10].CopyTo(Parameters.AsSpan((int)parameterIDs.ShotPower));
        Total = PlayerPower = getPlayerPower();
    }
}
