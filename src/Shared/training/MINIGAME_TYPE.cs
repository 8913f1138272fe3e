namespace Zel;

/// <summary>The games of self training, by the numbers that start them.</summary>
public enum MINIGAME_TYPE
{
    SHOOTING = 0,
    LIFTING = 1,
}
