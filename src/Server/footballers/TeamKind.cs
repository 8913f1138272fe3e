namespace Zel.Server;

/// <summary>What a line-up is for.</summary>
internal enum TeamKind
{
    Usual = 0,
    Cup = 1,
    Legend = 2,
    Live = 3,
}
