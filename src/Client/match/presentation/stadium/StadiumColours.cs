using Zel.Engine;

namespace Zel;

/// <summary>What the supporters of both clubs wear.</summary>
public readonly record struct StadiumColours(Colour HomeFirst, Colour HomeSecond, Colour AwayFirst, Colour AwaySecond);
