namespace Zel.Match;

public sealed partial class FieldPlayer
{
    /// <summary>The numbers by which a match asks for a footballer's values.</summary>
    public enum parameterIDs
    {
        Level,
        Exp,
        ShotPower,
        Header,
        Speed,
        Toughness,

        /// <summary>How he finishes.</summary>
        Agility,
        Assist,
        Control,
        Defense,
        Tactics,
        Stamina,
    }
}
