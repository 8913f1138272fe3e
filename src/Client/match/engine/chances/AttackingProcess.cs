namespace Zel.Match;

public sealed partial class FinishPattern
{
    /// <summary>The stages of an attack, whose values the boards of the cut scenes show.</summary>
    public enum AttackingProcess
    {
        /// <summary>What the first attacker brings.</summary>
        Start,

        /// <summary>What he leaves for the next.</summary>
        Initiate,

        /// <summary>What the last passer brings.</summary>
        Attacking,

        /// <summary>What he leaves for the shooter.</summary>
        LastPass,

        /// <summary>By how much the shooter gets past his marker.</summary>
        Receiving,

        /// <summary>The power of the shot.</summary>
        Shot,

        /// <summary>By how much it beat the keeper, or failed to.</summary>
        Failed,
    }
}
