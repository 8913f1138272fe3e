namespace Zel.Engine;

/// <summary>What a movement does at its end. Layouts store the numbers.</summary>
public enum LoopType
{
    None,

    /// <summary>Jumps back and begins again.</summary>
    Loop,

    /// <summary>Goes back the way it came, and so on.</summary>
    PingPong,
}
