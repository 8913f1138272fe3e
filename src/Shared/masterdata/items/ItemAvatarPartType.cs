namespace Zel;

/// <summary>The pieces of a kit.</summary>
public enum ItemAvatarPartType
{
    NONE = 0,
    SHIRT = 1,
    TROUSERS = 2,
    SOCKS = 3,
    SHOES = 4,
    GLOVE = 5,
    KIND = 6,
}
